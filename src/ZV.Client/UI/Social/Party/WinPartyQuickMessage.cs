namespace ZV.UI;

/// <summary>The invitations that wait for an answer or, for a party's leader, the requests to join.</summary>
public sealed class WinPartyQuickMessage() : WindowBase(ID, UpdateType.Update), IWindow
{
    private SceneObject _refreshButton = null!;
    private SceneObject _closeButton = null!;
    private Label _tabLabel = null!;
    private UIReuseGrid _uiReuseGrid = null!;
    private PartyData.QuickMsgType _currentType = PartyData.QuickMsgType.Invite;

    public static WinID ID => WinID.PartyQuickMessage;

    private bool ListsJoins => _currentType != PartyData.QuickMsgType.Invite;

    public void ChangeMessageTypeMode(PartyData.QuickMsgType type)
    {
        _currentType = type;
        if (type != PartyData.QuickMsgType.None)
            _tabLabel.Text = (ListsJoins ? T_MB_TITLE_PARTY_JOIN : T_MB_FRIEND_TITLE_INVITE).Text();
    }

    public void BuildPartyMessageItemGrid(List<PartyData> list) =>
        _uiReuseGrid.SetItems(PartyListCellData.Of(list.OrderByDescending(entry => entry.remainMilliSecTime)));

    public void UpdateRemainTime()
    {
        foreach (var cell in _uiReuseGrid.CellListData)
            (cell as ListLine_PartyQuickMessage)?.ShowRemainTime();
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        Logic.Party.SetCallbackListModified(Rebuild);
    }

    public override void update(float elapsed_time) => UpdateRemainTime();

    protected override void OnCreate()
    {
        base.OnCreate();
        _refreshButton.OnTap(Rebuild);
        _closeButton.OnTap(() => Close());
    }

    private void Rebuild()
    {
        var party = Me.PartyDataContainer;
        if (!IsDestroyed)
            BuildPartyMessageItemGrid(ListsJoins ? party.GetJoinDataList() : party.GetInviteDataList());
    }
}
