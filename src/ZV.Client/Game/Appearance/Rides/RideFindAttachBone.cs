namespace ZV;

/// <summary>Finds the bone of a mount model that the rider sits on.</summary>
public sealed class RideFindAttachBone : Component
{
    private const string BoneName = "ride_bone_exp";

    private SceneObject? _objRideBone;

    public SceneObject? GetRideBone() => _objRideBone;

    protected override void OnCreate() => _objRideBone = Transform.FindInTree(BoneName)?.SceneObject;
}
