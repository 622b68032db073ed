/*
 * Buys a relic slot, lays an idol in it and opens it early, then turns to spell patterns, where
 * two rolls must leave the locked stone locked. Both halves drive the windows but also read the
 * bag or account afterwards, so they test the stored state as well as what is drawn.
 */
namespace ZV.Scenarios;

/// <summary>A relic waits in a bought slot and is opened early; a spell pattern is rolled round a pinned stone.</summary>
public sealed class RelicsAndPatterns : BelongingScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        long idol = Give("Sealed Idol");
        OpenFromMenu(player, Shop, "buttonRelic");
        Press(player, "registerSlots1/spriteButtonBG");
        Confirm(player, "buy-slot");
        Confirm(player);
        player.ClickAt(SlotOf(player, "RelicBag", idol));
        Press(player, "actions3", "relics");
        // The slot's id is above zero while a relic waits in it, and 0 again once it has been
        // opened.
        Assert.True(Bag.relicRegisterSlots[1].ItemZParamID > 0);
        Press(player, "registerSlots1/spriteButtonBG");
        Confirm(player);
        player.WaitForText("You found these inside.");
        Confirm(player, "opened");
        Assert.Equal(0, Bag.relicRegisterSlots[1].ItemZParamID);

        Press(player, $"mainButtonList{Growth}");
        Press(player, "buttonSpellPattern");
        Press(player, "pageButtonList1");
        Confirm(player, "page-closed");
        Press(player, "spellPatternSlotList0");
        Confirm(player, "stone");
        Confirm(player);
        Assert.True(player.Sees("1 / 2"));
        for (int turn = 0; turn < 2; turn++)
        {
            Press(player, "currencyDia");
            Confirm(player, "inscribe");
        }
        player.WaitForText("Your pattern has gained a level.");
        Confirm(player);
        Press(player, "totalGradeBonus", "pattern");
        var stones = Account.Instance.CurrentHeroSpellPatternData[0].Stones;
        // Matches only a list of exactly four stones whose first, pinned before the rolls, is
        // still locked.
        Assert.True(stones is [{ IsLock: true }, _, _, _]);
    }
}
