using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

public sealed class WindowTests : UITest
{
    private readonly WindowManager _windows;

    public WindowTests() =>
        _windows = new SceneObject("Windows", Manager.Instance.LayerMiddle.Transform).AddComponent<WindowManager>();

    private static UIBackShield Shield =>
        Manager.Instance.LayerMiddle.GetComponentInChildren<UIBackShield>(includeInactive: true)!;

    [Fact]
    public void WindowsStackByDepthAndOnlyTheTopOneTakesTouchesAndTheBackKey()
    {
        var (bag, skill) = (Make(WinID.Bag), Make(WinID.Skill));
        bag.Open();
        skill.Open();
        Host.Step();
        Assert.Equal(
            (660, 661, 670, 671, 669),
            (bag.PanelDepth, bag.ListDepth, skill.PanelDepth, skill.ListDepth, Shield.PanelDepth)
        );
        Assert.Equal(3850, skill.GetComponent<Panel>()!.StartingRenderQueue);

        Tap("action", bag);
        Assert.Equal((0, 1), (bag.Clicks, skill.Clicks));

        PressBack();
        Assert.Equal(
            (WinID.Bag, 0, 1, 659),
            (_windows.GetTopWindowID(), skill.PanelDepth, skill.ListDepth, Shield.PanelDepth)
        );
        Tap("action", bag);
        Tap("objCloseButton", bag);
        Assert.Equal((1, false, false), (bag.Clicks, bag.IsActive(), Shield.SceneObject.ActiveSelf));
    }

    [Fact]
    public void GoingBackWalksTheChainOfReturnsWhileClosingDoesNot()
    {
        var (map, bag, skill) = (Make(WinID.Map), Make(WinID.Bag), Make(WinID.Skill));
        bag.Open(WinID.Map);
        bag.Close();
        skill.Open(WinID.Bag);
        Host.Step();
        Assert.Equal(["Skill", "Bag"], Texts(Node("WindowFrame", skill).Transform));

        Tap("objBackButton", skill);
        Assert.Equal([WinID.Bag], _windows.GetOpenWindowList());
        PressBack();
        Assert.Equal([WinID.Map], _windows.GetOpenWindowList());
        Tap("objBackButton", map);
        Assert.True(map.IsActive());

        _windows.SwitchWindow(WinID.Map, WinID.Skill);
        skill.Open(WinID.Bag);
        Tap("objCloseButton", skill);
        Assert.Empty(_windows.GetOpenWindowList());
    }

    [Fact]
    public void TheHistoryKeepsQuestInfoAtItsFrontAndSurvivesHiding()
    {
        foreach (var id in new[] { WinID.Bag, WinID.QuestInfo, WinID.PowerSave, WinID.Skill })
            Make(id).Open();
        Assert.Equal([WinID.QuestInfo, WinID.Bag, WinID.PowerSave, WinID.Skill], _windows.GetOpenWindowList());

        _windows.JustHideAllWindow();
        _windows.CloseWindow(WinID.Skill);
        _windows.JustShowAllWindow();
        Assert.Equal((true, false), (_windows.IsActiveWindow(WinID.Bag), _windows.IsActiveWindow(WinID.Skill)));

        // The window that was closed unseen must not keep the back key.
        PressBack();
        Assert.False(_windows.IsActiveWindow(WinID.PowerSave));
        _windows.CloseWindowAll(WinID.Bag);
        Assert.Equal([WinID.Bag], _windows.GetOpenWindowList());
    }

    [Fact]
    public void AnAnimatedWindowLocksEveryButtonUntilItIsDoneOrDestroyed()
    {
        var (bag, skill) = (Make(WinID.Bag), Make(WinID.Skill, "ScaleTween"));
        bag.Open();
        skill.Open();
        Host.Step(3);
        Pointer.Click(Node("action", bag));
        Host.Run(0.3f);
        Pointer.Click(Node("action", skill));
        Assert.Equal((0, 1, Vector3.One), (bag.Clicks, skill.Clicks, skill.Transform.LocalScale));

        skill.Close();
        Host.Step(3);
        _windows.DestroyWindowObj(WinID.Skill);
        Host.Step();
        Tap("action", bag);
        Assert.Equal(1, bag.Clicks);
    }

