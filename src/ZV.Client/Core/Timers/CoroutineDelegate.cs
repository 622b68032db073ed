using System.Collections;

namespace ZV;

/// <summary>Calls back later, for code that has no component of its own. Delays are in scaled game time.</summary>
public sealed class CoroutineDelegate : HideSingletonMB<CoroutineDelegate>
{
    private readonly Queue<Action> _list_late_update_callback = new();

    /// <summary>Without a delay, calls back at once and returns null.</summary>
    public Routine? startTimer(float time_sec, Action? callback)
    {
        if (time_sec > 0)
            return StartRoutine(AfterSeconds(time_sec, callback));

        callback?.Invoke();
        return null;
    }

    public Routine nextFrame(Action? callback) => frame(1, callback);

    public Routine frame(int count, Action? callback) => StartRoutine(AfterFrames(count, callback));

    /// <param name="count">How often the callback runs, the immediate call included.</param>
    public void interval(float time, int count, bool immediate, Action? callback, Action? finished = null)
    {
        if (immediate)
        {
            callback?.Invoke();
            if (--count < 0)
                return;
        }

        for (var i = 1; i <= count; i++)
            startTimer(i * time, callback);
        startTimer(count * time, finished);
    }

    public void LateUpdateCallback(Action callback) => _list_late_update_callback.Enqueue(callback);

    /// <summary>Calls back at the end of the first frame in which the condition holds.</summary>
    public void When(Func<bool> condition, Action callback) => StartRoutine(Once(condition, callback));

    public void WaitHeroLoading(Hero hero, Action? callback) => StartRoutine(Once(hero.isLoadCompleted, callback));

    public void WaitNpcFocusing(NpcRef hero, Action? callback) =>
        StartRoutine(
            Once(() => NpcManager.Instance?.FocusedNpc is var npc && Ref.check(npc) && npc.Equals(hero), callback)
        );

    /// <summary>Drops every pending call but those queued for the late step.</summary>
    public void stopAllAction() => StopAllRoutines();

    protected override void OnLateUpdate()
    {
        while (_list_late_update_callback.TryDequeue(out var callback))
            Guard.Run(callback);
    }

    private static IEnumerator AfterSeconds(float seconds, Action? callback)
    {
        yield return YieldHelper.WaitForSeconds(seconds);
        callback?.Invoke();
    }

    private static IEnumerator AfterFrames(int count, Action? callback)
    {
        for (var i = 0; i < count; i++)
            yield return null;
        callback?.Invoke();
    }

    private static IEnumerator Once(Func<bool> condition, Action? callback)
    {
        while (!condition())
            yield return YieldHelper.WaitForEndOfFrame;
        callback?.Invoke();
    }
}
