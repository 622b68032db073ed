namespace ZV.UI;

/// <summary>A row of the server list.</summary>
public sealed class ServerItemInfo : UIReuseScrollViewCell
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

    private WigServerList.ServerInfoCellData? _cell;
    private bool _isSaturation;

    public override int Index => _cell?.Index ?? 0;

    public override void UpdateData(IReuseCellData cellData)
    {
        _cell = (WigServerList.ServerInfoCellData)cellData;
        var group = _cell.serverGroupData;
        _serverName.Text = ServerGroups.NameOf(group);
        _selected.SetActive(_cell.Selected);
        _recommendedMark.SetActive(group.IsRecommand);
        _limitMark.SetActive(group.IsAccountCreateLimit);
        _maintenanceMark.SetActive(group.Maintenance);
        SceneObject.SetUsable(!_cell.IsClosed, explains: true);

        var ratio = (float)group.CurUser / group.MaxUser;
        float[] limits =
        [
            Config.ServerSeamlesslyStateMaxRate,
            Config.ServerNormalStateMaxRate,
            Config.ServerCongestionStateMaxRate,
        ];
        int? load = group.Maintenance ? null : limits.TakeWhile(limit => !(ratio <= limit)).Count();
        _isSaturation = load == limits.Length;
        _loadMarks.ShowOnly(load);

        ShowHeroes(AllianceType.Verere, _verereGroup, _verereCount);
        ShowHeroes(AllianceType.Zivaradi, _zivaradiGroup, _zivaradiCount);
        _realms.Reposition();
    }

    protected override void OnCreate() => SceneObject.OnTap(OnTouch, offset: false);

    private void ShowHeroes(AllianceType realm, SceneObject group, Label label)
    {
        var count = _cell?.myHeroserverInfoData.CountIn(realm);
        group.SetActive(count is not null);
        label.Text = $"{count ?? 0}";
    }

    private void OnTouch()
    {
        if (_cell?.IsClosed == true)
            Prompts.Notice(T_REFUSED_SERVER_CLOSED);
        else if (_isSaturation)
            Prompts.Notice(T_SERVER_SATURATION_MESSAGE);
        else
            _cell?.parent.SelectedServer(Index);
    }
}
