namespace ZV.Scenarios;

/// <summary>A relic waits in a bought slot and is opened early.</summary>
public sealed class OpenRelic : BelongingScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var idol = Give("Sealed Idol");
        player.OpenFromMenu("buttonRelic");
        Press(player, "registerSlots1/spriteButtonBG");
        Confirm(player, "buy-slot");
        Confirm(player);
        player.ClickAt(SlotOf(player, "RelicBag", idol));
        Press(player, "actions3", "relics");
        Assert.True(Bag.relicRegisterSlots[1].ItemZParamID > 0);
        Press(player, "registerSlots1/spriteButtonBG");
        Confirm(player);
        player.WaitForText("You received these.");
        Confirm(player, "opened");
        Assert.Equal(0, Bag.relicRegisterSlots[1].ItemZParamID);
        BuyRoom(player, "objButtonSlotCharge");
    }
}
