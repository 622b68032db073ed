namespace ZV.UI;

/// <summary>A countdown to a match. It runs on while another box covers it.</summary>
public sealed class MessageBoxGameModeTimer() : MessageBox(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private Sprite _coolTimeImg = null!;
    private Label _coolTimeLabel = null!;

    private float _MATCH_DELAY_TMIE;
    private SecondsCountdown _timeLeft;
    private Action? _callback;
    private bool _autoClose;
    private bool _waitTimerStart;
    private float _waitingTime;
    private Action? _waitingCallback;

    public void SetInfo(string title, string desc, float dealy, bool showButtons, bool autoClose, Action? callback)
    {
        OnStart();
        setTitleAndDesc(title, desc);
        (_MATCH_DELAY_TMIE, _timeLeft) = (dealy, new(dealy));
        _coolTimeImg.FillAmount = 1;
        _coolTimeLabel.Enabled = true;
        (_autoClose, _callback, _waitTimerStart) = (autoClose, callback, false);
        SetCallbackForLongTimePopup(0, null);
        if (!showButtons)
            SetButtonCount(-1);
    }

    /// <summary>Runs, and closes the box, when it is still up that long after the countdown.</summary>
    public void SetCallbackForLongTimePopup(float waitTime, Action? callback) =>
        (_waitingTime, _waitingCallback) = (waitTime, callback);

    /// <summary>Replaces what runs when the countdown ends.</summary>
    public void CloseCallback(Action? callback) => _callback = callback;

    public override void update(float elapsed_time)
    {
        if (!_timeLeft.IsOver)
            CountDown(elapsed_time);
        if (!_waitTimerStart || (_waitingTime -= elapsed_time) > 0)
            return;

        _waitTimerStart = false;
        if (_waitingCallback is null)
            return;

        OneShot.Run(ref _waitingCallback);
        Close();
    }

    private void CountDown(float elapsed)
    {
        var isNewSecond = _timeLeft.Tick(elapsed);
        _coolTimeImg.FillAmount = (float)_timeLeft.Left / _MATCH_DELAY_TMIE;
        if (_timeLeft.IsOver)
        {
            OneShot.Run(ref _callback);
            _waitTimerStart = true;
            if (_autoClose)
                Close();
            else
                _coolTimeLabel.Text = T_MB_GAMEMODE_CONNECT_DELAY.Text();
        }
        else if (isNewSecond)
        {
            _coolTimeLabel.Text = T_DEATHMATCH_REMAINTIME.Text(Utility.GetRemainTime(_timeLeft.Seconds));
        }
    }
}
