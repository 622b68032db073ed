/*
 * Stores the costumes the server reports in Me.CostumeContainer and derives the cards, the menu
 * badge and the possession stats from them. Making and enchanting both end in ApplyAnswer, which
 * stores the costume and then refreshes currency, items, badge and stats. An enchant batch loops
 * through Update: each answer but the last reserves the next request, and Update sends it. The
 * batch lives in static fields, so there is room for one at a time.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.CostumeType;

namespace ZV.Logic;

/// <summary>Dresses and weapon skins: owning, enchanting and wearing them, and the stats that owning gives.</summary>
public static partial class Costume
{
    /// <summary>The items that the earlier answers of an enchant batch changed, by index.</summary>
    private static readonly Dictionary<long, ItemData> _batchItems = [];
    /// <summary>
    /// Answers the batch still waits for, counting the request under way.
    /// </summary>
    private static int _enchantCount;
    private static long _currCostumeIdx;
    /// <summary>
    /// The level before the whole batch, not before the latest request; it shows whether the batch
    /// has crossed CostumeLevel.
    /// </summary>
    private static int _prevEnchantLevel;
    private static Action? _enchantCompleteCallback;
    /// <summary>
    /// The next request of the batch, set by an answer and run by Update.
    /// </summary>
    private static Action? _reservedEnchant;

    public static void prepare()
    {
        _SetZParamData();
        RebuildCards();
    }

    public static void Update(float elapsed_time) => OneShot.Run(ref _reservedEnchant);

    /// <summary>
    /// The held costumes are gone from here until Send_CostumeList stores them again; the answer to
    /// this request hands over none itself.
    /// </summary>
    public static void ReqGetCostumeList(Action? callback)
    {
        Me.CostumeContainer.ClearHaveCostume();
        Server.ReqGetCostumeList(Prompts.Awaiting(() => callback?.Invoke()));
    }

    public static void Send_CostumeList(List<CostumeData> costume_data_list, bool reward = false)
    {
        foreach (var costume in costume_data_list)
        {
            _UpdataHaveCostumeData(costume);
            // The check keeps a costume that is reported again from entering the worn list twice.
            if (
                costume.IsEquipped
                && !Me.CostumeContainer.GetCurrEquippedCostumeZParamIDList().Contains(costume.ZParamID)
            )
                Me.CostumeContainer.AddCurrEquippedCostumeZParamID(costume.ZParamID);
        }
        RebuildCards();
        if (reward && costume_data_list.Count > 0)
        {
            // Power is read before the new stats count. The alarms share one total: two costumes
            // that lift 1000 to 1300 together both report 1000 to 1300.
            var before = MainHero.Power;
            _ApplyEffect(resetEffect: true);
            costume_data_list.ForEach(costume => _showAcquireAlarm(costume, before, MainHero.Power));
            BadgeManager.Remember(BadgeType.Costume, costume_data_list.Select(costume => costume.ZParamID));
        }
        // The cards were rebuilt above, so the badge can use them as they are.
        CheckBadge(refreshCostumeData: false);
    }

    /// <summary>
    /// Pass true when costumes changed and the cards were not rebuilt since; otherwise the badge
    /// reflects the old cards.
    /// </summary>
    public static void CheckBadge(bool refreshCostumeData)
    {
        if (refreshCostumeData)
            SetCostumeCardDataList();
        var cards = Me.CostumeContainer.ListCostumeCardData;
        WorldScreen.Menu?.SetBadge(
            WinID.Costume,
            BadgeState.Of(cards.Exists(card => card.IsNewBadge), cards.Exists(card => card.IsAlwayBadge))
        );
    }

    /// <summary>
    /// Makes a costume from its pieces. The callback gets the alarm, to run when its own presentation is over.
    /// </summary>
    public static void ReqActiveCostume(int costumeZParamID, Action<Action>? callback)
    {
        if (MyHero is null)
            return;

        var before = MainHero.Power;
        Server.ReqActiveCostume(
            costumeZParamID,
            Prompts.Awaiting<CostumeData, List<ItemData>, List<CostData>>(
                (costume, items, costs) =>
                {
                    ApplyAnswer(costume, items, costs, XRL_ACTION_ACTIVE_COSTUME);
                    // The window's list keeps its order until the player changes tab or filter.
                    if (Me.CostumeContainer.GetFilteredCostumeCardItemData(costumeZParamID) is { } card)
                        FillCard(card);
                    // Read right after ApplyAnswer, so the delayed alarm shows this costume's gain
                    // and not changes made while the presentation runs.
                    var after = MainHero.Power;
                    callback?.Invoke(() => _showAcquireAlarm(costume, before, after));
                }
            )
        );
    }

    /// <summary>Enchants the selected costume, one request a frame; only the last answer shows.</summary>
    public static void ReqEnchantCostume(int enchantCount, Action? callback)
    {
        if (Me.CostumeContainer.GetSelectCardItemData()?.costumeData is not { } costume)
            return;

        // A count of zero or less still sends one request.
        _enchantCount = Math.Max(enchantCount, 1);
        _currCostumeIdx = costume.CostumeIdx;
        _prevEnchantLevel = costume.EnchantLevel;
        _enchantCompleteCallback = callback;
        // Items left from an earlier batch would otherwise be applied again with old values.
        _batchItems.Clear();
        _ReqEnchantCostume();
    }

    public static void ApplyStatAfterMapLoading() => _ApplyEffect(resetEffect: false);

    /// <summary>
    /// The list comes back empty, never null, whenever a lookup fails. The material is taken from
    /// the level 1 step of the costume's enchant group, where -1 means there is none.
    /// </summary>
    public static void GetInfo(int costume_id, out List<MaterialGetNode> material_get_node_list)
    {
        material_get_node_list = [];
        if (GetCostumeDataByZparamID(costume_id) is not { } row)
            Logger.error("코스튬 데이터를 얻어올 수 없습니다. ID : {0}", costume_id);
        else if (Design.GetAllData_CoustumeEnchantInfo() is not { } steps)
            Logger.error("코스튬 Enchant 데이터를 얻어올 수 없습니다.");
        else if (
            steps.Values.LastOrDefault(step => step.GroupID == row.EnchantGroupID && step.Level == 1)
            is not { NeedItemID_1: not -1 } first
        )
            Logger.error("해당 코스튬을 획득 하기 위한 재료 아이템 ID가 유효하지 않습니다.");
        else
            material_get_node_list = MaterialGetNode.For(costume_id, first.NeedItemID_1);
    }

    /// <summary>Whether a worn costume covers that kind of equipment.</summary>
    public static bool IsEquippedCostume(Item item) =>
        item.MiddleCategory is IC_Middle_Weapon or IC_Middle_Armor
        && Me.CostumeContainer.GetEquippedCostumeTypeToZParamID(
            item.MiddleCategory == IC_Middle_Weapon ? CT_Weapon : CT_Body
        ) != 0;

    public static Data_CostumeInfo? GetCostumeDataByZparamID(int ZParamID) => Design.GetData_CostumeInfo(ZParamID);

    public static Data_CostumeInfo? GetCostumeDataByCostumeID(int costumeID) => GetCostumeDataByZparamID(costumeID);

    /// <summary>
    /// Gives a new object with only the ID set, not the held costume, so its enchant level and
    /// index are defaults.
    /// </summary>
    public static CostumeData? GetCostumeSDataByZParamID(int ZParamID) =>
        GetCostumeDataByZparamID(ZParamID) is null ? null : new() { ZParamID = ZParamID };

    private static void _UpdataHaveCostumeData(CostumeData costumeData) =>
        Me.CostumeContainer.UpdateHaveCostume(costumeData);

    private static void _ReqEnchantCostume() =>
        Server.ReqEnchantCostume(
            _currCostumeIdx,
            Prompts.Awaiting<CostumeData, List<ItemData>, List<CostData>>(
                (costume, items, costs) =>
                {
                    // A later answer overwrites an earlier one for the same item, so an item
                    // changed three times is applied once, in its last state.
                    items.ForEach(item => _batchItems[item.ItemIdx] = item);
                    // With a count of 3, the first two answers leave 2 and 1 and reserve another
                    // request; the third leaves 0 and finishes the batch.
                    if (--_enchantCount > 0)
                    {
                        _reservedEnchant = _ReqEnchantCostume;
                    }
                    else
                    {
                        // Earlier answers only gathered items; the held costume, cards and stats
                        // change here, once for the batch.
                        ApplyAnswer(costume, [.. _batchItems.Values], costs, XRL_ACTION_COSTUME_STRENGTHENING);
                        SetFilteredCostumeCardItemDataList();
                        _currCostumeIdx = 0;
                        OneShot.Run(ref _enchantCompleteCallback);
                    }

                    // Goes on once the batch has reached CostumeLevel from below. With
                    // CostumeLevel 5 and a start at 3, the answer for level 4 stops here and those
                    // for 5 and 6 go on.
                    if (
                        GetCostumeDataByZparamID(costume.ZParamID) is not { } row
                        || _prevEnchantLevel >= row.CostumeLevel
                        || costume.EnchantLevel < row.CostumeLevel
                    )
                        return;
                    // The _RTTHero gets the timeline even if the costume is not worn; the player's
                    // hero only when it is.
                    _RTTHero.InWorld()?.setCostumeTimeline(row.TimelineName, true);
                    if (costume.IsEquipped)
                        MyHero?.setCostumeTimeline(row.TimelineName, true);
                }
            )
        );

    private static void ApplyAnswer(
        CostumeData costume,
        List<ItemData> items,
        List<CostData> costs,
        _ID_XRL_Action_ID action
    )
    {
        // Stored first, because the badge and the stats below are worked out from the held
        // costumes.
        _UpdataHaveCostumeData(costume);
        Items.updateCurrency(costs, action, costume.ZParamID);
        Items.updateItems(items);
        CheckBadge(refreshCostumeData: true);
        _ApplyEffect(resetEffect: true);
    }

    /// <summary>
    /// Pass true when the possession stats are already counted in the hero, false when they are not
    /// yet, as after map loading.
    /// </summary>
    private static void _ApplyEffect(bool resetEffect)
    {
        // The old stats must come off before SetPossessionEffect renews the list they are read
        // from. If the list goes from 10 to 15, taking off 10 and adding 15 gives a net 5; without
        // the removal the hero would hold 25.
        if (resetEffect)
            MainHero.Change(PossessionStats(), add: false);
        SetPossessionEffect();
        MainHero.Change(PossessionStats(), add: true);
        MainHero.Recalculate();
    }

    /// <summary>
    /// The query is lazy and reads the list when enumerated, so a result kept across
    /// SetPossessionEffect would not preserve the old stats.
    /// </summary>
    private static IEnumerable<ItemStatInfo> PossessionStats() =>
        Me.CostumeContainer.ListPossessionEffect.Select(line => new ItemStatInfo(line.statZParamID, line.statValue));

    private static void _showAcquireAlarm(CostumeData newData, int prevBattlePower, int currBattlePower)
    {
        if (GetCostumeDataByZparamID(newData.ZParamID) is not { } row)
            return;

        Prompts.AnnounceAcquired(Names.Costume(row.ID), row.IconName, T_ALARM_ACQUIRE_CONTENTS_COSTUME);
        MainHero.ShowPowerRise(prevBattlePower, currBattlePower);
    }
}
