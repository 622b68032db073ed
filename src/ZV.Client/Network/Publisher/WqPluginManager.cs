/*
 * Stands between the game and Sdks.Channel: requests go out with their arguments repacked, and the
 * values and callbacks wait in static properties. Call SdkInitInfo before the other requests,
 * since it gives the channel its listener. Login, Logout and Pay each keep one callback, so a
 * second request of the same kind replaces the callback of the first.
 */
using ZV.Sdk;

namespace ZV.Wq;

/// <summary>
/// The game's side of the regional channel: it passes calls on, and keeps what the last login returned.
/// </summary>
public static class WqPluginManager
{
    private static SDKListener? _listener;

    public static string UserId { get; set; } = "";
    public static string PlatformUserId { get; set; } = "";
    public static string PlatformId
    {
        // Off mobile the getter returns the constant, whatever has been stored; the setter still
        // stores.
        get => Application.IsMobile ? field : Constants.ALL_000000;
        set;
    } = "";
    public static string TimeStamp { get; set; } = "";
    public static string Sign { get; set; } = "";

    public static Action? LoginCallback { get; set; }
    public static Action? LogoutCallback { get; set; }
    public static Action<int, string>? PayResultCallback { get; set; }

    /// <summary>
    /// Creates the listener once, so calling this at start-up and again from SdkInitInfo leaves a
    /// single one.
    /// </summary>
    public static void InitPlugin() => _listener ??= new SDKListener();

    public static void SdkInitInfo()
    {
        InitPlugin();
        Sdks.Channel.Init(_listener!);
    }

    public static void Login(Action? callback)
    {
        // Stored before the channel is called, so that an answer arriving during the call already
        // finds it.
        LoginCallback = callback;
        Sdks.Channel.Login();
    }

    public static void Logout(Action? callback)
    {
        LogoutCallback = callback;
        Sdks.Channel.Logout();
    }

    public static void SetRoleInfo(ZaltPlayerInfo player, ZaltPlayerInfo.WqInfoType type) =>
        Sdks.Channel.ReportRole(
            new(
                (int)type,
                player.Wq_RoleId,
                player.Wq_RoleName,
                player.Wq_RoleLevel,
                player.Wq_ServerId,
                player.Wq_ServerName,
                player.Wq_CreateRoleTime,
                player.Wq_Balance,
                player.Wq_PartyName,
                player.Wq_RoleUpLevelTime
            )
        );

    public static void Pay(
        string pid,
        string product_name,
        double price,
        int rate,
        string gameGoldName,
        ZaltPlayerInfo roleInfo,
        Action<int, string>? result_callback
    )
    {
        PayResultCallback = result_callback;
        // The cast drops the fraction of the price: 6.99 is sent as 6. The product id fills two
        // fields of the order.
        Sdks.Channel.Pay(
            new(roleInfo.Wq_RoleId, roleInfo.Wq_RoleName, pid, pid, (int)price, product_name, rate, gameGoldName)
        );
    }

    public static void SdkExit() => Sdks.Channel.AskToExit();

    /// <param name="callback">Runs when the player has chosen to stay.</param>
    public static void OnExitResultCallback(int statusCode, string log, Action? callback)
    {
        // Success here means that the player leaves. Every other code keeps the game running and
        // gives control back through callback.
        if (statusCode != SDKListener.Success)
        {
            callback?.Invoke();
            return;
        }

        // The channel is shut down while the process still runs, hence before Quit.
        Sdks.Channel.Destroy();
        Application.Quit();
    }
}
