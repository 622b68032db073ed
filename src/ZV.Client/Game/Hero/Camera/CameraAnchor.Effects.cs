/*
 * The shake methods put a CameraShake into _shakeList and return a handle for stopShake;
 * StepShakes advances the list, poses the camera and drops what has ended. For the field of view,
 * fov is the value at rest: a running zoom multiplies it, and without one StepFieldOfView eases
 * the camera back to it. Focus, blur and bloom are passed on to postFX, and skipped when there is
 * none.
 */
namespace ZV;

// Shakes, field of view and focus.
public sealed partial class CameraAnchor
{
    private const int MAX_SHAKE_COUNT = 5;
    private const float SettledFieldOfView = 0.01f;

    /// <summary>
    /// Shared by all anchors and raised before use, so the first handle is 1 and 0 is free to mean
    /// that nothing started.
    /// </summary>
    private static int _cameraShakeHandle;

    private readonly List<CameraShake> _shakeList = [];
    private CameraFOVZoom? _fovZoomData;

    public bool FOVControllByCutScene { get; set; }

    /// <summary>The most shakes that have run at once.</summary>
    public int debug_max_shake_count { get; private set; }

    private bool OffsetSetsFieldOfView => _offset is CameraOffset_DungeonFinish or CameraOffset_Customizing;

    /// <returns>The shake's handle; 0 when none has started.</returns>
    public int shake(string shake_data_name) => shake(CameraShakeContainer.Instance?.getData(shake_data_name));

    public int shake(CameraShakeData? data)
    {
        // The data is tested first, so an unknown name neither adds a shake nor uses up a handle.
        if (data == null || CreateShake() is not { } added)
            return 0;

        added.start(data);
        return _cameraShakeHandle;
    }

    public int shake(
        int priority,
        Vector3 minpower,
        Vector3 maxpower,
        float speed,
        Vector3 minrotate_power,
        Vector3 maxrotate_power,
        float rotate_speed,
        float time,
        float stop_time
    )
    {
        if (CreateShake() is not { } added)
            return 0;

        added.start(
            priority,
            minpower,
            maxpower,
            speed,
            minrotate_power,
            maxrotate_power,
            rotate_speed,
            time,
            stop_time
        );
        return _cameraShakeHandle;
    }

    /// <summary>
    /// A handle whose shake has ended and left the list finds nothing, and the call has no effect.
    /// </summary>
    public void stopShake(int index, float stop_time) =>
        _shakeList.Find(running => running.EqualIndex(index))?.stop(stop_time);

    /// <summary>
    /// Ends them without fading. The camera keeps its last shaken pose until the next StepShakes,
    /// which finds an empty list and resets it.
    /// </summary>
    public void forceAllStopShake() => _shakeList.Clear();

    public void SetFOV(float degrees) => fov = degrees;

    public void StartFOVZoom(string fovZoomDataName) =>
        StartFOVZoom(CameraFOVZoomContainer.Instance?.getData(fovZoomDataName));

    public void StartFOVZoom(CameraFOVZoomData? fovZoomData)
    {
        if (fovZoomData == null)
            return;

        // Replaces a zoom that is still running; two zooms never combine.
        _fovZoomData = new CameraFOVZoom();
        _fovZoomData.Start(fovZoomData);
    }

    public void StopFOVZoom() => _fovZoomData = null;

    public void setDofFocus(SceneObject? focused_gameobject)
    {
        // Null keeps the present focus, which is also what setDofHeroFocus does without a hero.
        if (focused_gameobject != null)
            postFX.OrNull()?.SetFocalTransform(focused_gameobject.Transform);
    }

    public void setDofHeroFocus(Hero? hero) => setDofFocus(hero?.getCachedBone(Constants.CAMERA_DOF_FOCUS_BONE_NAME));

    public void EnableCameraBlur() => postFX.OrNull()?.ChangeBlurMode(true);

    public void DisableCameraBlur() => postFX.OrNull()?.ChangeBlurMode(false);

    public void EnableCameraBloom() => postFX.OrNull()?.SetActiveFxTemporary(true);

    public void DisableCameraBloom()
    {
        postFX.OrNull()?.SetActiveFxTemporary(false);
        postFX.OrNull()?.ChangeBloomMode(false);
    }

    private CameraShake? CreateShake()
    {
        // With the option off no shake is made, and the public methods answer 0.
        if (!Options.IsOn(GameOptionType.Option_Game_CameraShake))
            return null;

        var added = new CameraShake();
        added.SetIndex(++_cameraShakeHandle);
        _shakeList.Add(added);
        return added;
    }

    /// <summary>Shakes do not add up: the camera takes the widest offset and the widest turn among them.</summary>
    private void StepShakes(float elapsed)
    {
        // Offset and turn are chosen separately and may come from different shakes. Offsets of
        // length 0.1 and 0.3 give 0.3, not 0.4; of two equal ones the later in the list wins.
        var (offset, rotation) = (Vector3.Zero, Quaternion.Identity);
        foreach (var running in _shakeList)
        {
            running.update(elapsed);
            if (running.Offset.LengthSquared() >= offset.LengthSquared())
                offset = running.Offset;
            if (TurnOf(running.Rotation) >= TurnOf(rotation))
                rotation = running.Rotation;
        }

        // Removed only after the loop, so a shake that ends in this frame still counts for it.
        _shakeList.RemoveAll(running => running.IsStateIdle());
        CurrentCamera?.Transform.LocalPosition = offset;
        CurrentCamera?.Transform.LocalRotation = rotation;

        debug_max_shake_count = Math.Max(debug_max_shake_count, _shakeList.Count);
        // Reaching five drops them all, not just the oldest. The pose set above still holds for
        // this frame.
        if (_shakeList.Count >= MAX_SHAKE_COUNT)
            forceAllStopShake();

        // Grows with the angle, and stays exact for the tiny ones.
        static float TurnOf(Quaternion turn) => new Vector3(turn.X, turn.Y, turn.Z).LengthSquared();
    }

    private void StepFieldOfView(float elapsed)
    {
        // In these cases the value is set elsewhere. A running zoom is not advanced meanwhile, and
        // goes on from where it was.
        if (OffsetSetsFieldOfView || FOVControllByCutScene || CurrentCamera is not { } camera)
            return;

        if (_fovZoomData is not { } running)
        {
            // Easing covers only a share of the rest each frame and would hardly arrive, so the
            // last 0.01 is jumped.
            var isSettled = Math.Abs(fov - camera.FieldOfView) <= SettledFieldOfView;
            camera.FieldOfView = isSettled
                ? fov
                : Maths.Lerp(camera.FieldOfView, fov, elapsed * Config.CameraFovRecoverySpeed);
            return;
        }

        running.Update(elapsed);
        // With fov at 60, a ratio of 0.5 shows 30. After the last frame of the zoom, the branch
        // above eases the camera back to 60.
        camera.FieldOfView = fov * running.FOVRatio;
        if (running.IsFinished)
            StopFOVZoom();
    }
}
