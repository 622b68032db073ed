/*
 * Spreads a cleanup over several steps of a routine, with _cleaning set from its start to its end
 * so that further calls to Cleanup do nothing in the meantime.
 */
using System.Collections;

namespace ZV;

/// <summary>Frees memory on request: a garbage collection, then the assets that nothing uses.</summary>
public sealed class MemoryObserver : Behaviour
{
    private bool _cleaning;

    public float IntervalCheckTime { get; private set; }

    public int WarnMemSizeKB { get; private set; }

    public void Init(float intervalCheckTime, int warnMemSizeKB) =>
        (IntervalCheckTime, WarnMemSizeKB) = (intervalCheckTime, warnMemSizeKB);

    public void Cleanup()
    {
        if (!_cleaning)
            StartRoutine(Clean());
    }

    private IEnumerator Clean()
    {
        _cleaning = true;
        // Optimized leaves it to the runtime whether a collection is worthwhile now, so this call
        // may free nothing.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized);
        yield return null;
        yield return Resources.UnloadUnused();
        _cleaning = false;
    }
}
