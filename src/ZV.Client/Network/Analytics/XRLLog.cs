/*
 * Sends game events to the analytics service and translates currencies and game modes into the ids
 * its log uses. Init hands the service its settings once and belongs before any event. The event
 * methods gather their own properties and pass them to Track, which first refreshes the properties
 * common to all events from the current account and hero, then sends. Those common values fall
 * back to 0 while there is no account or hero, so events can also be sent before a hero is chosen.
 * The latest match id is kept as static state.
 */
using System.Globalization;
using ZV.Sdk;

namespace ZV;

/// <summary>Reports purchases, jewels and logins to the analytics service.</summary>
public static partial class XRLLog
{
    /// <summary>The asset id of a currency whose changes are not logged.</summary>
    public const int NotLogged = -1;

    /// <summary>
    /// HH is the 24-hour clock, so morning and evening stay apart without an AM or PM mark.
    /// </summary>
    private const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    /// <summary>
    /// Init sets this before it calls the service, so a repeated call returns at once.
    /// </summary>
    public static bool Initialized { get; private set; }

    public static string ClientIP { get; set; } = "";
    public static string LoginServerIP { get; set; } = "";
    public static string ContentsServerIP { get; set; } = "";
    public static string GameServerIP { get; set; } = "";
    public static string DeviceName { get; set; } = "";
    /// <summary>
    /// The values from here to GameIndex, apart from nothing else in between, are what the record
    /// helpers copy into a log record. They stay empty, or 0, until somebody sets them.
    /// </summary>
    public static string MacAddress { get; set; } = "";
    public static string OSVersion { get; set; } = "";
    public static string SystemLanguage { get; set; } = "";
    public static int GameIndex { get; set; }

    /// <summary>
    /// The last match id that Score was given, other than "0"; empty until there is one.
    /// </summary>
    internal static string _prv_match_id { get; private set; } = "";

    /// <summary>The log keeps its dates nine hours ahead of UTC.</summary>
    internal static DateTime Now => Time.UtcNow.AddHours(9);

    /// <summary>
    /// Null while there is no account or no hero. Its readers supply their own fallback, as in
    /// CurrentHero?.Level ?? 0.
    /// </summary>
    private static Shared.HeroData? CurrentHero => Me?.CurrentHeroData;

    public static void Init()
    {
        if (Initialized)
            return;

        Initialized = true;
        // The service writes its own log only where the application does not run on a mobile
        // device.
        Sdks.Analytics.Init(
            ServiceAddresses.Current.AnalyticsAppId,
            ServiceAddresses.Current.AnalyticsReceiver,
            writesLog: !Application.IsMobile
        );
    }

    public static void Login(DateTime last_login_time) => Sdks.Analytics.Login(Wq.WqPluginManager.UserId);

    /// <summary>
    /// This time is plain UTC, not the shifted Now that the log records use.
    /// </summary>
    public static void NewUser() => Track("new_user", new() { ["creationTime"] = Stamp(Time.UtcNow) });

    public static void CharacterLogin(byte alliance_type) =>
        Track("character_login", new() { ["allianceType"] = alliance_type });

    /// <summary>
    /// The hero's index is sent as text, so a reader that holds numbers as doubles loses no digits
    /// of a large long. The type, level and count stay numbers.
    /// </summary>
    public static void CharacterCreated(
        long hero_idx,
        int hero_type,
        int level,
        int total_hero_count,
        byte alliance_type
    ) =>
        Track(
            "character_created",
            new()
            {
                ["heroIdx"] = $"{hero_idx}",
                ["heroType"] = hero_type,
                ["level"] = level,
                ["totalHeroCount"] = total_hero_count,
                ["allianceType"] = alliance_type,
            }
        );

    public static void Purchase(string transaction_id, string product_id, string product_name, int product_price) =>
        Track(
            "purchase",
            new()
            {
                ["transactionId"] = transaction_id,
                ["productId"] = product_id,
                ["productName"] = product_name,
                ["productPrice"] = product_price,
            }
        );

    /// <summary>
    /// Checks the item before the amount, so a null item is logged as an error even when the amount
    /// is 0. The overload for Data_Item does it the other way round.
    /// </summary>
    public static void Item(Item? item, _ID_XRL_Action_ID action_id, int amount_var)
    {
        if (item is null)
            Logger.error("XRLLog Item_1 null 임, action_id = {0}", action_id);
        else
            Item(item.Data, action_id, amount_var);
    }

