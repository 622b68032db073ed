namespace ZV.UI;

/// <summary>Counts down to the renewal of quests, and says when the new ones are due to be fetched.</summary>
internal sealed class QuestResetTimer(Action<double> show)
{
    private const float GraceSecondsAfterZero = 2;
    private const float GraceSecondsAfterNewDay = 0.5f;

    // The server's clock and the countdown differ by moments; a new reset time lies a day ahead.
    private const int SecondsOfDrift = 60;

    /// <summary>
    /// The seconds last shown. Winding leaves them alone, as they tell whether the reset time has moved to a new day.
    /// </summary>
    private int _old_time = int.MaxValue;
    private double? _remainder_time;
    private float _startResetTimer;

    public void Wind(double seconds)
    {
        _remainder_time = seconds;
        show(seconds);
    }

    public void FetchSoon() => _startResetTimer = GraceSecondsAfterNewDay;

    /// <summary>True in the frame in which the quests are due; never before the timer is wound.</summary>
    /// <param name="followsNewDay">They are also due shortly after a later reset time has been set.</param>
    public bool Tick(float elapsed, bool followsNewDay = true)
    {
        if (_remainder_time is not { } before)
            return false;

        var left = Math.Max(0, before - elapsed);
        _remainder_time = left;
        var seconds = (int)left;
        if (seconds != _old_time)
        {
            if (seconds == 0)
                _startResetTimer = GraceSecondsAfterZero;
            else if (followsNewDay && seconds - SecondsOfDrift > _old_time)
                FetchSoon();
            _old_time = seconds;
            show(seconds);
        }
        if (_startResetTimer <= 0)
            return false;

        show(0);
        return (_startResetTimer -= elapsed) <= 0;
    }
}
