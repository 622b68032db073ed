using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

public sealed class HudPanelTests()
    : HudTest(
        """
        GuideInfo: [{ ID: GUIDE_OCCUPYRULE, Name: Rules }]
        GuideList:
          - { Index: 901, GuideListGroup: GUIDE_OCCUPYRULE, GuideListName: Goal, GuideListIcon: icon_star, GuideListDesc: Win. }
        """
    )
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
        Network.Interface.register<Network.IGameSender>(new Network.SilentGameSender());
        World.Instance.CurrentMapInfo = ChangeMapInfo.ForField(Design.GetAllData_Map().Values.First());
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
    public void AGreyButtonSaysWhyAndNoOpenBoxCoversAnswers()
    {
        Show<WigMainHelper>();
        World.Instance.SystemMsgDeliverer = new();
        var lines = Screen.GetWidget<WigSystemMessage>()!;
        var button = Node("switchBtn");
        var tab = button.AddComponent<Toggle>();
        button.SetUsable(false, why: "Too dear.");
        Tap(button);
        Assert.False(WigMainHelper.IsFolded || tab.Value);
        Assert.Equal(("Too dear.", ""), (lines.Label_Bottom[0].Text, lines.Label_Top[0].Text));

        Boxes.Show("", "");
        Host.Step();
        Prompts.Tell("Not now.");
        Assert.Equal("Not now.", lines.Label_Top[0].Text);
    }

    [Fact]
    public void ATimedCastKeepsItsPlaceAndEndsByItself()
    {
        var bar = Show<WigCastingBar>();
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

        screen.Pause();
        Host.Run(100);
        screen.Resume();
        Host.Run(90);
        Assert.Equal([false, true], choices);
        Assert.True(screen == null);
    }

    [Fact]
    public void TheGuideListsItsTabsOnceHoweverOftenItIsPrepared()
    {
        Show<WigCastingBar>();
        var guide = WorldScreen.Window<WinGuide>()!;
        guide.Init(_ID_GuideInfo.GUIDE_OCCUPYRULE);
        guide.Init(_ID_GuideInfo.GUIDE_OCCUPYRULE);
        guide.Open();
        var rows = Design
            .GetAllData_GuideList()
            .Values.Count(row => row.GuideListGroup == (int)_ID_GuideInfo.GUIDE_OCCUPYRULE);
        Assert.Equal(rows, guide.GetComponentsInChildren<WigGuideMainTab>().Length);
    }

    [Theory]
    [InlineData(2, 150)]
    [InlineData(0, 0)]
    public void DamagePerSecondNeedsSomeSeconds(int seconds, float rate) =>
        Assert.Equal(
            rate,
            WinDamageMeter.RateOf(
                new()
                {
                    totalDamageDPS = 300,
                    startTime = Time.UtcNow,
                    endTime = Time.UtcNow.AddSeconds(seconds),
                }
            )
        );

    [Theory]
    [InlineData("0123456789", "0123456789")]
    [InlineData("0123456789a", "0123456789\na")]
    [InlineData("0123456789abcdefghijklmno", "0123456789\nabcdefghi...")]
    [InlineData("good morning all", "good\nmorning all")]
    public void ABubbleHoldsTwoShortLines(string said, string shown) =>
        Assert.Equal(shown, UnitChatBubbleManager.Shorten(said));

    [Fact]
    public void MarkersFollowTheWorldAndPartyHandlesDoNotClashWithUnits()
    {
        var map = Show<WigRvRMiniMap_Basic>();
        map.Init("", "", "", new(-100, 0, 100), new(100, 0, -100), 0);
        var core = map.GetComponentInChildren<MiniMapCore>()!;
        var monster = new SceneObject("Monster").Transform;
        var member = core.Add_PartyMemberObject("7", new(-100, 0, 100))!;
        var marker = core.Add_MonsterObject("7", monster, isBoss: false)!;
        Assert.Null(core.Add_MonsterObject("7", monster, isBoss: true));

        monster.Position = new(100, 30, -50);
        Host.Run(0.3f);
        Assert.Equal(
            [new(-200, 200, 0), new Vector3(200, -100, 0)],
            [member.Transform.LocalPosition, marker.Transform.LocalPosition]
        );
        core.DeletePartyObject("7");
        Assert.Equal([marker], core.GetAllMinimapObject());
    }

    [Theory]
    [InlineData(100, false, false)]
    [InlineData(16, false, false)]
    [InlineData(15, true, false)]
    [InlineData(0, false, true)]
    public void AMemberShowsLowHealthAndDeath(int health, bool warns, bool isDead)
    {
        var list = Show<WigSimplePartyMemeberList>();
        var portrait = list.AddPartyMember(4711, _ID_Hero.H_Mage, 0, 12, "Isolde");
        list.RefreshPlayerState(4711, health, 100, subHero: true);
        Assert.Equal((warns, isDead), (IsShown("objEdge"), IsShown("objRevive")));

        bool IsShown(string part) => portrait.Transform.FindInTree(part)!.SceneObject.ActiveSelf;
    }
}
