namespace ZV.UI;

public sealed partial class UIReuseGrid
{
    private float lastPos = -1;

    private bool IsVertical => m_ScrollView!.Movement != ScrollMovement.Horizontal;
    private int Axis => IsVertical ? 1 : 0;
    private int Columns => IsVertical ? Math.Max(m_Column, 1) : 1;
    private int Pitch => Math.Max(IsVertical ? m_cellHeight : m_cellWidth, 1);
    private int LinesNeeded => (MaxCellData + Columns - 1) / Columns;

    /// <summary>How far the view has been scrolled from the start.</summary>
    private float Scrolled => IsVertical ? -m_ScrollView!.Panel.ClipOffset.Y : m_ScrollView!.Panel.ClipOffset.X;

    /// <summary>Redraws every cell, and brings a view that is now beyond the end back.</summary>
    /// <param name="scroll">Lets a movement in progress go on.</param>
    public void UpdateAllCellData(bool scroll = false)
    {
        if (!HasList() || !IsInit())
            return;

        UpdateBounds(LinesNeeded);
        Array.Fill(_bound, Unbound);
        if (!scroll && !m_ScrollView!.IsDragging)
            m_ScrollView.StopScroll();
        Validate();
        // Only now, as a cell that is switched off and on again loses a long press.
        foreach (var (cell, record) in CellListData.Zip(_bound))
            cell.SetShown(record != Unbound);
    }

    /// <summary>Drops the records and goes back to the top; the cells stay for the next list.</summary>
    public void Rewind()
    {
        ClearItem();
        if (!IsInit())
            return;

        UpdateAllCellData();
        m_ScrollView?.ResetPosition();
    }

    /// <summary>Scrolls until that record starts the view, or as far as the list allows.</summary>
    public void SetPostion(int idx)
    {
        if (!HasList() || !IsInit())
            return;

        var distance = idx / Columns * Pitch - Scrolled;
        m_ScrollView!.Panel.ScrollBy(IsVertical ? new(0, distance, 0) : new(-distance, 0, 0));
        UpdateAllCellData();
    }

    protected override void OnUpdate() => FollowView();

    private void FollowView()
    {
        if (IsInit() && IsActiveAndEnabled && Scrolled != lastPos)
            Validate();
    }

    // Never smaller than the view, so that a short list stays at the start.
    private void UpdateBounds(int lines)
    {
        var view = m_ScrollView!;
        var window = view.Panel.ClearView;
        var start = view.Transform.InverseTransformPoint(Transform.Position).XY;
        var length = Math.Max(lines * Pitch - Spacing, window.Size[Axis]);
        start = Vector2.Round(start);
        view.Bounds = IsVertical
            ? Bounds.FromMinMax(new(window.X, start.Y - length, 0), new(window.XMax, start.Y, 0))
            : Bounds.FromMinMax(new(start.X, window.Y, 0), new(start.X + length, window.YMax, 0));
        // Whoever let go beyond the end of a longer list would be sprung back there.
        if (view.RestrictWithinBounds(instant: true))
            view.DisableSpring();
        view.UpdateScrollbars(true);
    }

    /// <summary>
    /// The pool is a ring: a record always goes to the same cell, which is rebound only when it showed another.
    /// </summary>
    private void Validate()
    {
        lastPos = Scrolled;
        var cells = CellListData;
        var first = (int)(Math.Max(lastPos, 0) / Pitch) * Columns;
        for (var index = first; index < first + cells.Length && index < MaxCellData; index++)
        {
            var slot = index % cells.Length;
            if (_bound[slot] == index && cells[slot].IsShown())
                continue;

            _bound[slot] = index;
            Bind(cells[slot], index);
        }
    }

    private void Bind(UIReuseScrollViewCell cell, int index)
    {
        var (line, column) = Math.DivRem(index, Columns);
        var corner = IsVertical
            ? new Vector2(column * m_cellWidth, -line * m_cellHeight)
            : new Vector2(line * m_cellWidth, 0);
        var box = cell.GetComponent<Element>()?.LocalRect ?? default;
        cell.Transform.LocalPosition = new(corner - new Vector2(box.X, box.YMax), 0);
        cell.SetShown(true);

        var record = m_listData![index];
        record.Index = index;
        cell.UpdateData(record);
    }
}
