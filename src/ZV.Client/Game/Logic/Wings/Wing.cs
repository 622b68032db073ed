/*
 * Holds the rules for wing levels, ether and promotion, and the requests that change wings.
 * prepare fills the container and binds the window, so it has to run before the rest. Each request
 * does its work in the reply, where the container is updated first, because the stats, the model
 * and the badge are all derived from it. The caller's callback comes last and can count on
 * finished state. WingUpdate takes in records without a request and announces wings that are new.
 */
using ZV.UI;

namespace ZV.Logic;

/// <summary>Wings: their levels, the stats they give, their window and their models.</summary>
public static partial class Wing
{
    public static void prepare()
    {
        Me.WingContainer.InitAllWingData();
        BindWindow();
    }

    /// <summary>The accumulated ether at which a wing leaves that level.</summary>
    public static int GetWingMaxEther(int wingEnchantLevel) => Design.GetData_WingLevel(wingEnchantLevel)?.Ether ?? 0;

    public static int GetWingLevelByTotalEther(int totalEther)
    {
        // Takes the first row whose Ether lies above the total, so the rows must come in rising
        // order. With 100, 300 and 600 for levels 1 to 3, a total of 99 gives 1, 100 already gives
        // 2, and 600 or more falls back to the last row, 3. An empty table gives 0.
        var levels = Design.GetAllData_WingLevel().Values;
        return (levels.FirstOrDefault(row => totalEther < row.Ether) ?? levels.LastOrDefault())?.Level ?? 0;
    }

    public static int GetWingMaxLevel(int wingID) => Design.GetData_WingInfo(wingID)?.MaxLevel ?? 0;

    /// <summary>How much ether the hero may hold.</summary>
    public static int GetMaxEther() =>
        Me.WingContainer.GetTotalWingLevel() == 0 ? 0 : GetCurrentWingStatEffect()?.MaxEther ?? 0;

    /// <summary>
    /// Both ends of a band belong to it: with bands 1 to 10 and 11 to 20, a total of 10 falls in
    /// the first. The result is null when no band covers the total.
    /// </summary>
    public static Data_WingStatEffect? GetCurrentWingStatEffect() => StatEffectAt(Me.WingContainer.GetTotalWingLevel());

    /// <summary>What the levels of all wings together give.</summary>
    public static Data_WingStatEffect? StatEffectAt(int totalLevel) =>
        Design
            .GetAllData_WingStatEffect()
            .Values.FirstOrDefault(band => band.MinLevelSum <= totalLevel && totalLevel <= band.MaxLevelSum);

    public static void WingUpdate(List<Shared.WingData> wingDataList, bool reward = false)
    {
        var hasNewWing = false;
        foreach (var record in wingDataList)
        {
            // Until the map has loaded, records go straight into the container, with no
            // announcement and no stats applied here.
            if (Here is { LoadCompleted: true })
            {
                // A record with an unknown ID is left out of the container and gets no badge,
                // while the rest of the list is still handled.
                if (Design.GetData_WingInfo(record.ZParamID) is not { } row)
                {
                    Logger.error(
                        "날개 업데이트로 날라온 ZParamID : {0}는 지파람테이블에 없는 ID이다.",
                        record.ZParamID
                    );
                    continue;
                }
                // Has to be asked before UpdateWingData, since the stored entry's HasItem is what
                // tells a new wing from a known one. The lookup goes by group, so another stage of
                // a wing already owned is not announced.
                if (Me.WingContainer.GetWingDataByGroupID(row.ListGroup) is { HasItem: false } wing)
                {
                    Prompts.AnnounceAcquired(
                        Names.Wing(row.ID).Tinted(Formats.White),
                        wing.WingZParamData.IconName,
                        T_WING_NEW_WING_ARRIVAL
                    );
                    hasNewWing = true;
                }
            }
            Me.WingContainer.UpdateWingData(record);
            if (reward)
                BadgeManager.AddBadge(BadgeType.Wing, record.ZParamID);
        }

        if (hasNewWing)
        {
            // Both families are applied quietly, once for the whole list, and the player sees one
            // rise that covers them together.
            var before = MainHero.Power;
            ApplyTotalWingLevelEffect(showEffect: false);
            ApplyPossessionEffect(showEffect: false);
            MainHero.ShowPowerRise(before);
        }
        RefreshBadge();
        if (reward)
            BadgeManager.SaveData(BadgeType.Wing);
    }

    public static void ReqEquipWing(WingData wingData, Action? completeCallback) =>
        Server.ReqEquipWing(
            wingData.DB_Idx,
            Prompts.Awaiting<List<Shared.WingData>>(changed =>
            {
                Me.WingContainer.UpdateWingData(changed);
                ApplyEquipWingEffect(showEffect: true);
                // The model follows what the container now reports as worn, not the wing that was
                // asked for.
                if (Me.WingContainer.GetEquippedWing() is { } equipped)
                    EquipWingObject(MyHeroRef, equipped.ZParamID, DisplayedID);
                completeCallback?.Invoke();
            })
        );

