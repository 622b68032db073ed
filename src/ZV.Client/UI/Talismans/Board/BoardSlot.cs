/*
 * Holds a cell's column and row, its lock and the info of the block lying on it, null when free;
 * the board gives the same info object to all cells that a block covers.
 */
namespace ZV.UI;

/// <summary>One cell of the board.</summary>
public sealed class BoardSlot : Behaviour
{
    private SceneObject _lock_obj = null!;
    private DragUIBaseInfo? _drag_ui_info;

    public int X { get; private set; }
    public int Y { get; private set; }
    public bool LockState { get; private set; }

    public void SetXY(int x, int y) => (X, Y) = (x, y);

    public int GetX() => X;

    public int GetY() => Y;

    public void SetDrgInfo(DragUIBaseInfo? info) => _drag_ui_info = info;

    public DragUIBaseInfo? GetDragInfo() => _drag_ui_info;

    public void SetLockState(bool isLock)
    {
        LockState = isLock;
        _lock_obj.SetActive(isLock);
    }
}
