using ZV.UI;

namespace ZV.Toolkit;

/// <summary>
/// Ticks the interface's components from one list. The game's main loop drives it; in a frame where nobody has, the
/// toolkit does so itself before drawing.
/// </summary>
public sealed class UpdatePump
{
    private readonly List<IUpdatable> _entries = [];
    private int _tickedFrame = -1;

    public static UpdatePump Shared { get; } = new();

    public void Add(IUpdatable updatable)
    {
        if (updatable.IsAdded)
            return;
        if (!updatable.IsRemoved || !_entries.Contains(updatable))
            _entries.Add(updatable);
        (updatable.IsAdded, updatable.IsRemoved) = (true, false);
    }

    /// <summary>Only marks the entry; it leaves the list in the next late tick.</summary>
    public void Remove(IUpdatable updatable) => (updatable.IsAdded, updatable.IsRemoved) = (false, true);

    public void Update(float elapsed)
    {
        _tickedFrame = Time.FrameCount;
        for (var i = 0; i < _entries.Count; i++)
        {
            if (!_entries[i].IsRemoved)
                _entries[i].update(elapsed);
        }
    }

    public void FixedUpdate(float elapsed)
    {
        for (var i = 0; i < _entries.Count; i++)
        {
            if (!_entries[i].IsRemoved)
                _entries[i].fixedUpdate(elapsed);
        }
    }

    public void LateUpdate(float elapsed)
    {
        for (var i = _entries.Count - 1; i >= 0; i--)
        {
            if (_entries[i].IsRemoved)
                _entries.RemoveAt(i);
            else
                _entries[i].lateUpdate(elapsed);
        }
    }

    internal void TickIfIdle()
    {
        if (_tickedFrame != Time.FrameCount)
        {
            Update(Time.SmoothDelta);
            LateUpdate(Time.SmoothDelta);
        }
        _tickedFrame = -1;
    }
}
