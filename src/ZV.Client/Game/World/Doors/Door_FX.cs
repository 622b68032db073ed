namespace ZV;

/// <summary>A barrier that fades away.</summary>
public sealed class Door_FX : Door
{
    private protected override DoorLook CreateLook(SceneObject model) => new DoorLook.Fading(model, _offObstacleDelay);
}
