namespace ZV.UI;

public class DragUIObject : Behaviour
{
    public void SetParent(SceneObject? ui_root) => NotBuilt.Call();
}
