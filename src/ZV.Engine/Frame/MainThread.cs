using System.Collections.Concurrent;

namespace ZV.Engine;

/// <summary>Hands work from any thread to the start of the next frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> s_posted = new();

    public static void Post(Action work) => s_posted.Enqueue(work);

    internal static void RunPosted()
    {
        for (var left = s_posted.Count; left > 0 && s_posted.TryDequeue(out var work); left--)
            Guard.Run(work);
    }

    internal static void Reset() => s_posted.Clear();
}
