/*
 * Brings up parts of the in-game display and drives them with simulated taps, held presses and
 * clock steps. Each test first shows the widget or screen it needs, then finds its parts by name
 * with Node or Tap. Time passes only through Host.Step and Host.Run, so an animation or countdown
 * has to be run out before its result is checked.
 */
using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

public sealed class HudPanelTests : HudTest
{
    [Theory]
    [InlineData("Field")]
    [InlineData("GuildTerritory")]
    [InlineData("Dungeon")]
    [InlineData("MultiRiad")]
    [InlineData("DeathMatch")]
    [InlineData("Arena")]
    [InlineData("RVROccupy")]
    [InlineData("RVROccupyTutorial")]
    [InlineData("HeadBattle")]
    public void EveryWorldScreenComesUp(string type)
    {
        // The sender and the current map are in place before the screen is built, so that code
        // running during setup can use them.
        Network.Interface.register<Network.IGameSender>(new Network.SilentGameSender());
        World.Instance.CurrentMapInfo = ChangeMapInfo.ForField(Design.GetAllData_Map().Values.First());
        // Enum.Parse throws on a name that is no UIType member, so the InlineData strings have to
        // match the enum exactly.
        Manager.Instance.Setup(Enum.Parse<Manager.UIType>(type));
        World.Instance.setMainUI(Manager.Instance.GetUIBase<WorldMainUI>());
        Host.Step(3);
        Assert.NotNull(WorldScreen.Main!.WigJoypad);
    }

    [Fact]
    public void AButtonOfTheDisplaySinksWhileItIsHeld()
    {
        Show<WigMainHelper>();
        var button = Node("switchBtn");
        var rest = button.Transform.LocalPosition.Y;
        MoveTo(MiddleOf(button));
        Press(true);
        Host.Run(0.2f);
        Assert.True(button.Transform.LocalPosition.Y < rest);
        Press(false);
        Host.Run(0.2f);
        Assert.Equal(rest, button.Transform.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void AGrayButtonSaysWhyAndNoOpenBoxCoversAnswers()
    {
        Show<WigMainHelper>();
        World.Instance.SystemMsgDeliverer = new();
        var lines = Screen.GetWidget<WigSystemMessage>()!;
        var button = Node("switchBtn");
        var tab = button.AddComponent<Toggle>();
        button.SetUsable(false, why: "Too dear.");
        Tap(button);
        // Neither the helper's own click nor the added Toggle may react to a tap on the gray
        // button.
        Assert.False(WigMainHelper.IsFolded || tab.Value);
        Assert.Equal(("Too dear.", ""), (lines.Label_Bottom[0].Text, lines.Label_Top[0].Text));

        // With a box open the answer goes to the top label, whereas the gray button's reason above
        // went to the bottom one.
        Boxes.Show("", "");
        Host.Step();
        Prompts.Tell("Not now.");
        Assert.Equal("Not now.", lines.Label_Top[0].Text);
    }

    [Fact]
    public void ATimedCastKeepsItsPlaceAndEndsByItself()
    {
        var bar = Show<WigCastingBar>();
        // The cast starts 0.5 into its 2 seconds, which gives 25%. The second Enable must not
        // replace it, and 1.6 more seconds bring it to 2.1, past its end.
        bar.Enable("Returning", "gauge_bar_3", 2, true, 0.5f);
        bar.Enable("Searching", "gauge_bar_1", 9);
        Host.Step();
        Assert.Equal(["Returning 25%"], Texts(bar));
        Host.Run(1.6f);
        Assert.False(bar.IsEnabled() || bar.SceneObject.ActiveSelf);
    }

    [Fact]
    public void AQuestionSpreadsTheFoldedCardsAndTimesOutOnce()
    {
        Show<WigMainHelper>();
        Tap("switchBtn");
        Assert.True(WigMainHelper.IsFolded);

        var card = Screen.helperCardManager!.CreateHelperCard<HelperCard_AskIntention>(
            HelperCard.Type.PartyNoticeInvite
        )!;
        var (accepted, timedOut) = (0, 0);
        (card.ActionAccept, card.ActionDisplaytimeOver) = (() => accepted++, () => timedOut++);
        // Accepting after 1 second does not stop the countdown, so it still reports its timeout at
        // 2 seconds. The rest of the run shows that no second report follows.
        card.SetRemainTime(2, 2);
        Host.Run(1);
        Tap("objBtnAccept");
        Host.Run(3);
        Assert.Equal((false, 1, 1), (WigMainHelper.IsFolded, accepted, timedOut));
    }

    [Fact]
    public void TheDeathScreenOffersItsChoicesAndMakesOneWhenTimeIsUp()
    {
        Show<WigCastingBar>();
        List<bool> choices = [];
        var screen = Manager.Instance.CreateHeroDieAndReviveUI()!;
        screen.SetDisplayInfo(
            new()
            {
                BtnTypeNormal = 2,
                BtnActiveImmediately = true,
                AutoReviveTimeSec = 90,
                ReviveCost = 10,
            }
        );
        screen.SetActionDontRevive(choices.Add);
        Host.Run(1);
        Assert.False(Node("m_btnImmediatelyRevive").GetComponent<ButtonHandler>()!.IsEnabled);
        Tap("m_btnDungeonGiveup");

        // One second before the pause and 90 after it use up AutoReviveTimeSec without the 100
        // paused seconds. The tap gave the false in the list, and the timer gives the true.
        screen.Pause();
        Host.Run(100);
        screen.Resume();
        Host.Run(90);
        Assert.Equal([false, true], choices);
        // The local still holds its reference, so only the overloaded == can tell that the screen
        // is destroyed; Assert.Null would look at the reference itself.
        Assert.True(screen == null);
    }
}
