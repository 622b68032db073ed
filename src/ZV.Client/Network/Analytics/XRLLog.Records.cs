/*
 * Builds log records as JSON, one field at a time: _create starts an object with its category, and
 * the field helpers then set a key in the object they are given, so the caller decides which
 * fields a record has. Setting a key again replaces its value. Some values come from the caller,
 * others from the current hero, the account, the properties of XRLLog or the design tables. A
 * mode, grade, action or asset without a name gets a fallback text, so a gap in a table does not
 * stop a record.
 */
using System.Text.Json.Nodes;

namespace ZV;

// The fields of the publisher's own log records, for the day that log gets a transport.
public static partial class XRLLog
{
    public const string BUNDLE_DOWNLOAD_START_FUNNEL_TRACK_NAME = "700";
    public const string BUNDLE_DOWNLOAD_FINISH_FUNNEL_TRACK_NAME = "800";
    /// <summary>
    /// Written by _action_name when none of its four lookups yields a name.
    /// </summary>
    public const string UNKNOWN_ACTION = "unknown action";

    /// <summary>
    /// Maps a mode id to the text written as modeName. An id without a row gets "unknown mode" from
    /// _mode_name: 41 gives "도전의 탑", while 42 gives the fallback.
    /// </summary>
    private static readonly Dictionary<int, string> ModeNameTable = new()
    {
        [1] = "스토리던전",
        [11] = "고브의 금고",
        [21] = "시련의 동굴",
        [31] = "골렘 연구소",
        [41] = "도전의 탑",
        [61] = "정예 던전",
        [201] = "데스매치",
        [211] = "콜로세움",
        [221] = "팀전투",
        [231] = "점령전",
        [241] = "월드보스",
        [251] = "길드전",
        [261] = "대전투",
        [271] = "이벤트 던전",
        [281] = "심연의 미궁",
    };

    /// <summary>
    /// Different ids may share a name, as 1 and 101 do, so gradeName alone cannot be turned back
    /// into gradeId. Keep the keys distinct: with this form of initializer a repeated key replaces
    /// the earlier row without an error.
    /// </summary>
    private static readonly Dictionary<int, string> GradeNameTable = new()
    {
        [0] = "없음",
        [1] = "일반",
        [101] = "일반",
        [102] = "일반1",
        [103] = "일반2",
        [2] = "숙련",
        [104] = "숙련",
        [105] = "숙련1",
        [3] = "극악",
        [106] = "극악",
        [107] = "극악1",
        [4] = "지옥",
        [108] = "지옥",
        [109] = "지옥1",
        [110] = "심연",
        [111] = "심연1",
        [5] = "이지스 참여",
        [6] = "바이던트 참여",
    };

    internal static JsonObject _create(string category) => new() { ["category"] = category };

    /// <summary>
    /// Reads the current hero only and gives 0 while there is none; _character_level is the one
    /// that accepts a level from the caller.
    /// </summary>
    internal static void _level(JsonObject log) => log["level"] = CurrentHero?.Level ?? 0;

    internal static void _game(JsonObject log) => log["game"] = "veskar";

    internal static void _account_id(JsonObject log) => log["accountId"] = Me.AccountIDX;

    internal static void _account_level(JsonObject log) => log["accountLevel"] = 0;

    /// <summary>
    /// Only null falls back to the current hero, and to 0 when there is no hero. An id of 0 from
    /// the caller is kept as it is.
    /// </summary>
    internal static void _character_id(JsonObject log, long? id = null) =>
        log["characterId"] = id ?? CurrentHero?.HIDX ?? 0;

    /// <summary>
    /// CurrentClassNumber runs only when type is null, so passing a type also avoids the error line
    /// it may log.
    /// </summary>
    internal static void _character_type_id(JsonObject log, int? type = null) =>
        log["characterTypeId"] = type ?? CurrentClassNumber();

    internal static void _character_level(JsonObject log, int? level = null) =>
        log["characterLevel"] = level ?? CurrentHero?.Level ?? 0;

    internal static void _matchId(JsonObject log, string id) => log["matchId_v2"] = id;

    internal static void _guildID(JsonObject log, long id) => log["guildId"] = id;

    internal static void _alliance(JsonObject log, byte alliance) => log["alliance"] = alliance;

    internal static void _mode_id(JsonObject log, int id) => log["modeId"] = id;

    internal static void _mode_name(JsonObject log, int id) =>
        log["modeName"] = ModeNameTable.GetValueOrDefault(id, "unknown mode");

    internal static void _submode_id(JsonObject log, int id) => log["submodeId"] = id;

    internal static void _submode_name(JsonObject log, string name) => log["submodeName"] = name;

    internal static void _grade_id(JsonObject log, int id) => log["gradeId"] = id;

    internal static void _grade_name(JsonObject log, int id) =>
        log["gradeName"] = GradeNameTable.GetValueOrDefault(id, "unknown grade");

    internal static void _score(JsonObject log, int score) => log["score"] = score;

    internal static void _market(JsonObject log) => log["market"] = "GO";

    internal static void _extra_uid(JsonObject log) => log["extra_uid"] = "";

