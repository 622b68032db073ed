using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Mounts: owning, growing and riding them, and the stats they give.</summary>
public static partial class Ride
{
    /// <summary>The mount window keeps its equip buttons disabled until then.</summary>
    public static DateTime activeToggleEquipTime;

    /// <summary>The mount window keeps its display buttons disabled until then.</summary>
    public static DateTime activeToggleDisplayTime;

    private static WinRideUI? Window => WorldScreen.Window<WinRideUI>();

    public static void prepare() => Me.RideContainer.Init();

    public static void UpdateRideDataList(List<RideData> rideDataList, bool reward = false)
    {
        var before = MainHero.Power;
        Me.RideContainer.UpdateRideDataList(rideDataList);
        WorldScreen.Main?.ShowOrHideRideQuickButton();
        ApplyStat(applyPossessionStat: true, applyEquipStat: true, applyLoadStat: true, isNeedCalculate: true);
        if (!reward || rideDataList.Count == 0)
            return;

        rideDataList.ForEach(ride => _showAcquireAlarm(ride, before, MainHero.Power));
        BadgeManager.Remember(BadgeType.Ride, rideDataList.Select(ride => ride.ZParamID));
        RefreshBadge();
    }

    /// <summary>
    /// Takes each chosen layer off the hero, has it worked out anew and puts it back. Riding speed adds no battle
    /// power.
    /// </summary>
    public static void ApplyStat(
        bool applyPossessionStat,
        bool applyEquipStat,
        bool applyLoadStat,
        bool isNeedCalculate
    )
    {
        if (MyHero is not { } hero)
            return;

        Change(add: false);
        if (applyPossessionStat)
            Me.RideContainer.CalcTotalPossessionStat();
        if (applyEquipStat)
            Me.RideContainer.CaleEquipStat();
        if (applyLoadStat)
            Me.RideContainer.CaleLoadStat();
        Change(add: true);

        if (isNeedCalculate)
            MainHero.Recalculate();
        if (applyLoadStat)
            hero.getMoveAgent()?.setSpeed(hero.getMoveSpeed());

        void Change(bool add)
        {
            if (applyPossessionStat)
                MainHero.Change(Me.RideContainer.TotalPossessionStat, add);
            if (applyEquipStat)
                MainHero.Change(Me.RideContainer.EquipStat, add);
            if (applyLoadStat)
                hero.getStat().Change(MainHero.LinesOf(Me.RideContainer.LoadStat), add);
        }
    }

    public static void ResetStat()
    {
        Me.RideContainer.TotalPossessionStat.Clear();
        Me.RideContainer.EquipStat.Clear();
        Me.RideContainer.LoadStat.Clear();
    }

    public static void ApplyStatAfterMapLoading()
    {
        ResetStat();
        ApplyStat(applyPossessionStat: true, applyEquipStat: true, applyLoadStat: true, isNeedCalculate: false);
    }

    public static void RefreshBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.Ride,
            BadgeState.Of(
                Me.RideContainer.RideInfos.Exists(line => line.IsNewBadge),
                Me.RideContainer.RideInfos.Exists(line => line.IsActiveBadge)
            )
        );

    public static void OnOpenRideWindow(WindowBase winBase) => Window?.Init();

    public static Data_RideElement? GetData_RideElementByElementID(int elementID) =>
        Design.GetAllData_RideElement().Values.FirstOrDefault(row => row.ElementID == elementID);

    public static string ConvertEchantLeveText(int enchantLevel) => T_LOBBY_LEVEL.Text(enchantLevel + 1);

    public static string GetTexGradeColor(int grade) => CompanionLook.GradeTint(grade);

    public static string GetGradeName(int grade) => ItemHelper.GetStringGrade((ItemGrade)grade);

    public static void GetCourse(
        int selected_ride_id,
        int selected_ride_element_id,
        out List<MaterialGetNode> material_get_node_list
    ) => material_get_node_list = MaterialGetNode.For(selected_ride_id, selected_ride_element_id);

    private static void _showAcquireAlarm(RideData? newData, int prevBattlePower, int currBattlePower)
    {
        if (newData is null || Design.GetData_RideInfo(newData.ZParamID) is not { } row)
            return;

        Prompts.AnnounceAcquired(
            Names.Ride(row.ID).Tinted(GetTexGradeColor(row.RideStar)),
            row.IconName,
            T_ALARM_ACQUIRE_CONTENTS_RIDE
        );
        MainHero.ShowPowerRise(prevBattlePower, currBattlePower);
    }

    /// <summary>The hero may not mount while a request about mounts is on its way.</summary>
    private static void BeginRequest()
    {
        AddRideLimitFlag(RideLimitFlag.PacketProcess);
        Prompts.BeginWait();
    }

    private static void EndRequest(List<RideData> changed)
    {
        DeleteRideLimitFlag(RideLimitFlag.PacketProcess);
        Prompts.EndWait();
        Me.RideContainer.UpdateRideDataList(changed);
    }
}
