/*
 * Channel preparation and a per-frame hook, both forwarding to NotBuilt.Call.
 */
namespace ZV.Logic;

public static class Channel
{
    public static void update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
