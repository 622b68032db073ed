using System.Security.Cryptography.X509Certificates;

namespace ZV.Rmi;

/// <summary>A connection to one server. It can connect again after it has left or failed to join.</summary>
public sealed partial class RmiClient(LinkOptions? options = null) : RmiEndpoint(options?.Time), IDisposable
{
    private readonly LinkOptions _options = options ?? new();
    private volatile Session? _session;
    private ServerClock _clock = new();
    private bool _isDisposed;

    /// <summary>An attempt to connect has ended, well or badly; the bytes are the server's reply.</summary>
    public Action<ErrorInfo, byte[]>? JoinCompleted { get; set; }

    /// <summary>The connection has ended, other than by <see cref="Disconnect"/>.</summary>
    public Action<ErrorInfo>? Left { get; set; }

    /// <summary>One certificate to trust beside the system's, for a server with an authority of its own.</summary>
    public X509Certificate2? TrustedCertificate { get; set; }

    /// <summary>
    /// True from a successful <see cref="JoinCompleted"/> until <see cref="Left"/> or <see cref="Disconnect"/>.
    /// </summary>
    public bool IsConnected => _session?.JoinedLink is not null;

    /// <summary>The id that the server gave this client.</summary>
    public HostId LocalHostId => _session?.HostId ?? HostId.None;

    /// <summary>The time since the server started. It keeps running after the connection has ended.</summary>
    public long ServerMilliseconds => _clock.At(Milliseconds);

    public int RoundTripMilliseconds => _clock.LastRoundTrip;

    /// <summary>
    /// Drops any earlier connection or attempt and starts a new one; <see cref="JoinCompleted"/> tells how it went.
    /// </summary>
    /// <returns>Whether the attempt has started, as it does unless the client is disposed.</returns>
    public bool Connect(string address, int port, Guid protocolVersion)
    {
        if (_isDisposed)
            return false;

        Disconnect();
        var session = _session = new Session(this);
        _ = Task.Run(() => session.RunAsync(address, port, protocolVersion));
        return true;
    }

    /// <summary>Ends the connection or the attempt. What was sent still leaves; no further event is raised.</summary>
    public void Disconnect()
    {
        _session?.Abandon();
        _session = null;
    }

    /// <summary>Delivers the messages and events that have arrived, in order, on the calling thread.</summary>
    public void Pump()
    {
        if (_session is { } session)
            Drain(session.Events);
    }

    public void Dispose()
    {
        _isDisposed = true;
        Disconnect();
    }

    internal bool IsLevelWith(Func<HostId, Link?> farEnd) =>
        _session switch
        {
            null or { HasEnded: true } => true,
            { JoinedLink: { } link } session => farEnd(session.HostId) is { } peer
                && link.HasReached(peer)
                && peer.HasReached(link),
            var joining => joining.Events.Count > 0,
        };

    protected internal override bool Send(ReadOnlySpan<HostId> remotes, CallContext context, Message message) =>
        remotes is [HostId.Server]
        && _session is { JoinedLink: { } link } session
        && FitsFrame(message.Bytes, session.Events)
        && link.Send(FrameKind.Call, message.Bytes);
}
