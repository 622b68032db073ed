using ZV.Rmi;

namespace ZV.Network;

/// <summary>
/// What all clients share: an error log under the server's name, and doing nothing where they have nothing to do.
/// </summary>
public abstract class Client(string serverName, Color logColor) : IClient
{
    public virtual void update(float elapsed_time) { }

    public virtual void init() { }

    public abstract bool connect(string ip, int port = 0, Action<bool>? connecting_callback = null);

    public virtual void disconnect() { }

    public abstract bool isConnected();

    public virtual RmiProxy? proxy() => null;

    public virtual RmiStub? stub() => null;

    public virtual object? webService() => null;

    /// <summary>Ordinary traffic is not logged.</summary>
    public void logging(string format, params object?[] args) { }

    public virtual void logging_error(string format, params object?[] args) =>
        Logger.error(logColor, $"{serverName} => {format}", args);

    public virtual float serverTime() => 0;

    /// <summary>
    /// Clients time nothing out: web requests do it themselves, and <see cref="Disconnection"/> does it for messages.
    /// </summary>
    public void timeoutCallback(int timeout_ms, Action? callback) { }

    public void clearTimeoutCallback() { }
}
