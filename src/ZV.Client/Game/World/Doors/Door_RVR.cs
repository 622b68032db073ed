namespace ZV;

/// <summary>A realm's gate, with one effect for open and one for closed.</summary>
public sealed class Door_RVR : Door
{
    private protected override DoorLook CreateLook(SceneObject model) =>
        new DoorLook.Switched(Find(model, "FX_Event_RVR_DoorOpen"), Find(model, "FX_Event_RVR_DoorClose"));
}