    /// <summary>The first half of a swap leaves the stats to the equip that follows.</summary>
    public static void ReqUnequipWing(WingData wingData, bool calcBattlePower, Action? completeCallback) =>
        Server.ReqUnEquipWing(
            wingData.DB_Idx,
            Prompts.Awaiting<List<Shared.WingData>>(changed =>
            {
                Me.WingContainer.UpdateWingData(changed);
                // When this is skipped the hero still carries the removed wing's stats, so the
                // caller must go on to an equip, whose Reapply takes them off.
                if (calcBattlePower)
                    ApplyEquipWingEffect(showEffect: true);
                UnequipWingObject(MyHeroRef);
                completeCallback?.Invoke();
            })
        );

    public static void ReqEnchantWing(long db_idx, int etherDelta, Action? completeCallback)
    {
        // Read when the request leaves, with the fed levels already counted. If it is 41 now and
        // 41 after the reply, the stats stand; if the reply makes it 40, both families are applied
        // again.
        var totalLevel = Me.WingContainer.GetTotalWingLevel();
        Server.ReqEnchantWing(
            db_idx,
            etherDelta,
            Prompts.Awaiting<Shared.WingData, int>(
                (wing, ether) =>
                {
                    Me.WingContainer.UpdateWingData(wing);
                    // The feed has shown its levels already; the server may have counted otherwise.
                    if (Me.WingContainer.GetTotalWingLevel() != totalLevel)
                    {
                        ApplyEquipWingEffect(showEffect: false);
                        ApplyTotalWingLevelEffect(showEffect: true);
                    }
                    // The balance from the reply replaces the local one outright; etherDelta is
                    // not subtracted here.
                    Items.SetCurrency(CurrencyType.Ether, ether, XRL_ACTION_NONE);
                    RefreshBadge();
                    completeCallback?.Invoke();
                }
            )
        );
    }

    public static bool PromotionChecker(WingData? selectedWingData, bool showSystemMessage)
    {
        if (
            selectedWingData is null
            || Design.GetData_WingPromotion(selectedWingData.WingZParamData.TranscendenceResultID) is not { } promotion
        )
            return false;

        var price = CompanionPrices.ForWing(promotion);
        // The single & runs all three checks even after one fails, so the player is told of
        // everything that is missing. With && only the first complaint would appear.
        return Check(selectedWingData.IsMaxLevel, T_WINDOW_FAIRY_NOT_MAX_LEVEL)
            & Check(price.HasMoney, T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD)
            & Check(price.HasMaterials, T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL);

        bool Check(bool holds, _ID_TextTable complaint)
        {
            if (!holds && showSystemMessage)
                Prompts.Tell(complaint);
            return holds;
        }
    }

    public static void ReqPromotionWing(WingData wingData, Action? completeCallback)
    {
        // Kept because wingData may carry the new ID once the container is updated, while the
        // check on the displayed look needs the old one.
        var oldID = wingData.ZParamID;
        Server.ReqPromotionWing(
            wingData.DB_Idx,
            Prompts.Awaiting<Shared.WingData, List<Shared.ItemData>, List<Shared.CostData>>(
                (promoted, items, costs) =>
                {
                    Me.WingContainer.UpdateWingData(promoted);
                    ApplyEquipWingEffect(showEffect: true);
                    Items.updateItems(items, goodItemPopup: false);
                    Items.updateCurrency(costs, XRL_ACTION_WING_TRANSCENDENCE);
                    BadgeManager.Remember(BadgeType.Wing, promoted.ZParamID);
                    // The promoted wing need not be the one worn, so the model changes only if it
                    // belongs to the same group.
                    if (MyHero?.GetWingObject() is { } model && model.IsSameListGroup((_ID_WingInfo)promoted.ZParamID))
                        model.UpdateWingInfo((_ID_WingInfo)promoted.ZParamID);
                    // A look taken from the old stage moves on to the new one. This has to precede
                    // the callback, which may rebuild the model from DisplayedID.
                    if (DisplayedID == oldID)
                        Me.WingContainer.SetDisplayWingByZparamID((_ID_WingInfo)promoted.ZParamID);
                    completeCallback?.Invoke();
                }
            )
        );
    }

    public static void RefreshBadge()
    {
        // Worked out afresh from all wings, so callers need not say which wing changed.
        var wings = Me.WingContainer.GetAllWingDataList();
        WorldScreen.Menu?.SetBadge(
            WinID.Wing,
            BadgeState.Of(wings.Exists(wing => wing.IsNewBadge), wings.Exists(wing => wing.IsActiveBadge))
        );
    }
}
