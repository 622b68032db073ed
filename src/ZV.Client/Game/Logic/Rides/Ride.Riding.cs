using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

// Getting on and off. The player's hero rides exactly when the server's record of the equipped mount says so.
public static partial class Ride
{
    /// <summary>The reasons that forbid mounting.</summary>
    [Flags]
    public enum RideLimitFlag
    {
        None = 0,
        Map = 2,
        Area = 4,
        Stable = 8,
        PacketProcess = 16,
        All = int.MaxValue,
    }

    private const string MountEffect = "FX_Item_Conveyance_Ride";
    private const string DismountEffect = "FX_Item_Conveyance_GetOff";
    private const string DismountSound = "SndPI_Ride_Spawn_End";

    public static RideLimitFlag RideLimit { get; private set; }

    /// <summary>When the ride cooldown ends, on the game clock.</summary>
    public static float Remainder_ride_ActiveTime { get; private set; }

    public static void AddRideLimitFlag(RideLimitFlag flag) => RideLimit |= flag;

    public static void DeleteRideLimitFlag(RideLimitFlag flag) => RideLimit &= ~flag;

    public static void ResetRideFlag() => EnableRide(true, RideLimitFlag.All);

    public static void EnableRide(bool isEnable, RideLimitFlag flag)
    {
        if (isEnable)
        {
            DeleteRideLimitFlag(flag);
        }
        else
        {
            Dismount(MyHero);
            AddRideLimitFlag(flag);
        }
        WorldScreen.Main?.ChangeEnableRide();
    }

    public static void StartRideCoolTime() => Remainder_ride_ActiveTime = Time.Now + Config.RideCoolTime;

    public static float RemainRideCoolTime() => Math.Max(Remainder_ride_ActiveTime - Time.Now, 0);

    /// <summary>Mounts for auto-play, when nothing speaks against it.</summary>
    public static void TryLoadRide()
    {
        if (
            RideLimit != RideLimitFlag.None
            || RemainRideCoolTime() > 0
            || Me.RideContainer.EquippedRideData is not { IsLoad: false } mount
        )
            return;
        if (Control?.GetMoveController() != HeroController.Controller.Auto || MyHero is not { } hero)
            return;
        if (!hero.IsFighting && !hero.isCorpse() && hero.getStateType() != UnitState.Type.Research)
            ReqLoadRide(mount.Idx);
    }

    /// <summary>
    /// Takes a hero off its mount at once, for what does not wait for the server: a blow, a leap, death.
    /// </summary>
    public static void Dismount(Unit? unit)
    {
        if (unit is not Hero hero || !IsRiding(hero))
            return;

        if (!IsMyHero(hero))
            UnLoadRide(new UnitRef(hero));
        else if (Me.RideContainer.EquippedRideData is { } mount)
            ReqUnLoadRideImmediate(mount.Idx);
    }

    /// <summary>
    /// Has the server take the player's hero off its mount, for what it will only let a hero on foot do, such as
    /// travel. Goes on when it has, and at once when the hero does not ride.
    /// </summary>
    public static void AskToDismount(Action? onFoot = null)
    {
        if (!IsRiding(MyHero))
            onFoot?.Invoke();
        else if (ResponseLock.GetWaitingRmiList().Contains(GameS2C.Common.Res_UnLoadRide))
            // It is getting off already, and a second request would be dropped.
            GameReceiver.ResUnLoadRideCallback += _ => onFoot?.Invoke();
        else if (Me.RideContainer.EquippedRideData is { } mount)
            ReqUnLoadRide(mount.Idx, onFoot);
    }

    public static void ReqLoadRide(long rideIdx)
    {
        BeginRequest();
        Server.ReqLoadRide(
            rideIdx,
            rides =>
            {
                EndRequest(rides);
                ApplyRidingSpeed();
                MountOwnHero(isPlayFx: true);
                _showEquipEffect();
            }
        );
    }

    public static void ReqUnLoadRide(long rideIdx, Action? callback = null)
    {
        BeginRequest();
        Server.ReqUnLoadRide(
            rideIdx,
            rides =>
            {
                EndRequest(rides);
                ApplyRidingSpeed();
                DismountOwnHero();
                callback?.Invoke();
            }
        );
    }

