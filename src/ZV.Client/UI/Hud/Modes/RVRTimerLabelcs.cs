/*
 * Turns the time left of an open event into a target on the real-time clock and shows the minutes
 * until then. SetTimerTime decides whether there is anything to count, and update redraws the
 * label until the target passes. On expiry it hides itself and has the icon row work out its state
 * again, which in turn calls SetTimerTime on the row's timers.
 */
namespace ZV.UI;

/// <summary>
/// The minutes until a mode's entry closes, on its icon. Its row restarts it with each news of an event.
/// </summary>
public sealed class RVRTimerLabelcs() : ManagedBehaviour(UpdateType.Update)
{
    private Label _labelTimer = null!;
    private OpenEventType _openEventType = 0;
    private WigModeIcon _wig_modeIcon = null!;
    /// <summary>
    /// No real minute count is below 1, so -1 forces the label to be written the first time.
    /// </summary>
    private int _preRemainMinute = -1;
    private double _targetTime;

    public void SetTimerTime()
    {
        // Hidden first, so each early return below leaves no stale time on the icon.
        this.SetShown(false);
        if (Me is not { MultiMatchContainer: { } matches, OpenEventContainer: not null })
            return;

        var map = Utility.GetMapType(_openEventType);
        // Content that is open at all times has no closing time to count. The death match also
        // counts as such when its AI map is.
        if (
            matches.IsAllTimeOpen(map)
            || map == DesignMapType.MT_DeathMatch && matches.IsAllTimeOpen(DesignMapType.MT_DeathMatchAI)
        )
            return;
        if (
            WigModeIcon.TimeLeftOf(
                _openEventType,
                $"RVRTimerLabels, DailyResetTimeInfo 를 찾을수 없다, 일단 UtcNow로 할당, {_openEventType}"
            )
            is not { } left
        )
            return;
        // Less than a second would floor to a target of now, so the alarms are refreshed and no
        // timer is shown.
        if (left.TotalSeconds < 1)
        {
            RefreshAlarms();
            return;
        }

        (_targetTime, _preRemainMinute) = (Time.Real + Math.Floor(left.TotalSeconds), -1);
        ShowMinutes();
        this.SetShown(true);
    }

    public override void update(float elapsed_time)
    {
        if (Time.Real < _targetTime)
        {
            ShowMinutes();
            return;
        }
        this.SetShown(false);
        _wig_modeIcon.UpdateEnterRVRState();
        RefreshAlarms();
    }

    private static void RefreshAlarms() => Manager.Instance.AlaramPopupTimeCheckManager?.UpdateOpenEvent();

    private void ShowMinutes()
    {
        // Rounds down but not below 1: 125 seconds left show 2 minutes, and 30 seconds still show
        // 1.
        var minutes = Math.Max(1, (int)((_targetTime - Time.Real) / Constants.MINUTE_TO_SECOND));
        if (minutes != _preRemainMinute)
            _labelTimer.Text = Utility.GetRemainTime(minutes * Constants.MINUTE_TO_SECOND);
        _preRemainMinute = minutes;
    }
}
