/*
 * Holds the counters, bars and rows of the totals page and lets its owner drive them one stage at
 * a time. The Set methods load the targets, the Increase methods start the counting, and the Done
 * and Complete methods finish it. Init prepares the counters and bars, and ClearAll runs it again
 * after emptying the rows, so the data must be loaded after ClearAll. The gauge sound runs while
 * the team scores count, and OnDisable stops it if the page goes away early.
 */
namespace ZV.UI;

/// <summary>The totals of a match in the arena: scores, gains, rewards and the player's team.</summary>
public sealed class WigArenaResult_TotalInfo : Widget
{
    private SceneObject _resultGroup1 = null!;
    private SceneObject _resultGroup2 = null!;
    private UIProgressBarRunner _progressBarMyTeam = null!;
    private UIProgressBarRunner _progressBarOtherTeam = null!;
    private Sprite _spriteMyTeamProgress = null!;
    private Sprite _spriteOtherTeamProgress = null!;
    private AutoIncreaseNumber _increaseNumberMyTeam = null!;
    private AutoIncreaseNumber _increaseNumberOtherTeam = null!;
    private AutoIncreaseNumber _increaseNumberGainExp_Group1 = null!;
    private AutoIncreaseNumber _increaseNumberGainExp_Group2 = null!;
    private AutoIncreaseNumber _increaseNumberGainBeyondExp_Group2 = null!;
    private AutoIncreaseNumber _increaseNumberGainGuildWarPoint = null!;
    private AutoIncreaseNumber _increaseNumberPlayTime = null!;
    private SceneObject _spriteExpBuffIcon_Group1 = null!;
    private SceneObject _spriteExpBuffIcon_Group2 = null!;
    private SceneObject _spriteBeyondExpBuffIcon_Group2 = null!;
    private Label _labelMyTeam = null!;
    private Label _labelOtherTeam = null!;
    private Grid _rewardGrid = null!;
    private ArenaResultRewardInfo _rewardPrefab = null!;
    private Grid _playerResultInfoGrid = null!;
    private ArenaPlayerResultInfo _playerResultInfoPrefab = null!;
    private readonly GaugeSound _gaugeSound = new();

    /// <summary>
    /// Holds the rows of _rewardGrid in the order they were added. Callers address a reward by its
    /// position here, so the grid and this list must be filled and cleared together.
    /// </summary>
    [Runtime]
    private readonly List<ArenaResultRewardInfo> _rewardList = [];

    private readonly InterfaceEffect _objMyTeamGauzeBarFX = new(PvpLook.FullBar);
    private readonly InterfaceEffect _objOtherTeamGauzeBarFX = new(PvpLook.FullBar);

    /// <summary>
    /// Depends on which group is active at the moment of the call, so SetGainExp has to switch the
    /// groups before anything uses this.
    /// </summary>
    private AutoIncreaseNumber ExpCounter =>
        _resultGroup1.ActiveSelf ? _increaseNumberGainExp_Group1 : _increaseNumberGainExp_Group2;

    public void Init()
    {
        // Inactive objects are included because one of the two experience groups is hidden, and
        // its counters need Init as well.
        Array.ForEach(GetComponentsInChildren<AutoIncreaseNumber>(includeInactive: true), counter => counter.Init());
        ForBars(bar => bar.Init());
    }

    public void InitFX()
    {
        _objMyTeamGauzeBarFX.Hide();
        _objOtherTeamGauzeBarFX.Hide();
    }

    /// <summary>The first bar is always Verere's, whichever side the player is on.</summary>
    public void SetScore(AllianceType alliance, int currentScore)
    {
        // An alliance that is not a realm has no bar, so its score is dropped.
        if (!alliance.IsRealm)
            return;

        // Everything that belongs to one side is picked in a single step, so a bar cannot end up
        // with the other side's label, counter or effect.
        var (bar, fill, counter, label, effect, team) = alliance.Choose(
            (
                _progressBarMyTeam,
                _spriteMyTeamProgress,
                _increaseNumberMyTeam,
                _labelMyTeam,
                _objMyTeamGauzeBarFX,
                Shared.TeamCode._A
            ),
            (
                _progressBarOtherTeam,
                _spriteOtherTeamProgress,
                _increaseNumberOtherTeam,
                _labelOtherTeam,
                _objOtherTeamGauzeBarFX,
                Shared.TeamCode._B
            )
        );
        bar.Init();
        // The bar is measured against the victory score, not against the other team: with a
        // victory score of 1000, a score of 250 fills a quarter.
        bar.SetValues(0, currentScore, SharedConstants.RVR_ARENA_VICTORY_POINT);
        // The effect waits for the bar to finish; InitFX hides it again.
        bar.SetFXDoneCallback(() => effect.Show(fill, parent: bar.Transform));
        label.Text = Utility.GetTeamName(team);
        counter.SetData(currentScore, PvpLook.CountSeconds);
    }

