/*
 * Opens two relics one after the other in the same bought slot, index 1. The first is opened ahead
 * of time; for the second, a day passes while the prompt is already up, and confirming it must
 * then cost nothing. The slot has to be empty again after the first round, or the second idol
 * could not be placed.
 */
namespace ZV.Scenarios;

/// <summary>
/// A relic waits in a bought slot and is opened early, and another gets ready while the price is still asked.
/// </summary>
public sealed class OpenRelic : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        // Two idols, one for each round.
        var idol = player.Receive("Sealed Idol", 2);
        // Its seal fades only among the relics.
        player.OpenFromMenu("buttonBag");
        player.Click("tabs3");
        player.ClickItem(idol);
        player.Shot("in-bag");
        // The bag must not offer to use a sealed relic.
        Assert.DoesNotContain("Use", player.Texts());
        player.GoBack();
        player.OpenFromMenu("buttonRelic");
        player.Tap("registerSlots1/spriteButtonBG");
        player.Confirm("buy-slot");
        player.Confirm();
        player.ClickAt(player.SlotOf("RelicBag", idol));
        player.ClickText("Place");
        player.Picture("relics");
        Assert.True(Holdings.Bag.relicRegisterSlots[1].ItemZParamID > 0);
        player.Tap("registerSlots1/spriteButtonBG");
        player.Confirm();
        player.Confirm("opened", "You received these.");
        // An ID of 0 marks an empty slot, so the second idol can go in.
        Assert.Equal(0, Holdings.Bag.relicRegisterSlots[1].ItemZParamID);

        player.ClickAt(player.SlotOf("RelicBag", idol));
        player.ClickText("Place");
        player.Wait(1);
        player.Tap("registerSlots1/spriteButtonBG");
        player.Host.StartDate += TimeSpan.FromDays(1);
        // The balance is read with the prompt already open, and the equal amount afterwards shows
        // that the price no longer applied.
        var diamonds = Holdings.Of(CurrencyType.Dia);
        player.Confirm();
        player.Confirm("opened-in-time", "You received these.");
        Assert.Equal(diamonds, Holdings.Of(CurrencyType.Dia));
        player.BuyRoom("objButtonSlotCharge");
    }
}
