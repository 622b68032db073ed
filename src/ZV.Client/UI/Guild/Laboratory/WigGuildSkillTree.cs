/*
 * Holds one row of items in a grid, with a line drawn behind them from first to last. Items are
 * added with CreateItem, and Reposition then has to run to place them and fit the line.
 */
namespace ZV.UI;

/// <summary>A row of skills or enchants, strung on a line.</summary>
public sealed class WigGuildSkillTree : Widget
{
    private WigGuildSkillTreeItem _gobSkillTreeItem = null!;
    private Grid _grid = null!;
    private Sprite _link = null!;

    public WigGuildSkillTreeItem CreateItem(Action chosen)
    {
        var item = _grid.AddRow(_gobSkillTreeItem);
        item.SceneObject.OnTap(chosen, offset: false);
        return item;
    }

    public void Reposition()
    {
        // The grid must place its children first, because the line's width is read from their
        // positions: items at X 0, 110 and 220 give 220. A single item needs no line.
        _grid.Reposition();
        var items = _grid.Transform.Children.ToList();
        _link.SetShown(items.Count > 1);
        if (items.Count > 1)
            _link.Width = (int)(items[^1].LocalPosition.X - items[0].LocalPosition.X);
    }
}
