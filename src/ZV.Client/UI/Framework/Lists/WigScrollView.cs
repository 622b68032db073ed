/*
 * Wraps a recycling grid, found among the children on first use, and passes calls on to it and its
 * scroll view. Fill does a whole refresh: it sets the callbacks on the cells, rebuilds the records
 * with empty ones behind them, then redraws. Records hold the data and cells draw them, so a
 * change of state such as deselecting has to reach both.
 */
namespace ZV.UI;

/// <summary>A recycling list as a widget, with what item screens most often do to all its cells.</summary>
public class WigScrollView : Widget
{
    // What a list shows at least, with empty places where there is less.
    private const int MinRows = 4;
    private const int MinPairs = 2;

    private UIReuseGrid? _grid = null;
    private List<Panel> _list_child_panel = [];

    public UIReuseGrid uiReuseGrid => _grid ??= GetComponentInChildren<UIReuseGrid>(includeInactive: true)!;
    public UIReuseScrollView uiReuseScrollView => uiReuseGrid.m_ScrollView!;

    public bool Is_Opened => this.IsShown();

    public void Open() => this.SetShown(true);

    public void Close() => this.SetShown(false);

    /// <summary>
    /// Panels get rising depths in list order: a depth of 10 gives 10, 11, 12 and so on.
    /// </summary>
    public void UpdatePanelDepth(int depth) => _list_child_panel.ForEach(panel => panel.Depth = depth++);

    public void SetScrollviewSlotCallback(
        Action<UIReuseScrollViewCell, IReuseCellData?>? click,
        Action<UIReuseScrollViewCell, IReuseCellData>? updateData,
        Action<UIReuseScrollViewCell, IReuseCellData?>? press = null
    )
    {
        foreach (var cell in GetAllCell())
        {
            cell.SetCallbackWhenTouch(click);
            cell.SetCallbackWhenUpdateData(updateData);
            // Click and update callbacks are replaced even by null, whereas a null press leaves
            // the cell's earlier one in place.
            if (press is not null)
                cell.SetCallbackWhenPressData(press);
        }
    }

    public void SetSlotBtnCallback(eArgument argument, Action<ScrollViewSlot> callbackBtn)
    {
        foreach (var slot in GetAllCell().Cast<ScrollViewSlot>())
            slot.SetSlotBtnCallback(argument, callbackBtn);
    }

    public void DeselectAll()
    {
        // Both sides are cleared, since a record out of view has no cell of its own and would keep
        // its mark until it is scrolled in again.
        GetAllCellData().ForEach(record => record.Selected = false);
        Array.ForEach(GetAllCell(), cell => cell.SetSelected(false));
    }

    public void UnCheckedAll() => Array.ForEach(GetAllCell(), cell => cell.SetCellChecked(false));

    public void ResetScrollViewPosition() => uiReuseScrollView.ResetPosition();

    public void UpdateAllCellData() => uiReuseGrid.UpdateAllCellData();

    public void SetScrollEnable(bool is_scroll) => uiReuseScrollView.SetScrollEnable(is_scroll);

    public void MoveRelative(Vector3 relative) => uiReuseScrollView.MoveRelative(relative);

    public List<IReuseCellData> GetAllCellData() => uiReuseGrid.GetAllCellData();

    /// <summary>Makes the cells if the grid has not yet done so, as under an owner that is created first.</summary>
    public UIReuseScrollViewCell[] GetAllCell()
    {
        if (uiReuseGrid.m_InitCreateData)
            uiReuseGrid.InitData();
        return uiReuseGrid.CellListData;
    }

    public int GetCellHight() => uiReuseGrid.m_cellHeight;

    /// <summary>Replaces the records and what draws them, filling up with empty places.</summary>
    public void Fill<T>(
        IReadOnlyList<T> records,
        Action<UIReuseScrollViewCell, IReuseCellData> draw,
        Action<UIReuseScrollViewCell, IReuseCellData?>? click = null,
        Action<UIReuseScrollViewCell, IReuseCellData?>? press = null
    )
        where T : IReuseCellData, new()
    {
        // The callbacks go first, so that the redraw at the end already uses the new draw.
        SetScrollviewSlotCallback(click, draw, press);
        BuildHaveItemGrid(records);
        UpdateAllCellData();
    }

    /// <summary>The records alone, for a caller that has more to change before it redraws.</summary>
    public void BuildHaveItemGrid<T>(IReadOnlyList<T>? list)
        where T : IReuseCellData, new()
    {
        // Copied before the grid is cleared, so a list that the clearing would empty still gives
        // its records. Null counts as empty.
        List<T> given = [.. list ?? []];
        uiReuseGrid.ClearItem();
        for (int i = 0, places = PlacesFor(given.Count, uiReuseGrid.m_Column); i < places; i++)
        {
            IReuseCellData record = i < given.Count ? given[i] : new T();
            // The index is the place in the grid, counted on through the empty places, and
            // overwrites what the record held.
            record.Index = i;
            uiReuseGrid.AddItem(record);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Utility.findChild(SceneObject, "ButtonClose", includeInactive: true) is { } close)
            close.OnTap(Close);
    }

    private static int PlacesFor(int count, int columns)
    {
        if (columns is not (1 or 2 or 4))
            Logger.error("WigScrollview 는 현재 컬럼1 ~ 2개와 4개짜리만 지원..!!");

        // One column gets no empty places. Two columns get at least 4 places, so 3 records make 4
        // and 5 stay 5. Four columns get 16 places for up to 16 records, and beyond that whole
        // rows with at least one place empty: 17 make 20, and 20 make 24.
        return columns switch
        {
            1 => count,
            2 => Math.Max(count, MinPairs * columns),
            4 when count > MinRows * columns => (count / columns + 1) * columns,
            _ => MinRows * columns,
        };
    }
}
