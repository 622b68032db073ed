/*
 * Answers questions about the machine through static members that read Device, Screen or Time when
 * called. The brightness methods share state: InitVerifier notes the user's level, SetScreenValue
 * overrides it and raises IsLightOff_, and RestoreScreenValue puts the noted level back and lowers
 * the flag. GetNetworkStatus returns the text and also updates networkStatus.
 */
using System.Net.NetworkInformation;

namespace ZV;

/// <summary>What the game asks of the machine: brightness, network, battery, clock, language and pings.</summary>
public sealed partial class VeskarUtilPlugin : SingletonMB<VeskarUtilPlugin>
{
    private const string WirelessNetwork = "WIFI";
    private const string CableNetwork = "LAN";
    private const string CarrierNetwork = "MOBILE";
    private const string NoNetwork = "-";

    private static float screenBrightness_ = 1;

    /// <summary>
    /// A cable connection counts as WIFI here; only the text from GetNetworkStatus tells the two
    /// apart.
    /// </summary>
    public enum ConnectionStatus
    {
        DISCONNECT,
        WIFI,
        MOBILE,
    }

    /// <summary>As of the last <see cref="GetNetworkStatus"/>.</summary>
    public static ConnectionStatus networkStatus { get; private set; }

    public static bool IsLightOff_ { get; private set; }

    /// <summary>Notes the brightness to which <see cref="RestoreScreenValue"/> returns.</summary>
    public static void InitVerifier()
    {
        // While the light is off the screen has the overriding level, and noting that would make
        // RestoreScreenValue return to it.
        if (!IsLightOff_)
            screenBrightness_ = GetUserScreenBrightness();
        GetNetworkStatus();
    }

    public static float GetUserScreenBrightness() => Screen.Brightness;

    public static void SetScreenValue(float value_)
    {
        // A RequireTime of 0 leaves both the brightness and the flag as they are.
        if (Logic.PowerSaveMode.RequireTime == 0)
            return;

        IsLightOff_ = true;
        Screen.Brightness = value_;
    }

    public static void RestoreScreenValue()
    {
        IsLightOff_ = false;
        Screen.Brightness = screenBrightness_;
    }

    /// <summary>The network's name, as the HUD shows it.</summary>
    public static string GetNetworkStatus()
    {
        (networkStatus, var text) = Device.Network switch
        {
            NetworkKind.Wireless => (ConnectionStatus.WIFI, WirelessNetwork),
            NetworkKind.Cable => (ConnectionStatus.WIFI, CableNetwork),
            NetworkKind.None => (ConnectionStatus.DISCONNECT, NoNetwork),
            _ => (ConnectionStatus.MOBILE, CarrierNetwork),
        };
        return text;
    }

    /// <summary>From 0 to 1, or -1 when unknown.</summary>
    public static float GetBatteryLevel() =>
        Device.BatteryStatus switch
        {
            BatteryStatus.Unknown => -1,
            BatteryStatus.Full => 1,
            _ => Device.BatteryLevel,
        };

    /// <summary>
    /// The seconds are cut off: 14:05:59 passes 845 minutes.
    /// </summary>
    public static string GetCurrentTime() => Utility.GetStringHourMinuteTime((int)Time.LocalNow.TimeOfDay.TotalMinutes);

    public static string GetOSVersion() => Device.OperatingSystem;

    public static string GetLanguageCode() => Device.Language.TwoLetterISOLanguageName;

    /// <summary>
    /// Takes the first adapter that is up and not a loopback, and gives its address as hex digits
    /// without separators; null when there is none.
    /// </summary>
    public static string? GetMaccAddress() =>
        NetworkInterface
            .GetAllNetworkInterfaces()
            .Find(adapter =>
                adapter
                    is {
                        OperationalStatus: OperationalStatus.Up,
                        NetworkInterfaceType: not NetworkInterfaceType.Loopback
                    }
            )
            ?.GetPhysicalAddress()
            .ToString();
}
