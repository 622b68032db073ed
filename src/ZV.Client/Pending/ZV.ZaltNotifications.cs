namespace ZV;

public static class ZaltNotifications
{
    public static NotificationInfo? PlayerPushInfo => NotBuilt.Value<NotificationInfo?>();
}
