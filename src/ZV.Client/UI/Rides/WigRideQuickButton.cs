/*
 * Drives the button that loads or unloads the equipped mount. A tap has to pass the lock, the
 * cooldown, the equipped mount, the limits on mounting and the hero's state before the request is
 * sent and the cooldown starts. Beside that, update redraws the cooldown fill, and ChangeEffect
 * recolours the button from the lock and the mount's load state.
 */
namespace ZV.UI;

/// <summary>The button that mounts and dismounts. It is grey while the hero is on foot.</summary>
public sealed class WigRideQuickButton() : Widget(UpdateType.Update)
{
    private SceneObject _icon = null!;
    private Sprite _textureCoolTime = null!;
    private bool _btnLocked;

    [Runtime]
    private ButtonHandler? _rideBtn;

    private static Shared.RideData? Equipped => Me.RideContainer.EquippedRideData;

    public void ChangeEnableRide() => ChangeEffect();

    /// <summary>
    /// Nothing equipped also fails the pattern and gives grey. Grey does not mean refused: with an
    /// unloaded mount, a tap is how the hero mounts.
    /// </summary>
    public void ChangeEffect() => _rideBtn?.IsDisableColor = _btnLocked || Equipped is not { IsLoad: true };

    public void LockRideBtn(bool locked)
    {
        _btnLocked = locked;
        ChangeEffect();
    }

    /// <summary>
    /// The fill is the share of the cooldown still left; the test keeps a cooldown of zero from
    /// becoming the divisor.
    /// </summary>
    public override void update(float elapsed_time) =>
        _textureCoolTime.FillAmount =
            Config.RideCoolTime > 0 ? Logic.Ride.RemainRideCoolTime() / Config.RideCoolTime : 0;

    protected override void OnCreate()
    {
        base.OnCreate();
        _rideBtn = _icon.OnTap(_OnTouchButton);
    }

    protected override void OnStart()
    {
        base.OnStart();
        this.SetShown(Equipped is not null);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Draws the fill at once, so that a value from before the button was hidden does not
        // linger until the next update.
        update(0);
        ChangeEffect();
    }

    /// <summary>
    /// The first match wins, in the order battle, map, area, stable. Null means that nothing
    /// forbids mounting.
    /// </summary>
    private static _ID_TextTable? RefusalText(Hero hero) =>
        hero.IsFighting ? T_SYSTEM_MESSAGE_CAN_NOT_LOAD_WHEN_BATTLE
        : Logic.Ride.RideLimit.HasFlag(Logic.Ride.RideLimitFlag.Map) ? T_SYSTEM_MESSAGE_NOT_ENABLE_RIDE_MAP
        : Logic.Ride.RideLimit.HasFlag(Logic.Ride.RideLimitFlag.Area) ? T_SYSTEM_MESSAGE_NOT_ENABLE_RIDE_AREA
        : Logic.Ride.RideLimit.HasFlag(Logic.Ride.RideLimitFlag.Stable) ? T_SYSTEM_MESSAGE_NOT_ENABLE_RIDE_STABLE
        : null;

    private void _OnTouchButton()
    {
        // A locked button tells the player so, while a running cooldown refuses silently.
        if (_btnLocked)
            Prompts.Tell(T_REFUSED_HELD);
        if (_btnLocked || Logic.Ride.RemainRideCoolTime() > 0)
            return;
        if (Equipped is not { } mount)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_NO_EQUIPPED_RIDE);
            return;
        }

        if (MyHero is not { } hero)
            return;
        // The limits count only for mounting; a loaded mount can still be dismissed in battle or
        // on a map that forbids riding.
        if (!mount.IsLoad && RefusalText(hero) is { } reason)
        {
            Prompts.Tell(reason);
            return;
        }
        // Mounting and dismounting both need a hero who stands or moves; any other state ends the
        // tap without a message.
        if (hero.getStateType() is not (UnitState.Type.Idle or UnitState.Type.Move))
            return;

        if (mount.IsLoad)
            Logic.Ride.ReqUnLoadRide(mount.Idx);
        else
            Logic.Ride.ReqLoadRide(mount.Idx);
        // Reached after either request; a tap refused above costs no cooldown.
        Logic.Ride.StartRideCoolTime();
    }
}
