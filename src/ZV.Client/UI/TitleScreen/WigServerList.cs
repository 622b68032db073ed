/*
 * Lets the player pick a server group from three filtered views of the same data. Init stores the
 * groups and hero records and chooses the opening tab; _SetTab then rebuilds _cells, preselects
 * one and fills the grid. A tapped row calls SelectedServer, which only moves the selection, and
 * Confirm hands the chosen group to the TitleUI and closes the panel. Rows are looked up by index,
 * so _cells must keep the order given to the grid.
 */
using SharedWeb;
using ServerGroup = SharedWeb.ResGetServerGroupInfos_ServerGroupData;

namespace ZV.UI;

/// <summary>The title screen's list of server groups, on three tabs.</summary>
public sealed class WigServerList : TitlePanel
{
    private SceneObject _selectButton = null!;
    private UIReuseGrid _grid = null!;
    private Label _emptyLabel = null!;

    /// <summary>In the order of <see cref="TabType"/>.</summary>
    private List<SceneObject> _tabs = [];

    private TabType _current_tabType = TabType.HasCharacters;
    private List<ServerGroup> _listServerData = [];
    private List<ServerInfoCellData> _cells = [];
    private short _selectedServerGroupID;
    private bool isFirst = true;

    /// <summary>
    /// The values are cast to and from positions in _tabs, so a reordered member would open the
    /// wrong tab.
    /// </summary>
    public enum TabType
    {
        Recommend,
        AllServer,
        HasCharacters,
    }

    /// <summary>
    /// Null until Init has received records, which OpenServerList takes as the sign to fetch them.
    /// </summary>
    public List<CNMyHeroServerInfoData>? ListMyHeroServerInfoData { get; private set; }

    private _ID_TextTable WhyEmpty =>
        _current_tabType == TabType.Recommend ? T_SERVERSELECT_RECOMMAND_01 : T_SERVERSELECT_MYCHARACTER_01;

    public void Init(
        TitleUI titleUI,
        short selectedServerGroupID,
        List<ServerGroup> listServerData,
        List<CNMyHeroServerInfoData>? listMyHeroServerInfoData
    )
    {
        OpenOver(titleUI);
        // Passing null keeps the records from an earlier opening.
        ListMyHeroServerInfoData = listMyHeroServerInfoData ?? ListMyHeroServerInfoData;
        (_listServerData, _selectedServerGroupID) = (
            [.. listServerData.OrderBy(group => group.ID)],
            selectedServerGroupID
        );

        // The first opening tries the player's own servers, then the recommended ones, and falls
        // back to AllServer if neither has a row. Later openings return to the tab last used, even
        // if it is now empty.
        TabType[] candidates = isFirst ? [TabType.HasCharacters, TabType.Recommend] : [_current_tabType];
        _SetTab(candidates.FirstOrDefault(tab => !isFirst || IsWorthOpening(tab), TabType.AllServer));
        isFirst = false;
    }

    /// <returns>Whether the selection has moved.</returns>
    public bool SelectedServer(int index)
    {
        // Must be read before Select moves the flag.
        var moved = !_cells[index].Selected;
        _grid.Select(_cells[index]);
        return moved;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _selectButton.OnTap(Confirm);
        foreach (var (index, tab) in _tabs.Index())
            tab.HookTab(() => _SetTab((TabType)index));
    }

    private static bool IsListed(ServerInfoCellData cell, TabType tab)
    {
        var group = cell.serverGroupData;
        // A group without a table row is left out of every tab, AllServer included.
        if (ServerGroups.RowOf(group.ID) is not { } row)
        {
            Logger.error("ServerGroupData.ID : {0} ServerListInfo 테이블에 없는 값이다.", group.ID);
            return false;
        }

        var fitsTab = tab switch
        {
            TabType.Recommend => group.IsRecommand && !group.IsAccountCreateLimit,
            TabType.HasCharacters => cell.HasHeroes,
            _ => true,
        };
        return fitsTab && LoginModule_Common.CanStart(row);
    }

    /// <summary>
    /// Evaluated lazily, with new cells on each pass: IsWorthOpening stops at the first listed
    /// cell, and _SetTab has to copy the result for its Selected flags to last.
    /// </summary>
    private IEnumerable<ServerInfoCellData> CellsOf(TabType tab) =>
        _listServerData
            .Select(group => new ServerInfoCellData(
                this,
                group,
                ServerGroups.HeroesOn(ListMyHeroServerInfoData ?? [], group.ID)
            ))
            .Where(cell => IsListed(cell, tab));

    private bool IsWorthOpening(TabType tab) => CellsOf(tab).Any();

    private void _SetTab(TabType tabType)
    {
        _current_tabType = tabType;
        _tabs.TurnOn((int)tabType);
        // New cells start unselected, so a tap on another row does not survive a change of tab.
        // The group given to Init is selected if this tab lists it, otherwise the first cell.
        // Take(1) looks no further than that cell, so if it is closed nothing is selected.
        _cells = [.. CellsOf(tabType)];
        (
            _cells.Find(cell => cell.serverGroupData.ID == _selectedServerGroupID)
            ?? _cells.Take(1).FirstOrDefault(cell => !cell.IsClosed)
        )?.Selected = true;

        _emptyLabel.Show(_cells.Count > 0 || tabType == TabType.AllServer ? null : WhyEmpty.Text());
        _grid.SetItems(_cells);
    }

    private void Confirm()
    {
        // Nothing is selected on an empty tab, or where the first row was closed and no other was
        // tapped. The panel then stays open.
        if (_cells.Find(cell => cell.Selected) is not { } chosen)
        {
            Prompts.Notice(WhyEmpty);
            return;
        }

        _titleUI?.SetServerChange(chosen.serverGroupData.ID);
        this.SetShown(false);
    }

    /// <summary>A server group, with the player's heroes on it.</summary>
    public sealed class ServerInfoCellData(WigServerList list, ServerGroup group, CNMyHeroServerInfoData heroes)
        : IReuseCellData
    {
        public WigServerList parent { get; } = list;
        public ServerGroup serverGroupData { get; } = group;
        public CNMyHeroServerInfoData myHeroserverInfoData { get; } = heroes;

        public bool HasHeroes => myHeroserverInfoData.HeroCount > 0 || myHeroserverInfoData.HeroCount_2 > 0;

        /// <summary>It takes no new players, and this one is new to it.</summary>
        public bool IsClosed => serverGroupData.IsAccountCreateLimit && !HasHeroes;
    }
}
