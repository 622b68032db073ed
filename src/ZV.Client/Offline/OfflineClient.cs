namespace ZV.Network;

/// <summary>A client without a server: always connected, and every attempt succeeds a frame later.</summary>
public abstract class OfflineClient(string serverName) : Client(serverName, Color.Red)
{
    public override bool connect(string ip, int port = 0, Action<bool>? connecting_callback = null)
    {
        if (connecting_callback is not null)
            CoroutineDelegate.Instance.nextFrame(() => connecting_callback(true));
        return true;
    }

    public override bool isConnected() => true;
}
