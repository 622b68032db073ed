using ZV.UI;

namespace ZV.Toolkit;

/// <summary>
/// Ticks the toolkit's rectangles from one list. The game's main loop drives it; in a frame where nobody has, the
/// toolkit does so itself before drawing.
/// </summary>
public sealed class UpdatePump
{
    private readonly List<IUpdatable> entries = [];
    private int tickedFrame = -1;

    public static UpdatePump Shared { get; } = new();

    public void Add(IUpdatable updatable)
    {
        if (updatable.IsAdded)
            return;
        if (!updatable.IsRemoved || !entries.Contains(updatable))
            entries.Add(updatable);
        (updatable.IsAdded, updatable.IsRemoved) = (true, false);
    }

    /// <summary>Only marks the entry; it leaves the list in the next late tick.</summary>
    public void Remove(IUpdatable updatable) => (updatable.IsAdded, updatable.IsRemoved) = (false, true);

    public void Update(float elapsed)
    {
        tickedFrame = Time.FrameCount;
        for (int i = 0; i < entries.Count; i++)
        {
            if (!entries[i].IsRemoved)
                entries[i].update(elapsed);
        }
    }

    public void FixedUpdate(float elapsed)
    {
        for (int i = 0; i < entries.Count; i++)
        {
            if (!entries[i].IsRemoved)
                entries[i].fixedUpdate(elapsed);
        }
    }

    public void LateUpdate(float elapsed)
    {
        for (int i = entries.Count - 1; i >= 0; i--)
        {
            if (entries[i].IsRemoved)
                entries.RemoveAt(i);
            else
                entries[i].lateUpdate(elapsed);
        }
    }

    internal void TickIfIdle()
    {
        if (tickedFrame != Time.FrameCount)
        {
            Update(Time.SmoothDelta);
            LateUpdate(Time.SmoothDelta);
        }
        tickedFrame = -1;
    }
}
