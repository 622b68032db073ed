/*
 * Looks up network clients and senders by type argument.
 */
namespace ZV.Network;

public static class Interface
{
    public static void update(float elapsed_time) => NotBuilt.Call();

    public static bool containsKey<T>() => NotBuilt.Value<bool>();

    /// <summary>
    /// Can return null, so check it; T must be an IClient reference type, a limit sender lacks.
    /// </summary>
    public static T? client<T>()
        where T : class, IClient => NotBuilt.Value<T?>();

    public static T sender<T>() => NotBuilt.Value<T>();
}
