namespace ZV;

public class FXHelper : Behaviour
{
    public void setParent(SceneObject? parent) => NotBuilt.Call();

    public void setOffset(Vector3 offset) => NotBuilt.Call();

    public void destroyImmediately() => NotBuilt.Call();

    public void destroyedParent() => NotBuilt.Call();
}
