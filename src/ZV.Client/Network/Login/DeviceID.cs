namespace ZV;

/// <summary>Tells this device from others.</summary>
public static class DeviceID
{
    public static string GetDeviceUniqueIdentifier() => Sdk.Sdks.Channel.DeviceId;
}
