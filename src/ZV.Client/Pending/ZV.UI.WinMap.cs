/*
 * Holds the map window's selected tab, Area (0) until set, and an optional WigAreaMap; SelectTab
 * goes through NotBuilt.
 */
namespace ZV.UI;

public class WinMap : WindowBase
{
    public enum MapTabType
    {
        Area,
        Alliance,
        TotalMap,
        DevChangeMap,
    }

    public MapTabType currentTab { get; set; }

    public void SelectTab(MapTabType tab) => NotBuilt.Call();

    public WigAreaMap? WigAreaMap { get; set; }
}
