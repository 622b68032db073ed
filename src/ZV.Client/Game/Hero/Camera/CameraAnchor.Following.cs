/*
 * setFollowTarget chooses between a hero and a fixed position, and _follow_target_type records
 * which of the two counts. Follow asks FollowedPoint for the spot and lets GlideTo move the anchor
 * there; null leaves the anchor where it is for that frame. View point, direction and drag go to
 * the current _offset and are lost when there is none. A drag takes two calls: rotate stores it
 * and offsetRotate applies it.
 */
using ZV.UI;

namespace ZV;

// What the anchor follows, and which way the camera looks.
public sealed partial class CameraAnchor
{
    private const float RigidFollowDistance = 0.9f;
    private const float HorizonReturnDelay = 1;
    private const float HorizonReturnScale = 0.1f;

    private FollowTargetType _follow_target_type;
    private HeroRef _target_hero = HeroRef.Null;
    private UnitRef _view_object = UnitRef.Null;
    private Vector3 _target_position;
    private Vector2 _rotate_value;
    private float _offset_y;
    private float _offsetYSpeed = 1;
    private bool _need_rotate_horizon;
    private float _autoYSpeed = 10;
    private float _auto_return_time;

    public enum FollowTargetType
    {
        Unit,
        Position,
    }

    private static bool IsPlayerSteering => Control?.GetMoveController() == HeroController.Controller.Manual;

    /// <param name="immediately_slap">Jumps there instead of gliding.</param>
    public void setFollowTarget(HeroRef? hero, bool immediately_slap)
    {
        // A hero who is not in the world changes nothing: the former target and its type stay.
        if (hero?.InWorld() is not { } followed)
            return;

        (_target_hero, _follow_target_type) = (hero, FollowTargetType.Unit);
        if (immediately_slap)
            JumpTo(followed.getPosition());
    }

    public void setFollowTarget(Vector3 position, bool immediately_slap)
    {
        (_target_position, _follow_target_type) = (position, FollowTargetType.Position);
        if (immediately_slap)
            JumpTo(position);
    }

    public void setViewObject(UnitRef unit, float offset_y, bool immediately_rotate)
    {
        // Stored before the check, so a unit that enters the world later is already the view
        // object; only its view point and scale are skipped now.
        _view_object = unit;
        if (unit.InWorld() is not { } viewed)
            return;

        _offset?.setViewPoint(viewed.getPosition(), offset_y);
        GetCameraOffset<CameraOffset_TargetFollow>()?.SetViewObjectScale(viewed.getRootTransform().LocalScale.Y);
    }

    public void setViewObject(Vector3 position, bool immediately_rotate) => _offset?.setViewPoint(position, 0);

    public void setDirection(Vector3 direction, float speed, bool immediately, float startTime = 0) =>
        _offset?.setDirection(direction, speed, immediately);

    /// <summary>Where the camera looks, on the ground plane.</summary>
    public Vector3 getDirection() => _offset?.getDirection() ?? Vector3.Forward;

    public Vector3 getCameraPosition() => (CurrentCamera?.Transform ?? Transform).Position;

    /// <summary>The player's drag in this frame, in pixels.</summary>
    public void rotate(float x_delta, float y_delta) => _rotate_value = new(x_delta, y_delta);

    /// <summary>
    /// Leaves the stored drag as it is, so another call without a new rotate applies it again.
    /// </summary>
    public void offsetRotate() => _offset?.rotate(_rotate_value.X, _rotate_value.Y);

    public void stopRotate() => _offset?.stopRotate();

    /// <param name="time">From when the pitch may return by itself; 0 for never.</param>
    public void setReturnTime(float time)
    {
        _auto_return_time = time;
        stopRotate();
    }

    /// <summary>
    /// The speed takes effect in ReturnToHorizon, scaled by 0.1: the initial 10 closes about 2% of
    /// the remaining angle in a frame of 0.02 seconds.
    /// </summary>
    public void returnHorizon(float speed) => _autoYSpeed = speed;

    public void SetOffsetSpeed(float speed) => _offsetYSpeed = speed;

