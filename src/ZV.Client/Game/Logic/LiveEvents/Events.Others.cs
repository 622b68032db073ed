/*
 * Writes each answer into Me.EventContainer before the badge check reads it and before the
 * caller's callback runs. Realm-move data arrives on request through ReqGetAllianceMoveEventInfo
 * or as a push through SendAllianceMoveEvent, which also redraws the window. ReqAllianceMove ends
 * in LeaveForLobby on success; otherwise it shows the text MoveRefusalText picks, and a refusal
 * because the event is over is first fed through the push path.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Logic;

// The level jump, coupons, the battle-power ranking, and moving to the other realm.
public static partial class Events
{
    public static void ReqGetJumpingEventOpenInfo(Action? callback) =>
        Server.ReqGetJumpingEventInfo(
            Prompts.Awaiting<Error_Event, bool>(
                (result, complete) =>
                {
                    (Me.EventContainer.JumpingEvent_OnOff, Me.EventContainer.JumpingEvent_IsJumpingComplete) = (
                        result == Error_Event.SUCCESS,
                        complete
                    );
                    // Reads both flags from the container, so it has to follow the assignment
                    // above.
                    CheckBadge_JumpingEvent();
                    callback?.Invoke();
                }
            )
        );

    /// <summary>
    /// Needs no argument and sends nothing, so it can be repeated whenever either flag changes.
    /// </summary>
    public static void CheckBadge_JumpingEvent() =>
        SetBadge(
            EventType_Jumping,
            0,
            Me.EventContainer.JumpingEvent_OnOff && !Me.EventContainer.JumpingEvent_IsJumpingComplete
        );

    /// <summary>
    /// Only forwards the message: what it means for the player is up to the caller, and no stored
    /// flag changes.
    /// </summary>
    public static void ReqReceiveJumpingReward(bool isCost, Action<JumpingEventMessage>? callback) =>
        Server.ReqReceiveJumpingReward(
            isCost,
            Prompts.Awaiting<JumpingEventMessage>(message => callback?.Invoke(message))
        );

    public static void ReqCouponEventOpenInfo(Action? callback) =>
        Server.Req_CH_EventCouponInfo(result =>
        {
            // Only a defined code may move the flag; an unknown number keeps the last known state
            // instead of switching the event off.
            if (Enum.IsDefined(result))
                Me.EventContainer.CouponEvent_OnOff = result == Error_Event.SUCCESS;
            if (
                result
                is Error_Event.FAILED_DATA_EXPIRED
                    or Error_Event.FAILED_ALREADY_RECEIVED
                    or Error_Event.FAILED_ETC
            )
                Logger.error("쿠폰 이벤트 진행 현황을 불러오는데 실패, error : {0} 이벤트 off", (int)result);
            callback?.Invoke();
        });

    public static void ReqUseItemCoupon(string code, Action<UseCouponResult>? callback) =>
        Server.Req_CH_Use_Item_Coupon(code, Prompts.Awaiting<UseCouponResult>(result => callback?.Invoke(result)));

    public static void ReqBattlePowerRankEventOpenInfo(Action? callback) =>
        Server.Req_CH_EventBattlePowerRankInfo(
            (result, rankings) =>
            {
                // The ranking is replaced on success alone. A result other than these two passes
                // without a log entry, and the callback still runs.
                if (result == BattlePowerRankEventResult.BPE_SUCCESS)
                    Me.EventContainer.UpdateBattlePowerRankEventData(rankings);
                else if (result == BattlePowerRankEventResult.BPE_FAILED)
                    Logger.error("전투력 랭킹 이벤트 정보를 불러오는데 실패, error : {0} 이벤트 off", result);
                callback?.Invoke();
            }
        );

    public static void ReqGetAllianceMoveEventInfo(bool isCheckBadge, Action? callback)
    {
        // Without a container there is nowhere to store an answer, so no request is sent, but the
        // callback still runs and the caller isn't left waiting.
        if (Me.EventContainer is null)
        {
            callback?.Invoke();
            return;
        }

        Server.ReqGetAllianceMoveEvent(info =>
        {
            Me.EventContainer.InitAllianceMoveEvent(info);
            // _requestByEventType passes false, so a refresh through it updates the data and
            // leaves the badge alone.
            if (isCheckBadge)
                CheckAllianceMoveBadge();
            callback?.Invoke();
        });
    }

    public static void SendAllianceMoveEvent(EventAllianceMove info)
    {
        Me.EventContainer.InitAllianceMoveEvent(info);
        // Raised before RebuildWindow, because the window clears it after rebuilding; set
        // afterwards, it would remain for another round.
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
                    // The player leaves only when the box is dismissed, so the completion message
                    // can be read first.
                    box?.OnDismissed(LeaveForLobby);
                    return;
                }

                // The stored record is switched off and sent through the same steps as a server
                // push, so badge, tab and window all follow. The refusal notice below is shown as
                // well.
                if (
                    result == Error_AllianceMove.FAILED_EVENT_OFF
                    && Me.EventContainer.CurrentAllianceMoveEventInfo is { } ended
                )
                {
                    ended.OnOff = false;
                    SendAllianceMoveEvent(ended);
                }
                // A result without its own text still shows the title, with an empty body.
                Prompts.Notice(T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_TITLE, MoveRefusalText(result)?.Text() ?? "");
            })
        );

    /// <summary>
    /// Playing without a server hides the badge even if the move is enabled. This one uses the New
    /// look instead of SetBadge's default.
    /// </summary>
    private static void CheckAllianceMoveBadge() =>
        SetBadge(
            EventType_Alliance_Change,
            0,
            Me.EventContainer.IsAllianceMoveEnable() && !Main.PlayWithoutServer,
            BadgeState.New
        );

    /// <summary>
    /// The zone is left on the server first. Only in its answer are locks, the camera's click
    /// action and loading cleared, and the change to the Character state comes last, so none of
    /// them carries over.
    /// </summary>
    private static void LeaveForLobby() =>
        Server.ReqLeaveZone(
            Prompts.Awaiting(() =>
            {
                ResponseLock.UnlockAll();
                CameraControlArea.ClearClickAction();
                Loading.Instance?.LoadCancel(false);
                GameStateManager.Instance.changeState(GameState.Type.Character);
            })
        );

    /// <summary>
    /// Null stands for a result without a text of its own, which the caller turns into an empty
    /// string.
    /// </summary>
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
