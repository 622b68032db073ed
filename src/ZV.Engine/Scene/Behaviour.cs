using System.Collections;

namespace ZV.Engine;

/// <summary>
/// A component that takes part in the frame and owns routines. Hooks it doesn't override cost nothing.
/// </summary>
public abstract class Behaviour : Component
{
    private List<Routine>? _routines;

    internal bool HasStarted { get; set; }

    /// <summary>Runs the routine to its first wait. It ends early when the object goes inactive.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        if (!IsDestroyed && SceneObject.ActiveInHierarchy)
            return Own(new Routine(steps, this));

        Log.Warning($"A routine cannot start on {this}, which is inactive.");
        return Routine.Finished;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => StopWhere(static routine => routine.DelayedCall is null);

    /// <summary>Calls back after scaled seconds, active or not, unless cancelled or destroyed first.</summary>
    public Routine CallLater(float delay, Action call) =>
        IsDestroyed ? Routine.Finished : Own(new Routine(After(delay, call), this) { DelayedCall = call });

    /// <summary>As <see cref="CallLater"/>, in place of a call of the same method that still waits.</summary>
    public Routine Postpone(float delay, Action call)
    {
        CancelCalls(call);
        return CallLater(delay, call);
    }

    /// <summary>Calls back after frames instead of seconds.</summary>
    public Routine CallNextFrame(Action call, int frames = 1) =>
        IsDestroyed ? Routine.Finished : Own(new Routine(AfterFrames(frames, call), this) { DelayedCall = call });

    /// <summary>Cancels the delayed calls of one method, or all of them.</summary>
    public void CancelCalls(Action? call = null) =>
        StopWhere(routine => routine.DelayedCall is { } pending && (call is null || pending == call));

    /// <summary>Runs once, before the first update and never inside the call that created the component.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedUpdate() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnPause(bool paused) { }

    protected virtual void OnQuit() { }

    /// <summary>A collider of this object has met another, and one of the two is a trigger.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    internal void Run(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Start:
                    OnStart();
                    break;
                case Hook.FixedUpdate:
                    OnFixedUpdate();
                    break;
                case Hook.Update:
                    OnUpdate();
                    break;
                case Hook.LateUpdate:
                    OnLateUpdate();
                    break;
                case Hook.Pause or Hook.Resume:
                    OnPause(hook == Hook.Pause);
                    break;
                case Hook.Quit:
                    OnQuit();
                    break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
    }

    internal void Touch(Collider other, bool entered) => Guard.Run(entered ? OnTriggerEnter : OnTriggerExit, other);

    internal void Forget(Routine routine) => _routines?.Remove(routine);

    internal override void RunningChanged() => BehaviourLists.Refresh(this);

    internal override void ObjectDeactivated() => StopAllRoutines();

    internal override void Ended() => StopWhere(static _ => true);

    private static IEnumerator After(float delay, Action call)
    {
        yield return Wait.Seconds(delay);
        call();
    }

    private static IEnumerator AfterFrames(int frames, Action call)
    {
        for (var i = 0; i < frames; i++)
            yield return null;
        call();
    }

    private Routine Own(Routine routine)
    {
        (_routines ??= []).Add(routine);
        routine.Resume();
        return routine;
    }

    private void StopWhere(Predicate<Routine> matches)
    {
        if (_routines is { Count: > 0 })
            _routines.FindAll(matches).ForEach(static routine => routine.Stop());
    }
}
