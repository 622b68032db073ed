/*
 * Applies a changed notification switch to the push service and the saved options. Option_Push_All
 * is the master: it sets the game and notice switches with it, and while it is off any other
 * switch can only be turned off. Changes to notice and night consent go through Confirm, which
 * speaks up only in Korea.
 */
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV.UI;

/// <summary>The switches for notifications. In Korea each change of consent is confirmed with its date.</summary>
internal static class PushOptions
{
    public static bool IsInKorea => ZaltUtil.getCountryCode() == "KR";

    public static void Apply(GameOptionType type, bool on)
    {
        if (type == Option_Push_All)
        {
            SetAll(on);
            return;
        }

        var allowed = Options.IsOn(Option_Push_All);
        // Turning night pushes on while the master is off thus becomes SetNight(false).
        on &= allowed;
        if (type == Option_Push_Night)
            SetNight(on);
        else if (type == Option_Push_Game)
            SetGame(on);
        else
            SetNotice(on, confirm: allowed);
    }

    private static void SetAll(bool on)
    {
        ZaltNotifications.SetAndroidAllowPush(on);
        Options.SetOptionValue(Option_Push_All, on ? 1 : 0);
        Options.SetOptionValue(Option_Push_Game, on ? 1 : 0);
        SetNotice(on, confirm: true);
        // Turning everything off takes the night switch along, but turning everything on leaves it
        // as it was.
        if (!on)
            SetNight(false);
    }

    private static void SetNotice(bool on, bool confirm)
    {
        if (ZaltNotifications.PlayerPushInfo is not null)
            ZaltNotifications.SetUserRemotePush(Option_Push_Notice, on);
        if (confirm)
            Confirm(on ? T_SYSTEM_MESSAGE_AGREE_ALARM_ZORVANE : T_SYSTEM_MESSAGE_DISAGREE_ALARM_ZORVANE);
    }

    private static void SetNight(bool on)
    {
        // Night consent depends on notice consent; without it, or without push info, nothing is
        // sent or confirmed.
        if (ZaltNotifications.PlayerPushInfo is not { isAgreeNotice: true })
            return;

        ZaltNotifications.SetUserRemotePush(Option_Push_Night, on);
        Confirm(on ? T_SYSTEM_MESSAGE_AGREE_NIGHT_ALARM_ZORVANE : T_SYSTEM_MESSAGE_DISAGREE_NIGHT_ALARM_ZORVANE);
    }

    private static void SetGame(bool on)
    {
        ZaltNotifications.SetLocalPush_Agent(on);
        ZaltNotifications.SetLocalPush_Relic(on);
        ZaltNotifications.SetLocalPush_Ticket(on);
        Options.SetOptionValue(Option_Push_Game, on ? 1 : 0);
    }

    private static void Confirm(_ID_TextTable text)
    {
        if (IsInKorea)
            Prompts.Tell(text, $"{Time.LocalNow:yyyy.MM.dd}");
    }
}
