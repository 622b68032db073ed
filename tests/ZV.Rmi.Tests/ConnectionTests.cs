/*
 * Runs a real RmiClient against an RmiHost, or a bare TLS server, over loopback sockets. Callbacks
 * and note handlers on both sides write short texts to two logs. Expect pumps both ends until
 * enough entries are there, then compares and clears the log, so each test reads as a series of
 * expected events. Each side has its own stepped clock, which lets tests pass minutes at once and
 * set the clocks apart, while the network itself runs in real time.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;

namespace ZV.Rmi.Tests;

public sealed class ConnectionTests : IDisposable
{
    private const string Address = "127.0.0.1";
    private static readonly Guid _version = new("11111111-2222-3333-4444-555555555555");
    private static readonly X509Certificate2 _certificate = Certificates.CreateForLoopback();

    private readonly SteppedTime _clientTime = new();
    private readonly SteppedTime _hostTime = new();
    private readonly RmiClient _client;
    private readonly RmiHost _host;
    /// <summary>
    /// Named by where the notes go: this proxy is attached to the client and the next to the host.
    /// </summary>
    private readonly Notes.Proxy _toHost = new();
    private readonly Notes.Proxy _toClient = new();
    private readonly List<string> _clientLog = [];
    private readonly List<string> _hostLog = [];
    private readonly int _port;

    public ConnectionTests()
    {
        _client = new(Options(_clientTime))
        {
            TrustedCertificate = _certificate,
            JoinCompleted = (info, reply) => _clientLog.Add($"join {info.Kind}{Convert.ToHexString(reply)}"),
            Left = info => _clientLog.Add($"left {info.Kind}"),
            Error = info => _clientLog.Add($"error {info.Kind}"),
            Warning = info => _clientLog.Add($"warning {info.Kind}"),
            ExceptionCaught = (sender, exception) => _clientLog.Add($"{exception.Message} from {sender}"),
            NoHandlerFound = id => _clientLog.Add($"unknown {(int)id}"),
            UserMessageReceived = (_, _, bytes) => _clientLog.Add($"user {bytes.Length}"),
        };
        _client.Attach(_toHost);
        _client.Attach(new Notes.Stub(OnClientNote));
        _host = new(_version, _certificate, Options(_hostTime))
        {
            ClientLeft = (_, info) => _hostLog.Add($"left {info.Kind}"),
        };
        _host.Attach(_toClient);
        _host.Attach(new Notes.Stub(_hostLog.Add));
        _port = _host.Listen();
    }

    public void Dispose()
    {
        _client.Dispose();
        _host.Dispose();
    }

    [Fact]
    public async Task MessagesPassInOrderAndABadOneStopsNothing()
    {
        Assert.False(_toHost.Note(HostId.Server, "too early"));
        _host.JoinReply = [0xAB];
        _client.Connect("localhost", _port, _version);
        await Expect(_clientLog, "join SuccessAB");

        // The host assigns this id, so it is read only after the join has completed.
        var client = _client.LocalHostId;
        // Four different deliveries in a row: a throwing handler, an id without handler, a user
        // message and a large note. The log must show them in this order, with neither of the
        // first two ending the link.
        _toClient.Note(client, "throw");
        _toClient.Note(client, "lost", (MessageId)999);
        _host.SendUserMessage(client, [1, 2]);
        _toClient.Note(client, "large", padding: 1 << 20);
        await Expect(_clientLog, "thrown from Server", "unknown 999", "user 2", "large");

        // The padding alone fills the largest body, so with the text the note exceeds it. It is
        // refused on the sending side, and the next note still passes.
        Assert.False(_toHost.Note(HostId.Server, "too large", padding: Frame.MaxBodySize));
        await Expect(_clientLog, "error BadFrame");
        Assert.True(_toHost.Note(HostId.Server, "last words"));
        _client.Disconnect();
        Assert.False(_toHost.Note(HostId.Server, "too late"));
        await Expect(_hostLog, "last words", "left ClosedByClient");
    }

    [Fact]
    public async Task EveryRefusalArrivesAsAFailedJoinAndTheClientCanTryAgain()
    {
        using var deaf = new Socket(SocketType.Stream, ProtocolType.Tcp);
        // The socket is bound but never listens, which reserves a port on which connecting is
        // bound to fail.
        deaf.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        await Refused(Address, ((IPEndPoint)deaf.LocalEndPoint!).Port, _version, ErrorKind.TcpConnectFailure);
        await Refused(Address, -1, _version, ErrorKind.TcpConnectFailure);
        await Refused(Address, _port, Guid.Empty, ErrorKind.VersionMismatch);
        // Neither a missing extra certificate nor a different one of the same kind may let the
        // client accept the host.
        foreach (var trusted in new[] { null, Certificates.CreateForLoopback() })
        {
            _client.TrustedCertificate = trusted;
            await Refused(Address, _port, _version, ErrorKind.SecurityFailure);
        }

        _client.TrustedCertificate = _certificate;
        await Join(_port);
    }

    [Fact]
    public void TheExtraCertificateDoesNotExcuseAWrongName()
    {
        const SslPolicyErrors Errors =
            SslPolicyErrors.RemoteCertificateChainErrors | SslPolicyErrors.RemoteCertificateNameMismatch;
        // The extra certificate is the very one presented and could answer for the chain error,
        // but not for the name mismatch.
        Assert.False(Certificates.IsTrusted(_certificate, null, Errors, _certificate));
    }

    [Fact]
    public async Task ExpulsionComesBehindItsReason()
    {
        await Join(_port);
        // The note is queued before the expulsion and must be delivered first, so the client
        // learns the reason before it hears that it has left.
        _toClient.Note(_client.LocalHostId, "reason");
        _host.Expel(_client.LocalHostId);
        await Expect(_clientLog, "reason", "left ClosedByServer");
        await Expect(_hostLog, "left ClosedLocally");
        Assert.False(_client.IsConnected);
        await Join(_port);
    }

    [Fact]
    public async Task AHandlerThatReconnectsHearsNoMoreOfTheOldConnection()
    {
        await Join(_port);
        _toClient.Note(_client.LocalHostId, "reconnect");
        _toClient.Note(_client.LocalHostId, "stale");
        _host.Expel(_client.LocalHostId);
        // Waits without pumping, so the host has already dropped the client when "reconnect" is
        // handled. Neither "stale" nor a "left" of the old connection may then appear in the log.
        await Until(() => _host.Clients.Length == 0, pump: false);
        await Expect(_clientLog, "reconnect", "join Success");
        Assert.True(_client.IsConnected);
    }

    [Fact]
    public async Task PingsKeepTheLinkAliveWithoutAPumpAndBringTheClock()
    {
        _hostTime.Advance(TimeSpan.FromSeconds(7));
        await Join(_port);
        // The client takes over the host's clock on joining, 7 seconds in, though its own clock
        // hasn't moved.
        Assert.Equal(7000, _client.ServerMilliseconds);

        // Only a pong can tell the client of the extra second that the host gains in each step.
        for (var step = 1; step <= 4; step++)
        {
            _clientTime.Advance(TimeSpan.FromSeconds(30));
            _hostTime.Advance(TimeSpan.FromSeconds(31));
            // In the first step the client's own clock would bring it to 37000 only, and 38000 is
            // awaited. Over four steps it passes 120 seconds, more than the timeout of 100, so the
            // link survives only if the pongs count as signs of life.
            await Until(() => _client.ServerMilliseconds >= 7000 + step * 31000, pump: false);
        }
        _toHost.Note(HostId.Server, "alive");
        await Expect(_hostLog, "alive");
        Assert.Empty(_clientLog);
    }

    [Fact]
    public async Task ASilentServerTimesOut()
    {
        await using var server = await JoinRawServer();
        // Two minutes exceed the timeout of 100 seconds, and the raw server answers no pings.
        _clientTime.Advance(TimeSpan.FromMinutes(2));
        await Expect(_clientLog, "left TimeOut");
    }

    /// <summary>
    /// A stream that simply ends counts as ConnectionLost. In the last case three frames stand in a
    /// row and yield one event each: the first earns only a warning, and reading goes on to the
    /// last, which closes the link in order.
    /// </summary>
    [Theory]
    [InlineData("", "left ConnectionLost")]
    [InlineData("0900000004E803", "left ConnectionLost")]
    [InlineData("FFFFFFFF04", "error BadFrame", "left BadFrame")]
    [InlineData("0000000063" + "0000000004" + "0000000008", "warning BadFrame", "unknown 0", "left ClosedByServer")]
    public async Task ABrokenStreamEndsCleanly(string hex, params string[] events)
    {
        await using var server = await JoinRawServer();
        await server.WriteAsync(Convert.FromHexString(hex));
        await server.ShutdownAsync();
        await Expect(_clientLog, events);
    }

    [Fact]
    public void ReservedAndTakenIdsAreRefused()
    {
        // The constructor has already attached a stub with these ids to the client; the second
        // stub is free of that clash but has a reserved id.
        Assert.Throws<ArgumentException>(() => _client.Attach(new Notes.Stub(_ => { })));
        Assert.Throws<ArgumentException>(() => _client.Attach(new Notes.Stub(_ => { }, (MessageId)99)));
    }

    private static LinkOptions Options(TimeProvider time) =>
        new()
        {
            Time = time,
            KeepAliveInterval = TimeSpan.FromMilliseconds(5),
            Timeout = TimeSpan.FromSeconds(100),
        };

    /// <summary>
    /// "throw" leaves before the text is logged, so only the caught exception shows. "reconnect"
    /// calls Connect from within a handler, while the old connection is still being worked off.
    /// </summary>
    private void OnClientNote(string text)
    {
        if (text == "throw")
            throw new InvalidOperationException("thrown");

        _clientLog.Add(text);
        if (text == "reconnect")
            _client.Connect(Address, _port, _version);
    }

    private async Task Join(int port)
    {
        _client.Connect(Address, port, _version);
        await Expect(_clientLog, "join Success");
    }

    private async Task Refused(string address, int port, Guid version, ErrorKind kind)
    {
        // Connect returns true even for a port of -1: the failure arrives later through
        // JoinCompleted.
        Assert.True(_client.Connect(address, port, version));
        await Expect(_clientLog, $"join {kind}");
        Assert.False(_client.IsConnected);
    }

    /// <summary>A server that welcomes the client and then does only what the test writes.</summary>
    private async Task<SslStream> JoinRawServer()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Not awaited yet, because the join can't complete until the welcome below has been
        // written. Awaiting it here would block the test.
        var joining = Join(((IPEndPoint)listener.LocalEndpoint).Port);
        var stream = new SslStream(new NetworkStream(await listener.AcceptSocketAsync(), ownsSocket: true));
        await stream.AuthenticateAsServerAsync(_certificate);
        // The body has room for a host id and a clock value, all zero.
        await stream.WriteAsync(Frame.Encode(FrameKind.Welcome, new byte[sizeof(HostId) + sizeof(long)]));
        await joining;
        return stream;
    }

    private async Task Expect(List<string> log, params string[] events)
    {
        // More entries than expected also end the wait and then fail the comparison. One that
        // comes later stays in the log and fails the next Expect on it.
        await Until(() => log.Count >= events.Length);
        Assert.Equal(events, log);
        log.Clear();
    }

    private async Task Until(Func<bool> isDone, bool pump = true)
    {
        // With 2 ms per round this allows at least 20 seconds before the test fails and prints
        // both logs.
        const int Patience = 10_000;
        for (var round = 0; !isDone(); round++)
        {
            Assert.True(round < Patience, $"Stuck after: {string.Join(", ", _clientLog.Concat(_hostLog))}");
            await Task.Delay(2);
            if (!pump)
                continue;

            _client.Pump();
            _host.Pump();
        }
    }
}
