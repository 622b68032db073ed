/*
 * Offers a singleton messenger's Init and a static prefix-trimming helper through NotBuilt.
 */
namespace ZV;

public class WebSocketMessenger : SingletonMB<WebSocketMessenger>
{
    public static string TrimRegionPrefix(string value) => NotBuilt.Value<string>();

    public void Init() => NotBuilt.Call();
}
