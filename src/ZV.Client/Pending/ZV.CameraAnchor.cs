namespace ZV;

public class CameraAnchor : SingletonMB<CameraAnchor>
{
    public Camera? CurrentCamera => NotBuilt.Value<Camera?>();

    public void Enable(object? caller) => NotBuilt.Call();

    public void Disable(object? caller) => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void rotate(float x_delta, float y_delta) => NotBuilt.Call();

    public void zoom(float value) => NotBuilt.Call();

    public bool IsReady() => NotBuilt.Value<bool>();

    public void forceAllStopShake() => NotBuilt.Call();

    public void disableUpdate() => NotBuilt.Call();

    public void enableUpdate() => NotBuilt.Call();

    public void changeMode(_ID_Hero hero_id, CameraMode mode) => NotBuilt.Call();
}
