namespace ZV.UI;

/// <summary>Notices when too many lines are sent within a short time.</summary>
public sealed class FloodGuard(int limit, float seconds)
{
    private DateTime? _chat_start_time;
    private int _input_count;

    /// <summary>Counts a line; true when it is the one that earns a ban.</summary>
    public bool Count(DateTime now)
    {
        _chat_start_time ??= now;
        var isLate = (now - _chat_start_time.Value).TotalSeconds > seconds;
        var isFlood = ++_input_count >= limit && !isLate;
        if (isLate || isFlood)
            (_chat_start_time, _input_count) = (null, 0);
        return isFlood;
    }
}
