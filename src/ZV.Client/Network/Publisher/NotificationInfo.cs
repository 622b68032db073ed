/*
 * Has two forms: the parameterless constructor sets Dev, the other sets Notification and takes
 * over the consent.
 */
using ZV.Sdk;

namespace ZV;

/// <summary>The player's consent to pushes.</summary>
public sealed class NotificationInfo : RemotePush
{
    public bool Dev;
    public bool Notification;

    public NotificationInfo() => Dev = true;

    public NotificationInfo(RemotePush? consent)
    {
        Notification = true;
        // No consent object counts as a refusal.
        isAgreeNotice = consent?.isAgreeNotice == true;
        isAgreeNight = consent?.isAgreeNight == true;
    }
}
