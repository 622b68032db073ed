namespace ZV.UI;

/// <summary>Counts down to the daily reset, and says when the day's quests are due to be fetched again.</summary>
public sealed class DailyResetClock : Component
{
    private const float GraceAfterZero = 2;
    private const float GraceAfterNewDay = 0.5f;

    /// <summary>Is also due shortly after a later reset time has been set.</summary>
    public bool FollowsNewDay;

    private Label _labelResetTime = null!;
    private int _old_time = int.MaxValue;
    private double _remainder_time;
    private float _startResetTimer;

    public void Wind()
    {
        if (Me.TimeContainer.DailyResetTimeInfo is not { DailyResetTime: var reset } info)
            return;

        _remainder_time = Utility
            .GetClosestRemainTime_TimeOfDay(info.ServerTimeNow, reset.Hour, reset.Minute)
            .TotalSeconds;
        Show(_remainder_time);
    }

    /// <summary>True in the frame in which the quests are due.</summary>
    public bool Tick(float elapsed)
    {
        _remainder_time = Math.Max(0, _remainder_time - elapsed);
        var seconds = (int)_remainder_time;
        if (seconds != _old_time)
        {
            if (seconds == 0)
                _startResetTimer = GraceAfterZero;
            else if (FollowsNewDay && _old_time < seconds)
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
