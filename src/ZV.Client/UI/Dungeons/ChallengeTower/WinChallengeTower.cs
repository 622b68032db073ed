namespace ZV.UI;

/// <summary>The challenge tower: its floors, the week's ranking and what the ranks earn.</summary>
public sealed class WinChallengeTower() : WindowBase(ID, UpdateType.Update), ITicketClearWindow, IWindow
{
    private Toggle _tabMenu = null!;
    private Toggle _tabRank = null!;
    private Toggle _tabReward = null!;
    private WigChallengeTowerMap _wig_challengeTowerMap = null!;
    private WigChallengeTowerMenu _wig_challengeTowerMenu = null!;
    private WigChallengeTowerRank _wig_challengeTowerRank = null!;
    private WigChallengeTowerReward _wig_challengeTowerReward = null!;
    private eTabType _currentTab;
    private _ID_DungeonInfo _selectedDungeonId;
    private SecondsCountdown _remainder_time;

    public static WinID ID => WinID.ChallengeTower;

    public enum eTabType
    {
        Menu,
        Rank,
        Reward,
    }

    public int TicketClearCount { get; set; } = 1;

    public void Open(Data_DungeonRepresent representData, RankContainer.ResetData resetData)
    {
        Open(WinID.DungeonSelectAdventure);
        _remainder_time = new(resetData.RemainTime - (Time.UtcNow - resetData.ReceivedDataTime).TotalSeconds);
        if (!ContentsGate.IsOffered(ContentName.CN_ChallengeTower))
        {
            Close(true);
            return;
        }

        var cap = ContentsHideInfo.Instance.GetContentHideInfoCustomValue1(ContentName.CN_ChallengeTower);
        _wig_challengeTowerMap.Refresh(
            [.. DungeonHelper.GetDungeonIDList(representData).Order().Take(cap < 1 ? int.MaxValue : cap)],
            _selectedDungeonId
        );
        if (_selectedDungeonId == 0)
            _selectedDungeonId = _wig_challengeTowerMap.GetLastOepnDungeonId();
        Refresh();
    }

    public void RefreshMenuBySelcetedLevelItem(_ID_DungeonInfo dungeonId)
    {
        if (dungeonId == _selectedDungeonId)
            return;

        (_selectedDungeonId, _currentTab, _tabMenu.Value) = (dungeonId, eTabType.Menu, true);
        _wig_challengeTowerMap.CenterOnLevelItem(dungeonId);
        Refresh();
    }

    public override void update(float elapsed_time)
    {
        if (_remainder_time.IsOver)
            _remainder_time = new(SharedConstants.RANK_CHALLENGE_CALCULATE_CYCLE);
        if (_remainder_time.Tick(elapsed_time))
            _wig_challengeTowerMenu.ShowTimer(_remainder_time.Seconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wig_challengeTowerMap.SelectLevelItemCallback = RefreshMenuBySelcetedLevelItem;
        _tabMenu.SceneObject.OnTap(() => ShowTab(eTabType.Menu), offset: false);
        _tabRank.SceneObject.OnTap(() => ShowTab(eTabType.Rank), offset: false);
        _tabReward.SceneObject.OnTap(() => ShowTab(eTabType.Reward), offset: false);
    }

    private void ShowTab(eTabType tab)
    {
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        Refresh();
    }

    private void Refresh()
    {
        _wig_challengeTowerMenu.SetShown(_currentTab == eTabType.Menu);
        _wig_challengeTowerRank.SetShown(_currentTab == eTabType.Rank);
        _wig_challengeTowerReward.SetShown(_currentTab == eTabType.Reward);
        var mine = Me.RankContainer.GetMyChallengeTowerRankData() ?? new();
        if (_currentTab == eTabType.Rank)
            _wig_challengeTowerRank.Refresh(mine, Me.RankContainer.GetChallengeTowerRankList());
        else if (_currentTab == eTabType.Reward)
            _wig_challengeTowerReward.Refresh();
        else if (
            _wig_challengeTowerMap.GetLevelItemList().Find(floor => floor.DungeonID == _selectedDungeonId) is
            { } selected
        )
            _wig_challengeTowerMenu.Refresh(mine, selected);
    }
}
