/*
 * Tests the interface's announcements: popup queues, the notices before an event opens, the system
 * message feed, and the fading cover and reset of the interface's root. The constructor sets up
 * the field interface, takes its alarm manager and updates it each frame, so time passes for
 * popups when a test calls Host.Run. Most tests then compare the labels that are visible at a
 * given moment.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class AnnouncementTests : UITest
{
    /// <summary>
    /// Ten minutes shared among five notices make one every two minutes. The message ends with its
    /// first argument, the minutes left, which the test on openings cuts off as the last word.
    /// </summary>
    private const string Schedule = """
        OpenEventInfo:
          - { ID: Siege, Type: OET_Occupy, NoticeMinute: 10, NoticeCount: 5, NoticeMessageID: "{1} in {0}", StartMessageID: "Go" }
        """;

    private readonly AlarmPopupManager _alarms;

    public AnnouncementTests()
        : base(Schedule)
    {
        Network.Interface.register<Network.IGameSender>(new Network.SilentGameSender());
        Manager.Instance.Setup(Manager.UIType.Field);
        _alarms = Manager.Instance.AlarmPopupManager!;
        // The manager is gone after the root's Reset, while this callback goes on running, hence
        // OrNull.
        EachFrame(elapsed => _alarms.OrNull()?.update(elapsed));
    }

    [Fact]
    public void EachAreaPlaysItsQueueInOrderAndARejectedRequestDoesNotBlockIt()
    {
        // The id -1 matches nothing, so this request shows no popup, and Horse behind it must
        // still play.
        _alarms.AddDeathmatchRewardAlaram(-1, "Unknown");
        _alarms.AddContentsAcquireAlarm("Horse", "icon_star", "Ride it");
        _alarms.AddContentsAcquireAlarm("Wings", "icon_star", "Wear them");
        _alarms.AddGuildWar("War");
        Host.Run(1);
        // Wings waits behind Horse in the same area, while the guild war alert has an area of its
        // own and shows at once.
        Assert.Equal(["Horse", "Ride it", "War"], Texts(_alarms));

        // The touch ends the first popup early, but neither the next one nor the alert.
        Tap(Vector2.Zero);
        Host.Run(2);
        Assert.Equal(["Wings", "Wear them", "War"], Texts(_alarms));
        Host.Run(6);
        Assert.Empty(Texts(_alarms));
    }

    [Fact]
    public void AnAnnouncementWaitsBeneathABoxAndIsReadToItsEndAfterwards()
    {
        _alarms.AddContentsAcquireAlarm("Horse", "icon_star", "Ride it");
        Host.Run(0.5f);
        Boxes.ShowReady();
        // Longer than a popup stays up, so Horse can be there afterwards only if its time stood
        // still beneath the box.
        Host.Run(10);
        // While the box is open, the alarms are moved away from their usual place, which is the
        // zero position.
        Assert.NotEqual(Vector3.Zero, _alarms.Transform.LocalPosition);

        Boxes.CloseAndNextBoxOpen();
        Host.Run(0.5f);
        Assert.Equal(Vector3.Zero, _alarms.Transform.LocalPosition);
        Assert.Equal(["Horse", "Ride it"], Texts(_alarms));
    }

    [Fact]
    public void NewsThatABoxCoveredForLongIsNeitherFinishedNorPlayed()
    {
        _alarms.AddGuildWar("In 8 minutes");
        Host.Run(0.5f);
        Boxes.ShowReady();
        _alarms.AddGuildWar("In 6 minutes");
        // Much longer than the 10 seconds of the test above. Both the alert that was showing and
        // the one that came in meanwhile are out of date by now, and only the one added just
        // before the box closes is played.
        Host.Run(40);
        _alarms.AddGuildWar("In 4 minutes");
        Boxes.CloseAndNextBoxOpen();
        Host.Run(0.5f);
        Assert.Equal(["In 4 minutes"], Texts(_alarms));
    }

    [Fact]
    public void APauseKeepsRequestsAndPowerSavingDropsThem()
    {
        _alarms.Pause();
        _alarms.AddGuildWar("Kept");
        // Power saving is judged when a request is added, so Kept, added before it, stays in the
        // paused queue.
        Logic.PowerSaveMode.isOnPowerSave = true;
        _alarms.AddContentsAcquireAlarm("Dropped", "", "");
        Logic.PowerSaveMode.isOnPowerSave = false;
        Host.Run(10);
        _alarms.Resume();
        Host.Run(1);
        Assert.Equal(["Kept"], Texts(_alarms));
    }

    [Fact]
    public void AnOpeningIsAnnouncedAtEvenStepsEvenAfterTheWorldWasLeftAndEnteredAgain()
    {
        // Removing and preparing the containers stands for leaving the world and entering it
        // again, so the event is announced from new containers.
        Me.removeContainers(reconnectionProcess: false);
        Me.prepareContainers(reconnectionProcess: false);
        MyHeroData.Level = 50;
        SetServerClock(new DateTime(2030, 1, 1));
        ContentsVersionController.Instance.Init();
        ZParam.CreateOpenEventData_For_Region(0);
        ContentsVersionController.Instance.contentsInfos!.Remove(ContentsVersionController.ContentsType.TeamBattle);
        ContentsVersionController.Instance.contentsInfos.Remove(ContentsVersionController.ContentsType.MT_DeathMatch);
        Manager.Instance.Setup(Manager.UIType.Field);
        Me.OpenEventContainer.OpenEventInfoUpdate(
            new()
            {
                EventID = Id("Siege"),
                OpenEventState = Shared.OpenEventState.Comming,
                RemainTime = 250,
            }
        );

        HashSet<string> minutes = [];
        // The constructor drives only the alarm popups. The manager that watches the clock for
        // openings needs its own update.
        EachFrame(Manager.Instance.AlaramPopupTimeCheckManager!.update);
        // From 250 seconds left, the 4 minute mark comes after 10 seconds and the 2 minute mark
        // after 130, so 140 seconds cover both and end before the opening.
        for (var second = 0; second < 140; second += 2)
        {
            Host.Run(2);
            minutes.UnionWith(Texts(_alarms).Select(text => text.Split(' ')[^1]));
        }

        Assert.Equal(["4", "2"], minutes);
    }

    [Fact]
    public void ANewLineTakesThePlaceOfTheLastAndTheFeedHidesAfterIt()
    {
        var feed = Manager.Instance.GetUIBase<WorldMainUI>()!.GetWidget<WigSystemMessage>()!;
        // The feed has room for one system line, so the last text is the one that stays, above it
        // the notice in its own place.
        foreach (var text in new[] { "Wolves 1/6", "Boars 1/4", "Wolves 2/6" })
            feed.OnRecvSystem(text, 580);
        feed.OnRecvNotice("A colossus wakes", 1020, 15);
        Assert.Equal(["A colossus wakes", "Wolves 2/6"], Texts(feed));
        // The notice was given 15, so it is still there after 12 seconds, when the system line has
        // gone. After 18 nothing is left, and the feed turns itself off.
        Host.Run(12);
        Assert.Equal(["A colossus wakes"], Texts(feed));
        Host.Run(6);
        Assert.False(feed.SceneObject.ActiveSelf);
    }

    [Fact]
    public void TheCoverFadesBothWaysAndAResetLeavesOnlyTheTimedAlarms()
    {
        var root = Manager.Instance;
        var cleared = false;
        // With a duration of 0 the cover is opaque at once, without a frame in between.
        root.ShowFadingCover(false, 0);
        var cover = root.GetFadingCover().SceneObject.GetComponentInChildren<Toolkit.Sprite>()!;
        Assert.Equal(1, cover.Color.A * cover.Alpha);
        // The fade back starts from the first fade's callback, so the two take 0.4 seconds in
        // turn, and 0.6 leaves some to spare.
        root.ShowFadingCover(false, 0.2f, () => root.HideFadingCover(0.2f, () => cleared = true));
        Host.Run(0.6f);
        Assert.True(cleared && !root.GetFadingCover().SceneObject.ActiveSelf);

        root.ShowViewMode();
        Tap("ViewMode");
        // The tap ends view mode and brings the top layer back to x = 0.
        Assert.Equal((false, 0f), (root.IsInViewMode(), root.LayerTop.Transform.LocalPosition.X));

        Boxes.ShowReady();
        root.Reset();
        Host.Step();
        // Reset drops the screen, the popups and the open box, but keeps the manager of timed
        // alarms.
        Assert.True(
            root is { UIBase: null, AlarmPopupManager: null, AlaramPopupTimeCheckManager: not null }
                && Boxes.GetTop() is null
        );
    }
}
