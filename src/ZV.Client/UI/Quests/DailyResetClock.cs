namespace ZV.UI;

/// <summary>Counts down to the daily reset, and says when the day's quests are due to be fetched again.</summary>
public sealed class DailyResetClock : Component
{
    private const float GraceAfterZero = 2;
    private const float GraceAfterNewDay = 0.5f;

    // The server's clock and the countdown differ by moments; a new reset time lies a day ahead.
    private const int SecondsOfDrift = 60;

    /// <summary>Is also due shortly after a later reset time has been set.</summary>
    public bool FollowsNewDay;

    private Label _labelResetTime = null!;
    private int _old_time = int.MaxValue;
    private double? _remainder_time;
    private float _startResetTimer;
    private int _daysSeen;

    public void Wind()
    {
        if (Me.TimeContainer.DailyResetTimeInfo is not { DailyResetTime: var reset } info)
            return;

        var left = Utility.GetClosestRemainTime_TimeOfDay(info.ServerTimeNow, reset.Hour, reset.Minute).TotalSeconds;
        _remainder_time = left;
        Show(left);

        // Nobody may have been looking when the day changed.
        var daysPassed = (int)Math.Ceiling((info.ServerTimeNow - reset).TotalDays);
        if (FollowsNewDay && daysPassed > 0 && daysPassed != _daysSeen)
            _startResetTimer = GraceAfterNewDay;
        _daysSeen = daysPassed;
    }

    /// <summary>True in the frame in which the quests are due; never before the clock is wound.</summary>
    public bool Tick(float elapsed)
    {
        if (_remainder_time is not { } before)
            return false;

        var left = Math.Max(0, before - elapsed);
        _remainder_time = left;
        var seconds = (int)left;
        if (seconds != _old_time)
        {
            if (seconds == 0)
                _startResetTimer = GraceAfterZero;
            else if (FollowsNewDay && seconds - SecondsOfDrift > _old_time)
                _startResetTimer = GraceAfterNewDay;
            Show(_old_time = seconds);
        }
        if (_startResetTimer <= 0)
            return false;

        Show(0);
        return (_startResetTimer -= elapsed) <= 0;
    }

    private void Show(double seconds) =>
        _labelResetTime.Text = Utility.GetRemainTimeToString(TimeSpan.FromSeconds(Math.Max(0, seconds)));
}
