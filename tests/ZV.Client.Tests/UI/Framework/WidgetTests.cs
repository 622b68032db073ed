using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

public sealed class WidgetTests()
    : UITest(
        """
        Item:
          - { ID: Blade, Name: Blade, Grade: 5, MainCategory: IC_Main_Equipment, MiddleCategory: IC_Middle_Weapon }
          - { ID: Gem, Name: Gem, Grade: 2, MainCategory: IC_Main_Consume, MiddleCategory: IC_Middle_jewellery }
          - { ID: Herb, Name: Herb, Grade: 1, MainCategory: IC_Main_Consume }
        """
    )
{
    private readonly List<string> _log = [];

    [Fact]
    public void ALongPressReplacesItsClickAndALockSilencesBoth()
    {
        var button = Show<TouchBox>("""<Button size="200 60" />""").SceneObject;
        button.OnTap(() => _log.Add("click"));
        ButtonHandler.LongPress(button, _ => _log.Add("long"));
        Hold(Vector2.Zero, 0.7f);
        Tap(button);

        ButtonHandler.LockAll();
        Hold(Vector2.Zero, 0.7f);
        ButtonHandler.UnlockAll();
        button.OnTap(() => _log.Add("new"), replace: true);
        Tap(button);
        Assert.Equal(["long", "click", "new"], _log);
    }

    [Fact]
    public void AHeldButtonRepeatsFasterAndFaster()
    {
        var button = Show<IntervalButton>("""<Button with="IntervalButton" size="200 60" />""");
        List<double> times = [];
        button.SetCallback(null, () => times.Add(Time.Real), () => _log.Add("released"));
        button.Enable(true);
        Hold(Vector2.Zero, 4);
        Assert.InRange(times[1] - times[0], 0.29, 0.33);
        Assert.InRange(times[^1] - times[^2], 0.04, 0.08);
        Assert.Single(_log);
    }

    [Theory]
    [InlineData("Blade", 0, "window_slot_5", "+7 IV")]
    [InlineData("Blade", 2, "unique_slot_2", "+7 IV")]
    [InlineData("Gem", 0, "window_slot_2", "12,000 +7")]
    [InlineData("Herb", 3, "window_slot_1", "12,000")]
    public void ASlotShowsTheFiguresOfItsKindOfItem(string item, int subGrade, string frame, string figures)
    {
        var slot = Show<ItemSlot>("<ItemSlot />");
        slot.SetInfo(1, subGrade, Design.GetData_Item(Id(item))!, 12000, 7, 4);
        Assert.Equal(
            (frame, figures, item),
            (slot.GetFrameSprite().SpriteName, string.Join(' ', Texts(slot).Except(["MAX"])), slot.GetName())
        );

        slot.SetTalismanPieces(2, 3);
        slot.SetLock(true);
        slot.EmptySlot();
        Assert.Equal([slot.GetFrameSprite()], slot.GetComponentsInChildren<Sprite>());
        Assert.Empty(Texts(slot));
    }

    [Fact]
    public void PursesLineUpLeftwardsFollowTheirCurrencyAndExplainIt()
    {
        var purses = Show<UIHaveCurrencyDisplay>("""<Purses types="Gold Dia" />""").GetWigNewCurrencyUIs();
        Assert.Equal([-200, 0], purses.Select(purse => purse.Transform.LocalPosition.X));
        ValueNotification.Notification(ValueNotification.Type.Gold, 1234567);
        Assert.Equal(["1,234,567"], Texts(purses[0]));

        purses[0].SetCurrencyType(CurrencyType.Item, "Consume_Potion_1");
        ValueNotification.Notification(ValueNotification.Type.Gold, 5);
        Assert.Equal(["0"], Texts(purses[0]));

        Tap("Icon", purses[1]);
        Assert.NotNull(MainUI.Tooltip);
        PressBack();
        Assert.Null(MainUI.Tooltip);
    }

    [Fact]
    public void TheDailyResetIsDueOnceItsClockIsWoundAndRunsOut()
    {
        var clock = Show<DailyResetClock>("""<ResetClock followsNewDay="true" />""");
        Assert.False(IsDueWithin(5));
        SetReset(inSeconds: -5);
        Assert.True(IsDueWithin(1));

        SetReset(inSeconds: 10);
        Assert.False(IsDueWithin(3));
        SetReset(inSeconds: 9);
        Assert.False(IsDueWithin(8));
        Assert.True(IsDueWithin(4));

        SetReset(inSeconds: 80_000);
        Assert.True(IsDueWithin(1));

        bool IsDueWithin(int seconds) => Enumerable.Range(0, seconds * 10).Any(_ => clock.Tick(0.1f));

        void SetReset(int inSeconds)
        {
            SetServerClock(new DateTime(2026, 5, 4).AddSeconds(-inSeconds), inSeconds);
            clock.Wind();
        }
    }

    [Fact]
    public void ADropListStartsOnItsDefaultAndClosesOnAChoiceOrATouchElsewhere()
    {
        var list = Markup
            .Parse("<Layer><DropList /></Layer>")
            .Instantiate(MainUI.Transform)
            .GetComponentInChildren<UIPopupList_Custom>()!;
        list.OnTouchedItem = id => _log.Add($"{id}");
        for (var id = 1; id <= 3; id++)
            list.RegisterPopupItem(id, $"Choice {id}", defaultSelect: id > 1);
        Host.Step(2);

        Tap("ButtonListOpen");
        Tap("PopupItem_3");
        Tap("ButtonListOpen");
        Tap(new Vector2(400, 0));
        Assert.Equal(["2", "3"], _log);
        Assert.Equal(["Choice 3"], Texts(list));
    }

    [Fact]
    public void ACounterStopsAtItsBoundsAndTheMaximumWins()
    {
        var counter = Show<WigCounter>("""<Counter width="320" />""");
        counter.Input_Data(1, 5, count => _log.Add($"{count}"));
        Array.ForEach(["btnMinus", "btnPlus", "btnMax", "btnPlus"], name => Tap(name));
        counter.Input_Data(3, 2, count => _log.Add($"{count}"));
        Assert.Equal(["1", "2", "5", "2"], _log);
    }

    [Fact]
    public void TheCountdownShowsOnlyItsLastNumbersAndEndsOnce()
    {
        var countdown = UIPrefabContainer.Instance.getPrefab<WigCountDown>("UIPrefab_WigCountDown")!;
        countdown.StartCount(5, 3, () => _log.Add("go"));
        EachFrame(_ => _log.AddRange(Texts(countdown).Except(_log)));
        Host.Run(6);
        Assert.Equal(["3", "2", "1", "go", "Start"], _log);
        Assert.Empty(Texts(countdown));
    }

    [Fact]
    public void NumbersBarsAndTrailingGaugesArriveWhereTheyShould()
    {
        var number = Show<AutoIncreaseNumber>("""<Label with="AutoIncreaseNumber" />""");
        number.SetData(123_456_789, 1);
        number.Increase();
        var runner = Show<UIProgressBarRunner>("""<Gauge with="UIProgressBarRunner" />""");
        runner.SetValues(20, 150, 100);
        runner.SetDoneCallback(() => _log.Add("full"));
        runner.Run();
        Host.Run(1.5f);
        Assert.Empty(_log);
        Host.Run(0.2f);
        Assert.Equal(["full", "123,456,789"], _log.Concat(Texts(number)));

        var (real, trail, health) = (
            Show<ProgressBar>("<Gauge />"),
            Show<ProgressBar>("<Gauge />"),
            new SliderHPAnimation()
        );
        health.InitHP(real, trail, 100, 100);
        health.UpdateHP(50, 100);
        Assert.Equal(0.925f, trail.Value, 0.001f);
        health.UpdateHP(95, 100);
        Assert.Equal((0.95f, 0.95f), (real.Value, trail.Value));
    }

    [Fact]
    public void CreditsGroupTheirColumnsAndEndOnTheLogo()
    {
        var credits = MainUI.GetWindow(WinID.Credit)!;
        credits.Open();
        Assert.Equal(3, credits.GetComponentsInChildren<CreditItem>().Count(row => Texts(row).Count == 3));
        Host.Run(40);
        Assert.NotNull(Node("objLogo").GetComponent<Picture>()!.Texture);
    }

    [Theory]
    [InlineData(1920, 1080, "is_end_left", 100)]
    [InlineData(2340, 1080, "is_end_left", -40)]
    [InlineData(2340, 1080, "is_end_right_wide_only", 240)]
    [InlineData(2048, 1536, "is_end_right_wide_only", 75)]
    [InlineData(2048, 1536, "is_end_left", 260)]
    public void AnObjectFollowsTheScreensShapeByItsRule(int width, int height, string rule, float x)
    {
        Screen.Resize(width, height);
        var support = Show<UIResolutionSupport>(
            $"""<Node name="Adapted" with="UIResolutionSupport" pos="100 0" {rule}="true" />"""
        );
        Assert.Equal(x, support.Transform.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void BadgesAreKeptPerHeroAndADamagedFileCountsAsEmpty()
    {
        var closing = new DateTime(2030, 1, 2, 3, 4, 5);
        BadgeManager.Init();
        BadgeManager.AddBadge(BadgeType.Title, long.MaxValue);
        BadgeManager.AddBadge(BadgeType.Title, long.MaxValue);
        BadgeManager.AddBadge(BadgeType.Ride, 1);
        BadgeManager.AddEvents(new() { EventID = 7 });
        BadgeManager.AddEvents(
            new()
            {
                EventID = 7,
                Active = true,
                CloseTime = closing,
            }
        );
        BadgeManager.SaveData(BadgeType.Title);
        BadgeManager.SaveEvents();
        LocalFiles.Write($"badge/Badge_Wing_0_{HeroIdx}", "{ \"Data\": [1, ");

        Reload(HeroIdx);
        Assert.Equal([long.MaxValue], Enum.GetValues<BadgeType>().SelectMany(BadgeManager.GetDataList));
        Assert.Equal(
            [
                new()
                {
                    EventID = 7,
                    Active = true,
                    CloseTime = closing,
                },
            ],
            BadgeManager.GetEventList()
        );
        Reload(HeroIdx + 1);
        Assert.False(BadgeManager.Contain(BadgeType.Title, long.MaxValue));

        static void Reload(long hero)
        {
            BadgeManager.Destroy();
            MyHeroData.HIDX = hero;
            BadgeManager.Init();
        }
    }

    private T Show<T>(string part)
        where T : class
    {
        var layout = Markup.Parse($"<Layer>{part}</Layer>").Instantiate(MainUI.Transform);
        Host.Step();
        return layout.GetComponentInChildren<T>()!;
    }
}
