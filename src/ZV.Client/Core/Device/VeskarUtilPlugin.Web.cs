using System.Collections;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using ZV.Network;

namespace ZV;

// Pings, and the addresses of this machine.
public sealed partial class VeskarUtilPlugin
{
    private const int Unreachable = -1;
    private const int PublicAddressTimeout = 10;

    /// <summary>The game connection's ping in milliseconds; 0 when there is no connection.</summary>
    public static int GetPing() =>
        (Interface.containsKey<IGame>() ? Interface.client<IGame>() : null) switch
        {
            Game game when game.isConnected() => game.GetPing(),
            { } other when other.isConnected() => Unreachable,
            _ => 0,
        };

    /// <summary>
    /// Calls back with the ping in milliseconds, or -1, and a description. Offline the game itself answers.
    /// </summary>
    public static void GetLoginServerPing(string address, Action<int, string>? callBack)
    {
        if (Main.PlayWithoutServer)
            callBack?.Invoke(1, "");
        else
            _CheckWebAdress(address + "HeartBeat", callBack);
    }

    public static void _CheckWebAdress(string adress, Action<int, string>? callback) =>
        Instance.StartRoutine(_SendWebRequest(adress, callback));

    /// <summary>
    /// Falls back to the local address. Offline, nothing is asked and the answer is the loopback address.
    /// </summary>
    public static void getPublicIP(Action<string>? callback)
    {
        if (Main.PlayWithoutServer)
            callback?.Invoke(IPAddress.Loopback.ToString());
        else
            Instance.StartRoutine(_getPublicIP(callback));
    }

    public static string GetLocalIP() =>
        Dns.GetHostAddresses(Dns.GetHostName(), AddressFamily.InterNetwork).FirstOrDefault()?.ToString()
        ?? throw new InvalidOperationException("No network adapters with an IPv4 address in the system!");

    private static IEnumerator _SendWebRequest(string address, Action<int, string>? callback)
    {
        var watch = Stopwatch.StartNew();
        var request = Utility.MakeWebRequest(address, "", Config.LoginServerPingDelayTime);
        yield return request.Send();

        var ping = (int)(watch.ElapsedMilliseconds / 2);
        if (request.StatusCode == (int)HttpStatusCode.Forbidden)
            callback?.Invoke(ping, "");
        else
            callback?.Invoke(
                request.Error is null ? ping : Unreachable,
                $"( 주소 : {address}, 내용 : {request.Error ?? $"{request.StatusCode}"} )"
            );
    }

    private static IEnumerator _getPublicIP(Action<string>? callback)
    {
        var page = "";
        if (ServiceAddresses.Current.PublicAddressPage is { Length: > 0 } url)
        {
            var request = HttpRequest.Get(url);
            request.Timeout = PublicAddressTimeout;
            yield return request.Send();
            page = request.Error is null ? request.Text : "";
        }

        // The page reads "Current IP Address: 1.2.3.4</body>".
        callback?.Invoke(
            page.Contains(':') && page.Contains('<') ? page.Split(':', 2)[1].Split('<')[0].Trim() : GetLocalIP()
        );
    }
}
