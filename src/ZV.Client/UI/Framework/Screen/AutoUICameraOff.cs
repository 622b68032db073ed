namespace ZV.UI;

/// <summary>Removes a camera that a layout carries only to be looked at on its own.</summary>
public sealed class AutoUICameraOff : Component
{
    protected override void OnCreate()
    {
        if (GetComponent<Camera>() != null)
            SceneObject.Destroy();
    }
}
