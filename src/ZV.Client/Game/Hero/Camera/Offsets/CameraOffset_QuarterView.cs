namespace ZV;

/// <summary>The orbit from high above, at a distance between two limits.</summary>
public sealed class CameraOffset_QuarterView(CameraAnchor rig) : CameraOffset_Default(rig)
{
    private const float RatioAtNearest = 0.5f;

    protected override bool PassesWalls => false;

    public override void setup(Camera camera, SceneObject offset, CameraValues values)
    {
        base.setup(camera, offset, values);
        if (_rig.IsCameraRestore())
            return;

        values.TargetToDist = Preferences.GetFloat(Constants.LAST_CAMERA_DISTANCE, Config.QuarterViewCameraMaxDist);
        if (values.TargetToDist < Config.QuarterViewCameraMinDist)
            (values.CurveRatio, values.TargetToDist) = (RatioAtNearest, Config.QuarterViewCameraMinDist);
    }

    protected override void LimitDistance()
    {
        _target_to_dist = Math.Min(_target_to_dist, Config.QuarterViewCameraMaxDist);
        if (!_rig.IsCameraRestore())
            _target_to_dist = Math.Max(_target_to_dist, Config.QuarterViewCameraMinDist);
    }
}
