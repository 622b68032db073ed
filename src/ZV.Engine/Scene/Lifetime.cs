namespace ZV.Engine;

/// <summary>Destroys objects, components and assets. A missing target is ignored.</summary>
public static class Lifetime
{
    private static readonly PriorityQueue<EngineObject, (double Due, long Order)> _doomed = new();
    private static long _order;

    /// <summary>
    /// Destroys the target at the end of this frame, or of the one <paramref name="delay"/> seconds on.
    /// </summary>
    public static void Destroy(this EngineObject? target, float delay = 0)
    {
        if (target == null)
            return;

        target.IsDoomed |= delay <= 0;
        _doomed.Enqueue(target, (Time.Exact + Math.Max(delay, 0), _order++));
    }

    public static void DestroyNow(this EngineObject? target) => target?.Dismantle();

    /// <summary>The target, or a true null when it is destroyed: for use before <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? target)
        where T : EngineObject => target == null ? null : target;

    internal static void DestroyDue()
    {
        while (_doomed.TryPeek(out _, out var key) && Time.HasReached(key.Due))
            _doomed.Dequeue().Dismantle();
    }

    internal static void Reset() => _doomed.Clear();
}
