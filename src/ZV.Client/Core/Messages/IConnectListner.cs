namespace ZV;

/// <summary>Something that must know when the game server is lost and when it is back.</summary>
public interface IConnectListner
{
    void OnDisconnectedGameServer();

    void OnReconnectedGameServer();
}
