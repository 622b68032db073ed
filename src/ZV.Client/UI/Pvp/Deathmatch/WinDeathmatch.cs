using Shared;

namespace ZV.UI;

/// <summary>The hero's record in the running season of the deathmatch, and the ranking.</summary>
public sealed partial class WinDeathmatch() : WindowBase(ID, UpdateType.Update), IMatchEntryWindow, IWindow
{
    private Picture _classIcon = null!;
    private Label _label_level = null!;
    private Picture _tex_deathmatchRank = null!;
    private SceneObject _rankRegistRootGO = null!;
    private Label _label_ranking_count = null!;
    private Label _label_ranking_regist = null!;
    private Label _label_name = null!;
    private Label _label_battlepower = null!;
    private Label _label_deathmatchRank = null!;
    private Label _label_totalBattleCount = null!;
    private Label _label_victoryPoint = null!;
    private Label _label_winRate = null!;
    private Label _label_rankingPoint = null!;
    private Label _label_straightWin = null!;
    private UIReuseGrid _rankGird = null!;
    private SceneObject _tabLeagueInfo = null!;
    private SceneObject _tabRankInfo = null!;
    private SceneObject _rewardBtn = null!;
    private TabType _currentTab;

    public static WinID ID => WinID.Deathmatch;

    public enum TabType
    {
        None,
        LeagueInfo,
        RankInfo,
    }

    private Label[] Figures =>
        [_label_totalBattleCount, _label_victoryPoint, _label_winRate, _label_rankingPoint, _label_straightWin];

    public void RefreshUI()
    {
        if (_currentTab == TabType.RankInfo)
            _rankGird.SetItems(
                Me.RankContainer.GetDeathmatchRankingList().Select(row => new DeathmatchRankCellData(row))
            );
        else if (Me.RankContainer.GetMyDeathMatchRecordData() is { } record)
            ShowRecord(record);
        else
            Logger.error("데스매치UI를 갱신 하려는데 Account에 데스매치 기록 정보가 세팅되 있지 않다.");
    }

    public void StopRankItemScroll() => _rankGird.m_ScrollView?.StopScroll();

    public void AddRankData(DeathMatchRankData rankData, bool refreshCell) =>
        _rankGird.AddItem(new DeathmatchRankCellData(rankData), refreshCell);

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // A lost connection takes the listeners away.
        Me.OpenEventContainer.AddEventCallback(_ => RefreshBtnState());
        _tabLeagueInfo.TurnOn();
        _rankRegistRootGO.SetActive(false);
        _selectTab(TabType.LeagueInfo);
        Logic.GameModeCommon.Req_ClosiongContentsData(ClosingContentsType.DeathMatch, OnSeasonKnown);
        _wigDeathmatchMatchingPopup.HidePopup();
        _serachStepFlag = false;
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        (_currentTab, _leagueRamainTime) = (TabType.None, default);
        Me.RankContainer.ResetDeathmatchRankList();
        WorldScreen.CloseWindow(WinID.DeathmatchReward);
        _wigDeathmatchMatchingPopup.HidePopup();
        SendChangedOption();
    }

    internal static string WinRate(int wins, int total) => Formats.Percent(wins == 0 ? 0 : (float)wins / total * 100);

    protected override void OnCreate()
    {
        base.OnCreate();
        _tabLeagueInfo.HookTab(() => _selectTab(TabType.LeagueInfo));
        _tabRankInfo.HookTab(() => _selectTab(TabType.RankInfo));
        _rewardBtn.OnTap(() => WorldScreen.Open(WinID.DeathmatchReward));
        _classIcon.ShowPortrait((int)Me.CurrentHeroID, MyHeroData.SecondClassID);
        _label_name.Text = MyHeroData.HeroName;
        SetUpSearch();
    }

    private void _selectTab(TabType tab)
    {
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        if (tab == TabType.RankInfo)
        {
            Me.RankContainer.ResetDeathmatchRankList();
            Logic.Deathmatch.ReqDeathMatchRankingList(_ => RefreshIfOpen());
            return;
        }
        ShowFigures(false);
        Logic.Deathmatch.ReqDeathMatchRecord(() =>
        {
            ShowFigures(true);
            RefreshIfOpen();
        });
    }

    private void RefreshIfOpen()
    {
        if (IsActive())
            RefreshUI();
    }

    private void ShowFigures(bool shown) =>
        Array.ForEach([.. Figures, _label_ranking_count], label => label.Enabled = shown);

    private void ShowRecord(DeathMatchData record)
    {
        var total = record.Win + record.Lose + record.Draw;
        _rankRegistRootGO.SetActive(total < SharedConstants.DEATHMATCH_ABLE_CLOSING_PLAYED);
        _label_ranking_regist.Text = T_WINDOW_DEATHMATCH_RECORD_LACK_PLAYCOUNT_PROGRESS.Text(
            total,
            SharedConstants.DEATHMATCH_ABLE_CLOSING_PLAYED
        );
        _label_ranking_count.Text =
            record.LastRank == 0 ? Formats.None : T_WINDOW_DEATHMATCH_RECORD_VALUE_RANKCOUNT.Text(record.LastRank);
        _label_level.Text = T_WINDOW_DEATHMATCH_RECORD_LEVEL.Text(Me.CurrentHeroTotalLevel);
        _label_battlepower.Text = Formats.Grouped(MainHero.Power);
        RealmStanding.ShowClass(RealmStanding.OwnClass, _tex_deathmatchRank, _label_deathmatchRank);

        _label_totalBattleCount.Text = T_WINDOW_DEATHMATCH_RECORD_VALUE_BATTLECOUNT.Text(total, record.Win);
        _label_victoryPoint.Text = T_WINDOW_DEATHMATCH_RECORD_VALUE_POINT.Text(record.Point);
        _label_winRate.Text = WinRate(record.Win, total);
        _label_rankingPoint.Text = T_WINDOW_DEATHMATCH_RECORD_VALUE_POINT.Text(
            Logic.Deathmatch.CalcRankPoint(record.Win, record.Lose, record.Draw, record.Point)
        );
        _label_straightWin.Text = T_WINDOW_DEATHMATCH_RECORD_VALUE_STRAIGHTWIN.Text(record.Winingstreak);
        if (total == 0)
            Array.ForEach(Figures, label => label.Text = Formats.None);
        RefreshBtnState();
        Preferences.SetInt($"DeathMatchSeason_{Me.AccountIDX}_{Me.CurrentHeroID}", record.SeasonIDX);
    }
}
