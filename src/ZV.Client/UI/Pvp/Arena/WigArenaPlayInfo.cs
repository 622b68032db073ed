/*
 * Shows the running state of a match from what its owner passes in: scores, crown and time.
 * SetScore also sounds a warning as the player's own team nears the victory score, and update
 * redraws the clock between StartTimer and StopTimer. The ways out (back key, exit buttons and the
 * main menu's exit) share one question, AskToLeave. OnCreate puts all this into its starting
 * state, and OnDisable gives up the back key.
 */
namespace ZV.UI;

/// <summary>The arena's scores, its clock and who holds the crown.</summary>
public sealed class WigArenaPlayInfo() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate), IEscapeKeyListener
{
    // Just under four fifths, so that a score of exactly that share counts.
    private const float FirstWarning = 0.79999995f;
    private const float SecondWarning = 0.9f;

    private Label _time = null!;
    private Label _verere_ScoreLabel = null!;
    private Picture _verere_CrownTex = null!;
    private Label _rirevaza_ScoreLabel = null!;
    private Picture _rirevaza_CrownTex = null!;
    private SceneObject _menuButton = null!;
    private SceneObject _exitButton = null!;
    private SceneObject _observerExitButton = null!;
    private SecondsCountdown _timer;
    private bool _timerStarted;
    /// <summary>
    /// The highest warning already given to the player's team. It only moves forward, from NONE to
    /// PER_80 to PER_90, so neither warning sounds twice.
    /// </summary>
    private SCORE_STATE _myTeamScoreState;
    private EscapeListenerInfo? _escapeInfo;

    private enum SCORE_STATE
    {
        NONE = 0,
        PER_80 = 80,
        PER_90 = 90,
    }

    public void SetScore(AllianceType alliance, int score)
    {
        if (alliance == AllianceType.Verere)
            _verere_ScoreLabel.Text = $"{score}";
        else if (alliance == AllianceType.Zivaradi)
            _rirevaza_ScoreLabel.Text = $"{score}";
        if (alliance != Me.CurrentAlliance || _myTeamScoreState == SCORE_STATE.PER_90)
            return;

        // One call moves at most one stage. If victory took 1000 points, 799 would do nothing, 800
        // would give the first warning and 900 the second; a jump from 0 to 950 gives the first,
        // and the next call gives the second.
        var (share, next) =
            _myTeamScoreState == SCORE_STATE.NONE
                ? (FirstWarning, SCORE_STATE.PER_80)
                : (SecondWarning, SCORE_STATE.PER_90);
        if (score < SharedConstants.RVR_ARENA_VICTORY_POINT * share)
            return;

        _myTeamScoreState = next;
        SoundHelper.startSound(Constants.TEAMBATTLE_GAUGE_SATISFY_SOUND_NAME);
    }

    /// <summary>
    /// A picture is grey unless its own alliance holds the crown, so None greys both.
    /// </summary>
    public void SetCrown(AllianceType alliance) =>
        (_verere_CrownTex.Gray, _rirevaza_CrownTex.Gray) = (
            alliance != AllianceType.Verere,
            alliance != AllianceType.Zivaradi
        );

    public void StartTimer(int seconds) => (_timerStarted, _timer) = (true, new(seconds));

    /// <summary>
    /// Shows the given seconds, not what is left on the countdown; OnCreate uses this to show the
    /// full battle time before the start.
    /// </summary>
    public void StopTimer(int seconds) =>
        (_timerStarted, _time.Text) = (false, Utility.GetRecordTimeStringFromSec(seconds));

    public void SetObserverMode(bool isObserver)
    {
        _observerExitButton.ShowInsteadOf(_menuButton, isObserver);
        _exitButton.SetActive(!isObserver);
    }

    public void OnTouchEscapeKey() => AskToLeave();

    public override void update(float elapsed_time)
    {
        // The flag is tested first, so the countdown does not tick before StartTimer or after
        // StopTimer.
        if (_timerStarted && _timer.Tick(elapsed_time))
            _time.Text = Utility.GetRecordTimeStringFromSec(_timer.Seconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _escapeInfo = BackKey.Listen(this);
        SetCrown(AllianceType.None);
        StopTimer(SharedConstants.RVR_ARENA_TIME_BATTLE);
        _menuButton.OnTap(Hud.OpenMenu);
        _exitButton.OnTap(AskToLeave);
        _observerExitButton.OnTap(AskToLeave);
        WigMainMenu.ExitClickAction = AskToLeave;
        SetObserverMode(false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        BackKey.Release(ref _escapeInfo);
    }

    private static void AskToLeave() =>
        Prompts.Ask(
            T_COMMON_NOTICE,
            T_MB_MESSAGE_ASKEXITRVRARENA,
            () =>
            {
                // Without a current game mode this is skipped, and the return to the field still
                // happens.
                Here?.getGameMode()?.endGame(0);
                Logic.Map.ReturnToLastField();
            }
        );
}
