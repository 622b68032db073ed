/*
 * Exposes nullable push settings and a switch for the ticket notification.
 */
namespace ZV;

public static class ZaltNotifications
{
    public static NotificationInfo? PlayerPushInfo => NotBuilt.Value<NotificationInfo?>();

    public static void SetLocalPush_Ticket(bool isCreate) => NotBuilt.Call();
}
