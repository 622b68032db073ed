namespace ZV;

/// <summary>A door whose model has the clips DOOR_OPEN and DOOR_CLOSE.</summary>
public sealed class Door_Animation : Door
{
    private protected override DoorLook CreateLook(SceneObject model) => new DoorLook.Animated(model);
}
