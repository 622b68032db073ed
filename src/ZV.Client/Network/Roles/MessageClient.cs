/*
 * Owns the RmiClient of one message server, together with the proxy for sending and the stub for
 * receiving. init must come first: it creates all three, attaches proxy and stub and hooks up the
 * callbacks, which then reach the subclass through JoinServerComplete, LeaveServer and Exception.
 * After that update pumps the connection while it is up or being set up.
 */
using ZV.Rmi;

namespace ZV.Network;

/// <summary>A connection to one of the message servers.</summary>
public abstract class MessageClient<TProxy, TStub>(string serverName, Color logColor) : Client(serverName, logColor)
    where TProxy : RmiProxy, new()
    where TStub : RmiStub, new()
{
    protected RmiClient? _client;
    protected TProxy? _c2s;
    /// <summary>
    /// This class only clears this flag and _connected. The subclass has to set this one when it
    /// starts connecting, or update would not pump during the attempt.
    /// </summary>
    protected bool _is_waiting_connect;
    protected bool _connected;

    private TStub? _s2c;

    public string IP { get; set; } = "";
    public int Port { get; set; }
    public int ZoneIdx { get; set; }

    internal RmiClient? Connection => _client;

    public override void init()
    {
        _client = new RmiClient { TrustedCertificate = Setting.TrustedCertificate };
        (_c2s, _s2c) = (new TProxy(), new TStub());
        _client.Attach(_c2s);
        _client.Attach(_s2c);
        _client.ExceptionCaught = (_, exception) => Exception(exception);
        ListenToConnection();
    }

    /// <summary>Also ends an attempt that is still under way.</summary>
    public override void disconnect()
    {
        _client?.Disconnect();
        _connected = _is_waiting_connect = false;
    }

    public override void update(float elapsed_time)
    {
        if (_connected || _is_waiting_connect)
            _client?.Pump();
    }

    public override bool isConnected() => _connected;

    public override RmiProxy? proxy() => _c2s;

    public override RmiStub? stub() => _s2c;

    public override float serverTime() => Utility.Seconds(_client?.ServerMilliseconds ?? 0);

    protected void ListenToConnection()
    {
        // Needs _client to be set already, as init does just before calling this.
        _client!.JoinCompleted = (info, _) => JoinServerComplete(info);
        _client.Left = LeaveServer;
    }

    protected abstract void JoinServerComplete(ErrorInfo info);

    protected abstract void LeaveServer(ErrorInfo info);

    /// <summary>A message could not be decoded, or its handler threw.</summary>
    protected abstract void Exception(Exception exception);
}
