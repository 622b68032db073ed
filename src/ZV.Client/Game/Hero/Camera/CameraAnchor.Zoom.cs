/*
 * The zoom is a ratio from 0 to 1 on the current curve, and Preferences keep the ratio, height and
 * distance that the player last chose. StartFraming sets the first values of a mode from the
 * curve, from Preferences or from the framing before. TakeFirstShot sets up the entry shot;
 * RestoreFieldCamera leaves it, after which StepRestore eases the zoom back for 1.5 seconds. A
 * curve should be set before any of this, as without one the zoom stands still and the defaults
 * are 0.
 */
namespace ZV;

// The zoom, what is remembered of it, and the shot with which a hero enters the world.
public sealed partial class CameraAnchor
{
    private const float RatioPerZoomUnit = 0.1f;
    private const float RestoreSeconds = 1.5f;
    private const float RestoreSpeed = 1.5f;

    private bool _Is_First_In = true;
    /// <summary>
    /// Null until Preferences have been read; afterwards the answer comes from here.
    /// </summary>
    private bool? _IsFirstCamera;
    private bool _Is_Restore;
    private float _Restore_Time;

    private static bool IsMainHeroNew => MyHero is { } hero && hero.getLevel() == 1 && hero.getExp() == 0;

    /// <param name="value">Positive moves away.</param>
    public void zoom(float value)
    {
        if (_current_value is not { EnableZoom: true } values || _current_curve == null)
            return;

        // Kept from before the change, as both may be needed again below.
        var (ratio, distance) = (values.CurveRatio, values.TargetToDist);
        // A value of 2 takes a ratio of 0.5 to 0.7; the ends of the curve stop it.
        values.ZoomTo(_current_curve, Maths.Clamp01(ratio + value * RatioPerZoomUnit));
        // The free camera adds the value to the distance itself and so can go beyond the end of
        // the curve.
        if (_free_camera)
            values.TargetToDist = distance + value;
        // The ratio goes back along with the limit; otherwise zooming in at the limit would go on
        // lowering it, and zooming out would first have to make up for that.
        if (values.TargetToDist < values.MinZoomDist)
            (values.CurveRatio, values.TargetToDist) = (ratio, values.MinZoomDist);

        // Other modes and the entry shot must not overwrite the zoom that the player chose.
        if (!IsNomalCamera(_mode) || IsFirstCamera())
            return;

        setLastCameraOffSetY(values.OffsetY);
        setLastCameraDistance(values.TargetToDist);
        setLastCameraCurveRatio(values.CurveRatio);
    }

    public void SetCurveRatio(float ratio) => _current_value?.CurveRatio = ratio;

    public void SetTargetToDistance(float ratio) =>
        _current_value?.TargetToDist = _current_curve?.evaluate_2(ratio) ?? 0;

    public void SetCurveData(int index)
    {
        // A missing name keeps the present curve, but a name without a curve leaves none, and zoom
        // then does nothing.
        if (_current_value?.CurveDataName[index] is not { } name)
            return;

        _current_curve = CurveDataContainer.Instance.getCurve(name);
        if (_current_curve is null)
            Logger.error("There is no camera curve named {0}.", name);
    }

    public CurveData? GetCurrentCurve() => _current_curve;

    public void SetAngleFromHorizon(float angle) => angleFromHorizon = angle;

    public void SetUseCustomOffset(bool use) => _current_value?.UseCustomOffset = use;

    /// <summary>
    /// A stored number that is not one of the normal modes gives Field.
    /// </summary>
    public CameraMode getLastCameraMode() =>
        (CameraMode)Preferences.GetInt(Constants.LAST_CAMERA_MODE) is var mode && IsNomalCamera(mode)
            ? mode
            : CameraMode.Field;

    public CameraMode getLastDeathmatchCameraMode() =>
        (CameraMode)Preferences.GetInt(Constants.LAST_DEATHMATCH_CAMERA_MODE)
            is var mode
                and (CameraMode.Field or CameraMode.Manual)
            ? mode
            : CameraMode.Deathmatch;

    /// <summary>
    /// The fallback comes from the current curve, so before SetCurveData it may be 0. The same goes
    /// for distance and ratio.
    /// </summary>
    public float getLastCameraOffSetY() =>
        Preferences.GetFloat(Constants.LAST_CAMERA_OFFSET_Y, _current_curve?.InitValue_1 ?? 0);

    public float getLastCameraDistance() =>
        Preferences.GetFloat(Constants.LAST_CAMERA_DISTANCE, _current_curve?.InitValue_2 ?? 0);

    public float getLastCameraCurveRatio() =>
        Preferences.GetFloat(Constants.LAST_CAMERA_CURVE_RATIO, _current_curve?.InitRatio ?? 0);

    public void setLastCameraOffSetY(float height) => Preferences.SetFloat(Constants.LAST_CAMERA_OFFSET_Y, height);

