namespace ZV;

public class LightEffector
{
    public void createLight() => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void reset() => NotBuilt.Call();

    public void Destroy() => NotBuilt.Call();

    public void attachUnitHighLight(SceneObject light, SceneObject parent) => NotBuilt.Call();
}
