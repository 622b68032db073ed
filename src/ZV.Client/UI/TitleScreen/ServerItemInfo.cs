/*
 * Draws one server group as a row: its name, its marks, its load and the player's heroes there by
 * alliance. Draw settles the row from its cell and leaves the load verdict in _isSaturation.
 * OnTouch relies on that verdict: it either explains a refusal or passes the row's index to the
 * list's SelectedServer.
 */
namespace ZV.UI;

/// <summary>A row of the server list.</summary>
public sealed class ServerItemInfo : RecordCell<WigServerList.ServerInfoCellData>
{
    private Label _serverName = null!;
    private SceneObject _selected = null!;
    private SceneObject _recommendedMark = null!;
    private SceneObject _maintenanceMark = null!;
    private SceneObject _limitMark = null!;
    private Grid _realms = null!;
    private SceneObject _verereGroup = null!;
    private SceneObject _zivaradiGroup = null!;
    private Label _verereCount = null!;
    private Label _zivaradiCount = null!;

    /// <summary>Smooth, normal, congested and full.</summary>
    private List<SceneObject> _loadMarks = [];

    private bool _isSaturation;

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(OnTouch, offset: false);
    }

    protected override void Draw(WigServerList.ServerInfoCellData cell)
    {
        var group = cell.serverGroupData;
        _serverName.Text = ServerGroups.NameOf(group);
        _selected.SetActive(cell.Selected);
        _recommendedMark.SetActive(group.IsRecommand);
        _limitMark.SetActive(group.IsAccountCreateLimit);
        _maintenanceMark.SetActive(group.Maintenance);
        SceneObject.SetUsable(!cell.IsClosed, explains: true);

        // The cast makes this a floating-point division, so a MaxUser of 0 gives infinity or NaN
        // instead of an exception.
        var ratio = (float)group.CurUser / group.MaxUser;
        float[] limits =
        [
            Config.ServerSeamlesslyStateMaxRate,
            Config.ServerNormalStateMaxRate,
            Config.ServerCongestionStateMaxRate,
        ];
        // Counts the limits that the ratio has passed. With limits of 0.3, 0.6 and 0.9, a ratio of
        // 0.5 gives 1 and 0.95 gives 3, which is full. The negated test lets NaN pass each limit
        // as well, so it also ends as full. Null under maintenance never equals the length, so
        // such a group is not saturated.
        int? load = group.Maintenance ? null : limits.TakeWhile(limit => !(ratio <= limit)).Count();
        _isSaturation = load == limits.Length;
        _loadMarks.ShowOnly(load);

        ShowHeroes(AllianceType.Verere, _verereGroup, _verereCount);
        ShowHeroes(AllianceType.Zivaradi, _zivaradiGroup, _zivaradiCount);
        _realms.Reposition();
    }

    private void ShowHeroes(AllianceType realm, SceneObject group, Label label)
    {
        // A null count hides the group, while a count of 0 still shows it.
        var count = _currentCellData?.myHeroserverInfoData.CountIn(realm);
        group.SetActive(count is not null);
        label.Text = $"{count ?? 0}";
    }

    private void OnTouch()
    {
        // A group that is both closed and full gets the closed notice. Neither notice changes the
        // selection.
        if (_currentCellData?.IsClosed == true)
            Prompts.Notice(T_REFUSED_SERVER_CLOSED);
        else if (_isSaturation)
            Prompts.Notice(T_SERVER_SATURATION_MESSAGE);
        else
            _currentCellData?.parent.SelectedServer(Index);
    }
}
