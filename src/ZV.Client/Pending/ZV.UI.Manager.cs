namespace ZV.UI;

public class Manager : Singleton<Manager>
{
    public enum Layer
    {
        TOP,
        MIDDLE,
        BOTTOM,
    }

    public SceneObject gameobject => NotBuilt.Value<SceneObject>();

    public void Reset() => NotBuilt.Call();

    public void AttachToChild(SceneObject destUIObj, Layer attachLayer, int depth) => NotBuilt.Call();
}
