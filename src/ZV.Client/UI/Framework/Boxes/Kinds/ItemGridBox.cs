namespace ZV.UI;

/// <summary>What the boxes with a grid of item slots share.</summary>
public abstract class ItemGridBox : MessageBox
{
    private const int GRID_CENTER_X = -53;
    private const int GRID_TOPLEFT_X = -290;
    private const int DepthAboveBox = 5;

    private Grid _grid = null!;
    private ScrollView _scrollView = null!;

    /// <summary>The depth of the popup that a touched slot opens.</summary>
    protected int PopupDepth => this.PanelDepth + DepthAboveBox;

    /// <summary>Makes a slot for each entry: a single row in the middle, or several from the top.</summary>
    protected void Fill<T>(IReadOnlyCollection<T> entries, Action<ItemSlot, T> draw)
    {
        foreach (var entry in entries)
            draw(ItemHelper.CreateItemSlot(_grid.Transform, 1), entry);

        var isOneRow = entries.Count <= _grid.Columns;
        _grid.Pivot = isOneRow ? Pivot.Center : Pivot.TopLeft;
        _grid.Transform.LocalPosition = isOneRow
            ? new(GRID_CENTER_X, 0, 0)
            : new(GRID_TOPLEFT_X, _scrollView.Panel.ClearView.Height / 2, 0);
        _grid.Reposition();
    }

    protected void ShowSimpleView(Data_Item? row) => ItemHelper.ShowSimpleView(row, depth: PopupDepth);
}
