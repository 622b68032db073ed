/*
 * Asks the server about check-ins, online time and the offline reward, and claims what is due. An
 * answer is written into Me.EventContainer first, and the badge checks read only that container,
 * so they must run after the writes. Each claim first goes through IsCloseEvent, which tells the
 * player and drops the request when the event is no longer among the current ones. The caller's
 * callback comes last, when data and badge already agree.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Logic;

// Rewards for turning up: each day, for time spent online, and after a rest.
public static partial class Events
{
    public static void ReqGetEventAttendInfos(Action? callback) =>
        Server.ReqGetEventAttendInfos(
            Prompts.Awaiting<List<EventAttendData>>(attends =>
            {
                // Copied into a set before UpdateAttendData replaces the list, because the old
                // kinds are needed twice below. With kinds 1 and 2 before and 2 and 3 now, kind 1
                // loses its badge and the sets differ, so the window's tabs are due for a rebuild.
                var before = Me.EventContainer.GetAttendDataList().Select(attend => attend.EventType).ToHashSet();
                var now = attends.ConvertAll(attend => attend.EventType);
                // CheckAttendanceBadge visits only kinds still in the list, so the badge of an
                // ended kind would otherwise stay lit.
                foreach (var ended in before.Except(now))
                    Me.EventContainer.RemoveEventBadge((EventType)ended, 0);
                // Or-ing keeps a refresh that something else has already asked for. SetEquals
                // ignores order, so the same kinds in another order change nothing.
                RefreshData |= !before.SetEquals(now);
                Me.EventContainer.UpdateAttendData(attends);
                CheckAttendanceBadge();
                callback?.Invoke();
            })
        );

    public static void ReqReceiveEventAttendReward(EventType event_type, Action? callback)
    {
        // The callback doesn't run on this path; the notice's button rebuilds the window instead.
        if (IsCloseEvent(event_type, 0, popup: true))
            return;

        Server.ReqReceiveEventAttendReward(
            (byte)event_type,
            Prompts.Awaiting<Error_Event>(result =>
            {
                if (result == Error_Event.FAILED_EVENT_OFF)
                    Prompts.Notice(T_MB_MESSAGE_EVENT_END);
                // An ended event also stops here after its notice, so the local record and the
                // callback depend on success alone.
                if (result != Error_Event.SUCCESS)
                    return;

                // The answer holds only a result code, so the claim is mirrored by hand: a count
                // of 4 becomes 5 and today's reward is no longer open. If the record has gone
                // meanwhile, this step is skipped and the callback still runs.
                if (Me.EventContainer.GetAttendData(event_type) is { } attend)
                    (attend.AttendAble, attend.AttendCount) = (false, attend.AttendCount + 1);
                CheckAttendanceBadge();
                callback?.Invoke();
            })
        );
    }

    /// <summary>The container asks again, without a callback, when the next step is due.</summary>
    public static void ReqGetEventConnectedTimeInfo(Action? callback)
    {
        // Stopped before the request goes out, and started again only by an answer with time left.
        // Without a further step to wait for, it stays stopped.
        Me.EventContainer.ConnectedTime_Stop = true;
        Server.ReqGetEventConnectedTimeInfo(
            Prompts.Awaiting<List<EventConnectedTimeData>, int>(
                (steps, secondsLeft) =>
                {
                    // Either part is enough: no steps but 300 seconds left still counts as
                    // running, while no steps and 0 seconds means the event is off.
                    var isOn = steps.Count > 0 || secondsLeft > 0;
                    // Must compare before the next line overwrites the old flag.
                    RefreshData |= isOn != Me.EventContainer.ConndectedTime_OnOff;
                    Me.EventContainer.ConndectedTime_OnOff = isOn;
                    // When the event is off the old steps stay in the container, which is why the
                    // badge check tests the flag as well as the steps.
                    if (isOn)
                        Me.EventContainer.UpdateConnectedTimeData(steps);
                    // The server sends a duration, which is turned into a moment on the local
                    // clock. That moment is assigned before the stop flag is cleared, so the old
                    // one is not used once counting resumes.
                    if (secondsLeft > 0)
                        (Me.EventContainer.ConnectedTime_NextTime, Me.EventContainer.ConnectedTime_Stop) = (
                            Time.LocalNow.AddSeconds(secondsLeft),
                            false
                        );
                    CheckConnectedTimeBadge();

                    // A caller with a callback redraws for itself. Without one, the open window's
                    // tab is redrawn directly, and nothing happens when no window has set
                    // RefreshUICallback.
                    if (callback is not null)
                        callback();
                    else if (isOn)
                        RefreshUICallback?.Invoke(EventType_ConnectedTime, 0);
                }
            )
        );
    }

    /// <param name="indexList">The steps that count as claimed afterwards; the request itself names none.</param>
    public static void ReqReceiveConnectedTimeReward(List<int> indexList, Action? callback)
    {
        if (IsCloseEvent(EventType_ConnectedTime, 0, popup: true))
            return;

        Server.ReqReceiveConnectedTimeReward(
            Prompts.Awaiting<Error_Event>(result =>
            {
                // Both codes mean the local steps are out of date, so the player gets a notice
                // whose button asks for them again. The method then returns below without marking
                // anything.
                if (result is Error_Event.FAILED_EVENT_OFF or Error_Event.FAILED_DATA_EXPIRED)
                    NeedRefreshData(EventType_ConnectedTime);
                if (result != Error_Event.SUCCESS)
                    return;

                // An index without a matching step is passed over; the others are still marked.
                indexList.ForEach(index => Me.EventContainer.GetTimeData(index)?.Rewarded = true);
                CheckConnectedTimeBadge();
                callback?.Invoke();
            })
        );
    }

    public static void ReqGetEventOfflineReward(Action? callback) =>
        Server.ReqGetEventOfflineReward(
            Prompts.Awaiting<Error_Event, int>(
                (result, index) =>
                {
                    // A result not listed here leaves the stored state alone, but the badge check
                    // and the callback still run.
                    switch (result)
                    {
                        case Error_Event.SUCCESS:
                            Me.EventContainer.OfflineEventOnOff = true;
                            // Once the reward has been received, the stored index is kept and not
                            // replaced by the one in this answer.
                            if (!Me.EventContainer.IsReceiveOfflineReward)
                                Me.EventContainer.OfflineRewardIndex = index;
                            break;
                        // The event still counts as running here, so its index is kept for
                        // display, while the received flag keeps the badge hidden.
                        case Error_Event.FAILED_ALREADY_RECEIVED:
                            Me.EventContainer.OfflineEventOnOff = true;
                            Me.EventContainer.IsReceiveOfflineReward = true;
                            Me.EventContainer.OfflineRewardIndex = index;
                            break;
                        case Error_Event.FAILED_EVENT_OFF:
                            Me.EventContainer.OfflineEventOnOff = false;
                            break;
                    }
                    CheckOfflineBadge();
                    callback?.Invoke();
                }
            )
        );

    public static void ReqReceiveEventOfflineReward(int index, Action? callback)
    {
        if (IsCloseEvent(EventType_Offline, 0, popup: true))
            return;

        Server.ReqReceiveEventOfflineReward(
            index,
            Prompts.Awaiting<Error_Event>(result =>
            {
                // The two flags move one way only: success can set the received flag but no
                // failure clears it, and FAILED_EVENT_OFF can switch the event off but no result
                // switches it on.
                Me.EventContainer.IsReceiveOfflineReward |= result == Error_Event.SUCCESS;
                Me.EventContainer.OfflineEventOnOff &= result != Error_Event.FAILED_EVENT_OFF;
                CheckOfflineBadge();
                // Unlike the query above, a refused claim never reaches the callback.
                if (result == Error_Event.SUCCESS)
                    callback?.Invoke();
            })
        );
    }

    /// <summary>What a day's check-in brings; null after the last day.</summary>
    internal static (int Type, int Param, int Amount)? AttendanceReward(EventType kind, int day) =>
        kind switch
        {
            EventType_RegularAttend when Design.GetData_RegularAttendReward(day) is { } row => (
                row.RewardType,
                row.RewardParam,
                row.RewardAmount
            ),
            EventType_NewUserAttend when Design.GetData_NewUserAttendReward(day) is { } row => (
                row.RewardType,
                row.RewardParam,
                row.RewardAmount
            ),
            EventType_ReturnUserAttend when Design.GetData_ReturnUserAttendReward(day) is { } row => (
                row.RewardType,
                row.RewardParam,
                row.RewardAmount
            ),
            EventType_SemiRegularAttend when Design.GetData_SemiRegularAttendReward(day) is { } row => (
                row.RewardType,
                row.RewardParam,
                row.RewardAmount
            ),
            _ => null,
        };

    private static void CheckAttendanceBadge()
    {
        foreach (var attend in Me.EventContainer.GetAttendDataList())
            SetBadge((EventType)attend.EventType, 0, attend.AttendAble);
        // With an empty list the loop does nothing, so this call is what updates the menu's mark
        // after ended badges were removed.
        RefreshBadge();
    }

    private static void CheckConnectedTimeBadge() =>
        SetBadge(
            EventType_ConnectedTime,
            0,
            Me.EventContainer.ConndectedTime_OnOff
                && Me.EventContainer.GetConnectedTimeDataList().Exists(step => !step.Rewarded)
        );

    /// <summary>
    /// All three conditions must hold: index 3 while running and not received shows the badge,
    /// index 0 hides it.
    /// </summary>
    private static void CheckOfflineBadge() =>
        SetBadge(
            EventType_Offline,
            0,
            Me.EventContainer is { OfflineEventOnOff: true, OfflineRewardIndex: > 0, IsReceiveOfflineReward: false }
        );
}
