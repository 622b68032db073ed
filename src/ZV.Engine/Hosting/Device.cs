using System.Globalization;
using System.Runtime.InteropServices;

namespace ZV.Engine;

/// <summary>Where the power comes from.</summary>
public enum BatteryStatus
{
    Unknown,
    Charging,
    Discharging,
    NotCharging,
    Full,
}

/// <summary>How the device reaches the network.</summary>
public enum NetworkKind
{
    None,
    Carrier,
    Wireless,
    Cable,
}

/// <summary>How the device is held.</summary>
public enum DeviceOrientation
{
    LandscapeLeft,
    LandscapeRight,
    Portrait,
}

/// <summary>Facts about the machine. The host fills in those that only it can know.</summary>
public static class Device
{
    private const string IdFile = "device-id";

    public static string Model => $"Desktop ({RuntimeInformation.OSArchitecture})";

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>On the drive of the player's folder.</summary>
    public static long FreeStorageBytes =>
        new DriveInfo(Directory.CreateDirectory(Application.DataFolder).FullName).AvailableFreeSpace;

    public static int ProcessorCount => Environment.ProcessorCount;

    public static string GraphicsName { get; set; } = "None";

    public static string GraphicsVendor { get; set; } = "None";

    public static string GraphicsVersion { get; set; } = "None";

    public static CultureInfo Language { get; set; } = CultureInfo.CurrentUICulture;

    public static DeviceOrientation Orientation { get; set; }

    public static BatteryStatus BatteryStatus { get; set; }

    /// <summary>From 0 to 1, or -1 when unknown.</summary>
    public static float BatteryLevel { get; set; } = -1;

    public static NetworkKind Network { get; set; } = NetworkKind.Cable;

    /// <summary>A random id, made once and kept with the player's files.</summary>
    public static string Id
    {
        get
        {
            var id = LocalFiles.Read(IdFile, bytes => Guid.Parse(TextAsset.Decode(bytes)));
            if (id == Guid.Empty)
            {
                id = Guid.NewGuid();
                LocalFiles.TryWrite(IdFile, id.ToString());
            }
            return id.ToString("N");
        }
    }
}