    /// <summary>Only jewels are reported.</summary>
    public static void Item(Data_Item? data_item, _ID_XRL_Action_ID action_id, int amount_var)
    {
        // A change of 0 is no event, and leaving here also keeps a null item with no change out of
        // the error log.
        if (amount_var == 0)
            return;

        if (data_item is null)
            Logger.error("XRLLog Item_2 null 임, action_id = {0}", action_id);
        else if (data_item.IsJewel)
            Track(
                "itemevent",
                new()
                {
                    ["itemId"] = data_item.ID,
                    ["itemName"] = data_item.Name,
                    ["middleCategory"] = data_item.MiddleCategory,
                    ["actionId"] = $"{action_id}",
                    ["amount"] = amount_var,
                }
            );
    }

    // The log that the methods from here to Asset belong to has no transport in this edition: all that stays of a score
    // is the match's id.
    public static void Score(
        int mode_id,
        int submode_id,
        string submode_name,
        int grade_id,
        int score,
        string match_id,
        long guild_id
    )
    {
        // "0" stands for no match and must not replace the id already kept: after "812" and then
        // "0", the kept id is still "812".
        if (match_id != "0")
            _prv_match_id = match_id;
    }

    public static void StartedBundleDownload() { }

    public static void FinishedBundleDownload() { }

    public static void Honor(_ID_XRL_Action_ID action_id, byte alliance_type, int amountvar) { }

    public static void Asset(int asset_id, int action_id, int item_id, string item_name, int prev, int cur) { }

    /// <summary>
    /// Works out the currency from CostSet and leaves the id to the other overload, so the same
    /// three outcomes apply: an asset id, 0 or NotLogged.
    /// </summary>
    public static int ConvertXRLAssetID(Shared.CostData costData) =>
        ConvertXRLAssetID(CurrencyContainer.ConvertToCurrencyType(costData.CostSet));

    /// <returns>0 for what is no currency.</returns>
    public static int ConvertXRLAssetID(CurrencyType currency_type) =>
        currency_type switch
        {
            CurrencyType.Dia => 1,
            CurrencyType.Ruby => 2,
            CurrencyType.Mileage => 3,
            CurrencyType.Gold => 101,
            CurrencyType.FriendPoint => 401,
            CurrencyType.GuildCoin => 402,
            CurrencyType.AllianceCoin => 403,
            CurrencyType.FieldBossCoin => 405,
            CurrencyType.None or CurrencyType.Item => 0,
            _ => Enum.IsDefined(currency_type) ? NotLogged : 0,
        };

    /// <summary>
    /// Picks the action by the mode being played now, so call it before the mode changes. Arena
    /// gives XRL_ACTION_BATTLEZONE; a mode that is not listed gives 0.
    /// </summary>
    public static _ID_XRL_Action_ID ConvertGameModeToActionID() =>
        ModeType switch
        {
            GameMode.Type.Field => XRL_ACTION_FIELDPLAY,
            GameMode.Type.Dungeon_Elite => XRL_ACTION_ELITEDUNGEON,
            GameMode.Type.RVROccupy => XRL_ACTION_RVROccupy,
            GameMode.Type.PVP_Multi => XRL_ACTION_DEATHMATCH,
            GameMode.Type.Arena => XRL_ACTION_BATTLEZONE,
            GameMode.Type.HeadBattle => XRL_ACTION_GREATEBATTLE,
            GameMode.Type.MultiRaid => XRL_ACTION_PARTYRAID,
            _ => 0,
        };

    /// <summary>
    /// The invariant culture keeps the calendar and the time separator the same whatever the
    /// device's language is; with the device's own culture the year could follow another calendar.
    /// </summary>
    private static string Stamp(DateTime time) => time.ToString(DateFormat, CultureInfo.InvariantCulture);

    private static void Track(string name, Dictionary<string, object> properties)
    {
        // Comes before the event, so that it carries the level, battle power and balances of this
        // moment and not those of the previous event.
        SetSuperProperties();
        Sdks.Analytics.Track(name, properties);
    }

    // The sign-in key stays out: whoever has it can sign in as the player.
    private static void SetSuperProperties() =>
        Sdks.Analytics.SetSuperProperties(
            new()
            {
                ["accountId"] = $"{Me?.AccountIDX ?? 0}",
                ["level"] = (int)(CurrentHero?.Level ?? 0),
                ["battlepower"] = CurrentHero?.BattlePower ?? 0,
                ["gold"] = Me?.getCurrency(CurrencyType.Gold) ?? 0,
                ["dia"] = Me?.getCurrency(CurrencyType.Dia) ?? 0,
            }
        );
}
