using ZV.Rmi;

namespace ZV.Network;

/// <summary>The client's end of one server: a message connection or a web service.</summary>
public interface IClient
{
    void update(float elapsed_time);
    void init();

    /// <returns>Whether the attempt has started.</returns>
    bool connect(string ip, int port = 0, Action<bool>? connecting_callback = null);
    void disconnect();
    bool isConnected();
    RmiProxy? proxy();
    RmiStub? stub();
    object? webService();
    void logging(string format, params object?[] args);
    void logging_error(string format, params object?[] args);

    /// <summary>The server's clock, in seconds.</summary>
    float serverTime();
    void timeoutCallback(int timeout_ms, Action? callback);
    void clearTimeoutCallback();
}
