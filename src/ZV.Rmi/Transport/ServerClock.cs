namespace ZV.Rmi;

/// <summary>Estimates the server's clock from timed round trips. All times are milliseconds.</summary>
internal sealed class ServerClock
{
    private const int SamplesKept = 8;

    private readonly Lock _lock = new();
    private readonly Queue<(long RoundTrip, long Offset)> _samples = new();
    private long? _offset;
    private long _latest;

    /// <summary>At least 1 once there is a sample.</summary>
    public int LastRoundTrip { get; private set; }

    /// <summary>The quickest of the recent round trips counts, since it leaves the least room for error.</summary>
    public void AddSample(long sentAt, long serverTime, long receivedAt)
    {
        var roundTrip = Math.Clamp(receivedAt - sentAt, 0, int.MaxValue);
        lock (_lock)
        {
            if (_samples.Count == SamplesKept)
                _samples.Dequeue();
            _samples.Enqueue((roundTrip, serverTime + roundTrip / 2 - receivedAt));
            _offset = _samples.MinBy(sample => sample.RoundTrip).Offset;
            LastRoundTrip = Math.Max((int)roundTrip, 1);
        }
    }

    /// <summary>Zero before the first sample. It waits instead of going back, as replays are ordered by it.</summary>
    public long At(long localTime)
    {
        lock (_lock)
        {
            _latest = Math.Max(_latest, localTime + _offset ?? 0);
            return _latest;
        }
    }
}
