/*
 * Turns bones after the animation has posed them, in world space and anew each frame. reset binds
 * the unit and must come first; beHit and enableCameraLookupFeature then set flags, and lateUpdate
 * runs the matching effects. The look keeps a target and a current rotation for spine and head and
 * eases one towards the other. The wobble follows a curve over its time and clears its own flag.
 */
namespace ZV;

/// <summary>Bends a unit's animated pose: a wobble when it is hit, and a look towards the camera.</summary>
public sealed class UnitBoneEffector
{
    private UnitRef _target_unit = UnitRef.Null;
    private Flags _flag_mask;

    private SceneObject? _camera_go;
    private bool _started_camera_lookup;
    private bool _now_looking;
    private bool _useCameraLookup = true;
    private float _camera_look_dist;
    private float _camera_check_min_dist;
    /// <summary>
    /// Target rotations are where the look should end up; the current ones are what the bones get,
    /// moved a little closer each frame.
    /// </summary>
    private Quaternion _target_under_rotation = Quaternion.Identity;
    private Quaternion _current_under_rotation = Quaternion.Identity;
    private Quaternion _target_upper_rotation = Quaternion.Identity;
    private Quaternion _current_upper_rotation = Quaternion.Identity;

    private CurveData? _hit_curve;
    private bool _disable_hit_effect;
    private Vector3 _hit_axis;
    private float _hit_elapsed_time;
    private float _bone_hit_effect_time;
    private float _bone_hit_effect_power;

    [Flags]
    public enum Flags
    {
        None = 0,
        Hit = 1,
        CameraLookup = 2,
    }

    public void reset(UnitRef target_unit)
    {
        _target_unit = target_unit;
        // Caches the three bones that LookAtCamera reads by name every frame.
        target_unit
            .InWorld()
            ?.cachingBone([
                Constants.CAMERA_LOOKUP_CRITERION_BONE_NAME,
                Constants.CAMERA_LOOKUP_UPPER_BONE_NAME,
                Constants.CAMERA_LOOKUP_UNDER_BONE_NAME,
            ]);
        // Fetched once and kept. If the container does not exist yet, a later reset tries again.
        if (CurveDataContainer.Exists)
            _hit_curve ??= CurveDataContainer.Instance.getCurve(Constants.BONE_HIT_MOTION_CURVE_NAME);
    }

    /// <param name="direction">From the attacker to the unit.</param>
    /// <param name="power">The tilt in degrees.</param>
    public void beHit(Vector3 direction, float power, float time)
    {
        if (_disable_hit_effect)
            return;

        // A new hit overwrites a running wobble and starts it from the beginning.
        _flag_mask |= Flags.Hit;
        _bone_hit_effect_time = time;
        _bone_hit_effect_power = power;
        _hit_elapsed_time = 0;
        // The axis lies level and at right angles to the hit. Up (0,1,0) crossed with direction
        // (0,0,1) gives (1,0,0), and a positive turn about it tips the bone towards +Z, away from
        // the attacker.
        _hit_axis = Vector3.Cross(Vector3.Up, direction);
    }

    public void disableHitEffect() => _disable_hit_effect = true;

    public void enableCameraLookupFeature(SceneObject? cam_go, float min_dist)
    {
        // Ignored while the feature is on, so a new camera or minimum distance needs
        // disableCameraLookupFeature first.
        if (_isContains(Flags.CameraLookup))
            return;

        _flag_mask |= Flags.CameraLookup;
        _camera_go = cam_go;
        _camera_check_min_dist = min_dist;
        ResetCameraLookDistance();
    }

    public void disableCameraLookupFeature()
    {
        if (!_isContains(Flags.CameraLookup))
            return;

        _flag_mask &= ~Flags.CameraLookup;
        _camera_go = null;
        resetRotationMatrix();
        // The current rotations are cleared as well, because LookAtCamera no longer runs to ease
        // them out. The turn therefore ends at once.
        _current_under_rotation = _current_upper_rotation = Quaternion.Identity;
    }

    public void SetCameraLookDistance(float dist) => _camera_look_dist = dist;

    public void ResetCameraLookDistance() => _camera_look_dist = Config.CameraLookupDist;

    public void startCameraLookupFollow() => Follow(true);

    /// <summary>
    /// Unlike disabling the feature, this only resets the targets, and the head eases back to the
    /// animated pose.
    /// </summary>
    public void stopCameraLookupFollow() => Follow(false);

    public void resetRotationMatrix() => _target_under_rotation = _target_upper_rotation = Quaternion.Identity;

    public bool getNowLooking() => _now_looking;

    public void SetUseCameraLookup(bool bUse) => _useCameraLookup = bUse;

    public void finishAll() => _flag_mask = Flags.None;

    public bool _isContains(Flags flag) => (_flag_mask & flag) == flag;

    public void _clearHitMask() => _flag_mask &= ~Flags.Hit;

