/*
 * Places blocks on a grid and reports clicks, long presses, drags, drops and removals to its
 * subscribers. Two records must agree: each slot's drag info tells which block covers it, and
 * _dic_block holds one picture per block Idx, attached to the block's top left cell. While the
 * window is open, DragUIObject calls OnDrag, which tests the cell and reports the result, and
 * OnDrop, which places or removes the block. A drop also needs the icon's IsDropPossible, which
 * this class reads but doesn't set.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// A grid on which blocks are dropped, moved and dragged off. It keeps the picture; its owner keeps the data.
/// </summary>
public sealed class WigDropBoard() : Widget(UpdateType.Update)
{
    private static readonly Color DRGGING_BLOCK_COLOR = new(0, 0, 1, 0.5f);
    private static readonly Vector3 _StatInfoVector = new(0, -1000, 0);

    private readonly Dictionary<long, DragBlock> _dic_block = [];
    private List<BoardSlot> _list_slot = [];
    private int _column_size = 5;
    private int _row_size = 5;
    private Label _label_guide_desc = null!;
    private SceneObject _touchBackground = null!;
    private SceneObject _statInfoBtn = null!;
    private SceneObject _statInfoDrop = null!;
    private Sprite _statInfoArrow = null!;
    private bool _isOpenStatInfo;

    [Runtime]
    private DragBlock? _cur_dragging_block;

    public event Action<int, int, bool>? _event_drag;
    public event Action<int, int, DragUIBaseInfo>? _event_drop;
    public event Action<DragUIBaseInfo>? _event_click;
    public event Action<DragUIBaseInfo>? _event_long_press;
    public event Action<DragUIBaseInfo>? _event_block_remove;

    public Action? Build_statInfo_grid_callback { get; set; }

    /// <summary>
    /// The icon keeps its info after it is hidden, so visibility decides whether a drag is on.
    /// </summary>
    private static DragUIBaseInfo? Dragged => DragUIObject.Inst is { } icon && icon.IsVisible() ? icon.GetInfo() : null;

    public void RegisterBoardCallback(
        Action<DragUIBaseInfo> click,
        Action<DragUIBaseInfo> long_press,
        Action<DragUIBaseInfo> block_remove
    )
    {
        _event_click += click;
        _event_long_press += long_press;
        _event_block_remove += block_remove;
    }

    public void UnRegisterBoardCallback(
        Action<DragUIBaseInfo> click,
        Action<DragUIBaseInfo> long_press,
        Action<DragUIBaseInfo> block_remove
    )
    {
        _event_click -= click;
        _event_long_press -= long_press;
        _event_block_remove -= block_remove;
    }

    public void RegisterDragDropCallback(Action<int, int, bool> drag, Action<int, int, DragUIBaseInfo> drop)
    {
        _event_drag += drag;
        _event_drop += drop;
    }

    public void UnRegisterDragDropCallback(Action<int, int, bool> drag, Action<int, int, DragUIBaseInfo> drop)
    {
        _event_drag -= drag;
        _event_drop -= drop;
    }

    public void SetDesc(string desc) => _label_guide_desc.Text = desc;

    /// <summary>
    /// Blocks and coordinates pair up by position, and the longer list's surplus is ignored. Blocks
    /// already on the board stay unless RemoveAllBlockSlot is called first. Only the edges are
    /// checked here, not locks or overlaps.
    /// </summary>
    public void SetBoard(List<DragUIBaseInfo> dragUIBaseInfo, List<BoardCoordinate> list_coordinate)
    {
        foreach (var (info, (x, y)) in dragUIBaseInfo.Zip(list_coordinate))
        {
            if (!Fits(x, y, info))
                continue;

            Cover(x, y, info);
            _CreateBlockByDrop(CellAt(x, y), info);
        }
    }

    public void RemoveAllBlockSlot()
    {
        // Runs over a copy of the keys, because DestroyBlock removes entries from the dictionary.
        _dic_block.Keys.ToList().ForEach(DestroyBlock);
        _list_slot.ForEach(cell => cell.SetDrgInfo(null));
    }

    /// <summary>
    /// Opens cells in reading order: with 5 columns, a count of 7 opens the first row and two cells
    /// of the second.
    /// </summary>
    public void SetSlotLock(int openSlotCnt)
    {
        foreach (var (i, cell) in _list_slot.Index())
            cell.SetLockState(i >= openSlotCnt);
    }

    /// <summary>
    /// Counts cells, not blocks: one block of 2 by 2 adds 4.
    /// </summary>
    public int OnUsedBoardSlotCount() => _list_slot.Count(cell => cell.GetDragInfo() is not null);

    /// <summary>
    /// The picture hangs under the top left cell alone, so a block yields one entry however many
    /// cells it covers.
    /// </summary>
    public List<SceneObject> GetFindDragBlockList() =>
        [
            .. _list_slot
                .Where(cell => cell.GetComponentInChildren<DragBlock>(includeInactive: true) != null)
                .Select(cell => cell.SceneObject),
        ];

    public void ChangeData(TalismanData talismanData)
    {
        foreach (var cell in _list_slot)
        {
            if (cell.GetDragInfo() is DragUITalismanInfo info && info.Idx == talismanData.ItemIdx)
                info.TalismanData = talismanData;
        }
    }

    /// <summary>
    /// Paired with the removal on closing; without that, reopening would handle each report twice.
    /// </summary>
    public override void OnOpenWindowDone() => DragUIObject.Inst?.RegisterDragDropCallback(OnDrag, OnDrop);

    public override void OnCloseWindowDone()
    {
        DragUIObject.Inst?.UnRegisterDragDropCallback(OnDrag, OnDrop);
        ShowStatInfo(false, atOnce: true);
    }

    public override void update(float elapsed_time)
    {
        if (Dragged is not null)
            return;

        // The drag is over, so the tint goes. A drop may have destroyed this block and made a new
        // one, hence the check.
        _cur_dragging_block.OrNull()?.SetBasicColor();
        _cur_dragging_block = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _statInfoBtn.OnTap(() => ShowStatInfo(!_isOpenStatInfo));
        _touchBackground.OnTap(() => ShowStatInfo(false), offset: false, sound: false);
        foreach (var (i, cell) in _list_slot.Index())
        {
            // The reverse of CellAt: with 5 columns, index 7 is column 2, row 1.
            cell.SetXY(i % _column_size, i / _column_size);
            cell.SceneObject.OnTap(() => Report(_event_click, cell), offset: false);
            ButtonHandler.LongPress(cell.SceneObject, _ => Report(_event_long_press, cell));
            // The start of a drag raises the same event as a long press, so subscribers handle
            // both in one place.
            cell.GetOrAddComponent<DragStarter>().Started = () => Report(_event_long_press, cell);
        }
        ShowStatInfo(false, atOnce: true);
    }

    private static void Report(Action<DragUIBaseInfo>? listeners, BoardSlot cell)
    {
        if (cell.GetDragInfo() is { } info)
            listeners?.Invoke(info);
    }

    /// <summary>
    /// Slots are stored row by row: with 5 columns, (2, 1) is index 7. Check Fits first, since a
    /// column past the edge would land in the next row: (5, 0) is the slot of (0, 1).
    /// </summary>
    private BoardSlot CellAt(int x, int y) => _list_slot[x + y * _column_size];

    /// <summary>
    /// Checks the right and bottom edges only; x and y must not be negative.
    /// </summary>
    private bool Fits(int x, int y, DragUIBaseInfo info) =>
        x + info.Width <= _column_size && y + info.Height <= _row_size;

    private IEnumerable<BoardSlot> Area(int x, int y, DragUIBaseInfo info) =>
        from row in Enumerable.Range(y, info.Height)
        from column in Enumerable.Range(x, info.Width)
        select CellAt(column, row);

    /// <summary>
    /// Fits comes first because Area would otherwise index wrong or missing slots. Cells covered by
    /// the same Idx count as free, so a block 2 wide can move one column and overlap its old place.
    /// </summary>
    private bool Accepts(BoardSlot corner, DragUIBaseInfo info) =>
        Fits(corner.X, corner.Y, info)
        && Area(corner.X, corner.Y, info)
            .All(cell => !cell.LockState && (cell.GetDragInfo()?.Idx ?? info.Idx) == info.Idx);

    private void Free(long idx) =>
        _list_slot.FindAll(cell => cell.GetDragInfo()?.Idx == idx).ForEach(cell => cell.SetDrgInfo(null));

    private void Cover(int x, int y, DragUIBaseInfo info)
    {
        // Clears the cells the block is leaving. Done after the loop, it would clear the new ones
        // as well.
        Free(info.Idx);
        foreach (var cell in Area(x, y, info))
            cell.SetDrgInfo(info);
    }

    private void DestroyBlock(long idx)
    {
        if (_dic_block.Remove(idx, out var block))
            block.SceneObject.DestroyNow();
    }

    private void _CreateBlockByDrop(BoardSlot cell, DragUIBaseInfo info)
    {
        // A moved block already has a picture under its old cell, which must go or the block would
        // show twice.
        DestroyBlock(info.Idx);
        if (cell.SceneObject.LoadLayout(info.PrefabPath)?.GetComponent<DragBlock>() is not { } block)
        {
            Logger.error("_CreateBlockByDrop : {0} 가 잘못됨", info.PrefabPath);
            return;
        }
        block.Transform.ResetLocalPose();
        block.ShowItem(info.ID);
        _dic_block[info.Idx] = block;
    }

    private void OnDrag(SceneObject drag_go)
    {
        if (drag_go.GetComponent<BoardSlot>() is not { } cell)
        {
            // Over anything but a cell, subscribers get -1, -1 and false, so they can drop the
            // last result.
            _event_drag?.Invoke(-1, -1, false);
            return;
        }
        var info = Dragged;
        var possible = info is not null && Accepts(cell, info);
        _event_drag?.Invoke(cell.X, cell.Y, possible);
        // A block dragged in from elsewhere has no picture here, so the lookup gives null and
        // nothing is tinted.
        if (possible)
            (_cur_dragging_block = _dic_block.GetValueOrDefault(info!.Idx))?.SetColor(DRGGING_BLOCK_COLOR);
    }

    private void OnDrop(SceneObject drop_go)
    {
        if (Dragged is not { } info)
            return;

        var cell = _list_slot.Find(slot => slot.SceneObject == drop_go);
        // A block of this board released off its cells is removed. On a cell that accepts it, it
        // is placed; in other cases nothing changes and the block stays where it was.
        if (cell is null && _dic_block.ContainsKey(info.Idx))
        {
            DestroyBlock(info.Idx);
            Free(info.Idx);
            _event_block_remove?.Invoke(info);
        }
        else if (
            cell is not null
            && _event_drop is not null
            && DragUIObject.Inst!.IsDropPossible()
            && Accepts(cell, info)
        )
        {
            // The cells are updated before the event, so a handler that counts used slots sees the
            // block in its new place. The picture follows after the handlers have run.
            Cover(cell.X, cell.Y, info);
            _event_drop(cell.X, cell.Y, info);
            _CreateBlockByDrop(cell, info);
        }
    }

    private void ShowStatInfo(bool open, bool atOnce = false)
    {
        _isOpenStatInfo = open;
        _touchBackground.SetActive(open);
        // The contents are built anew at each opening, before the sheet slides in.
        if (open)
            Build_statInfo_grid_callback?.Invoke();
        _statInfoDrop.SlideSheet(_statInfoArrow, open, _StatInfoVector, atOnce: atOnce);
    }
}