    public void SetTeamScoreSIncreaSepeed(float seconds) => ForScores(score => score.SetSpeed(seconds));

    public void IncreaseTeamScore()
    {
        ForScores(score => score.Increase());
        // One sound serves both counters; InCreaseTeamScoreDone or OnDisable ends it.
        _gaugeSound.Start();
    }

    public void InCreaseTeamScoreDone()
    {
        ForScores(score => score.SetComplete());
        _gaugeSound.Stop();
    }

    public void SetPlayTime(int sec) => _increaseNumberPlayTime.SetData(sec, PvpLook.CountSeconds);

    public void SetPalyTimeIncreaseSpeed(float seconds) => _increaseNumberPlayTime.SetSpeed(seconds);

    public void IncreasePlayTime() => _increaseNumberPlayTime.Increase();

    public void IncreasePlayTimeDone() => _increaseNumberPlayTime.SetComplete();

    public void SetGainExp(int gainExp, int gainBeyondExp)
    {
        // The two groups exclude each other: a beyond gain of 0 shows the first, with plain
        // experience alone, and a gain of 1 or more shows the second, with both numbers.
        _resultGroup1.SetActive(gainBeyondExp < 1);
        _resultGroup2.SetActive(gainBeyondExp >= 1);
        // Must follow the switch above, or the number would go to the counter of the group that
        // was active before.
        ExpCounter.SetData(gainExp, PvpLook.CountSeconds);
        _increaseNumberGainBeyondExp_Group2.SetData(gainBeyondExp, PvpLook.CountSeconds);
    }

    public void SetGainGuildWarPoint(int points) =>
        _increaseNumberGainGuildWarPoint.SetData(points, PvpLook.CountSeconds);

    public void SetBuffIconState(bool state, bool beyondState)
    {
        // The plain buff icon is set in both groups, so this may be called before or after
        // SetGainExp.
        _spriteExpBuffIcon_Group1.SetActive(state);
        _spriteExpBuffIcon_Group2.SetActive(state);
        _spriteBeyondExpBuffIcon_Group2.SetActive(beyondState);
    }

    public void IncreaseGainExp() => ExpCounter.Increase();

    public void IncreaseGainBeyondExp() => _increaseNumberGainBeyondExp_Group2.Increase();

    public void IncreaseGainGuildWarPoint() => _increaseNumberGainGuildWarPoint.Increase();

    public void SetProgressSpeed(float seconds) => ForBars(bar => bar.SetSpeed(seconds, useBound: true));

    public void IncreaseProgressBar() => ForBars(bar => bar.Run());

    public void ProgressBarDone() => ForBars(bar => bar.SetComplete());

    public int GetRewardCount() => _rewardList.Count;

    public void IncreaseReward(int position, float seconds)
    {
        // A position without a reward gives null and the call does nothing, so the presentation
        // can ask for a second or third reward that was not earned.
        var reward = _rewardList.ElementAtOrDefault(position);
        reward?.SetRewardNumberIncreasSpeed(seconds);
        reward?.IncreaseRewardNumber();
    }

    public void SetCompleteReward(int position) => _rewardList.ElementAtOrDefault(position)?.SetComplete();

    public void AddReward(string rewardName, int rewardValue, string textureName, int rewardParam, bool needReposition)
    {
        // The new row goes to the end of the list, which is why the next line fills the last
        // entry.
        _rewardList.Add(_rewardGrid.AddRow(_rewardPrefab));
        _rewardList[^1].SetReward(rewardName, rewardValue, textureName, rewardParam);
        // A caller that adds several rows can pass false for all but the last, and lay the grid
        // out once.
        if (needReposition)
            _rewardGrid.Reposition();
    }

    public void AddPlayerResultInfo(
        _ID_Hero heroID,
        string name,
        int kill,
        int score,
        bool myHero,
        bool mvp,
        int percent,
        bool needReposition
    )
    {
        _playerResultInfoGrid
            .AddRow(_playerResultInfoPrefab)
            .SetPlayerReulstInfo(Utility.GetHeroClassIconNameByHeroID(heroID), name, kill, score, percent, myHero, mvp);
        if (needReposition)
            _playerResultInfoGrid.Reposition();
    }

    public void ClearAll()
    {
        _playerResultInfoGrid.RemoveRows();
        _rewardGrid.RemoveRows();
        // Without this the list would keep removed rows, and position 0 would mean a reward of the
        // previous match.
        _rewardList.Clear();
        Init();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The window can close in the middle of the count, when InCreaseTeamScoreDone has not yet
        // run.
        _gaugeSound.Stop();
        InitFX();
    }

    private void ForBars(Action<UIProgressBarRunner> action) =>
        Array.ForEach([_progressBarMyTeam, _progressBarOtherTeam], action);

    private void ForScores(Action<AutoIncreaseNumber> action) =>
        Array.ForEach([_increaseNumberMyTeam, _increaseNumberOtherTeam], action);
}
