namespace ZV.Network;

/// <summary>The chat server's connection.</summary>
public interface IChat : IClient
{
    string IP { get; set; }
    int Port { get; set; }
    int ZoneIdx { get; set; }
    bool IsLogin { get; set; }

    void OnAppPause(bool pause);
    void GameStateLeave();

    /// <summary>Has the chat manager connect and log in, in the next frame.</summary>
    void ReserveTryConnect(Action<bool>? login_result_callback = null);
}
