/*
 * Lets callers hold the game connection without depending on the class behind it.
 */
namespace ZV.Network;

/// <summary>The game server's connection.</summary>
public interface IGame : IClient
{
    string IP { get; set; }
    int Port { get; set; }
    int ZoneIdx { get; set; }

    void OnAppPause(bool pause);
    void GameStateLeave();
    bool IsTryReconnecting();
}