    public void lateUpdate(float elapsed_time)
    {
        if (_flag_mask == Flags.None || _target_unit.InWorld() is not { } unit)
            return;

        // The look comes before the wobble, so the tilt is laid over a pose that is already
        // turned.
        if (_isContains(Flags.CameraLookup))
            LookAtCamera(unit, elapsed_time);
        if (_isContains(Flags.Hit))
            Wobble(unit, elapsed_time);
    }

    private static Quaternion Yaw(float degrees) => Quaternion.AngleAxis(degrees, Vector3.Up);

    /// <summary>
    /// Multiplying from the left turns the bone about world axes, on top of its animated rotation.
    /// </summary>
    private static void Bend(SceneObject bone, Quaternion turn) =>
        bone.Transform.Rotation = turn * bone.Transform.Rotation;

    private void Follow(bool follow)
    {
        if (_started_camera_lookup == follow)
            return;

        _started_camera_lookup = follow;
        resetRotationMatrix();
    }

    private void LookAtCamera(Unit unit, float elapsed)
    {
        if (
            unit.getCachedBone(Constants.CAMERA_LOOKUP_CRITERION_BONE_NAME) is not { } look
            || unit.getCachedBone(Constants.CAMERA_LOOKUP_UPPER_BONE_NAME) is not { } head
            || unit.getCachedBone(Constants.CAMERA_LOOKUP_UNDER_BONE_NAME) is not { } spine
        )
            return;

        if (_started_camera_lookup && _camera_go != null)
        {
            var gaze = (_useCameraLookup ? look.Transform : unit.getRootTransform()).Forward.Flat.Normalized;
            // The eye point takes its height from the head but its place from the unit, so
            // sideways sway of the head does not disturb the aim.
            Aim(unit, gaze, unit.getPosition() with { Y = head.Transform.Position.Y }, _camera_go.Transform);
        }

        // The share of the remaining turn made this frame: speed 5 and 0.02 seconds give a tenth.
        // The clamp stops a long frame from overshooting. This also runs when not following, which
        // brings the head back.
        var easing = Config.CameraLookupSpeed * elapsed;
        _current_under_rotation = Quaternion.SlerpClamped(_current_under_rotation, _target_under_rotation, easing);
        _current_upper_rotation = Quaternion.SlerpClamped(_current_upper_rotation, _target_upper_rotation, easing);
        // Spine before head, since turning a bone carries along those below it.
        Bend(spine, _current_under_rotation);
        Bend(head, _current_upper_rotation);
    }

    private void Aim(Unit unit, Vector3 gaze, Vector3 eyes, Transform camera)
    {
        var toCamera = camera.Position - eyes;
        var distance = toCamera.Length();
        // The camera must be within the distance range and face the unit: its forward is reversed,
        // so a camera looking straight against the gaze gives 0 degrees.
        _now_looking =
            distance >= _camera_check_min_dist
            && distance <= _camera_look_dist
            && Utility.degree(gaze, -camera.Forward) < Config.CameraLookupUpperBoneAngle;
        if (!_now_looking)
        {
            resetRotationMatrix();
            return;
        }

        // The spine takes only a share of the turn: 40 degrees at a ratio of 0.25 gives 10.
        var spineTurn = Utility.rotationAngle(gaze, toCamera.Flat.Normalized) * Config.CameraLookupUnderBoneAngleRatio;
        var backToForward =
            Utility.rotationAngle(unit.getDirection(), gaze) + Utility.rotationAngle(gaze, Vector3.Forward);
        _target_under_rotation = Yaw(spineTurn);
        // Read from the right: take back the spine's share, which the head receives through the
        // spine, then turn the unit's facing to world forward, where LookRotation starts, then
        // look at the camera.
        _target_upper_rotation = Quaternion.LookRotation(toCamera.Normalized) * Yaw(backToForward) * Yaw(-spineTurn);
    }

    private void Wobble(Unit unit, float elapsed)
    {
        _hit_elapsed_time += elapsed;
        var finished = _hit_elapsed_time >= _bone_hit_effect_time;

        // Nothing poses the root anew each frame, so a tilt given to it would stay.
        if (
            _hit_curve is not null
            && unit.getDummy(DummyBone.DummyBoneType.HitRoot) is { } bone
            && bone != unit.getRootObject()
        )
        {
            // Time 0.4 with 0.1 elapsed gives 0.25. The last frame uses exactly 1, which also
            // covers a time of 0 without dividing by it.
            var progress = finished ? 1 : _hit_elapsed_time / _bone_hit_effect_time;
            Bend(bone, Quaternion.AngleAxis(_hit_curve.evaluate_1(progress) * _bone_hit_effect_power, _hit_axis));
        }
        // Cleared even if the curve or bone is missing, so a hit that cannot be shown still ends.
        if (finished)
            _clearHitMask();
    }
}
