/*
 * Stores whether the level jump runs and whether it is complete, then derives the badge from those
 * two flags before the caller's callback runs.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Logic;

// The level jump.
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
                    CheckBadge_JumpingEvent();
                    callback?.Invoke();
                }
            )
        );

    /// <summary>
    /// Shown only while the event runs and the jump is still open, so completing it hides the badge
    /// even if the event goes on.
    /// </summary>
    public static void CheckBadge_JumpingEvent() =>
        SetBadge(
            EventType_Jumping,
            0,
            Me.EventContainer.JumpingEvent_OnOff && !Me.EventContainer.JumpingEvent_IsJumpingComplete
        );

    /// <summary>
    /// The message goes straight to the caller; neither flag nor the badge changes here.
    /// </summary>
    public static void ReqReceiveJumpingReward(bool isCost, Action<JumpingEventMessage>? callback) =>
        Server.ReqReceiveJumpingReward(
            isCost,
            Prompts.Awaiting<JumpingEventMessage>(message => callback?.Invoke(message))
        );
}
