/*
 * Carries the info and picture of a running drag and passes drag and drop reports on to its
 * subscribers. The enabled state of _ui_sprite says whether a drag is on: OnUpdate follows the
 * pointer while it is, and OnLateUpdate switches it off and raises Hidden. Whether a drop is
 * possible is set from outside and here only changes the look.
 */
namespace ZV.UI;

/// <summary>The one icon that follows the pointer while something is dragged across the interface.</summary>
public sealed class DragUIObject : Behaviour
{
    private const float RefusedAlpha = 0.5f;

    private Sprite _ui_sprite = null!;
    private DragUIBaseInfo? _info;
    private int _cell_size = 100;
    private bool _is_drop_possible;
    private bool _is_late_invisible;

    [Runtime]
    private DragBlock? _drag_block;

    /// <summary>The drag is over, wherever it ended.</summary>
    public event Action? Hidden;

    private event Action<SceneObject>? _event_drag;
    private event Action<SceneObject>? _event_drop;

    public static DragUIObject? Inst { get; private set; }

    public void SetParent(SceneObject? ui_root) =>
        Transform.SetParent((ui_root ?? Manager.Instance.gameobject).Transform, keepWorldPose: false);

    /// <summary>Hiding waits for the end of the frame, since the drop is reported after the release.</summary>
    public void SetVisible(bool visible)
    {
        _is_late_invisible = !visible;
        // Showing works at once, while hiding leaves the sprite on and only sets the flag. A show
        // later in the same frame therefore cancels the hide.
        _ui_sprite.Enabled |= visible;
    }

    public bool IsVisible() => _ui_sprite.Enabled;

    public void SetDropPossible(bool possible) => _is_drop_possible = possible;

    public bool IsDropPossible() => _is_drop_possible;

    public void SetCellSize(int size) => _cell_size = size;

    public DragUIBaseInfo? GetInfo() => _info;

    /// <summary>
    /// Cell size and cover must be set first, as both are used here: at size 100, a block of 2 by 3
    /// becomes 200 by 300.
    /// </summary>
    public void SetInfo(DragUIBaseInfo info)
    {
        _info = info;
        _ui_sprite.SetSize(_cell_size * info.Width, _cell_size * info.Height);
        _drag_block.OrNull()?.ShowItem(info.ID);
        FollowPointer();
    }

    public void RegisterDragDropCallback(Action<SceneObject> drag, Action<SceneObject> drop)
    {
        _event_drag += drag;
        _event_drop += drop;
    }

    public void UnRegisterDragDropCallback(Action<SceneObject> drag, Action<SceneObject> drop)
    {
        _event_drag -= drag;
        _event_drop -= drop;
    }

    public void Drag(SceneObject go) => _event_drag?.Invoke(go);

    public void Drop(SceneObject go) => _event_drop?.Invoke(go);

    /// <summary>
    /// At most one cover exists, so the old one goes first. If the layout can't be loaded the drag
    /// runs without a cover.
    /// </summary>
    public void CreateCover(string path)
    {
        DeleteCover();
        _drag_block = SceneObject.LoadLayout(path)?.GetComponent<DragBlock>();
        _drag_block?.Transform.ResetLocalPose();
    }

    public void DeleteCover()
    {
        _drag_block.OrNull()?.SceneObject.Destroy();
        _drag_block = null;
    }

    protected override void OnCreate()
    {
        // Every map brings its own, and the interface root outlives maps.
        Inst.OrNull()?.SceneObject.Destroy();
        Inst = this;
        _ui_sprite.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (IsVisible())
            FollowPointer();
    }

    protected override void OnLateUpdate()
    {
        if (_is_late_invisible && IsVisible())
        {
            // Switched off before the event, so listeners already see IsVisible as false.
            _ui_sprite.Enabled = false;
            Hidden?.Invoke();
        }
        _is_late_invisible = false;
    }

    protected override void OnDestroy()
    {
        // A replaced instance may be destroyed after its successor has taken Inst, which must then
        // stay.
        if (ReferenceEquals(Inst, this))
            Inst = null;
    }

    private void FollowPointer()
    {
        var pointer = Canvas.ScreenToWorld(Pointer.Current.Position);
        var local = Transform.Parent?.InverseTransformPoint(pointer) ?? pointer;
        // The shift is half a cell whatever the block's size: at size 100, a pointer at (300, 200)
        // puts the icon at (250, 250).
        var half = _cell_size * 0.5f;
        Transform.LocalPosition = new(MathF.Round(local.X - half), MathF.Round(local.Y + half), 0);
        _ui_sprite.Alpha = _is_drop_possible ? 1 : RefusedAlpha;
        _drag_block.OrNull()?.SetDropPossible(_is_drop_possible);
    }
}
