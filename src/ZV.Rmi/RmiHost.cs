using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;

namespace ZV.Rmi;

/// <summary>A small server end for tests and tools: it listens on the loopback address.</summary>
public sealed class RmiHost(Guid protocolVersion, X509Certificate2 certificate, LinkOptions? options = null)
    : RmiEndpoint(options?.Time),
        IDisposable
{
    private readonly LinkOptions _options = options ?? new();
    private readonly ConcurrentDictionary<HostId, Link> _clients = new();
    private readonly EventQueue _events = new();
    private readonly CancellationTokenSource _stopped = new();
    private TcpListener? _listener;
    private int _lastHostId = (int)HostId.Server;

    public Action<HostId>? ClientJoined { get; set; }

    public Action<HostId, ErrorInfo>? ClientLeft { get; set; }

    /// <summary>The bytes that every client is handed on joining.</summary>
    public byte[] JoinReply { get; set; } = [];

    public HostId[] Clients => [.. _clients.Keys.Order()];

    /// <summary>Starts to take clients, on any free port unless one is given, and returns the port.</summary>
    public int Listen(int port = 0)
    {
        if (_listener is not null)
            throw new InvalidOperationException("The host is listening already.");

        var listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        _listener = listener;
        _ = Task.Run(() => AcceptAsync(listener));
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    /// <summary>Delivers the messages and events that have arrived, in order, on the calling thread.</summary>
    public void Pump() => Drain(_events);

    /// <summary>Closes a client's connection behind the messages already sent to it.</summary>
    public void Expel(HostId client) => _clients.GetValueOrDefault(client)?.Close();

    /// <summary>Breaks a client's connection as a failing network would: without a goodbye.</summary>
    public void Cut(HostId client) => _clients.GetValueOrDefault(client)?.Cut();

    /// <summary>
    /// Whether nothing is on its way between this host and a client in the same process; it may still await a pump.
    /// </summary>
    public bool IsLevelWith(RmiClient client) => client.IsLevelWith(_clients.GetValueOrDefault);

    public bool SendUserMessage(HostId client, ReadOnlySpan<byte> bytes) => Send(client, FrameKind.UserMessage, bytes);

    /// <summary>Stops listening and says goodbye to every client.</summary>
    public void Dispose()
    {
        _events.Discard();
        _stopped.Cancel();
        _listener?.Dispose();
    }

    protected internal override bool Send(ReadOnlySpan<HostId> remotes, CallContext context, Message message)
    {
        var isTaken = true;
        foreach (var remote in remotes)
            isTaken &= Send(remote, FrameKind.Call, message.Bytes);
        return isTaken;
    }

    private bool Send(HostId client, FrameKind kind, ReadOnlySpan<byte> body) =>
        _clients.TryGetValue(client, out var link) && FitsFrame(body, _events) && link.Send(kind, body);

    private async Task AcceptAsync(TcpListener listener)
    {
        while (!_stopped.IsCancellationRequested)
        {
            try
            {
                _ = GreetAsync(await listener.AcceptTcpClientAsync(_stopped.Token));
            }
            catch (Exception exception)
            {
                Warn(exception);
            }
        }
    }

    private async Task GreetAsync(TcpClient socket)
    {
        try
        {
            using var timeout = new CancellationTokenSource(_options.Timeout, Time);
            socket.NoDelay = true;
            await using var stream = new SslStream(socket.GetStream());
            var security = new SslServerAuthenticationOptions { ServerCertificate = certificate };
            await stream.AuthenticateAsServerAsync(security, timeout.Token);

            var hello = await Frame.ReadAsync(stream, timeout.Token);
            if (hello.Kind == FrameKind.Hello && hello.Body.SequenceEqual(protocolVersion.ToByteArray()))
                await ServeAsync(new Link(stream, _options));
            else
                await stream.WriteAsync(Frame.Encode(FrameKind.WrongVersion), timeout.Token);
        }
        catch (Exception exception)
        {
            Warn(exception);
        }
        finally
        {
            socket.Dispose();
        }
    }

    private async Task ServeAsync(Link link)
    {
        var id = (HostId)Interlocked.Increment(ref _lastHostId);
        link.Send(FrameKind.Welcome, [.. WithClock(id), .. JoinReply]);
        _clients[id] = link;
        _events.Post(id, () => ClientJoined?.Invoke(id));

        using var closing = _stopped.Token.Register(link.Close);
        var reason = await link.RunAsync(frame => Receive(id, link, frame), null, ErrorKind.ClosedByClient);
        _clients.TryRemove(id, out _);
        if (reason.Kind == ErrorKind.BadFrame)
            PostError(_events, id, reason);
        _events.Post(id, () => ClientLeft?.Invoke(id, reason));
    }

    private void Receive(HostId sender, Link link, Frame frame)
    {
        if (frame.Kind == FrameKind.Ping)
            link.Send(FrameKind.Pong, WithClock(new Message(frame.Body).Read<long>()));
        else
            _events.Post(sender, () => Deliver(sender, frame));
    }

    private ReadOnlySpan<byte> WithClock<T>(T value)
        where T : unmanaged
    {
        var body = new Message();
        body.Write(value);
        body.Write(Milliseconds);
        return body.Bytes;
    }

    private void Warn(Exception exception) =>
        _events.Post(HostId.None, () => Warning?.Invoke(ErrorInfo.From(exception, ErrorKind.ConnectionLost)));
}
