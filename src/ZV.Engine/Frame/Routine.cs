using System.Collections;

namespace ZV.Engine;

/// <summary>
/// An iterator that the frame resumes. It yields null (next frame), a <see cref="Wait"/>, an
/// <see cref="Operation"/>, another routine, or an iterator to run inside it.
/// </summary>
public sealed class Routine
{
    private static long _started;

    private readonly Stack<IEnumerator> _steps = new(1);
    private readonly Behaviour? _owner;
    private List<Routine>? _waiters;
    private object? _awaited;
    private double _realDeadline;

    internal Routine(IEnumerator? steps, Behaviour? owner)
    {
        _owner = owner;
        if (steps is not null)
            _steps.Push(steps);
    }

    public bool IsDone => _steps.Count == 0;

    internal static Routine Finished { get; } = new(null, null);

    internal long Order { get; } = _started++;

    internal int QueuedInFrame { get; set; }

    internal Action? DelayedCall { get; init; }

    /// <summary>Starts a routine that no object owns, and that therefore outlives scenes.</summary>
    public static Routine Start(IEnumerator steps)
    {
        var routine = new Routine(steps, null);
        routine.Resume();
        return routine;
    }

    /// <summary>Ends the routine where it stands. Routines that wait for it go on in the next frame.</summary>
    public void Stop()
    {
        _steps.Clear();
        _awaited = null;
        _owner?.Forget(this);
        _waiters?.ForEach(static waiter => Scheduler.After(0, waiter));
        _waiters = null;
    }

    internal void Resume()
    {
        if (IsDone)
            return;

        try
        {
            if (IsStillWaiting())
                Scheduler.After(0, this);
            else
                Advance();
        }
        catch (Exception error)
        {
            Log.Exception(error, _owner);
            Stop();
        }
    }

    private bool IsStillWaiting() =>
        _awaited switch
        {
            Operation operation => !operation.IsDone,
            Wait { Condition: { } condition } => !condition(),
            Wait { IsReal: true } => !Time.HasReachedReal(_realDeadline),
            _ => false,
        };

    private void Advance()
    {
        while (_steps.TryPeek(out var steps))
        {
            var yielded = steps.MoveNext();
            if (IsDone)
                return;
            if (!yielded)
                _steps.Pop();
            else if (Suspend(steps.Current))
                return;
        }

        var waiters = _waiters;
        _waiters = null;
        Stop();
        waiters?.ForEach(static waiter => waiter.Resume());
    }

    /// <summary>Books the resumption; false when there is nothing to wait for.</summary>
    private bool Suspend(object? awaited)
    {
        _awaited = awaited;
        switch (awaited)
        {
            case IEnumerator inner:
                _steps.Push(inner);
                return false;
            case Routine { IsDone: true }:
            case Wait { Condition: { } condition } when condition():
                return false;
            case Routine other:
                (other._waiters ??= []).Add(this);
                break;
            case Wait wait when wait == Wait.EndOfFrame:
                Scheduler.AtEndOfFrame(this);
                break;
            case Wait wait when wait == Wait.FixedStep:
                Scheduler.AtFixedStep(this);
                break;
            case Wait wait:
                _realDeadline = Time.ExactReal + wait.Duration;
                Scheduler.After(wait.IsReal ? 0 : wait.Duration, this);
                break;
            default:
                Scheduler.After(0, this);
                break;
        }
        return true;
    }
}
