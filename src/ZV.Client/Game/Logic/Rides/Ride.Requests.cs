using Shared;
using ZV.UI;

namespace ZV.Logic;

// The requests of the mount windows.
public static partial class Ride
{
    public static void ReqActiveRide(int id)
    {
        var before = MainHero.Power;
        BeginRequest();
        Server.ReqActiveRide(
            id,
            (rides, items) =>
            {
                EndRequest(rides);
                Items.ApplySpent(items);
                ApplyStat(
                    applyPossessionStat: true,
                    applyEquipStat: false,
                    applyLoadStat: false,
                    isNeedCalculate: true
                );
                var after = MainHero.Power;
                Window?.UpdateSummonRide(() =>
                    _showAcquireAlarm(rides.Find(ride => ride.ZParamID == id), before, after)
                );
            }
        );
    }

    public static void ReqEvolutionRide(long rideIdx)
    {
        var before = MainHero.Power;
        BeginRequest();
        Server.ReqEvolutionRide(
            rideIdx,
            (rides, items, costs) =>
            {
                EndRequest(rides);
                Items.ApplySpent(items);
                Items.updateCurrency(costs, XRL_ACTION_RIDE_EVOLUTION);
                ApplyStat(applyPossessionStat: true, applyEquipStat: true, applyLoadStat: true, isNeedCalculate: true);

                var isDisplayed = Me.RideContainer.DisplayRideIdx == rideIdx;
                if (isDisplayed)
                    MyHero?.SetDisplayRideInfo(Me.RideContainer.GetDisplayRideZParamID());
                if (
                    Me.RideContainer.EquippedRideData is { IsLoad: true } ridden
                    && (isDisplayed || ridden.Idx == rideIdx)
                )
                {
                    UnLoadRide(MyHeroRef, isPlayFx: false);
                    MountOwnHero(isPlayFx: false);
                }
                if (rides.Find(ride => ride.Idx == rideIdx) is { } evolved)
                    BadgeManager.AddBadge(BadgeType.Ride, evolved.ZParamID);
                Window?.UpdateEvolutionRide(before);
            }
        );
    }

    public static void ReqGradeUpRideEssence(long rideIdx, int id, int count)
    {
        var before = MainHero.Power;
        BeginRequest();
        Server.ReqGradeUpRideEssence(
            rideIdx,
            id,
            count,
            (rides, items, costs) =>
            {
                EndRequest(rides);
                Items.ApplySpent(items);
                Items.updateCurrency(costs, XRL_ACTION_GRADEUP_RIDEESSENCE);
                ApplyStat(applyPossessionStat: true, applyEquipStat: true, applyLoadStat: false, isNeedCalculate: true);
                Window?.UpdateGradeUpRideEssence();
                WorldScreen.IfOpen<WinRideEssenceItem>()?.UpdateGradeUpRideEssence(before);
            }
        );
    }

    public static void ReqGradeUpRideElement(int elementItemID, int count, int slot_index)
    {
        BeginRequest();
        Server.ReqGradeUpRideElement(
            elementItemID,
            count,
            (items, costs) =>
            {
                EndRequest([]);
                Items.updateItems(items, goodItemPopup: false);
                Items.updateCurrency(costs, XRL_ACTION_GRADEUP_RIDEELEMENT);
                ApplyStat(applyPossessionStat: true, applyEquipStat: true, applyLoadStat: false, isNeedCalculate: true);
                Window?.UpdateGradeUpRideElement();

                if (WorldScreen.IfOpen<WinRideEssenceItem>() is { } essences)
                {
                    essences.PlayCompositionFX(slot_index);
                    essences.UpdateCompositionUI();
                }
                else if (WorldScreen.IfOpen<WinRideEvolution>() is { } evolution)
                {
                    evolution.PlayCompositionFX(slot_index);
                    evolution.UpdateCompositionUI();
                }
                else
                {
                    Logger.error("탈 것 아이템 조합 도중 UI가 닫힘!");
                }
            }
        );
    }

    public static void ReqEquipRide(long idx) =>
        ChangeEquipped(answer => Server.ReqEquipRide(idx, rides => answer(rides)));

    public static void ReqUnEquipRide(long idx) =>
        ChangeEquipped(answer => Server.ReqUnEquipRide(idx, rides => answer(rides)));

    /// <summary>Shows that mount's model while the hero rides the equipped one.</summary>
    public static void ReqDisplayItem(long rideItemIdx) => ChangeDisplayed(rideItemIdx, displayed: rideItemIdx);

    public static void ReqUnDisplayItem(long rideItemIdx) => ChangeDisplayed(rideItemIdx, displayed: 0);

    public static void Receive_SyncDisplayRideInfo(int actorUnitIdx, int rideZParamID)
    {
        if (UnitWith(actorUnitIdx) is not Hero hero || IsMyHero(hero) || hero.GetDisplayRideInfo()?.ID == rideZParamID)
            return;

        hero.SetDisplayRideInfo(rideZParamID);
        if (IsRiding(hero))
            LoadRide(new(hero), hero.GetEquippedRideInfo(), hero.GetDisplayRideInfo(), isPlayFx: false);
    }

    private static void ChangeEquipped(Action<Action<List<RideData>>> send)
    {
        if (MyHero is null)
            return;

        var before = MainHero.Power;
        BeginRequest();
        send(rides =>
        {
            EndRequest(rides);
            activeToggleEquipTime = Time.UtcNow.AddSeconds(Config.ActiveToggleEquipRideTime);
            ApplyStat(applyPossessionStat: false, applyEquipStat: true, applyLoadStat: true, isNeedCalculate: true);
            WorldScreen.Main?.ShowOrHideRideQuickButton();
            Window?.UpdateEquip(before);
            DismountOwnHero();
        });
    }

    private static void ChangeDisplayed(long sent, long displayed) =>
        Server.Req_ChangeDisplayItem(
            ItemType.Ride,
            sent,
            Prompts.Awaiting<bool>(success =>
            {
                if (!success)
                    return;

                Me.RideContainer.DisplayRideIdx = displayed;
                Window?.UpdateDisplay();
                activeToggleDisplayTime = Time.UtcNow.AddSeconds(Config.ActiveToggleDisplayRideTime);
                MyHero?.SetDisplayRideInfo(Me.RideContainer.GetDisplayRideZParamID());
                if (IsRiding(MyHero))
                    MountOwnHero(isPlayFx: false);
            })
        );
}
