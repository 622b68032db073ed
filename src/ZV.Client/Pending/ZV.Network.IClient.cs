/*
 * Minimal connection contract: ask whether it is connected, or disconnect it.
 */
namespace ZV.Network;

public interface IClient
{
    bool isConnected();
    void disconnect();
}
