/*
 * PrepareButtons resets both buttons and the countdown for a quest, and ShowAcceptButton or
 * ShowCompleteButton then brings up one button after a delay. Taps, the Enter key and the
 * countdown end in Answer, which passes yes or no to ButtonCallback and closes the window. The
 * countdown runs only if automatic acceptance is stored as on and the quest allows a count.
 */
namespace ZV.UI;

// Accepting and completing, by hand or after a countdown.
public sealed partial class WinQuestInfo
{
    private const string AcceptSound = "SndUI_Quest_Accept_01";
    private const string CompleteSound = "SndUI_Quest_Complete_01";
    private const float ButtonDelay = 0.7f;
    private const float ButtonPopSeconds = 0.15f;
    private const float ButtonPopScale = 1.5f;

    private SceneObject btnProgress = null!;
    private SceneObject btnComplete = null!;
    private Label _label_progress = null!;
    private Label _label_complted = null!;
    private SceneObject _checkBox = null!;
    private SceneObject _checkBoxMark = null!;

    [Runtime]
    private SceneObject _pendingButton = null!;
    private bool _showCount;
    private SecondsCountdown _autoCount;

    private static bool AcceptsByItself => Preferences.GetInt(Constants.PLAYER_PREFS__QUEST_AUTO_ACCEPT, 0) != 0;

    public void ShowAcceptButton() => ShowSoon(btnProgress);

    public void ShowCompleteButton()
    {
        ShowSoon(btnComplete);
        _ShowCompleteUI(true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        AutoPlay?.SetAutoAccept(AcceptsByItself);
    }

    private void HookButtons()
    {
        btnClose.OnTap(() => Answer(false));
        HookMainButton(btnProgress, AcceptSound);
        HookMainButton(btnComplete, CompleteSound);
        _checkBox.OnTap(ToggleAutoAccept);
    }

    /// <summary>
    /// The tap's own sound is turned off because Answer plays the given one.
    /// </summary>
    private void HookMainButton(SceneObject button, string sound) =>
        button.OnTap(() => Answer(true, sound), sound: false).AnswerTo(Key.Enter);

    private void PrepareButtons(QuestBase quest)
    {
        btnProgress.SetActive(false);
        btnComplete.SetActive(false);
        _checkBox.SetActive(quest.ShowAutoAcceptBox());
        _checkBoxMark.SetActive(AcceptsByItself);
        _showCount = AcceptsByItself && quest.ShowAutoCount();
        // A pop-up still pending from the previous quest would otherwise bring up a button that
        // does not belong to this one.
        CancelCalls(PopUpButton);
        _autoCount = new(Config.AutoPlayAutoCountTime);
        ShowSecondsLeft(_showCount ? _autoCount.Seconds : 0);
    }

    private void Answer(bool agreed, string? sound = null)
    {
        var asked = _simpleInfo;
        if (ButtonCallback is { } callback)
        {
            callback(agreed);
            if (sound is not null)
                SoundHelper.startSound(sound, Transform.Position);
        }
        // The callback may load another quest into this window, which changes _simpleInfo; closing
        // then would take the new quest away.
        if (_simpleInfo == asked)
            Close();
    }

    private void ToggleAutoAccept()
    {
        var wanted = !AcceptsByItself;
        Preferences.SetInt(Constants.PLAYER_PREFS__QUEST_AUTO_ACCEPT, wanted ? 1 : 0);
        _checkBoxMark.SetActive(wanted);
        AutoPlay?.SetAutoAccept(wanted);
        if (wanted)
            return;

        // Switching off stops a running count at once. Switching on has returned above, so the
        // quest in view gets no countdown; PrepareButtons decides that for the next one.
        _showCount = false;
        ShowSecondsLeft(0);
    }

    private void ShowSoon(SceneObject button)
    {
        _pendingButton = button;
        Postpone(ButtonDelay, PopUpButton);
    }

    private void PopUpButton()
    {
        _pendingButton.SetActive(true);
        _pendingButton.Transform.LocalScale = new(ButtonPopScale);
        ScaleTween.Begin(_pendingButton, ButtonPopSeconds, Vector3.One);
    }

    private void CountDown(float elapsed)
    {
        if (!_showCount || !_autoCount.Tick(elapsed))
            return;

        ShowSecondsLeft(_autoCount.Seconds);
        if (_autoCount.Seconds > 0)
            return;

        // Exactly one active button tells which answer is meant. With both or neither active,
        // nothing is pressed and the error is logged.
        if (btnProgress.ActiveSelf != btnComplete.ActiveSelf)
            Answer(true, btnProgress.ActiveSelf ? AcceptSound : CompleteSound);
        else
            Logger.error(
                "알수 없는 자동연속진행 상태, btnProgress:{0}/btnComplete:{1}",
                btnProgress.ActiveSelf,
                btnComplete.ActiveSelf
            );
    }

    private void ShowSecondsLeft(int secondsLeft)
    {
        // At 3 both captions end in " (3)"; at 0 the suffix disappears.
        var count = secondsLeft > 0 ? $" ({secondsLeft})" : "";
        _label_progress.Text = T_COMMON_ACCEPT.Text() + count;
        _label_complted.Text = T_COMMON_COMPLETE.Text() + count;
    }
}
