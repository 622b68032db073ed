/*
 * Keeps the items of a guild tree in one flat list, though they are laid out in rows. Build
 * creates them, a tap or a call to SelectItem moves the selector, and OnSelected lets the subclass
 * react to the index.
 */
namespace ZV.UI;

/// <summary>Rows of skills or enchants, one of which is chosen.</summary>
public abstract class GuildTreeList : Widget
{
    protected readonly List<WigGuildSkillTreeItem> _items = [];

    private SceneObject _ItemSelector = null!;
    private WigGuildSkillTree _gobSkillTree = null!;
    private Grid _grid = null!;

    public void Leave()
    {
        _ItemSelector.SetActive(false);
        _grid.RemoveRows();
        _items.Clear();
    }

    public void SelectItem(int idx)
    {
        // An index outside the list, negative ones included, is ignored and the selection stays as
        // it was.
        if (_items.ElementAtOrDefault(idx) is not { } item)
            return;

        _ItemSelector.SetActive(true);
        _ItemSelector.Transform.Position = item.Transform.Position;
        OnSelected(idx);
    }

    protected abstract void OnSelected(int idx);

    /// <summary>Makes blank items, in rows of these lengths.</summary>
    protected void Build(IEnumerable<int> rowLengths)
    {
        // Positions are counted from _items.Count, so the old items must be gone first.
        Leave();
        _grid.Fill(
            _gobSkillTree,
            rowLengths,
            (row, length) =>
            {
                // Numbering runs on across rows: lengths 3 and 2 give positions 0 to 2, then 3 and
                // 4. Each tap handler captures its own position.
                foreach (var position in Enumerable.Range(_items.Count, length))
                    _items.Add(row.CreateItem(() => SelectItem(position)));
                row.Reposition();
            }
        );
    }
}
