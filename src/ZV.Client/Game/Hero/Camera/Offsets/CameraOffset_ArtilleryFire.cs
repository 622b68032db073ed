namespace ZV;

/// <summary>A fixed view from above, for aiming a catapult.</summary>
public sealed class CameraOffset_ArtilleryFire(CameraAnchor rig) : CameraOffset(rig)
{
    public override void setup(Camera camera, SceneObject offset, CameraValues values)
    {
        base.setup(camera, offset, values);
        values.OffsetY = 0;
        values.TargetToDist = Config.ArtilleryCameraDist;
        Transform.LocalPosition = Raised(_direction, values.InitAngle) * values.TargetToDist;
        Transform.LocalRotation = Quaternion.AngleAxis(values.InitAngle, Vector3.Right);
    }

    public override void update(float elapsed_time) { }
}
