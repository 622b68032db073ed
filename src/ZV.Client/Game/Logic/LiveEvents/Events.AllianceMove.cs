using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Logic;

// Moving to the other realm.
public static partial class Events
{
    public static void ReqGetAllianceMoveEventInfo(bool isCheckBadge, Action? callback)
    {
        if (Me.EventContainer is null)
        {
            callback?.Invoke();
            return;
        }

        Server.ReqGetAllianceMoveEvent(info =>
        {
            Me.EventContainer.InitAllianceMoveEvent(info);
            if (isCheckBadge)
                CheckAllianceMoveBadge();
            callback?.Invoke();
        });
    }

    public static void SendAllianceMoveEvent(EventAllianceMove info)
    {
        Me.EventContainer.InitAllianceMoveEvent(info);
        RefreshData = true;
        CheckAllianceMoveBadge();
        RefreshUICallback?.Invoke(EventType_Alliance_Change, 0);
        RebuildWindow();
    }

    /// <summary>After a move the player goes back to the lobby.</summary>
    public static void ReqAllianceMove() =>
        Server.ReqAllianceMove(
            Prompts.Awaiting<Error_AllianceMove>(result =>
            {
                if (result == Error_AllianceMove.SUCCESS)
                {
                    var box = Prompts.Notice(T_MB_TITLE_ALLIANCE_SWAP_INFO, T_MB_MESSAGE_ALLIANCE_SWAP_COMPLETE);
                    box?.setButtonInfo(MessageBox.ButtonType._1, T_COMMON_YES);
                    box?.OnDismissed(() => Here?.ReqLeaveZone(World.GoToLobby, World.GoToLobby));
                    return;
                }

                if (
                    result == Error_AllianceMove.FAILED_EVENT_OFF
                    && Me.EventContainer.CurrentAllianceMoveEventInfo is { } ended
                )
                {
                    ended.OnOff = false;
                    SendAllianceMoveEvent(ended);
                }
                Prompts.Notice(T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_TITLE, MoveRefusalText(result)?.Text() ?? "");
            })
        );

    private static void CheckAllianceMoveBadge() =>
        SetBadge(
            EventType_Alliance_Change,
            0,
            Me.EventContainer.IsAllianceMoveEnable() && !Main.PlayWithoutServer,
            BadgeState.New
        );

    private static _ID_TextTable? MoveRefusalText(Error_AllianceMove result) =>
        result switch
        {
            Error_AllianceMove.FAILED_EVENT_OFF => T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_OFF,
            Error_AllianceMove.FAILED_DISCARD_ALLIANCE => T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_ALLIANCE,
            Error_AllianceMove.FAILED_NOT_EXIST_HERO => T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_HERO_LOAD,
            Error_AllianceMove.FAILED_GUILD_MEMBER => T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_GUILD,
            Error_AllianceMove.FAILED_LACK_OF_LEVEL => T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_LEVEL,
            Error_AllianceMove.FAILED_OVERSIZED => T_MB_MESSAGE_ALLIANCE_SWAP_FAIL,
            _ => null,
        };
}
