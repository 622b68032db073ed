using ZV.Sdk;

namespace ZV;

/// <summary>The player's consent to pushes.</summary>
public sealed class NotificationInfo : RemotePush
{
    public bool Dev;
    public bool Notification;

    public NotificationInfo() => Dev = true;

    public NotificationInfo(RemotePush? consent) =>
        (Notification, isAgreeNotice, isAgreeNight) = (
            true,
            consent?.isAgreeNotice ?? false,
            consent?.isAgreeNight ?? false
        );
}
