using System.Threading.Channels;

namespace ZV.Rmi;

/// <summary>An open stream of frames, read, written and watched off the game's thread.</summary>
internal sealed class Link(Stream stream, LinkOptions options)
{
    private readonly Channel<byte[]> _outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    private long _lastHeard = options.Time.GetTimestamp();
    private volatile bool _isClosing;

    public bool Send(FrameKind kind, ReadOnlySpan<byte> body = default) =>
        !_isClosing && _outgoing.Writer.TryWrite(Frame.Encode(kind, body));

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

    /// <summary>Runs the link until it ends and tells why; <paramref name="goodbye"/> is what the peer's goodbye means.</summary>
    public async Task<ErrorInfo> RunAsync(Action<Frame> receive, Action? keepAlive, ErrorKind goodbye)
    {
        using var stop = new CancellationTokenSource();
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
