namespace ZV.Scenarios;

/// <summary>Is refused a card without its material, then activates, enchants, flips and resets one.</summary>
public sealed class PassiveCards : Scenario
{
    private const int MagicCards = 4;

    protected override void Play(Player player)
    {
        player.StartInField();
        var power = MainHero.Power;
        player.OpenFromMenu("buttonSkill");
        player.ClickText("Cards");
        player.Tap("btnActivation");
        Assert.False(player.CanClick("btnActivate"));
        player.Shot("unaffordable");

        player.Receive((int)_ID_Item.Material_PassiveMagicCard, MagicCards);
        player.Click("btnActivate");
        player.WaitUntil(() => MainHero.Power > power);

        // The cards held pay for two levels, at one and two cards, but not for a third.
        player.Click("objButtonsAfterActive/btnEnchant");
        player.Click("btnMax");
        player.Shot("enchant");
        player.Click("wigPassiveCardEnchantUI/btnEnchant");
        player.WaitForText("Enchantment Results");
        player.Wait(3);
        player.Shot("results");
        Assert.Equal(3, Me.PassiveCardList.Single().Lv);
        Assert.False(Holdings.Bag.IsHaveItem((int)_ID_Item.Material_PassiveMagicCard));
        player.Click("btnOK");
        player.Shot("board");

        player.Click("btnChange");
        player.WaitForText("The Wall");
        Assert.Equal(power, MainHero.Power);
        player.Click("btnChange");
        player.Click("btnReset");
        player.Shot("reset");
        player.Click("btnResetGold");
        player.WaitUntil(() => Me.PassiveCardList.Single().Lv == 1);
        player.Click("arrow_button");
        player.Shot("sets");
    }
}
