namespace ZV.UI;

/// <summary>
/// A sideways carousel: the cell in the middle is the selected one and grows, and the view comes to rest on it.
/// </summary>
public class SpecialScrollView : ScrollView
{
    // Slower than this, a flung view has as good as stopped.
    private const float SettledMomentum = 0.001f;

    public float ScrollSpeed = 40;

    [Runtime]
    private readonly List<FlexibleCell> _cellList = [];
    private Action<int>? _selectCallback;
    private int _selectedItemHandle;
    private int _targetHandle;
    private bool _isScrolling;
    private bool _autoScroll;

    private Table Contents => field ??= GetComponentInChildren<Table>(includeInactive: true)!;
    private CenterOnChild Centering => field ??= Contents.GetOrAddComponent<CenterOnChild>();

    public void SetSelectCallback(Action<int>? callback) => _selectCallback = callback;

    public void AddCell(FlexibleCell cell)
    {
        if (!_cellList.Contains(cell))
            _cellList.Add(cell);
    }

    /// <summary>Scrolls to the cell by itself, unless it is on its way to one already.</summary>
    public void ScrollTargetHandle(int targetCellHandle)
    {
        if (targetCellHandle == _selectedItemHandle)
        {
            ReSelect();
        }
        else if (!_autoScroll && CellOf(targetCellHandle) is not null)
        {
            (_autoScroll, _isScrolling, _targetHandle) = (true, true, targetCellHandle);
            _cellList.ForEach(cell => cell.DisableDrag());
        }
    }

    public void ReSelect()
    {
        if (CellOf(_selectedItemHandle) is not null)
            _selectCallback?.Invoke(_selectedItemHandle);
        foreach (var cell in _cellList)
        {
            if (cell.Handle == _selectedItemHandle)
                cell.Select();
            else
                cell.DeSelect();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Centering.Enabled = false;
        DragStarted += () => _isScrolling = true;
        MomentumMoved += () => _isScrolling = true;
    }

    protected override void OnUpdate()
    {
        var centered = _cellList.Find(cell => Math.Abs(OffsetOf(cell)) <= cell.MinWidth / 2);
        if (centered is not null && centered.Handle != _selectedItemHandle)
        {
            _selectedItemHandle = centered.Handle;
            ReSelect();
        }

        if (_targetHandle != 0)
            Approach(CellOf(_targetHandle)!);
        else if (_isScrolling && !IsDragging && Math.Abs(CurrentMomentum.X) <= SettledMomentum)
            Settle();
        if (_isScrolling)
            Contents.Reposition();
    }

    private FlexibleCell? CellOf(int handle) => _cellList.Find(cell => cell.Handle == handle);

    private float OffsetOf(FlexibleCell cell) =>
        Transform.InverseTransformPoint(cell.Transform.Position).X - Panel.FinalClip.Center.X;

    // The view slows down as it gets near.
    private void Approach(FlexibleCell target)
    {
        if (_selectedItemHandle == _targetHandle)
            (_targetHandle, CurrentMomentum, PendingScroll) = (0, Vector3.Zero, 0);
        else
            MoveRelative(
                Vector3.UnitX * -OffsetOf(target) * Spring.Share(ScrollSpeed / _cellList.Count, Time.UnscaledDelta)
            );
    }

    private void Settle()
    {
        (_isScrolling, _autoScroll, CurrentMomentum) = (false, false, Vector3.Zero);
        _cellList.ForEach(cell => cell.EnableDrag());
        if (CellOf(_selectedItemHandle) is { } selected)
            Centering.CenterOn(selected.Transform);
    }
}