    [Fact]
    public void AnOpenWindowRedrawsOnceAFrameHoweverMuchChanges()
    {
        var window = Make(WinID.Bag);
        var bag = window.Items;
        ChangeTwice();
        window.Open();
        Host.Step();
        Assert.Equal(0, window.Redraws);

        ChangeTwice();
        Host.Step();
        ChangeTwice();
        Host.Step(3);
        Assert.Equal(2, window.Redraws);

        ValueNotification.Notification(ValueNotification.Type.Gold, 5);
        Host.Step();
        Assert.Equal(3, window.Redraws);

        ChangeTwice();
        ValueNotification.Notification(ValueNotification.Type.Gold, 6);
        window.Close();
        Host.Step();
        Assert.Equal(3, window.Redraws);

        void ChangeTwice()
        {
            var record = new Shared.ItemData
            {
                ItemIdx = 5,
                ZParamID = Id("Consume_Potion_1"),
                ItemStack = 1,
            };
            bag.UpdateItem(record);
            bag.RemoveItem(record.ItemIdx);
        }
    }

    [Fact]
    public void PreparingEndsEvenWhenALayoutIsMissing()
    {
        _windows.RegisterWindowPrefab(WinID.Credit, "UIPrefab_WinCredit");
        _windows.RegisterWindowPrefab(WinID.Bag, "Nowhere");
        _windows.prepareWindow(WinID.Credit);
        _windows.prepareWindow(WinID.Bag);
        Assert.Equal(1, _windows.preparingWindowCount());
        Host.RunUntil(_windows.isDonePrepareWindows);
        Assert.True(_windows.IsRegisterWindow(WinID.Credit));
        Assert.Empty(TakeErrors());

        // The missing layout is reported when its window is wanted.
        Assert.Null(_windows.GetWindow(WinID.Bag));
        Assert.Contains("WindowPrefab Load Error - PrefabPath : UI/Prefabs/Nowhere", TakeErrors()[^1]);
    }

