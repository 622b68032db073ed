namespace ZV.UI;

/// <summary>Shows the time until the daily reset, and says when the day's quests are due to be fetched again.</summary>
public sealed class DailyResetClock : Component
{
    /// <summary>Is also due shortly after a later reset time has been set.</summary>
    public bool FollowsNewDay;

    private readonly QuestResetTimer _timer;
    private Label _labelResetTime = null!;
    private int _daysSeen;

    public DailyResetClock() => _timer = new(Show);

    public void Wind()
    {
        if (Me.TimeContainer.DailyResetTimeInfo is not { DailyResetTime: var reset } info)
            return;

        _timer.Wind(Utility.GetClosestRemainTime_TimeOfDay(info.ServerTimeNow, reset.Hour, reset.Minute).TotalSeconds);

        // Nobody may have been looking when the day changed.
        var daysPassed = (int)Math.Ceiling((info.ServerTimeNow - reset).TotalDays);
        if (FollowsNewDay && daysPassed > 0 && daysPassed != _daysSeen)
            _timer.FetchSoon();
        _daysSeen = daysPassed;
    }

    /// <summary>True in the frame in which the quests are due; never before the clock is wound.</summary>
    public bool Tick(float elapsed) => _timer.Tick(elapsed, FollowsNewDay);

    private void Show(double seconds) =>
        _labelResetTime.Text = Utility.GetRemainTimeToString(TimeSpan.FromSeconds(Math.Max(0, seconds)));
}
