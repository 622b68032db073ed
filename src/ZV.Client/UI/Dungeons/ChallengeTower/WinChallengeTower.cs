/*
 * Joins the tower map with three pages: floor menu, ranking and rewards. Open starts the
 * countdown, refreshes the map, settles the selected floor and draws the page. Taps on floors
 * arrive through the map's callback and taps on tabs through ShowTab; both change
 * _selectedDungeonId or _currentTab and end in Refresh, which fills only the current page.
 * Meanwhile update feeds the countdown to the menu.
 */
namespace ZV.UI;

/// <summary>The challenge tower: its floors, the week's ranking and what the ranks earn.</summary>
public sealed class WinChallengeTower() : WindowBase(ID, UpdateType.Update), ITicketClearWindow, IWindow
{
    private SceneObject _tabMenu = null!;
    private SceneObject _tabRank = null!;
    private SceneObject _tabReward = null!;
    private WigChallengeTowerMap _wig_challengeTowerMap = null!;
    private WigChallengeTowerMenu _wig_challengeTowerMenu = null!;
    private WigChallengeTowerRank _wig_challengeTowerRank = null!;
    private WigChallengeTowerReward _wig_challengeTowerReward = null!;
    private eTabType _currentTab;
    private _ID_DungeonInfo _selectedDungeonId;
    private SecondsCountdown _remainder_time;

    public static WinID ID => WinID.ChallengeTower;

    /// <summary>
    /// Refresh uses these values as indexes into Pages, so both must keep the same order.
    /// </summary>
    public enum eTabType
    {
        Menu,
        Rank,
        Reward,
    }

    public int TicketClearCount { get; set; } = 1;

    protected override Followed[] Follows => [CurrencyType.ChallengeTicket];
    private Widget[] Pages => [_wig_challengeTowerMenu, _wig_challengeTowerRank, _wig_challengeTowerReward];

    public void Open(Data_DungeonRepresent representData, RankContainer.ResetData resetData)
    {
        Open(WinID.DungeonSelectAdventure);
        // RemainTime was right when the data arrived, so the seconds since then are taken off: 600
        // received 45 seconds ago leaves 555.
        _remainder_time = new(resetData.RemainTime - (Time.UtcNow - resetData.ReceivedDataTime).TotalSeconds);
        if (!ContentsGate.IsOffered(ContentName.CN_ChallengeTower))
        {
            Close(true);
            return;
        }

        var offered = ContentsGate.DungeonsOffered(ContentName.CN_ChallengeTower);
        // Sorting comes before Take, so the floors offered are those with the lowest ids, and
        // their order gives the floor numbers.
        _wig_challengeTowerMap.Refresh(
            [.. DungeonHelper.GetDungeonIDList(representData).Order().Take(offered)],
            _selectedDungeonId
        );
        // Must follow the map's Refresh, which works out the last open floor. A floor selected
        // earlier is kept.
        if (_selectedDungeonId == 0)
            _selectedDungeonId = _wig_challengeTowerMap.GetLastOepnDungeonId();
        Refresh();
    }

    public void RefreshMenuBySelcetedLevelItem(_ID_DungeonInfo dungeonId)
    {
        if (dungeonId == _selectedDungeonId)
            return;

        (_selectedDungeonId, _currentTab) = (dungeonId, eTabType.Menu);
        // The tab is already set to Menu here, so if TurnOn triggers the tab's hook, ShowTab
        // returns early and the page is not refreshed twice.
        _tabMenu.TurnOn();
        _wig_challengeTowerMap.CenterOnLevelItem(dungeonId);
        Refresh();
    }

    public override void update(float elapsed_time)
    {
        // When the time runs out, a new full cycle begins without asking for new data.
        if (_remainder_time.IsOver)
            _remainder_time = new(SharedConstants.RANK_CHALLENGE_CALCULATE_CYCLE);
        if (_remainder_time.Tick(elapsed_time))
            _wig_challengeTowerMenu.ShowTimer(_remainder_time.Seconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wig_challengeTowerMap.SelectLevelItemCallback = RefreshMenuBySelcetedLevelItem;
        _tabMenu.HookTab(() => ShowTab(eTabType.Menu));
        _tabRank.HookTab(() => ShowTab(eTabType.Rank));
        _tabReward.HookTab(() => ShowTab(eTabType.Reward));
    }

    protected override void Redraw() => _wig_challengeTowerMenu.SetEnterLimit(0);

    private void ShowTab(eTabType tab)
    {
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        Refresh();
    }

    private void Refresh()
    {
        Pages.ShowOnly((int)_currentTab);
        // Empty data stands in when the player has no ranking data, so the pages need no null
        // check.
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