    [Fact]
    public void AWindowThatIsBuiltAheadOpensLikeAnyOther()
    {
        _windows.RegisterWindowPrefab(WinID.Credit, "UIPrefab_WinCredit");
        _windows.RegisterWindowPrefab(WinID.Bag, "Nowhere");
        _windows.BuildAhead([WinID.Credit, WinID.Bag, WinID.MAX]);
        _windows.GetWindow(WinID.Credit)!.Open();
        Assert.True(_windows.IsActiveWindow(WinID.Credit));
        Assert.Empty(TakeErrors());
        Assert.Null(_windows.GetWindow(WinID.Bag));
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void LayoutsCanBeBuiltOnSeveralThreadsAtOnce()
    {
        Parallel.ForEach(
            Enum.GetValues<WinID>().Select(WindowTemplates.NameOf).OfType<string>(),
            name => Resources.Load<Template>($"{Manager.UIPrefabPath}/{name}")?.Root.CopyDormant()
        );
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void APicturePaintedAheadIsTheOneThatIsShown()
    {
        var painted = ResourceManager.Instance.GetUnmanagedUITexture("vista_dusk");
        Assert.NotNull(painted);
        Assert.Same(painted, ResourceManager.Instance.GetUITexture("vista_dusk"));
    }

    [Fact]
    public void PopupsAreFoundWhileHiddenAndNotOnceDestroyed()
    {
        Manager.Instance.HideUI_ExceptPinnedObj(new SceneObject("Pin", MainUI.Transform));
        var first = InfoTooltip.Show("First", Vector3.Zero)!;
        Assert.Same(Manager.Instance.LayerAndromeda.Transform, first.Transform.Parent);
        Assert.Same(first, MainUI.GetUI<InfoTooltip>());
        Manager.Instance.ShowUI();

        MainUI.DestroyUI<InfoTooltip>();
        var second = InfoTooltip.Show("Second", Vector3.Zero)!;
        Assert.Same(second, MainUI.GetUI<InfoTooltip>());
        Host.Step();
        Assert.Same(second, MainUI.Tooltip);

        Tap(new Vector2(-500, -300));
        Assert.True(second == null && MainUI.Tooltip is null && !Shield.SceneObject.ActiveSelf);
    }

    [Fact]
    public void TheWaitIndicatorBlocksAtOnceAndShowsItsCircleLate()
    {
        var bag = Make(WinID.Bag);
        bag.Open();
        Manager.Instance.ShowNetworkResponse(check_timeout: false);
        Tap("action", bag);
        Assert.Throws<InvalidOperationException>(() => Node("Spinner"));
        Host.Run(0.6f);
        Node("Spinner");

        Manager.Instance.HideNetworkResponse();
        Tap("action", bag);
        Assert.Equal(1, bag.Clicks);
    }

    [Fact]
    public void TheNumberPadStaysWithinItsMaximumAndResetsWhenClosed()
    {
        var pad = WorldScreen.Window<WinAmountSelector>()!;
        List<int> chosen = [];
        foreach (
            var (max, keys) in new[]
            {
                (250, "3 0 0"),
                (250, "000 7 Back 4 2"),
                (int.MaxValue, "9 000 000 000 000"),
                (9, "Max Min"),
            }
        )
        {
            pad.SetMaxValue(max);
            pad.SetCallbackTouchOK(chosen.Add);
            pad.Open();
            Host.Step();
            Array.ForEach(keys.Split(' '), key => Tap($"Button_{key}"));
            Tap("ButtonOK");
        }

        Assert.Equal([250, 42, int.MaxValue], chosen);
        Assert.True(pad.IsActive());
    }

    [Fact]
    public void TheKeyboardWorksTheNumberPadButNotThroughABox()
    {
        var pad = WorldScreen.Window<WinAmountSelector>()!;
        List<int> chosen = [];
        pad.SetCallbackTouchOK(chosen.Add);
        pad.Open();
        Host.Step();
        Array.ForEach([Key.Digit4, Key.Digit0, Key.Digit7, Key.Backspace], Strike);
        Boxes.ShowReady();
        Host.Step();
        Strike(Key.Digit1);
        Strike(Key.Enter);
        Boxes.Clear();
        Host.Step();
        Assert.Empty(chosen);
        Strike(Key.Enter);
        Assert.Equal([40], chosen);
    }

    private PlainWindow Make(WinID id, string extra = "")
    {
        AddContent(
            $"UI/Prefabs/Plain{id}.xml",
            $"""<Window with="PlainWindow {extra}" title="{id}"><Button name="action" /><Scroll /></Window>"""
        );
        PlainWindow.NextId = id;
        _windows.RegisterWindowPrefab(id, $"Plain{id}");
        return (PlainWindow)_windows.GetWindow(id)!;
    }

    private sealed class PlainWindow() : WindowBase(NextId)
    {
        public static WinID NextId { get; set; }
        public int Clicks { get; private set; }
        public int Redraws { get; private set; }
        public ItemContainer Items { get; } = new(ItemContainer.ContainerType.Bag);
        public int ListDepth => GetComponentInChildren<ScrollView>(includeInactive: true)!.PanelDepth;

        protected override Followed[] Follows => [Items, CurrencyType.Gold];

        protected override void OnCreate()
        {
            base.OnCreate();
            SceneObject.OnTap("action", () => Clicks++);
        }

        protected override void Redraw() => Redraws++;
    }
}
