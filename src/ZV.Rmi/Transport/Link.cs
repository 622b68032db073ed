using System.Threading.Channels;

namespace ZV.Rmi;

/// <summary>An open stream of frames, read, written and watched off the game's thread.</summary>
internal sealed class Link(Stream stream, LinkOptions options)
{
    private readonly Channel<byte[]> _outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    private long _lastHeard = options.Time.GetTimestamp();
    private readonly CancellationTokenSource _cut = new();
    private volatile bool _isClosing;
    private int _callsSent;
    private int _callsReceived;

    public bool Send(FrameKind kind, ReadOnlySpan<byte> body = default)
    {
        if (_isClosing || !_outgoing.Writer.TryWrite(Frame.Encode(kind, body)))
            return false;

        if (kind == FrameKind.Call)
            Interlocked.Increment(ref _callsSent);
        return true;
    }

    /// <summary>Whether this link stays open, and the peer has received every call sent over it.</summary>
    public bool HasReached(Link peer) =>
        !_isClosing && Volatile.Read(ref _callsSent) == Volatile.Read(ref peer._callsReceived);

    /// <summary>Ends the link at once and without a goodbye.</summary>
    public void Cut()
    {
        _isClosing = true;
        _cut.Cancel();
    }

    /// <summary>
    /// Says goodbye behind whatever is queued. The peer then closes the socket: were we to close it with bytes unread,
    /// the reset could overtake our last frames.
    /// </summary>
    public void Close()
    {
        Send(FrameKind.Goodbye);
        _isClosing = true;
        _outgoing.Writer.TryComplete();
    }

    /// <summary>
    /// Runs the link until it ends and tells why; <paramref name="goodbye"/> is what the peer's goodbye means.
    /// </summary>
    public async Task<ErrorInfo> RunAsync(Action<Frame> receive, Action? keepAlive, ErrorKind goodbye)
    {
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(_cut.Token);
        var helpers = Task.WhenAll(WriteAsync(stop.Token), WatchAsync(keepAlive, stop));
        var reason = await ReadAsync(receive, goodbye, stop.Token);
        _outgoing.Writer.TryComplete();
        await stop.CancelAsync();
        await helpers.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return _isClosing ? new(ErrorKind.ClosedLocally) : reason;
    }

    private async Task<ErrorInfo> ReadAsync(Action<Frame> receive, ErrorKind goodbye, CancellationToken cancel)
    {
        try
        {
            while (await Frame.ReadAsync(stream, cancel) is { Kind: not FrameKind.Goodbye } frame)
            {
                // A peer that talks on after our goodbye counts as silent, so that it runs into the time-out.
                if (_isClosing)
                    continue;

                Volatile.Write(ref _lastHeard, options.Time.GetTimestamp());
                receive(frame);
                if (frame.Kind == FrameKind.Call)
                    Interlocked.Increment(ref _callsReceived);
            }
            return new(goodbye);
        }
        catch (Exception exception)
        {
            return ErrorInfo.From(exception, ErrorKind.ConnectionLost);
        }
    }

    // A failed write ends only the writing: the reader may still find messages and a goodbye, and it gives the reason.
    private async Task WriteAsync(CancellationToken cancel)
    {
        await foreach (var bytes in _outgoing.Reader.ReadAllAsync(cancel))
            await stream.WriteAsync(bytes, cancel);
    }

    private async Task WatchAsync(Action? keepAlive, CancellationTokenSource stop)
    {
        using var timer = new PeriodicTimer(options.KeepAliveInterval, options.Time);
        while (options.Time.GetElapsedTime(Volatile.Read(ref _lastHeard)) < options.Timeout)
        {
            keepAlive?.Invoke();
            await timer.WaitForNextTickAsync(stop.Token);
        }
        await stop.CancelAsync();
    }
}
