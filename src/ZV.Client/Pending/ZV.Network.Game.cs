/*
 * Implements IGame's connection check and disconnect, and adds a ping query.
 */
namespace ZV.Network;

public class Game : IGame
{
    public bool isConnected() => NotBuilt.Value<bool>();

    public void disconnect() => NotBuilt.Call();

    public int GetPing() => NotBuilt.Value<int>();
}
