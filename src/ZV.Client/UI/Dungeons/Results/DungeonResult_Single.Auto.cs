/*
 * Lets a finished run lead to the next one without a tap. When the title ends, _autoBtnProc checks
 * the chosen mode and starts a countdown, which OnUpdate follows until it calls the same methods
 * as the next-floor and replay buttons. In the challenge tower the two auto buttons change the
 * choice through Choose, which restarts or hides the countdown. AutoChoice is a static member of
 * Logic.ChallengeTower and not part of this screen.
 */
using static ZV.Logic.ChallengeTower;

namespace ZV.UI;

// What happens by itself after a while: the next run, or the way out.
public sealed partial class DungeonResult_Single
{
    private const float AUTO_EXIT_TIME = 30;

    private SceneObject _autoBtnRoot = null!;
    private Grid _autoBtnGrid = null!;
    private SceneObject _nextBtnRoot = null!;
    private SceneObject _nextBtnIcon = null!;
    private SceneObject _restartBtnRoot = null!;
    private SceneObject _restartBtnIcon = null!;
    private Label _labelAutoRepeat = null!;
    /// <summary>
    /// Decides what the countdown leads to: the next floor if true, a replay if false.
    /// </summary>
    private bool _isEnableNextDungeon;
    /// <summary>
    /// Despite its name, the moment at which the countdown ends, in real time; 0 until one is
    /// started.
    /// </summary>
    private float _autoRepeatStartTime;
    private int _shownSeconds;

    public enum ChallengeTowerAuto
    {
        None,
        Next,
        Restart,
    }

    protected override void OnUpdate()
    {
        if (_labelAutoRepeat.IsShown() && _autoRepeatStartTime > 0)
            CountDown(_autoRepeatStartTime - Time.Real);
    }

    private void CountDown(float left)
    {
        if (left <= 0)
        {
            // Hidden first, since OnUpdate counts only while the label shows; otherwise the action
            // would be called again at the next update.
            _labelAutoRepeat.SetShown(false);
            if (_isEnableNextDungeon)
                _OnTouchNextTowerFloor();
            else
                _OnRegame();
        }
        else if (_shownSeconds != (int)left + 1)
        {
            // Rounds up, so 4.3 seconds left show as 5, and the text is set only when the number
            // changes.
            _shownSeconds = (int)left + 1;
            _labelAutoRepeat.Text = (
                _isEnableNextDungeon ? T_WINDOW_DUNGEON_AUTO_CHALLENGE_TIME : T_WINDOW_DUNGEON_AUTO_REPLAY_TIME
            ).Text(_shownSeconds);
        }
    }

    private void _autoBtnProc()
    {
        // Failed runs and the infinity tower have no automatic continuation, and their auto
        // buttons stay hidden.
        if (_resultData.DisplayType == DisplayType.Fail || _currInfinityTower)
            return;

        _autoBtnRoot.SetActive(_nextBtnRoot.ActiveSelf || _restartBtnRoot.ActiveSelf);
        // The tower has its own three-way choice; other dungeons follow the general repeat switch.
        if (IsChallengeTower ? AutoChoice == ChallengeTowerAuto.None : !WigAutoRepeat.IsChosen)
            return;

        var goesOn = IsChallengeTower && AutoChoice == ChallengeTowerAuto.Next;
        // The chosen way must be open by the flags from _OnActiveButtons. If not, a notice tells
        // whether the floors have ended or entry is barred.
        if (goesOn ? _isEnableNextGame : _isEnableRegame)
            StartCountdown(goesOn);
        else
            Prompts.Notice(
                T_MB_MESSAGE_CANTENTER_MODE_GOLD_MAX_TITLE,
                goesOn && !_existNext
                    ? T_MB_MESSAGE_CANTENTER_MODE_IS_ENDFLOOR
                    : T_MB_MESSAGE_CANTENTER_MODE_NOTENOUGH_TICKET
            );
    }

    private void StartCountdown(bool goesOn)
    {
        (_isEnableNextDungeon, _shownSeconds) = (goesOn, 0);
        // Resetting _shownSeconds to 0 above makes the first update write the text, as the shown
        // number is at least 1.
        _autoRepeatStartTime = Time.Real + Constant(_ID_ShareConstant.AUTO_REPLAY_TIME);
        _labelAutoRepeat.SetShown(true);
    }

    private void _refreshBtnIcon(ChallengeTowerAuto type)
    {
        _nextBtnIcon.SetActive(type == ChallengeTowerAuto.Next);
        _restartBtnIcon.SetActive(type == ChallengeTowerAuto.Restart);
    }

    private void Choose(ChallengeTowerAuto type)
    {
        AutoChoice = type;
        _refreshBtnIcon(type);
        StartCountdown(type == ChallengeTowerAuto.Next);
        // Must follow StartCountdown, which shows the label even for None; hiding it here is what
        // stops the countdown.
        _labelAutoRepeat.SetShown(type != ChallengeTowerAuto.None);
        Postpone(AUTO_EXIT_TIME, _OnExit);
    }

    private void SpendUsualTickets() =>
        Me.DungeonManager.SetCurrentDungeonTicketClearCount(Dungeon, ServicePrices.EntryTickets(Dungeon));

    private void _ontouchNextBtn()
    {
        // A second tap on the active button switches the choice off.
        Choose(AutoChoice == ChallengeTowerAuto.Next ? ChallengeTowerAuto.None : ChallengeTowerAuto.Next);
        if (AutoChoice == ChallengeTowerAuto.Next)
            SpendUsualTickets();
    }

    private void _ontouchRestartBtn()
    {
        if (AutoChoice != ChallengeTowerAuto.Restart)
            DungeonEntry.AskTickets(
                Dungeon,
                Holdings.Of(DungeonEntry.TicketOf(Dungeon)),
                RepeatWith,
                SpendUsualTickets
            );
        // Stops a running countdown and clears the choice. For a tap on an active restart button
        // that is the whole effect; otherwise RepeatWith sets Restart with the number of tickets
        // answered.
        Choose(ChallengeTowerAuto.None);

        void RepeatWith(int tickets)
        {
            GameMode.Dungeon_Single.CurrDungeon_ClearCount = tickets;
            Me.DungeonManager.SetCurrentDungeonTicketClearCount(Dungeon, tickets);
            Choose(ChallengeTowerAuto.Restart);
        }
    }
}
