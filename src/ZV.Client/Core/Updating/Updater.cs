/*
 * Keeps listeners in one list for each of three update phases and drives all of them through the
 * shared Tick. A listener's state lives in flag bits of its own UpdateType: Add enters it in the
 * lists it asks for, Start also lets it tick, and Remove merely sets a bit. Tick does the actual
 * removal when it meets that bit, so lists shrink only at the index being visited.
 */
namespace ZV;

/// <summary>Ticks every started listener, newest first. A removal waits for the next tick that reaches it.</summary>
public sealed class Updater : Singleton<Updater>
{
    /// <summary>
    /// These three bits share UpdateType with the bits that choose the lists, so members of the
    /// enum that choose a list must stay clear of 16, 32 and 64.
    /// </summary>
    private const UpdateType IS_ADDED = (UpdateType)16;
    private const UpdateType IS_STARTED = (UpdateType)32;
    private const UpdateType IS_RESERVE_REMOVE = (UpdateType)64;

    private readonly List<IUpdateListener> _updateList = [];
    private readonly List<IUpdateListener> _lateUpdateList = [];
    private readonly List<IUpdateListener> _fixedUpdateList = [];

    public void Add(IUpdateListener listener)
    {
        if (listener.UpdateType == UpdateType.None)
            return;

        if (Has(listener, IS_ADDED))
        {
            // It still stands in its lists, so cancelling the pending removal is enough; a second
            // entry would tick it twice.
            listener.UpdateType &= ~IS_RESERVE_REMOVE;
            return;
        }

        if (Has(listener, UpdateType.Update))
            _updateList.Add(listener);
        if (Has(listener, UpdateType.LateUpdate))
            _lateUpdateList.Add(listener);
        if (Has(listener, UpdateType.FixUpdate))
            _fixedUpdateList.Add(listener);
        listener.UpdateType |= IS_ADDED;
    }

    public void Start(IUpdateListener listener)
    {
        Add(listener);
        listener.UpdateType |= IS_STARTED;
    }

    public void Stop(IUpdateListener listener)
    {
        // A listener with WithAlwaysUpdate ignores Stop and goes on ticking; a direct Remove still
        // takes it out.
        if (!Has(listener, UpdateType.WithAlwaysUpdate))
            Remove(listener);
    }

    public void Remove(IUpdateListener listener)
    {
        if (Has(listener, IS_ADDED))
            listener.UpdateType |= IS_RESERVE_REMOVE;
    }

    public void update(float elapsed_time) =>
        Tick(_updateList, elapsed_time, static (listener, time) => listener.update(time));

    public void lateUpdate(float elapsed_time) =>
        Tick(_lateUpdateList, elapsed_time, static (listener, time) => listener.lateUpdate(time));

    public void fixedUpdate(float elapsed_time) =>
        Tick(_fixedUpdateList, elapsed_time, static (listener, time) => listener.fixedUpdate(time));

    private static bool Has(IUpdateListener listener, UpdateType bit) => (listener.UpdateType & bit) != 0;

    private static void RemoveFrom(List<IUpdateListener> list, IUpdateListener listener)
    {
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(list[i], listener))
                continue;

            list.RemoveAt(i);
            return;
        }
    }

    // Walking downwards lets a listener add or remove others without disturbing those still to come.
    private void Tick(List<IUpdateListener> list, float elapsed, Action<IUpdateListener, float> tick)
    {
        // Add appends behind the current index, so a listener added during the walk first ticks in
        // the next one.
        for (var i = list.Count - 1; i >= 0; i--)
        {
            var listener = list[i];
            if (Has(listener, IS_RESERVE_REMOVE))
                _RemoveListener(listener);
            else if (Has(listener, IS_STARTED))
                tick(listener, elapsed);
        }
    }

    private void _RemoveListener(IUpdateListener listener)
    {
        // IS_ADDED has to go too, or a later Add would return early and leave the listener in no
        // list.
        listener.UpdateType &= ~(IS_ADDED | IS_RESERVE_REMOVE);
        RemoveFrom(_updateList, listener);
        RemoveFrom(_lateUpdateList, listener);
        RemoveFrom(_fixedUpdateList, listener);
    }
}