    internal static void _giftee_uid(JsonObject log) => log["giftee_uid"] = "";

    internal static void _mac_address(JsonObject log) => log["mac_address"] = MacAddress;

    internal static void _os_version(JsonObject log) => log["os_version"] = OSVersion;

    internal static void _language(JsonObject log) => log["language"] = SystemLanguage;

    internal static void _platform(JsonObject log) => log["platform"] = "A";

    internal static void _game_index(JsonObject log) => log["game_index"] = GameIndex;

    internal static void _version(JsonObject log) => log["version"] = Version.Simple;

    internal static void _nationality(JsonObject log) => log["nationality"] = "CN";

    internal static void _transaction_id(JsonObject log, string id) => log["transactionId"] = id;

    internal static void _product_id(JsonObject log, string id) => log["product_id"] = id;

    internal static void _product_name(JsonObject log, string name) => log["product_name"] = name;

    internal static void _product_price(JsonObject log, float price) => log["product_price"] = price;

    internal static void _currency(JsonObject log, string currency) => log["currency"] = currency;

    internal static void _quantity(JsonObject log) => log["quantity"] = 1;

    /// <summary>
    /// Now is nine hours ahead of UTC, so a purchase at 20:00 UTC is written as 05:00 of the next
    /// day.
    /// </summary>
    internal static void _purchase_time(JsonObject log) => log["purchaseTime"] = Stamp(Now);

    internal static void _path(JsonObject log) => log["path"] = "GS";

    internal static void _action_id(JsonObject log, int id) => log["actionId"] = id;

    internal static void _item_id(JsonObject log, int id) => log["itemId"] = id;

    internal static void _item_name(JsonObject log, string name) => log["itemName"] = name;

    internal static void _asset_id(JsonObject log, int id) => log["assetId"] = id;

    internal static void _amount_prev(JsonObject log, long prev) => log["amountPrev"] = prev;

    /// <summary>
    /// Give this the same prev and cur as the helpers beside it, so that amountPrev plus amountVar
    /// equals amountCurr. Going from 500 to 300 writes 300 - 500 = -200.
    /// </summary>
    internal static void _amount_var(JsonObject log, long prev, long cur) => log["amountVar"] = cur - prev;

    internal static void _amount_curr(JsonObject log, long cur) => log["amountCurr"] = cur;

    internal static void _account_character_count_var(JsonObject log, int change) =>
        log["accountCharacterCountVar"] = change;

    internal static void _account_character_count_curr(JsonObject log, int count) =>
        log["accountCharacterCountCurr"] = count;

    /// <summary>
    /// Writes the same player id as _channel_uid, under another key.
    /// </summary>
    internal static void _vid(JsonObject log) => AddPlayer(log, "vid");

    internal static void _channel_uid(JsonObject log) => AddPlayer(log, "channelUid");

    /// <param name="action_or_table_id">A row's id, or its action code.</param>
    internal static string _action_name(JsonObject log, int action_or_table_id)
    {
        var (design, id) = (Design, action_or_table_id);
        // The number may be a row id or an action code, and the order decides which wins: both
        // tables are asked by id before either is scanned by code. A row that has no name counts
        // as a miss and the search goes on. The scans take the first row with the code.
        var name =
            design.GetData_XRL_Action_ID(id)?.ActionName
            ?? design.GetData_XRL_Action_ID_Post(id)?.ActionName
            ?? design.GetAllData_XRL_Action_ID().Values.FirstOrDefault(row => row.ActionCode == id)?.ActionName
            ?? design.GetAllData_XRL_Action_ID_Post().Values.FirstOrDefault(row => row.ActionCode == id)?.ActionName
            ?? UNKNOWN_ACTION;
        log["actionName"] = name;
        return name;
    }

    internal static string _asset_name(JsonObject log, int asset_id)
    {
        // The asset id is compared with each row's Code, not with the table's key, hence the scan.
        // A missing row or name gives an empty text.
        var name = Design.GetAllData_XRL_Asset_ID().Values.FirstOrDefault(row => row.Code == asset_id)?.Name ?? "";
        log["assetName"] = name;
        return name;
    }

    /// <summary>
    /// Leaves the field out entirely while there is no player info, so readers of a record must
    /// allow for its absence. The id is written as text.
    /// </summary>
    private static void AddPlayer(JsonObject log, string field)
    {
        if (ZaltMain.PlayerInfo is { } player)
            log[field] = $"{player.playerId}";
    }

    /// <summary>
    /// Gives the 1-based place of the current hero's id in HeroClass.IDs, so the third id gives 3.
    /// Reordering that array changes the logged numbers.
    /// </summary>
    private static int CurrentClassNumber()
    {
        var number = Array.IndexOf(Logic.HeroClass.IDs, Me.CurrentHeroID) + 1;
        // IndexOf returns -1 for an unknown id, which the + 1 turns into 0. That is logged as an
        // error but still returned, so the record goes on with type 0.
        if (number == 0)
            Logger.error("_character_type_id 에서 없는 타입 접근");
        return number;
    }
}
