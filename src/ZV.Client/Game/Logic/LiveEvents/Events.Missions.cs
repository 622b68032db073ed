/*
 * Keeps mission progress and claimed rewards in Me.EventContainer and lights a badge for each
 * event with something to collect. Data comes in by a full query, by claims mirrored locally, and
 * by pushed progress, and all three end in CheckMissionBadge. That check asks HasRewardDue about
 * each stored event, so it has to follow the update.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Logic;

// Seven days of missions. Bit d of the reward flags is day d's reward, and bit 0 the reward for the whole event.
public static partial class Events
{
    private const int MissionDays = 7;
    /// <summary>
    /// Bits 1 to 7 set and bit 0 clear, which is 254: all seven days claimed and the final reward
    /// not yet.
    /// </summary>
    private const byte OnlyFinalRewardLeft = 0b1111_1110;

    public static void ReqGetEventMissionInfo(Action? callback) =>
        Server.ReqGetEventMissionInfo(
            Prompts.Awaiting<List<EventMissionData>>(events =>
            {
                // Has to run before UpdateMissionData, since the ended events are found by
                // comparing the stored list with the new one. CheckMissionBadge would no longer
                // visit them, and their badges would stay.
                foreach (
                    var ended in Me
                        .EventContainer.GetMissionDataList()
                        .Select(old => old.EventID)
                        .Except(events.Select(now => now.EventID))
                )
                    Me.EventContainer.RemoveEventBadge(EventType_MissionType, ended);
                Me.EventContainer.UpdateMissionData(events);
                CheckMissionBadge();
                callback?.Invoke();
            })
        );

    /// <param name="rewardPerDayFlags">Zero claims the single mission of that day and order.</param>
    public static void ReqGetEventMissionReward(
        int eventID,
        byte rewardPerDayFlags,
        int day,
        int order,
        Action? callback
    )
    {
        if (IsCloseEvent(EventType_MissionType, eventID, popup: true))
            return;

        Server.ReqGetEventMissionReward(
            eventID,
            rewardPerDayFlags,
            (byte)day,
            (byte)order,
            Prompts.Awaiting(() =>
            {
                // The answer brings no data, so the claim is recorded from the request's own
                // arguments. Claiming day 3 sends 8, and flags 0b0110 become 0b1110. A record that
                // is gone is skipped.
                if (rewardPerDayFlags != 0)
                    Me.EventContainer.GetMissionData(eventID)?.RewardPerDayFlags |= rewardPerDayFlags;
                else
                    Me.EventContainer.GetMissionSyncData(eventID, day, order)?.State = AchievementState.Received;
                CheckMissionBadge();
                callback?.Invoke();
            })
        );
    }

    public static void Send_UpdateEventMissionSyncDataList(List<EventMissionSyncData> datas)
    {
        List<int> touched = [];
        foreach (var news in datas)
        {
            // Progress for a mission that isn't stored is dropped, and its event is not redrawn on
            // that account.
            if (Me.EventContainer.GetMissionSyncData(news.EventID, news.Day, news.Order) is not { } mission)
                continue;

            (mission.State, mission.Progress) = (news.State, news.Progress);
            touched.Add(news.EventID);
        }
        CheckMissionBadge();
        // Several missions of one event may change at once; Distinct redraws its tab a single
        // time, after the badges are right.
        foreach (var eventID in touched.Distinct())
            RefreshUICallback?.Invoke(EventType_MissionType, eventID);
    }

    private static void CheckMissionBadge()
    {
        foreach (var missions in Me.EventContainer.GetMissionDataList())
            SetBadge(EventType_MissionType, missions.EventID, HasRewardDue(missions));
        RefreshBadge();
    }

    private static bool HasRewardDue(EventMissionData data)
    {
        // Without a title row this is false, and only days up to the attendance count are open:
        // with Attend at 3, days 1 to 3.
        var allDaysOpen = Design.GetData_EventMissionTitle(data.EventID)?.AttendCheckUnable == 1;
        var openDays = data
            .Missions.Where(mission => allDaysOpen || mission.Day <= data.Attend)
            .GroupBy(mission => mission.Day);
        // A reward is due in three cases: only the final one is left, an open day has a completed
        // mission not yet claimed, or all of an open day's missions are claimed but its day reward
        // is not. For day 2 the last case tests bit 4 of the flags, as the shift binds tighter
        // than the and. The range check matters: day 0 would test the final reward's bit, and day
        // 8 would fall outside the byte and look unclaimed forever.
        return data.RewardPerDayFlags == OnlyFinalRewardLeft
            || openDays.Any(day =>
                day.Any(mission => mission.State == AchievementState.Completed)
                || (
                    day.Key is >= 1 and <= MissionDays
                    && (data.RewardPerDayFlags & 1 << day.Key) == 0
                    && day.All(mission => mission.State == AchievementState.Received)
                )
            );
    }
}
