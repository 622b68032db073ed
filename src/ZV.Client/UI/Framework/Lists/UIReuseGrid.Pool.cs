namespace ZV.UI;

// The few cells that take turns in showing all records.
public sealed partial class UIReuseGrid
{
    private const int SpareLines = 2;
    private const int Unbound = -1;

    [Runtime]
    private UIReuseScrollViewCell[]? m_cellList;

    // For each cell of the pool, the index of the record that it shows.
    private int[] _bound = [];

    /// <summary>The lines that the pool holds: those in view, and two to spare.</summary>
    public int m_maxLine { get; private set; }

    public UIReuseScrollViewCell[] CellListData => m_cellList ?? [];

    public int MaxCellList => CellListData.Length;

    private SceneObject? CellTemplate =>
        m_ScrollViewPrefab ??= IsInit() ? null : Transform.Children.FirstOrDefault()?.SceneObject;

    public bool IsInit() => m_cellList is not null;

    /// <summary>Makes the pool of cells, unless it exists.</summary>
    /// <param name="function">Makes one cell, in place of a copy of the template.</param>
    public void InitData(Func? function = null)
    {
        if (IsInit() || m_ScrollView is not { } view)
            return;

        m_listData ??= [];
        var template = CellTemplate;
        if (template?.Transform.Parent == Transform)
            template.SetActive(false);
        function ??= () =>
            CopyOf(template ?? throw new InvalidOperationException($"'{Transform.Path}' has no cell template."));

        var first = function();
        TakePitchFrom(first);
        m_maxLine = (int)MathF.Ceiling(view.Panel.ClearView.Size[Axis] / Pitch) + SpareLines;
        m_cellList =
        [
            .. Enumerable.Range(0, m_maxLine * Columns).Select(slot => Pool(slot == 0 ? first : function(), slot)),
        ];
        _bound = [.. m_cellList.Select(_ => Unbound)];
        view.Advanced = FollowView;
    }

    /// <summary>Forgets the records and destroys the cells.</summary>
    public void RemoveCellAll()
    {
        if (m_cellList is null)
            return;

        m_listData?.Clear();
        foreach (var cell in m_cellList)
        {
            cell.SetShown(false);
            cell.Transform.SetParent(null, keepWorldPose: false);
            cell.SceneObject.Destroy();
        }

        m_cellList = null;
    }

    public void SendMessageFromCellList(string methodName) =>
        Array.ForEach(CellListData, cell => cell.SceneObject.Send(methodName));

    public void SendMessageFromCellList(string methodName, int idx) =>
        CellListData.ElementAtOrDefault(idx)?.SceneObject.Send(methodName);

    // A cell is woken once, so that it has set itself up before a screen hands it callbacks.
    private SceneObject CopyOf(SceneObject template)
    {
        var cell = template.Instantiate(SceneObject.ActiveInHierarchy ? Transform : null);
        cell.SetActive(true);
        return cell;
    }

    private void TakePitchFrom(SceneObject cell)
    {
        var size = cell.GetComponent<Element>()?.Size ?? Vector2.One;
        if (m_cellWidth == 0)
            m_cellWidth = (int)size.X + Spacing;
        if (m_cellHeight == 0)
            m_cellHeight = (int)size.Y + Spacing;
    }

    private UIReuseScrollViewCell Pool(SceneObject cell, int slot)
    {
        cell.SetActive(false);
        SceneObject.AddChild(cell);
        (cell.Transform.LocalPosition, cell.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        cell.Name += Columns > 1 ? $": {slot % Columns}x{slot / Columns}" : $": {slot}";
        return cell.GetComponent<UIReuseScrollViewCell>()
            ?? throw new InvalidOperationException($"'{cell.Transform.Path}' is not a cell.");
    }
}
