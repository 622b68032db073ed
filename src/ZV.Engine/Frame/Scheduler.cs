/*
 * Keeps routines in a queue ordered by due time and in two plain queues for the fixed step and the
 * end of the frame. An entry resumes its routine at most once; a routine that waits again is
 * queued anew. A stopped routine may still lie in a queue, where Resume does nothing for it.
 */
namespace ZV.Engine;

/// <summary>Holds waiting routines and resumes them: by deadline, then in the order they started.</summary>
internal static class Scheduler
{
    private static readonly PriorityQueue<Routine, (double Due, long Order)> _timed = new();
    private static readonly List<(Routine Routine, (double Due, long Order) Key)> _due = [];
    private static readonly Queue<Routine> _fixedStep = new();
    private static readonly Queue<Routine> _endOfFrame = new();

    /// <summary>Resumes after scaled seconds, and in the next frame at the earliest.</summary>
    public static void After(float seconds, Routine routine)
    {
        routine.QueuedInFrame = Time.FrameCount;
        _timed.Enqueue(routine, (Time.Exact + (seconds > 0 ? seconds : 0), routine.Order));
    }

    public static void AtFixedStep(Routine routine) => _fixedStep.Enqueue(routine);

    public static void AtEndOfFrame(Routine routine) => _endOfFrame.Enqueue(routine);

    public static void RunFixedStep() => RunQueued(_fixedStep);

    public static void RunEndOfFrame() => RunQueued(_endOfFrame);

    public static void RunDue()
    {
        // Due entries are all taken out first, since one put back within this loop would be found
        // due again without end.
        while (_timed.TryPeek(out _, out var key) && Time.HasReached(key.Due))
            _due.Add((_timed.Dequeue(), key));

        foreach (var (routine, key) in _due)
        {
            // A wait of 0 queued in frame 7 is due at once, but goes back with its key unchanged
            // and resumes in frame 8.
            if (routine.QueuedInFrame == Time.FrameCount)
                _timed.Enqueue(routine, key);
            else
                routine.Resume();
        }
        _due.Clear();
    }

    public static void Reset()
    {
        _timed.Clear();
        _fixedStep.Clear();
        _endOfFrame.Clear();
    }

    private static void RunQueued(Queue<Routine> queue)
    {
        // The count is taken first, so routines that queue again meanwhile wait for the next pass.
        for (var left = queue.Count; left > 0; left--)
            queue.Dequeue().Resume();
    }
}