    /// <summary>Dismounts now and tells the server afterwards.</summary>
    public static void ReqUnLoadRideImmediate(long rideIdx)
    {
        if (Me.RideContainer.FindRideDataByServerIdx(rideIdx) is not { } mount)
            return;

        mount.IsLoad = false;
        ApplyRidingSpeed();
        DismountOwnHero();
        BeginRequest();
        Server.ReqUnLoadRide(rideIdx, _ => EndRequest([]));
    }

    /// <summary>
    /// Seats a hero on its displayed mount, else its equipped one; a busy hero mounts when it next stands or walks.
    /// </summary>
    public static void LoadRide(
        UnitRef? unit,
        Data_RideInfo? equippedRideInfo,
        Data_RideInfo? displayRideInfo,
        bool isPlayFx
    )
    {
        if (unit.InWorld() is not Hero hero || (displayRideInfo ?? equippedRideInfo) is not { } row)
            return;

        if (hero.getStateType() is UnitState.Type.Idle or UnitState.Type.Move or UnitState.Type.SpecialMove)
            ReserveLoadRide(unit, row, isPlayFx);
        else
            hero.reserveAttachRideInfo = new() { zparmaData = row, isPlayFX = isPlayFx };
    }

    public static void ReserveLoadRide(UnitRef? unit, Data_RideInfo rideInfo, bool isPlayFx)
    {
        if (unit?.InWorld() is not Hero hero)
            return;

        if (IsRiding(hero))
        {
            if (hero.GetRideObject()?.Name == rideInfo.PrefabName)
                return;

            hero.DettachRide();
        }
        hero.EquipRide(
            new RideObject(
                unit!.asHero(),
                rideInfo.PrefabName,
                rideInfo.LabelHeight.Unscaled(),
                rideInfo.ApplySlope != 0,
                null
            )
        );
        ShowSeatChange(unit, isPlayFx, MountEffect, rideInfo.SpawnSoundName);
    }

    public static void UnLoadRide(UnitRef? unit, bool isPlayFx = true)
    {
        if (unit?.InWorld() is not Hero hero)
            return;

        hero.reserveAttachRideInfo = null;
        if (hero.GetRideMode() == UnitState.RideMode.Off)
        {
            // The mount's model may still be loading.
            hero.EquipRide(null);
            return;
        }

        hero.DettachRide();
        ShowSeatChange(unit, isPlayFx, DismountEffect, DismountSound);
    }

    /// <summary>The name of a motion on the hero's mount; empty without one.</summary>
    public static string GetAnimationName(string charAnimationName, HeroRef targetHero) =>
        targetHero.InWorld()?.GetRideObject() is { } mount ? mount.GetResourceName() + charAnimationName : "";

    public static void Send_EquippedRide(int actor_unit_idx, RideData ride_data)
    {
        if (UnitWith(actor_unit_idx) is not Hero hero)
            return;

        hero.SetEquippedRideInfo(ride_data.IsLoad ? ride_data.ZParamID : 0);
        if (ride_data.IsLoad)
            LoadRide(new(hero), hero.GetEquippedRideInfo(), hero.GetDisplayRideInfo(), isPlayFx: true);
        else
            UnLoadRide(new(hero));
    }

    private static bool IsRiding(Hero? hero) => hero?.GetRideMode() == UnitState.RideMode.On;

    private static void ApplyRidingSpeed() =>
        ApplyStat(applyPossessionStat: false, applyEquipStat: false, applyLoadStat: true, isNeedCalculate: true);

    private static void MountOwnHero(bool isPlayFx)
    {
        if (Me.RideContainer.EquippedRideInfo is { } mount)
            LoadRide(MyHeroRef, mount.CurrentDataRideInfo, MyHero?.GetDisplayRideInfo(), isPlayFx);
    }

    private static void DismountOwnHero()
    {
        UnLoadRide(MyHeroRef);
        _showEquipEffect();
    }

    private static void _showEquipEffect() => WorldScreen.Widget<WigRideQuickButton>()?.ChangeEffect();

    /// <summary>The name tag, and the realm effect above it, follow the hero's new height.</summary>
    private static void ShowSeatChange(UnitRef unit, bool isPlayFx, string effect, string sound)
    {
        var hero = unit.get();
        if (UnitTagManager.Instance is { } tags)
            tags.SetUnitTagOffsetY(hero.UnitTagIdx, UnitTagManager.GetUnitTagHeight(unit));
        if (isPlayFx)
        {
            FXHelper.startFX(effect, hero.getPosition(), unit, false);
            SoundHelper.startSound(sound, hero.getRootObject());
        }
        Alliance.RefreshAliianceFX(unit.asHero());
    }
}