    public void setLastCameraDistance(float distance) => Preferences.SetFloat(Constants.LAST_CAMERA_DISTANCE, distance);

    public void setLastCameraCurveRatio(float ratio) => Preferences.SetFloat(Constants.LAST_CAMERA_CURVE_RATIO, ratio);

    /// <summary>The entry shot is due, or on show.</summary>
    public bool IsFirstCamera() => _IsFirstCamera ??= Preferences.GetInt(Constants.IS_FIRST_CAMERA) == 1;

    public void DisableFirstCamera()
    {
        _Is_First_In = false;
        // Asked before the cached answer is overwritten below, or the stored mark would never be
        // cleared.
        if (IsFirstCamera())
            Preferences.SetInt(Constants.IS_FIRST_CAMERA, 0);
        _IsFirstCamera = false;
    }

    /// <summary>The camera is on its way back from the entry shot.</summary>
    public bool IsCameraRestore() => _Is_Restore;

    /// <summary>Leaves the entry shot for the mode that the player last chose.</summary>
    public bool RestoreFieldCamera()
    {
        // Checked before anything changes, so a false result leaves the entry shot as it was.
        if ((_offset ?? _camera_offsets.GetValueOrDefault(_mode)) is not { } offset)
        {
            Logger.error("_camera_offsets dictionary에 현재모드 {0}에 대한 offset이 없다", _mode);
            return false;
        }

        var direction = offset.getDirection();
        DisableFirstCamera();
        // Set before the mode changes, because StartFraming starts from the present framing
        // instead of the stored one while this is true. The direction was read from the old
        // offset, and is given to whichever is current afterwards.
        _Is_Restore = true;
        changeMode(Me.CurrentHeroID, getLastCameraMode());
        _Restore_Time = Time.Now;
        setDirection(direction, 0, true);
        return true;
    }

    private void StartFraming(CameraValues values, CameraMode mode, Framing before)
    {
        // Field takes over the height of the mode before, unless that was 0 or the camera comes
        // from a talk with an Npc.
        var keepsHeight = mode == CameraMode.Field && before.OffsetY != 0 && _prev_mode != CameraMode.Npc;
        values.CurveRatio = _current_curve?.InitRatio ?? 0;
        values.OffsetY = keepsHeight ? before.OffsetY : _current_curve?.InitValue_1 ?? 0;
        // InitTargetToDist keeps the curve's own distance, even where a remembered one replaces
        // TargetToDist below.
        values.InitTargetToDist = values.TargetToDist = _current_curve?.InitValue_2 ?? 0;
        values.AngleFromHorizon = values.InitAngle;

        // A main hero at level 1 without experience starts from the curve's defaults, not from
        // what Preferences still hold.
        if (IsNomalCamera(mode) && !IsMainHeroNew)
        {
            (values.OffsetY, values.TargetToDist, values.CurveRatio) = _Is_Restore
                ? (before.OffsetY, before.Distance, before.Ratio)
                : (getLastCameraOffSetY(), getLastCameraDistance(), getLastCameraCurveRatio());
            // QuarterView always starts at its own InitAngle; the others keep the angle when
            // coming from a normal mode or from the entry shot.
            if (mode != CameraMode.QuarterView && (_Is_Restore || IsNomalCamera(_prev_mode)))
                values.AngleFromHorizon = before.Angle;
        }

        // The entry shot and the way back from it may be nearer than the zoom limit.
        if (!IsFirstCamera() && !_Is_Restore)
            values.TargetToDist = Math.Max(values.TargetToDist, values.MinZoomDist);
    }

    private void TakeFirstShot(CameraValues values)
    {
        ZoomTo(values, Config.FirstCameraCurveRatio);
        // The turn goes in as if it were a drag, added to what is already stored, and is applied
        // at once by offsetRotate.
        _rotate_value.X += Config.FirstCameraRotate;
        offsetRotate();
        values.AngleFromHorizon = Config.FirstCameraAngleFromHorizon;
        _Is_First_In = false;
    }

    private void StepRestore(CameraValues values, float elapsed)
    {
        // Each step covers a share of the rest, 1.5 * 0.02 = 3% in a frame of 0.02 seconds. The
        // flag falls by time and not on arrival: after 1.5 seconds about a tenth of the way is
        // still left.
        ZoomTo(values, Maths.Lerp(values.CurveRatio, getLastCameraCurveRatio(), RestoreSpeed * elapsed));
        _Is_Restore = Time.Now - _Restore_Time <= RestoreSeconds;
    }

    private void ZoomTo(CameraValues values, float ratio)
    {
        if (_current_curve != null)
            values.ZoomTo(_current_curve, ratio);
    }

    private readonly record struct Framing(float OffsetY, float Distance, float Ratio, float Angle);
}
