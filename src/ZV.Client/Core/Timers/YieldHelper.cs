namespace ZV;

/// <summary>Shared waits, so that waiting allocates nothing after the first use of a duration.</summary>
public static class YieldHelper
{
    private static readonly Dictionary<float, Wait> _timeInterval = [];

    public static Wait WaitForEndOfFrame => Wait.EndOfFrame;

    public static Wait WaitForFixedUpdate => Wait.FixedStep;

    public static Wait WaitForSeconds(float seconds)
    {
        if (!_timeInterval.TryGetValue(seconds, out var wait))
            _timeInterval[seconds] = wait = Wait.Seconds(seconds);
        return wait;
    }
}
