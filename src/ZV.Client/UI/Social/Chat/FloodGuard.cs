namespace ZV.UI;

/// <summary>Notices when too many lines are sent within a short time.</summary>
public sealed class FloodGuard(int limit, float seconds)
{
    private DateTime? _start;
    private int _count;

    /// <summary>Counts a line; true when it is the one that earns a ban.</summary>
    public bool Count(DateTime now)
    {
        _start ??= now;
        bool isLate = (now - _start.Value).TotalSeconds > seconds;
        bool isFlood = ++_count >= limit && !isLate;
        if (isLate || isFlood)
            (_start, _count) = (null, 0);
        return isFlood;
    }
}
