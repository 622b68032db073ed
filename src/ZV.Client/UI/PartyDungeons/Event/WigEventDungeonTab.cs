/*
 * Builds a tab for each event dungeon and reports taps by position in the list. CreateTabList has
 * to run before SelectTab, which the owner calls to mark a tab, since a tap does not mark it here.
 */
namespace ZV.UI;

/// <summary>A tab for each event dungeon.</summary>
public sealed class WigEventDungeonTab : Widget
{
    private Grid _grid = null!;
    private SceneObject _defaultTab = null!;

    [Runtime]
    private readonly List<WigEventDungeonTabItem> _tabItems = [];

    public Action<int>? OnClickTab { get; set; }

    public void CreateTabList(List<Logic.EventDungeon.EventDungeonData> list)
    {
        _grid.RemoveRows();
        _tabItems.Clear();
        foreach (var (i, entry) in list.Index())
        {
            // The data names its own tab layout; if none is found under this object, the default
            // is used.
            var tab = _grid.AddRow(
                Utility.findChild(SceneObject, entry.EventDungeonTabPrefabName, true) ?? _defaultTab
            );
            tab.Name = $"EventTab{i}";
            tab.OnTap(() => OnClickTab?.Invoke(i), offset: false);
            _tabItems.Add(tab.GetComponent<WigEventDungeonTabItem>()!);
            _tabItems[i].SetData(entry);
        }
        _grid.Reposition();
        _grid.GetComponentInParent<ScrollView>()?.ResetPosition();
    }

    /// <summary>
    /// With tabs present, the index must lie within the list. Without tabs nothing is looked up.
    /// </summary>
    public void SelectTab(int index) => _tabItems.ForEach(tab => tab.SetSelected(tab == _tabItems[index]));
}
