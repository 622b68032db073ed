/*
 * Counts down the seconds that a field raid has left and swaps places with the duel timer.
 * StartTimer keeps the event, and _Refresh takes the count from its SecondsLeft. Enabling the
 * widget runs _Refresh again, so the time is read anew from the event and not resumed from an old
 * count. When the count is over, the widget hides and lets the duel timer try to return.
 */
namespace ZV.UI;

/// <summary>
/// The time that a field raid has left. It takes the duel clock's place, and announces the last five minutes.
/// </summary>
public sealed class WigFieldRaidTimer() : Widget(UpdateType.Update)
{
    private const int AnnouncedMinutes = 5;

    private Label _timerText = null!;
    private SecondsCountdown _remain_sec;
    private BossEventInfo? _old_bossEventInfo;

    public void StartTimer(BossEventInfo info)
    {
        _old_bossEventInfo = info;
        _Refresh();
    }

    public void HideTimer()
    {
        this.SetShown(false);
        Logic.DuelPVP.TryShowTimer();
    }

    public override void update(float elapsed_time)
    {
        if (_remain_sec.IsOver)
        {
            HideTimer();
        }
        else if (_remain_sec.Tick(elapsed_time))
        {
            var seconds = _remain_sec.Seconds;
            _timerText.Text = Utility.GetRemainTime(seconds);
            // Only whole minutes from 5 to 1 match: 180 gives (3, 0) and is announced, while 179
            // gives (2, 59) and 360 gives (6, 0), which are not.
            if (Math.DivRem(seconds, Constants.MINUTE_TO_SECOND) is (> 0 and <= AnnouncedMinutes and var minutes, 0))
                Prompts.Tell(T_FIELDRAID_MESSAGE_REMAIN_TIME, minutes);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        this.SetShown(false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _Refresh();
    }

    private void _Refresh()
    {
        if (_old_bossEventInfo is null)
            return;

        _remain_sec = new(_old_bossEventInfo.SecondsLeft);
        if (_remain_sec.IsOver)
        {
            HideTimer();
            return;
        }

        this.SetShown(true);
        _timerText.Text = Utility.GetRemainTime(_remain_sec.Seconds);
        Logic.DuelPVP.TryHideTimer();
    }
}
