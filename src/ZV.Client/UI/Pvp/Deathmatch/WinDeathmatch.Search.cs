namespace ZV.UI;

// The season's clock, the matching option and the search for an opponent.
public sealed partial class WinDeathmatch
{
    private const int TicketsPerMatch = 1;

    private Label _leagueFinishTimeLabel = null!;
    private ProgressBar _leagueFinishTimeSlider = null!;
    private Label _enterCurrencyAmount = null!;
    private SceneObject _searchButton = null!;
    private SceneObject _matchingInfoBtn = null!;
    private SceneObject _matchingCheckBtn = null!;
    private SceneObject _matchingSelectImg = null!;
    private WigDeathmatchMatchingPopup _wigDeathmatchMatchingPopup = null!;
    private bool _isResetTime;
    private float _remain_closeTime;
    private SecondsCountdown _leagueRamainTime;
    private bool _serachStepFlag;

    protected override Followed[] Follows => [CurrencyType.DeathMatchPVPTicket];

    private static bool HasTicket => Holdings.Of(CurrencyType.DeathMatchPVPTicket) != 0;
    private static string OptionKey => $"DeathmatchMatching_{Me.AccountIDX}";
    private static int StoredOption => Preferences.GetInt(OptionKey, 0);

    public void RefreshBtnState()
    {
        if (!IsActive())
            return;

        var usable = HasTicket && Logic.PvpMatch.IsHeld(OpenEventType.OET_Deathmatch, DesignMapType.MT_DeathMatch);
        _enterCurrencyAmount.Text = $"X {TicketsPerMatch}";
        _searchButton.SetUsable(
            usable && !_isResetTime,
            ButtonFace.Accent,
            explains: usable,
            why: HasTicket ? T_REFUSED_NOT_OPEN : T_REFUSED_NO_TICKET
        );
    }

    public override void update(float elapsed_time)
    {
        if (_currentTab != TabType.LeagueInfo)
            return;
        if (_leagueRamainTime.IsOver)
            _leagueRamainTime = new(SharedConstants.RANK_DEATHMATCH_CALCULATE_CYCLE);
        if (_leagueRamainTime.Tick(elapsed_time))
            _setSeasonTimer(_leagueRamainTime.Seconds);
    }

    protected override void Redraw() => RefreshBtnState();

    private void SetUpSearch()
    {
        _searchButton.OnTap(_searchStart);
        _matchingInfoBtn.OnTap(_wigDeathmatchMatchingPopup.ShowPopup);
        _matchingCheckBtn.OnTap(_onClickMatchingCheckBtn, offset: false);
        _setSeasonTimer(0);
        RefreshBtnState();
        _setMatchingInfo(StoredOption, send: true);
    }

    private void OnSeasonKnown(RankContainer.ResetData season)
    {
        _leagueRamainTime = new(season.RemainTime - (Time.UtcNow - season.ReceivedDataTime).TotalSeconds);
        _setSeasonTimer(_leagueRamainTime.Seconds);
    }

    private void _setSeasonTimer(float seconds)
    {
        var (cycle, lead) = (
            SharedConstants.RANK_DEATHMATCH_CALCULATE_CYCLE,
            SharedConstants.RANK_DEATHMATCH_CALCULATE_BEFORE_CLOSE
        );
        var wasSettling = _isResetTime;
        _isResetTime = Me.RankContainer.IsResetTime(
            Math.Max(0, seconds),
            cycle,
            lead,
            SharedConstants.RANK_DEATHMATCH_CALCULATE_AFTER_CLOSE,
            out var left,
            out _remain_closeTime
        );
        _leagueFinishTimeLabel.Text = _isResetTime
            ? T_WINDOW_DEATHMATCH_SEASON_OVER.Text()
            : T_DEATHMATCH_LEAGUE_REMAINTIME.Text(Utility.GetRemainTime(left));
        _leagueFinishTimeSlider.Value = _isResetTime ? 1 : 1 - left / (cycle - lead);
        if (wasSettling != _isResetTime)
            RefreshBtnState();
    }

    private void _searchStart()
    {
        if (_isResetTime)
        {
            Prompts.Tell(T_RANK_DEATHMATCH_CALCULATE_CLOSE_MESSAGE, Utility.GetRemainTime(_remain_closeTime));
        }
        else if (!HasTicket)
        {
            var ticket = T_MODE_TITLE_DEATHMATCH.Text() + T_COMMON_ITEM_CATEGORY5.Text();
            Prompts.Notice(T_MB_MESSAGE_CANTENTER_MODE_NEED_TICKET.Text(ticket));
        }
        else
        {
            SendChangedOption();
            Logic.Deathmatch.Req_MatchingDeathMatch(
                DesignMapType.MT_DeathMatch,
                _ID_Map.WM_Colosseum_01,
                () => Close()
            );
        }
    }

    private void SendChangedOption()
    {
        if (_serachStepFlag)
            _setMatchingInfo(StoredOption, send: true);
        _serachStepFlag = false;
    }

    private void _setMatchingInfo(int step, bool send)
    {
        _matchingSelectImg.SetActive(step == 0);
        if (send)
            Logic.Deathmatch.Req_DeathMatch_SearchStep((byte)step);
    }

    private void _onClickMatchingCheckBtn()
    {
        if (Me.MultiMatchContainer.HasMatching(DesignMapType.MT_DeathMatch))
        {
            Prompts.Ask(
                T_MB_TITLE_NOTICE,
                T_SYSTEM_MESSAGE_MATCHINGTYPE_CHANGE,
                () => Logic.MultiMatch.Req_Matching_Cancel(DesignMapType.MT_DeathMatch, null)
            );
            return;
        }
        Preferences.SetInt(OptionKey, StoredOption == 0 ? 1 : 0);
        _serachStepFlag = true;
        _setMatchingInfo(StoredOption, send: false);
    }
}
