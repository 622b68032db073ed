namespace ZV.UI;

/// <summary>
/// Shows a list of any length with only as many cells as its view needs, rebinding them as it scrolls.
/// </summary>
public sealed partial class UIReuseGrid : Behaviour
{
    /// <summary>Without one, the view around the grid.</summary>
    public UIReuseScrollView? m_ReuseScrollView;

    /// <summary>Without one, the grid's first child.</summary>
    public SceneObject? m_ScrollViewPrefab;

    // The pitch of the cells. Zero takes the cell's own size and the spacing.
    public int m_cellWidth;
    public int m_cellHeight;
    public int Spacing;

    public int m_Column = 1;

    /// <summary>Makes the cells when the grid is created, rather than on the first <see cref="InitData"/>.</summary>
    public bool m_InitCreateData;

    private List<IReuseCellData>? m_listData;

    public delegate SceneObject Func();

    public int MaxCellData => m_listData?.Count ?? 0;

    public UIReuseScrollView? m_ScrollView => m_ReuseScrollView ??= GetComponentInParent<UIReuseScrollView>();

    public List<IReuseCellData> GetAllCellData() => m_listData ??= [];

    /// <summary>Null outside the list.</summary>
    public IReuseCellData? GetCellData(int index) => m_listData?.ElementAtOrDefault(index);

    public void AddItem(IReuseCellData record, bool Update = false) => InsertItem(MaxCellData, record, Update);

    public void InsertItem(int idx, IReuseCellData record, bool Update = false)
    {
        GetAllCellData().Insert(idx, record);
        NumberCells(from: idx);
        RedrawIf(Update);
    }

    public void RemoveItem(IReuseCellData? record, bool Update = false)
    {
        if (record is null)
            return;

        GetAllCellData().Remove(record);
        RedrawIf(Update);
    }

    public void ClearItem(bool Update = false)
    {
        GetAllCellData().Clear();
        RedrawIf(Update);
    }

    /// <summary>Takes the list itself as its records, without redrawing.</summary>
    public void ChangeItem(List<IReuseCellData> list)
    {
        m_listData = list;
        NumberCells();
    }

    /// <summary>
    /// Makes the cells if need be, and shows these records in place of the present ones.
    /// The scroll position stays; the selection goes with the old records.
    /// </summary>
    /// <param name="scroll">Lets a movement in progress go on.</param>
    public void SetItems(IEnumerable<IReuseCellData> records, bool scroll = false)
    {
        ChangeItem([.. records]);
        InitData();
        UpdateAllCellData(scroll);
    }

    /// <summary>Marks this record alone as selected, and redraws.</summary>
    public void Select(IReuseCellData? chosen)
    {
        GetAllCellData().ForEach(record => record.Selected = record == chosen);
        UpdateAllCellData();
    }

    /// <summary>Selects the first record that fits.</summary>
    public void Select<T>(Predicate<T> isChosen)
        where T : IReuseCellData => Select(GetAllCellData().OfType<T>().FirstOrDefault(record => isChosen(record)));

    /// <summary>Redraws the cell that shows the record with that index.</summary>
    public void UpdateCellData(int idx)
    {
        if (HasList() && m_listData!.Find(record => record.Index == idx) is { } record)
            UpdateCellData(idx, record);
    }

    public void UpdateCellData(int idx, IReuseCellData record)
    {
        if (HasList())
            CellListData.OrderBy(cell => !cell.IsShown()).FirstOrDefault(cell => cell.Index == idx)?.UpdateData(record);
    }

    protected override void OnCreate()
    {
        if (m_ScrollView is not { } view)
            Logger.error("m_ReuseScrollView == null");
        else if (view.Movement is not (ScrollMovement.Horizontal or ScrollMovement.Vertical))
            Logger.error("Check... m_ReuseScrollView.movement");
        else if (m_InitCreateData && CellTemplate != null)
            InitData();
    }

    private void NumberCells(int from = 0)
    {
        for (var i = from; i < MaxCellData; i++)
            m_listData![i].Index = i;
    }

    private void RedrawIf(bool wanted)
    {
        if (wanted)
            UpdateAllCellData();
    }

    private bool HasList()
    {
        if (m_listData is null)
            Logger.error("ReuseGrid.UpdateAllCellData - 리스트가 초기화 되지 않은 상태에서 업데이트.");
        return m_listData is not null;
    }
}
