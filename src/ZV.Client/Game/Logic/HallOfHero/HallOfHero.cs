/*
 * Keeps the account's awakening data, the hall's window and the menu badge in step with the
 * server, and lends stats to heroes far below the highest level. Replies and notices put their
 * counters into Me.AwakenData through StoreCounters, and the Update methods pass values to the
 * widgets only while the window is open. prepare connects the slots and the experience button to
 * these methods. The lent stats stay in _bonus between the calls of ApplyHallOfHeroBonusStat that
 * add and remove them.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// What the account's heroes share: the awakening level with its rewards, and a bonus for heroes that lag behind.
/// </summary>
public static partial class HallOfHero
{
    // What was added to the hero's stats, kept so that the same is taken off: the leading hero may have levelled in
    // between.
    private static List<ItemStatInfo> _bonus = [];

    private static HollOfHerosData Awaken => Me.AwakenData;
    private static _ID_Hero SelectedHeroID => WigHallOfHeroSlots.SelectedHeroID;

    // The played hero's entry in the list runs ahead of the unit at a level-up, so its own record counts.
    private static int? HighestLevel =>
        Me.CurrentHeroList.Max(hero => (int?)(hero.ZParamID == MyHeroData.ZParamID ? MyHeroData.Level : hero.Level));

    public static void prepare()
    {
        // Removing first keeps a single subscription when prepare runs again; the two button
        // handlers are plain assignments and need no such step.
        HallOfHeroSlot.OnSelectHeroSlot -= OnHeroSelected;
        HallOfHeroSlot.OnSelectHeroSlot += OnHeroSelected;
        WigHallOfHeroExpInfo.OnPressExpBtn_Start = ReqUseAwakenBonusExp;
        WigHallOfHeroExpInfo.OnPressExpBtn_Interval = ReqUseAwakenBonusExp;
    }

    public static void ReqHollOfHeros(Action<HollOfHerosData>? callback) =>
        Server.ReqHollOfHeros(
            Prompts.Awaiting<HollOfHerosData>(data =>
            {
                (Awaken.AwakenLevel, Awaken.AwakenExp) = (data.AwakenLevel, data.AwakenExp);
                // AwakenSpan must match the new level, since the size of a pour is taken from it.
                Account.CalculateAwakenExp(data.AwakenLevel);
                UpdateHallOfHeroSlotsUI();
                StoreCounters(data.AwakenRewardLowAmount, data.AwakenRewardHightAmount, data.BonusExp);
                callback?.Invoke(data);
            })
        );

    public static void ReceiveAwakenInfo(int level, long exp, int rewardLowAmount, int rewardHighAmount, int bonusExp)
    {
        // Stored first because RefreshBadge reads the counters back from Awaken rather than from
        // the arguments.
        StoreCounters(rewardLowAmount, rewardHighAmount, bonusExp);
        UpdateExpInfo(SelectedHeroID, bonusExp);
        UpdateAwakenLevelUI(level, exp);
        UpdateRewardUI(rewardLowAmount, rewardHighAmount);
        RefreshBadge();
    }

    public static void ReqReceiveAwakenReward(int low, int high) =>
        Server.ReqReceiveAwakenReward(
            low,
            high,
            Prompts.Awaiting<Error_HollOfHeros, List<ItemData>, List<CostData>>(
                (result, items, costs) =>
                {
                    if (result == Error_HollOfHeros.FAILED_ITEM_STORAGE_SHORTAGE)
                        Prompts.Notice(T_MB_MESSAGE_FULLINVENTORY);
                    if (result != Error_HollOfHeros.SUCCESS)
                        return;

                    // One title serves the whole claim: the high item names the box whenever a
                    // high reward is claimed, even together with low ones.
                    var rewardID =
                        high >= 1 ? SharedConstants.AWAKEN_REWARD_HIGH_ITEM : SharedConstants.AWAKEN_REWARD_LOW_ITEM;
                    // Missing item data costs only the box; currency and items are still credited
                    // below.
                    if (Design.GetData_Item(rewardID) is null)
                        Logger.error("각성 레벨 보상이 없는 아이템이다 : {0}", rewardID);
                    else
                        _ShowHallOfHeroResult(Names.Item(rewardID), items, costs);
                    Items.updateCurrency(costs, XRL_ACTION_AWAKEN_LEVEL_REWARD);
                    Items.ReceiveItemList(items);
                }
            )
        );

    /// <summary>
    /// Without heroes or without the design row, one side is null and the comparison is false, so
    /// the hall stays closed.
    /// </summary>
    public static bool IsHallOfHeroOpen() =>
        HighestLevel >= Design.GetData_ContentsControll(_ID_ContentsControll.ID_HalllOfHero)?.OpenLV;

    /// <summary>
    /// With a highest level of 60, a hero of level 45 has a gap of 15, which must be at least the
    /// shared constant.
    /// </summary>
    public static bool IsHallOfHeroBonusApplied(int level) =>
        IsHallOfHeroOpen() && HighestLevel - level >= SharedConstants.HOLLOFHEROS_APPLAY_STAT_LEVEL_DIFF;

    /// <summary>What the account's leading hero lends to those that lag behind.</summary>
    internal static Data_BonusStat? BonusOf(HeroSimpleData2 leader) =>
        Design
            .GetAllData_BonusStat()
            .Values.FirstOrDefault(row => row.Class == leader.ZParamID && row.Level == leader.Level);

    /// <param name="born">The hero was just created; otherwise its level has changed.</param>
    public static void ApplyHallOfHeroBonusStat(UnitRef owner, int prevLevel, int level, bool born)
    {
        // An owner that InWorld does not resolve, or a hero that is not the player's, is left
        // alone.
        if (owner.InWorld() is not { } unit || !IsMyHero(unit))
            return;

        var applies = IsHallOfHeroBonusApplied(level);
        if (born)
        {
            // A new hero gets the bonus worked out afresh; later level changes never add it.
            _bonus = applies ? LeaderBonus() : [];
            MainHero.Change(_bonus, add: true);
        }
        else if (!applies)
        {
            // Takes off exactly what was added and empties the list, so further level-ups subtract
            // nothing. A hero who still lags skips this and keeps the bonus from birth, whatever
            // the leader has gained since.
            MainHero.Change(_bonus, add: false);
            _bonus = [];
        }
        MainHero.Recalculate();
    }

    public static void RefreshBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.HallOfHero,
            BadgeState.Of(
                awaits: Awaken.AwakenRewardLowAmount > 0
                    || Awaken.AwakenRewardHightAmount > 0
                    || Awaken.BonusExp >= Account.GetAwakenMaxBonusExp()
            )
        );

    /// <summary>
    /// A second class decides alone: if its data is missing, the result is empty rather than the
    /// first class's picture.
    /// </summary>
    public static string GetIllustTextureName(_ID_Hero hero_id, int secondClassID) =>
        (
            secondClassID != 0
                ? Design.GetData_SecondClass(secondClassID)?.TexImage_HallOfHero
                : HeroClass.Of(hero_id)?.Illustration
        ) ?? "";

    public static void UpdateExpInfo(_ID_Hero seletedHeroID) => UpdateExpInfo(seletedHeroID, Awaken.BonusExp);

    public static void UpdateExpInfo(_ID_Hero seletedHeroID, long bonusExp) =>
        WidgetIfOpen<WigHallOfHeroExpInfo>()?.UpdateUI(seletedHeroID, bonusExp);

    public static void UpdateAwakenLevelUI(int level, long exp)
    {
        // Runs even with the window closed, because pouring reads the span.
        Account.CalculateAwakenExp(level);
        WidgetIfOpen<WigHallOfHeroAwakenLevel>()?.UpdateUI(level, exp);
    }

    public static void UpdateRewardUI(int rewardLowAmount, int rewardHighAmount) =>
        WidgetIfOpen<WigHallOfHeroReward>()?.UpdateUI(rewardLowAmount, rewardHighAmount);

    public static void UpdateHallOfHeroSlotsUI() => UpdateHallOfHeroSlotsUI(SelectedHeroID);

    public static void UpdateHallOfHeroSlotsUI(_ID_Hero seletedHeroID) =>
        WidgetIfOpen<WigHallOfHeroSlots>()?.UpdateUI(seletedHeroID);

    public static void ShowLevelupEffect(bool awakenLevelup)
    {
        if (awakenLevelup)
            WorldScreen.Widget<WigHallOfHeroSlots>()?.ShowAwakenLevelupEffect(SelectedHeroID);
        else
            WorldScreen.Widget<WigHallOfHeroSlots>()?.ShowLevelupEffect(SelectedHeroID);
    }

    private static void OnHeroSelected(_ID_Hero heroID)
    {
        UpdateHallOfHeroSlotsUI(heroID);
        UpdateExpInfo(heroID);
    }

    private static void StoreCounters(int low, int high, int pool) =>
        (Awaken.AwakenRewardLowAmount, Awaken.AwakenRewardHightAmount, Awaken.BonusExp) = (low, high, pool);

    private static void _ShowHallOfHeroResult(string title, List<ItemData> items, List<CostData> costs)
    {
        var box = Prompts.ListItems(T_COMMON_NOTICE, T_COMMON_GET_ITEM, Constants.FX_UI_KiKiAssist_Reward_L);
        box?.setTitle(title);
        box?.SetData(Items.ConvertToCostSetForUIResult(items, costs), null);
    }

    /// <summary>
    /// Stats and values pair by position, and Zip stops at the shorter list; no leader or no
    /// matching row gives an empty list.
    /// </summary>
    private static List<ItemStatInfo> LeaderBonus() =>
        Account.GetMainAccountHero() is { } leader && BonusOf(leader) is { } bonus
            ? [.. MainHero.LinesOf(bonus.BonusStats.Zip(bonus.BonusStatValues))]
            : [];

    /// <summary>
    /// Null while the window is closed, so the callers' null checks skip the update and the widget
    /// is not asked for.
    /// </summary>
    private static T? WidgetIfOpen<T>()
        where T : Widget => WorldScreen.IfOpen(WinID.HallOfHero) is not null ? WorldScreen.Widget<T>() : null;
}
