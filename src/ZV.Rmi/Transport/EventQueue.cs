using System.Collections.Concurrent;

namespace ZV.Rmi;

/// <summary>Carries events, in order, from the network's threads to the pump.</summary>
internal sealed class EventQueue
{
    private readonly ConcurrentQueue<(HostId Sender, Action Raise)> _events = new();
    private volatile bool _isDiscarded;

    public int Count => _events.Count;

    public void Post(HostId sender, Action raise)
    {
        if (!_isDiscarded)
            _events.Enqueue((sender, raise));
    }

    public bool TryTake(out HostId sender, out Action raise)
    {
        var found = _events.TryDequeue(out var next);
        (sender, raise) = next;
        return found && !_isDiscarded;
    }

    /// <summary>Drops what is waiting and whatever still comes.</summary>
    public void Discard()
    {
        _isDiscarded = true;
        _events.Clear();
    }
}
