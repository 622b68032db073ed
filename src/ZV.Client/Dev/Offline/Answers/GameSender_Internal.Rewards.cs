/*
 * Turns reward rows of the design tables into goods for check-ins, play time and event missions,
 * and builds the mission state of an event. The three award methods look up a row, turn it into a
 * lot with Lot and pass it to Award; a missing row hands out nothing.
 */
using Shared;
using EventType = ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Network;

// What purchases, boxes and events hand out.
public sealed partial class GameSender_Internal
{
    private const int RewardedMissionDays = 2;

    private readonly HashSet<EventType> _checkedIn = [];
    private bool _playTimeClaimed;

    /// <summary>The first mission of each open day is done, and the others are under way.</summary>
    private static EventMissionData MissionEvent(Data_EventMissionTitle title) =>
        new()
        {
            EventID = title.Index,
            Attend = RewardedMissionDays,
            Missions = ZParam
                .FindDataList(Design.GetAllData_EventMission(), row => row.EventID == title.Index)
                .ConvertAll(row => new EventMissionSyncData
                {
                    EventID = row.EventID,
                    Day = (byte)row.Day,
                    Order = (byte)row.Order,
                    State = row.Order == 1 ? AchievementState.Completed : AchievementState.Proceeding,
                    Progress = row.Order == 1 ? row.ConditionAmount : 0,
                }),
        };

    /// <summary>
    /// The day is one past the stored attendance, so no data gives day 1 and a count of 4 gives day
    /// 5. Add returns false on a repeat, which stops a second reward; it also marks the type when
    /// that day has no row.
    /// </summary>
    private void AwardCheckIn(EventType type)
    {
        var day = (Me.EventContainer.GetAttendData(type)?.AttendCount ?? 0) + 1;
        if (
            type == EventType.EventType_RegularAttend
            && _checkedIn.Add(type)
            && Design.GetData_RegularAttendReward(day) is { } row
        )
            Award(Lot(row.RewardType, row.RewardParam, row.RewardAmount));
    }

    private void AwardPlayTime()
    {
        _playTimeClaimed = true;
        // Steps already marked Rewarded are left out, and OfType drops those whose lookup found no
        // row.
        Award(
            Me.EventContainer.GetConnectedTimeDataList()
                .Where(step => !step.Rewarded)
                .Select(step => Design.GetData_ConnectedTimeReward(step.Index))
                .OfType<Data_ConnectedTimeReward>()
                .Select(row => Lot(row.RewardType, row.RewardParam, row.RewardAmount))
        );
    }

    private void AwardMission(int eventID, int day, int order)
    {
        if (
            ZParam.FindData(
                Design.GetAllData_EventMission(),
                row => (row.EventID, row.Day, row.Order) == (eventID, day, order)
            ) is
            { } row
        )
            Award(Lot(row.RewardType, row.RewardParam, row.RewardAmount));
    }
}
