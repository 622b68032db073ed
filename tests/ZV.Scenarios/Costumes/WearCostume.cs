using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>A costume is made from patterns, enchanted and worn in the field.</summary>
public sealed class WearCostume : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Receive("Parade Dress Pattern", 20);
        player.OpenFromMenu("buttonCostume");
        player.Shot("costumes");
        AssertMessagesLeavePursesFree(player);
        player.Tap("Card1");
        player.Tap("btnGetInfo", "sources");
        player.GoBack();
        player.Tap("Card0");
        player.Tap("btnActive");
        player.Wait(5);
        player.Tap("btnEnchant", "enchant");
        player.Click("wigCostumeEnchant/btnEnchant");
        player.WaitForText(T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL.Text());
        player.Tap("open_buttons0", "material");
        player.Receive("Golden Thread", 9);
        player.Tap("btnMax");
        player.Tap("wigCostumeEnchant/btnEnchant");
        player.Wait(4);
        player.Shot("enchanted");
        Assert.DoesNotContain(
            Holdings.Bag.haveAllItemList,
            item => item.Name is "Parade Dress Pattern" or "Golden Thread"
        );
        player.Tap("btnOk");
        player.Tap("wigCostumeEnchant/btnClose");
        player.Tap("btnEquip");
        player.Tap("folding", "worn");
        player.Tap("objCloseButton", "field");
        Assert.True(Me.CostumeContainer.GetEquippedCostumeData() is [{ EnchantLevel: >= 3 }]);
        ToggleLooks(player);
        LeaveEarly(player);
        LoseAnswer(player);
    }

    private static void AssertMessagesLeavePursesFree(Player player)
    {
        Prompts.Tell("Enchant a piece of equipment (1/1)");
        player.Wait(0.5f);
        var message = WorldScreen.Widget<WigSystemMessage>()!.Label_Top[0].WorldRect;
        var purses = WorldScreen.TopWindow!.GetComponentsInChildren<WigNewCurrencyUI>();
        Assert.True(
            purses.Length > 0 && !purses.SelectMany(purse => purse.GetComponentsInChildren<Element>()).Any(Covers)
        );

        bool Covers(Element part) => part.WorldRect.Overlaps(message);
    }

    /// <summary>The window is closed before the server has answered, and works when it is opened again.</summary>
    private static void LeaveEarly(Player player)
    {
        player.Receive("Champion Regalia Pattern", 20);
        StagedServer.Take(new SlowServer(Server));
        player.OpenFromMenu("buttonCostume");
        player.Tap("Card1");
        player.Click("btnActive");
        player.GoBack();
        player.Wait(3);
        player.OpenFromMenu("buttonCostume");
        player.Tap("Card0", "made-meanwhile");
        player.GoBack();
    }

    /// <summary>The connection breaks while the server enchants; the back key works again afterwards.</summary>
    private static void LoseAnswer(Player player)
    {
        player.Receive("Parade Dress Pattern", 20);
        player.Receive("Golden Thread", 20);
        player.OpenFromMenu("buttonCostume");
        player.Tap("Card0");
        player.Tap("btnEnchant");
        // The window, opened for the third time, still lies beneath its popup.
        Assert.False(player.CanClick("listButton0"));
        StagedServer.Take(new Silence());
        player.Click("wigCostumeEnchant/btnEnchant");
        LostConnection.Lose(player);
        player.OpenFromMenu("buttonCostume");
        player.Press(Key.Escape);
        player.WaitUntil(() => WorldScreen.IfOpen<WinCostume>() is null);
    }

    private static void ToggleLooks(Player player)
    {
        player.OpenFromMenu("buttonWing");
        player.Tap("wingSlotGrid/Wing: 0x0");
        player.Tap("equipBtn");
        Me.CurrentHeroData.SecondClassID = MyHero!.SecondClassID = (int)_ID_SecondClass.SC_Berserker;
        player.OpenFromMenu("buttonBag");
        player.Shot("in-bag");
        player.Tap("viewButtons0");
        Assert.True(player.Sees(T_SYSTEM_NO_COSTUME_AVAILABLE.Text()));
        player.Tap("viewButtons1");
        player.Tap("viewButtons2", "plain");
        Assert.Empty(Me.CostumeContainer.GetEquippedCostumeData());
        player.Wait(Config.WinBagViewOptionBtnDelayTime);
        player.Tap("viewButtons1");
        Assert.Single(Me.CostumeContainer.GetEquippedCostumeData());
        player.Tap("viewButtons4", "class-dress");
        Assert.True(Logic.Costume.IsWear_SecondClassCostume(MyHeroRef));
        player.Wait(Config.WinBagViewOptionBtnDelayTime);
        player.Tap("viewButtons4", "dress-back");
        Assert.False(Logic.Costume.IsWear_SecondClassCostume(MyHeroRef));
    }

    private sealed class SlowServer(IGameSender server)
    {
        public void ReqActiveCostume(int costume, Action<CostumeData, List<ItemData>, List<CostData>> answer) =>
            CoroutineDelegate.Instance.startTimer(1, () => server.ReqActiveCostume(costume, answer));
    }

    private sealed class Silence
    {
        public void ReqEnchantCostume(long costume, Action<CostumeData, List<ItemData>, List<CostData>> answer) { }
    }
}
