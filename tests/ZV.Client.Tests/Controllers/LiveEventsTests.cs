/*
 * Checks two kinds of live event: the badge of a mission event, set from a server reply, and the
 * open or closed state of collaborations, set from lists of ids. The first goes through a request
 * and its answer, the second straight into the container.
 */
using Shared;
using ZV.Logic;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.BMActiveType;
using static ZParam3.ZParamData_Ziv.EventType;
using Events = ZV.Logic.Events;

namespace ZV.Tests;

public sealed class LiveEventsTests() : ControllerTest()
{
    /// <summary>
    /// Each row differs from a neighbour in one value, to pin down a single condition. Attendance 2
    /// or 3 decides whether the day 3 mission counts, flag 8 marks that day's reward as taken, and
    /// 254 against 255 turns on bit 0 alone.
    /// </summary>
    [Theory]
    [InlineData(2, 0, AchievementState.Completed, false)]
    [InlineData(3, 0, AchievementState.Completed, true)]
    [InlineData(2, 0, AchievementState.Received, false)]
    [InlineData(3, 0, AchievementState.Received, true)]
    [InlineData(3, 8, AchievementState.Received, false)]
    [InlineData(7, 254, AchievementState.Received, true)]
    [InlineData(7, 255, AchievementState.Received, false)]
    public void AMissionEventIsMarkedWhileARewardIsDue(byte days, byte claimed, AchievementState state, bool marked)
    {
        Events.ReqGetEventMissionInfo(null);
        Answer(
            "ReqGetEventMissionInfo",
            ListOf(
                new EventMissionData
                {
                    EventID = 9,
                    Attend = days,
                    RewardPerDayFlags = claimed,
                    Missions =
                    [
                        new()
                        {
                            EventID = 9,
                            Day = 3,
                            State = state,
                        },
                    ],
                }
            )
        );
        Assert.Equal(marked, Me.EventContainer.GetEventBadge(EventType_MissionType, 9) == BadgeState.Always);
    }

    [Fact]
    public void CollaborationsReportEachChangeOnceAndSurviveAMapChange()
    {
        var collabos = Me.CollaboEventContainer;
        List<string> heard = [];
        collabos.AddEventCallback(() =>
            heard.Add(string.Join(' ', collabos.Changed.Select(status => $"{status.EventIdx}{status.IsOpen}")))
        );
        // The container is filled, reset and filled alike, so a map change must not announce open
        // collaborations again; the callback still runs, with nothing in Changed.
        collabos.SetCollaboEventList([1, 2]);
        Me.resetContainers();
        collabos.SetCollaboEventList([1, 2]);
        collabos.SetCollaboEventList([2]);
        Assert.Equal(["1True 2True", "", "1False"], heard);
        Assert.True(collabos.IsExist(1));
    }
}
