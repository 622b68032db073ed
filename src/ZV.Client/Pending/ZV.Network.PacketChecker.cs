/*
 * Singleton with a timed update and a clear call, both forwarding to NotBuilt.
 */
namespace ZV.Network;

public class PacketChecker : Singleton<PacketChecker>
{
    public void update(float elapsed_time) => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();
}
