namespace ZV.Engine;

/// <summary>Holds waiting routines and resumes them: by deadline, then in the order they started.</summary>
internal static class Scheduler
{
    private static readonly PriorityQueue<Routine, (double Due, long Order)> s_timed = new();
    private static readonly List<(Routine Routine, (double Due, long Order) Key)> s_due = [];
    private static readonly Queue<Routine> s_fixedStep = new();
    private static readonly Queue<Routine> s_endOfFrame = new();

    /// <summary>Resumes after scaled seconds, and in the next frame at the earliest.</summary>
    public static void After(float seconds, Routine routine)
    {
        routine.QueuedInFrame = Time.FrameCount;
        s_timed.Enqueue(routine, (Time.Exact + (seconds > 0 ? seconds : 0), routine.Order));
    }

    public static void AtFixedStep(Routine routine) => s_fixedStep.Enqueue(routine);

    public static void AtEndOfFrame(Routine routine) => s_endOfFrame.Enqueue(routine);

    public static void RunFixedStep() => RunQueued(s_fixedStep);

    public static void RunEndOfFrame() => RunQueued(s_endOfFrame);

    public static void RunDue()
    {
        while (s_timed.TryPeek(out _, out var key) && Time.HasReached(key.Due))
            s_due.Add((s_timed.Dequeue(), key));

        foreach (var (routine, key) in s_due)
        {
            if (routine.QueuedInFrame == Time.FrameCount)
                s_timed.Enqueue(routine, key);
            else
                routine.Resume();
        }
        s_due.Clear();
    }

    public static void Reset()
    {
        s_timed.Clear();
        s_fixedStep.Clear();
        s_endOfFrame.Clear();
    }

    private static void RunQueued(Queue<Routine> queue)
    {
        for (var left = queue.Count; left > 0; left--)
            queue.Dequeue().Resume();
    }
}