    /// <summary>Null for a rider whose mount is not known yet.</summary>
    private static Vector3? FootOf(Hero hero)
    {
        if (hero.GetRideMode() == UnitState.RideMode.flying)
            return hero.getFlyingPosition();

        // On foot the lift makes up for changed leg length: legs of 0.8 at a ratio of 1.1 give
        // 0.08, and a ratio of 1 gives none. Only SaddleLift can make it null, and then
        // FollowedPoint is null too.
        var lift =
            hero.GetRideMode() == UnitState.RideMode.On
                ? SaddleLift()
                : (hero.GetCustomizing()?.getHeroNormalLegLength() ?? 0) * (hero.GetHeroLegHeightRatio() - 1);
        return lift is null ? null : hero.getPosition() + Vector3.Up * lift.Value;
    }

    private static float? SaddleLift()
    {
        if (Me.RideContainer.EquippedRideInfo?.CurrentDataRideInfo is not { } mount)
            return null;

        var height = Me.CurrentHeroID switch
        {
            _ID_Hero.H_Warrior => mount.CameraOffSet_Warrior,
            _ID_Hero.H_Assassin => mount.CameraOffSet_Assassin,
            _ID_Hero.H_Mage => mount.CameraOffSet_Mage,
            _ID_Hero.H_Gunslinger => mount.CameraOffSet_Gunslinger,
            _ => 0,
        };
        // Meant: rows count the saddle's lift from 1, which is none.
        return height.Unscaled() - 1;
    }

    /// <summary>
    /// Uses the height from the current values, or 0 before there are any.
    /// </summary>
    private void JumpTo(Vector3 foot) => Transform.Position = foot + Vector3.Up * (_current_value?.OffsetY ?? 0);

    private void Follow(CameraValues values)
    {
        // Speed 0 tells GlideTo to stand exactly on the point, not to stay put. Within 0.9 of the
        // target the anchor therefore moves without lag.
        if (FollowedPoint() is { } point)
            GlideTo(point, values.TargetToDist <= RigidFollowDistance ? 0 : values.FollowSpeed);
    }

    /// <summary>
    /// A fixed position comes first, then the hero. If the hero has gone, the answer is the world's
    /// origin, except in a multi-raid, where the camera goes over to the player's own hero.
    /// </summary>
    private Vector3? FollowedPoint()
    {
        if (_follow_target_type == FollowTargetType.Position)
            return _target_position + Vector3.Up * _offset_y;
        if (_target_hero.InWorld() is { } hero)
            return FootOf(hero) + Vector3.Up * _offset_y;
        if (ModeType != GameMode.Type.MultiRaid || MyHero is not { } own)
            return Vector3.Zero;

        // The raider whom a fallen player was watching has left.
        setFollowTarget(MyHeroRef, true);
        setDofHeroFocus(own);
        if (WorldScreen.RevivalScreen is { IsActiveAndEnabled: true } deathScreen)
            deathScreen.SetLabelFromExternal($"{T_CAMERA_WATCHING.Text()}:{own.Name}");
        // setFollowTarget has already dealt with the jump, so there is nothing to glide to in this
        // frame.
        return null;
    }

    /// <summary>
    /// The share covered is speed times frame time, 5 * 0.02 = 0.1 of the rest. The clamp keeps a
    /// long frame from overshooting the point.
    /// </summary>
    private void GlideTo(Vector3 point, float speed) =>
        Transform.Position =
            speed == 0 ? point : Vector3.LerpClamped(Transform.Position, point, speed * Time.SmoothDelta);

    private void ReturnToHorizon(CameraValues values, float elapsed)
    {
        // Eases the pitch only from one second after the set time, and not while the player steers
        // by hand, so it does not work against the player.
        if (_auto_return_time != 0 && Time.Now - _auto_return_time >= HorizonReturnDelay && !IsPlayerSteering)
            values.AngleFromHorizon = Maths.Lerp(
                values.AngleFromHorizon,
                Config.FieldCameraInitAngle,
                _autoYSpeed * HorizonReturnScale * elapsed
            );
    }
}
