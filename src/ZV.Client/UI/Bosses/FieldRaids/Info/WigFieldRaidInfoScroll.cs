/*
 * Keeps field raids and party raids in separate grids. Each refresh method first brings its own
 * list to the front and then replaces that grid's items. Field raids come from the caller, whereas
 * party raids are read from the dungeon rows through PartyRaids. The Select overloads mark a cell
 * but do not switch lists, so the matching refresh has to come first.
 */
namespace ZV.UI;

/// <summary>The raid window's two lists, of which one shows at a time.</summary>
public sealed class WigFieldRaidInfoScroll : Widget
{
    private SceneObject _fieldList = null!;
    private SceneObject _partyList = null!;
    private UIReuseGrid _reuseGrid = null!;
    private UIReuseGrid _reuseGridMulti = null!;

    /// <summary>Those that are not switched off.</summary>
    public static IEnumerable<Data_DungeonInfo> PartyRaids =>
        DungeonHelper.RowsOf(DungeonType.PartyRaid).Where(row => Logic.Map.GetContentHidePortalOpend((_ID_Map)row.ID));

    public void Refresh(List<BossEventInfo> list)
    {
        ShowList(RaidCategory.FieldRaid);
        _reuseGrid.SetItems(list.Select(raid => new FieldRaidInfoCellData(raid)));
    }

    public void RefreshMultiDungeon()
    {
        ShowList(RaidCategory.MultiDungeon);
        _reuseGridMulti.SetItems(PartyRaids.Select(row => new RaidDungoenInfoCellData(row)));
    }

    public void Select(BossEventInfo chosen) => _reuseGrid.Select<FieldRaidInfoCellData>(cell => cell.Info == chosen);

    public void Select(Data_DungeonInfo chosen) =>
        _reuseGridMulti.Select<RaidDungoenInfoCellData>(cell => cell.Info == chosen);

    private void ShowList(RaidCategory category)
    {
        _fieldList.SetActive(category == RaidCategory.FieldRaid);
        _partyList.SetActive(category == RaidCategory.MultiDungeon);
    }
}
