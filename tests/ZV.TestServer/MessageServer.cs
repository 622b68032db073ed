using System.Security.Cryptography.X509Certificates;

namespace ZV.TestServer;

/// <summary>A message server for one client at a time, with the ways in which its connection can end.</summary>
public abstract class MessageServer(Guid version, X509Certificate2 certificate) : IDisposable
{
    // Whoever shares a process with this server is not gone just because the machine is busy.
    private static readonly LinkOptions _patient = new() { Timeout = TimeSpan.FromMinutes(10) };

    private RmiHost? _host;
    private bool _hasHeard;

    public RmiHost Host => _host!;
    public int Port { get; private set; }

    /// <summary>The one that joined last.</summary>
    public HostId Client { get; private set; }

    protected static CallContext Reliable => CallContext.FastEncrypted;

    /// <summary>Starts afresh on a new port, as itself or with another protocol version or certificate.</summary>
    public void Open(Guid? otherVersion = null, X509Certificate2? otherCertificate = null)
    {
        Dispose();
        _host = new(otherVersion ?? version, otherCertificate ?? certificate, _patient)
        {
            ClientJoined = client => Client = client,
            ExceptionCaught = (_, error) => throw new InvalidOperationException("The server failed.", error),
        };
        Attach(_host);
        Port = _host.Listen();
    }

    /// <returns>Whether a message had arrived.</returns>
    public bool Pump()
    {
        _hasHeard = false;
        Host.Pump();
        return _hasHeard;
    }

    /// <summary>Breaks the connection; the client may come again.</summary>
    public void Cut() => Host.Cut(Client);

    /// <summary>Breaks the connection, and takes no other until it is opened again.</summary>
    public void Crash()
    {
        Cut();
        Dispose();
    }

    public void Dispose() => _host?.Dispose();

    protected abstract void Attach(RmiHost host);

    protected void Hear(RmiStub stub)
    {
        (stub.IsProfiling, stub.BeforeRmiInvocation) = (true, _ => _hasHeard = true);
        Host.Attach(stub);
    }
}
