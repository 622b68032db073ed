using Shared;
using ZV.UI;
using static ZV.UI.MessageBox;

namespace ZV.Tests;

public sealed class MessageBoxTests()
    : UITest("Item: [{ ID: Pebble, Name: Pebble, Grade: 1, MainCategory: IC_Main_Consume }]")
{
    private readonly List<string> _log = [];

    [Fact]
    public void BoxesStackAndEachButtonClosesItsBoxBeforeItsActionRuns()
    {
        var (first, second) = (Ask("A"), Ask("B"));
        Host.Step();
        Assert.False(first.SceneObject.ActiveSelf);
        Tap("Button_2");
        Assert.Equal(["B no over A", "B closed"], _log);
        Assert.True(second == null);

        first.PressMainButton();
        Assert.Equal(["A yes over ", "A closed"], _log[2..]);
    }

    [Fact]
    public void TheBackKeyClosesOnlyWhatAllowsItAndClearingRunsNoButton()
    {
        Ask("A").SetUseBackKey(false);
        Ask("B").SetCallbackTouchEscape(() => _log.Add("escape"));
        PressBack();
        PressBack();
        Assert.Equal(["escape", "B closed"], _log);

        Boxes.Clear();
        Assert.Equal(["A closed"], _log[2..]);
        Assert.Null(Boxes.GetTop());
    }

    [Fact]
    public void ACoveredCountdownRunsOnAndClosesItselfNotTheTopBox()
    {
        var timer = Boxes.Show<MessageBoxGameModeTimer>(eMessageBox.GameModeTimer)!;
        timer.SetInfo("Arena", "Wait", 1, showButtons: false, autoClose: true, () => _log.Add("over"));
        var cover = Ask("B");
        Host.Run(1.2f);
        Assert.Equal(["over"], _log);
        Assert.True(timer == null);
        Assert.Same(cover, Boxes.GetTop());

        Tap("Button_1");
        Assert.Null(Boxes.GetTop());
    }

    [Theory]
    [InlineData(99, false)]
    [InlineData(100, true)]
    public void APriceThatCannotBePaidKeepsItsButtonDisabledAfterOpening(int gold, bool closes)
    {
        Give(CurrencyType.Gold, gold);
        Boxes
            .Show<MessageBoxItemListAndCost>(eMessageBox.ItemListAndCost)!
            .SetCostInfo(CurrencyType.Gold, 100, check_cost: true);
        Host.Step();
        Tap("Button_1");
        Assert.Equal(closes, Boxes.GetTop() is null);
    }

    [Theory]
    [InlineData(CurrencyType.Gold, 100, null, true, false)]
    [InlineData(CurrencyType.Gold, 99, null, false, true)]
    [InlineData(CurrencyType.Gold, 99, T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD, false, false)]
    [InlineData(CurrencyType.Dia, 99, T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD, false, true)]
    public void WhoAgreesToAPricePaysOrIsOfferedDiamonds(
        CurrencyType currency,
        int held,
        _ID_TextTable? shortage,
        bool pays,
        bool isOffered
    )
    {
        Give(currency, held);
        var paid = false;
        Prompts.AskPrice(T_COMMON_NOTICE, "Pay?", new(currency, 100), () => paid = true, shortage: shortage);
        Host.Step();
        Tap("Button_1");
        Assert.Equal((pays, isOffered), (paid, Boxes.GetTop() is not null));
    }

    [Fact]
    public void RecordsOfOneItemShareASlotAndKeepTheirOwnCounts()
    {
        List<ItemData> records =
        [
            .. new[] { 2, 3 }.Select(stack => new ItemData { ZParamID = Id("Pebble"), ItemStack = stack }),
        ];
        var box = Boxes.Show<MessageBoxItemList>(eMessageBox.ItemList)!;
        box.SetData(records);
        Assert.Equal(["5"], Texts(Assert.Single(box.GetComponentsInChildren<ItemSlot>())));
        Assert.Equal([2, 3], records.Select(record => record.ItemStack));
    }

    [Fact]
    public void TheCounterTheChannelChooserAndTheInputTakeThePlayersChoice()
    {
        var counter = Boxes.Show<MessageBoxCounter>(eMessageBox.Counter)!;
        counter.Init("How many?", 2, CurrencyType.Gold);
        Array.ForEach(["btnMinus", "btnPlus", "btnPlus"], name => Tap(name));
        Assert.Equal(2, counter.GetCurrentValue());

        var channels = Boxes.Show<MessageBoxChatChannelSelect>(eMessageBox.ChatChannelSelect)!;
        channels.Init();
        Tap("Channel_PARTY");
        Assert.Equal(ChatMsgType.PARTY, channels.ChatMegType);

        var input = Boxes.Show<MessageBoxConfirmString>(eMessageBox.ConfirmString)!;
        input.SetConfirmString("Yes");
        input.SetLimitConfirmString(3);
        Tap("tbConfirm");
        Input.FeedText("Yes!");
        Host.Step(2);
        Assert.True(input.EqualsConfirmString());
    }

    [Fact]
    public void AKindWithoutALayoutFallsBackAndAnUnregisteredOneShowsNothing()
    {
        Boxes.Destroy();
        Assert.Null(Boxes.Show());
        TakeError("등록되지 않은 메세지 박스타입 OK");

        Boxes._addPrototype(eMessageBox.OK, "Nowhere");
        Assert.NotNull(Boxes.Show());
        TakeError("Nowhere");
    }

    private MessageBox Ask(string name)
    {
        var box = Boxes.Show(name, name, eMessageBox.YesNo)!;
        string Below() => Boxes.GetTop() is { } top ? Texts(top)[0] : "";
        box.setButtonInfo(ButtonType._1, () => _log.Add($"{name} yes over {Below()}"));
        box.setButtonInfo(ButtonType._2, () => _log.Add($"{name} no over {Below()}"));
        box.SetCallbackCloseFinished(() => _log.Add($"{name} closed"));
        return box;
    }
}
