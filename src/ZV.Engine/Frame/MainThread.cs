using System.Collections.Concurrent;

namespace ZV.Engine;

/// <summary>Hands work from any thread to the start of the next frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> _posted = new();

    public static void Post(Action work) => _posted.Enqueue(work);

    internal static void RunPosted()
    {
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var work); left--)
            Guard.Run(work);
    }

    internal static void Reset() => _posted.Clear();
}
