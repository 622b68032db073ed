namespace ZV;

public class CameraAnchor : SingletonMB<CameraAnchor>
{
    public Camera? CurrentCamera => NotBuilt.Value<Camera?>();

    public void Enable(object? caller) => NotBuilt.Call();

    public void Disable(object? caller) => NotBuilt.Call();
}
