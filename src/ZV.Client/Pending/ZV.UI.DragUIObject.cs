/*
 * Represents a dragged UI element, reached through a static instance.
 */
namespace ZV.UI;

public class DragUIObject : Behaviour
{
    public void SetParent(SceneObject? ui_root) => NotBuilt.Call();

    /// <summary>
    /// Null until assigned, so callers must check it before dragging or dropping.
    /// </summary>
    public static DragUIObject? Inst;

    public void SetVisible(bool visible) => NotBuilt.Call();

    public void DeleteCover() => NotBuilt.Call();

    public void Drag(SceneObject go) => NotBuilt.Call();

    public void Drop(SceneObject go) => NotBuilt.Call();
}
