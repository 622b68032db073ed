using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

public sealed class BattleControlTests : HudTest
{
    private readonly List<QuickslotID> _pressed = [];
    private readonly List<QuickslotID> _released = [];
    private readonly WigMainController _controls;

    public BattleControlTests()
    {
        _controls = Show<WigMainController>("CameraControlArea");
        (QuickslotButton.Pressed, QuickslotButton.Released) = (_pressed.Add, _released.Add);
    }

    private WigBattleController Battle => Screen.WigBattleController!;

    [Fact]
    public void PointerAndKeysPressTheSameButtons()
    {
        Tap("skillQuickSlots1");
        Strike(Key.Digit3);
        Assert.Equal([QuickslotID._2, QuickslotID._3], _pressed);
        Assert.Equal(_pressed, _released);
    }

    [Fact]
    public void AHeldAttackKeyRepeatsUntilItIsLetGo()
    {
        SetKey(Key.Space, true);
        Host.Step(5);
        SetKey(Key.Space, false);
        var presses = _pressed.Count;
        Host.Step(5);
        Assert.InRange(presses, 6, 8);
        Assert.Equal(presses, _pressed.Count);
        Assert.Equal([QuickslotID._0], _released);
    }

    [Theory]
    [InlineData("locked")]
    [InlineData("cooling")]
    [InlineData("disabled")]
    [InlineData("in town")]
    [InlineData("covered")]
    [InlineData("typing")]
    public void AKeyDoesNothingWhile(string hindrance)
    {
        Action hinder = hindrance switch
        {
            "locked" => () => Battle.lockFirstSkillSlot(QuickslotID._1),
            "cooling" => () => Battle.SetCoolTime(QuickslotID._1, 5),
            "disabled" => Battle.disable,
            "in town" => _controls.EnterTown,
            "covered" => () => Prompts.Notice(T_COMMON_NOTICE),
            _ => () => Input.IsTyping = true,
        };
        hinder();
        Host.Step(2);
        Strike(Key.Digit1);
        Assert.Empty(_pressed);
    }

    [Fact]
    public void TabTurnsTheNumberKeysToTheSecondarySkillsWhileTheyAreOpen()
    {
        Strike(Key.Tab);
        Strike(Key.Digit1);
        Battle.openSecondarySkillSlot(2);
        Host.Run(0.5f);
        Strike(Key.Tab);
        Strike(Key.Digit1);
        Battle.closeAllSecondarySlot();
        Strike(Key.Digit1);
        Assert.Equal([QuickslotID._1, QuickslotID._10, QuickslotID._1], _pressed);
    }

    [Fact]
    public void OpeningTheSecondaryGroupCallsAWaitingCloseOff()
    {
        Battle.openSecondarySkillSlot(2);
        Host.Run(0.5f);
        var group = Node("SecondarySkillGroup").GetComponent<Panel>()!;
        Battle.closeAllSecondarySlot();
        Host.Run(1);
        Battle.openSecondarySkillSlot(2);
        Host.Run(Config.SecondSkillDisappearTerm + 1);
        Assert.Equal((1, false), (group.Alpha, Battle.RunSecondSkillDelay));

        Battle.closeAllSecondarySlot();
        Host.Run(Config.SecondSkillDisappearTerm + 1);
        Assert.Equal((0, false), (group.Alpha, Battle.RunSecondSkillDelay));
    }

    [Fact]
    public void ACoolDownCountsSecondsAndThenTenths()
    {
        var button = Node("skillQuickSlots0").Transform;
        Battle.SetHideCoolTime(QuickslotID._1, true);
        Battle.SetCoolTime(QuickslotID._1, 2.5f);
        foreach (var (wait, shown) in new[] { (0.1f, "3"), (1, "2"), (0.95f, "0.4") })
        {
            Host.Run(wait);
            Assert.Equal(shown, Node("require_Level", button).GetComponent<Label>()!.Text);
        }
        Host.Run(1);
        Assert.Equal(["1"], Texts(button));
        Assert.False(Battle.GetExistQuickSlotCooltime());
    }

    [Fact]
    public void TownAndNpcDecideTheStateExceptInADuel()
    {
        List<WigMainController.State> states = [];
        _controls.ChangeStateCallback = states.Add;
        Array.ForEach<Action>(
            [
                _controls.EnterNpc,
                _controls.EnterTown,
                _controls.EnterTown,
                _controls.EnterDuelMode,
                _controls.ExitTown,
                _controls.ExitDuelMode,
                _controls.ExitNpc,
            ],
            step => step()
        );
        Assert.Equal("NpcOnly TownAndNpc Battle TownAndNpc Battle", string.Join(' ', states));
    }

    [Theory]
    [InlineData(960, 540, 720)]
    [InlineData(1280, 720, 720)]
    [InlineData(2560, 1440, 1080)]
    public void TheWorldIsTurnedByADragAndZoomedByTheWheelAndAPinchInAnyWindow(int width, int height, int drawnLines)
    {
        var (turned, zoomed) = (0f, 0f);
        Engine.Screen.Resize(width, height);
        Config.SetResolution(drawnLines);
        Host.Step();
        (CameraControlArea.RotateFunc, CameraControlArea.ZoomInOutFunc) = (
            (x, _) => turned += x,
            step => zoomed += step
        );
        Drag(new(0, 100), new(-200, 100));
        Assert.Equal(-200, turned, 1f);

        Input.FeedWheel(1);
        Host.Step();
        Assert.True(zoomed < 0);

        zoomed = 0;
        foreach (
            var (finger, phase, x) in new[]
            {
                (1, TouchPhase.Began, 500),
                (2, TouchPhase.Began, 700),
                (2, TouchPhase.Moved, 600),
            }
        )
        {
            Input.FeedTouch(finger, phase, new Vector2(x, 400) * Canvas.PixelsPerUnit);
            Host.Step();
        }
        Assert.Equal(100 / Config.PinchToZoomFactor, zoomed, 0.001f);
    }
}
