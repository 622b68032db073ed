/*
 * Checks the server clock, the weekly calendar of openings and the lock around a ranking reset.
 * The constructor sets up a small calendar before each test, with two kinds of event. Tests then
 * set the server clock to a time in January 2024 and compare openings or countdowns with values
 * worked out by hand.
 */
using Shared;

namespace ZV.Tests;

public sealed class ScheduleTests : AccountTest
{
    public ScheduleTests()
    {
        TestDesign.UseOnly(
            """
            OpenEventInfo:
              - columns: [ID, Type, Day, OpenHour]
              - [1, OET_Arena, Day_2nd, 20]
              - [2, OET_Arena, Day_4th, 20]
              - [3, OET_Arena, Day_2nd, 12]
              - [4, OET_Occupy, Day_Weekend, 9]
            """
        );
        ZParam.CreateOpenEventData_For_Region(0);
    }

    [Fact]
    public void TheServerClockRunsOnWhileItsResetStaysPut()
    {
        // At 23:00 with 3600 seconds left, the reset falls on midnight. Ten seconds later the
        // clock has moved to 23:00:10 but the reset has not; the tolerance allows for the length
        // of a frame.
        SetServerClock(At(day: 1, hour: 23), untilReset: 3600);
        Host.Run(10f);

        var info = Me.TimeContainer.DailyResetTimeInfo!;
        Assert.Equal(new DateTime(2024, 1, 2), info.DailyResetTime);
        Assert.Equal(new DateTime(2024, 1, 1, 23, 0, 10), info.ServerTimeNow, TimeSpan.FromSeconds(0.1));
    }

    // 1 January 2024 is a Monday.
    [Theory]
    [InlineData(OpenEventType.OET_Arena, 1, 8, 1, 12)]
    [InlineData(OpenEventType.OET_Arena, 1, 21, 3, 20)]
    [InlineData(OpenEventType.OET_Arena, 6, 23, 8, 12)]
    [InlineData(OpenEventType.OET_Occupy, 5, 10, 6, 9)]
    public void TheNextOpeningIsTheEarliestAhead(OpenEventType type, int day, int hour, int nextDay, int nextHour)
    {
        // Day_2nd is Monday and Day_4th Wednesday. From Monday 21:00 both Monday openings are
        // past, so Wednesday 20:00 is next; from Saturday 23:00 the search runs over into the next
        // week and finds Monday 12:00 before 20:00.
        SetServerClock(At(day, hour));
        Assert.Equal(new DateTime(2024, 1, nextDay, nextHour, 0, 0), Me.OpenEventContainer.NextStart(type));
        // There is no row of this type, hence no next opening.
        Assert.Null(Me.OpenEventContainer.NextStart(OpenEventType.OET_Peddler));
    }

    [Fact]
    public void AClosingCountsDownToTheNextOpeningAndStaleOpeningsGo()
    {
        var openings = Me.OpenEventContainer;
        List<int> heard = [];
        openings.AddEventCallback(opening => heard.Add(opening.RemainTime));
        SetServerClock(At(day: 1, hour: 13));
        openings.OpenEventInfoUpdate(
            new()
            {
                EventID = 4,
                OpenEventState = OpenEventState.Open,
                RemainTime = 5,
            }
        );
        openings.OpenEventInfoUpdate(
            new()
            {
                EventID = 3,
                OpenEventState = OpenEventState.Open,
                RemainTime = 60,
            }
        );
        // No row has this ID, so the listeners hear nothing of it.
        openings.OpenEventInfoUpdate(
            new()
            {
                EventID = 99,
                OpenEventState = OpenEventState.Open,
                RemainTime = 1,
            }
        );
        // Six hours on, the openings that had 5 and 60 seconds left are over.
        SetServerClock(At(day: 1, hour: 19));
        openings.OpenEventInfoUpdate(
            new()
            {
                EventID = 1,
                OpenEventState = OpenEventState.Close,
                RemainTime = 7,
            }
        );

        // The closing reports 3600, the time from 19:00 to the opening at 20:00, in place of the 7
        // it came with.
        Assert.Equal([5, 60, 3600], heard);
        Assert.Equal(1, Assert.Single(openings.GetOpenEventInfoList()).EventID);
    }

    /// <summary>
    /// The period is 3600, locked for 300 before the reset and 600 after it. With 100 remaining,
    /// the unlock is 100 + 600 = 700 away. With 3300 remaining, 300 have passed since the reset,
    /// leaving 300. Both edges are already unlocked: 300 remaining, and 3000, where the next lock
    /// is 3000 - 300 = 2700 away.
    /// </summary>
    [Theory]
    [InlineData(100, true, 0, 700)]
    [InlineData(3300, true, 0, 300)]
    [InlineData(300, false, 0, 0)]
    [InlineData(3000, false, 2700, 0)]
    public void ARankedContentIsLockedAroundItsReset(
        float remaining,
        bool locked,
        float untilLock,
        float untilUnlock
    ) =>
        Assert.Equal(
            (locked, untilLock, untilUnlock),
            (Me.RankContainer.IsResetTime(remaining, 3600, 300, 600, out var start, out var close), start, close)
        );

    private static DateTime At(int day, int hour) => new(2024, 1, day, hour, 0, 0);
}
