/*
 * Buys its goods first and then uses them up one after another, checking counts and effects in
 * turn. The stones are spent in a fight, the tome undoes a level bought just before, and the
 * scroll takes the hero away from where the fight was. Later parts rely on earlier ones: the
 * second tome is refused only because the first has already reset the skills.
 */
using static ZV.Scenarios.BagSteps;

namespace ZV.Scenarios;

/// <summary>
/// Magic stones from the merchant strengthen blows and run out; a tome gives the skill points back, a scroll leads to
/// safety, and a potion follows it.
/// </summary>
public sealed class SpendStonesAndTomes : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Buy("Magic Stone x50");
        player.Buy("Tome of Forgetting", times: 2);
        player.Buy("Scroll of Escape");
        var stones = Owned("Magic Stone");
        // Read as a number now, because the item's own stack shrinks as stones are spent.
        var bought = stones.ItemStack;
        player.OpenFromMenu("buttonBag");
        player.Click("tabs4");
        player.ClickItem(stones.Idx);
        player.ClickText("Place");
        player.GoBack();
        player.Click("slotButtonList1");
        // The stones must be switched on before the fight, or the blows would cost none.
        player.WaitUntil(() => Me.UseMagicStone);

        Player.StandBefore(player.Await("Sporeling"));
        player.Wait(1);
        // Strikes until the first stone is gone, at most 20 times, since a single blow may miss or
        // cost nothing.
        for (var blow = 0; blow < 20 && Holdings.Bag.GetItemTotalCount(stones.ZParamID) == bought; blow++)
            player.Press(Key.Space, heldSeconds: 0.4f);
        player.Shot("sparks");
        Assert.True(Holdings.Bag.GetItemTotalCount(stones.ZParamID) < bought);

        var skill = MySkills!.GetFirstSkillIDList()[0];
        player.OpenFromMenu("buttonSkill");
        player.Wait(1);
        player.Tap("wigActiveSkillList/firstGrid/Skill0", "skills");
        player.ClickText("Level Up");
        player.WaitUntil(() => MySkills.getProperty(skill)!.getLevel() == 2);
        // Taken after the level was paid for, so the reset has to bring it above this.
        var points = Holdings.Of(CurrencyType.FirstSkillPoint);
        player.OpenFromMenu("buttonBag");
        player.Click("tabs3");
        player.ClickItem(Owned("Tome of Forgetting").Idx);
        player.Shot("tome");
        player.ClickText("Use");
        player.Confirm("returned", "Your skill points have been reset.");
        Assert.True(Holdings.Of(CurrencyType.FirstSkillPoint) > points);
        Assert.Equal(1, MySkills.getProperty(skill)!.getLevel());
        player.ClickItem(Owned("Tome of Forgetting").Idx);
        player.ClickText("Use");
        player.WaitForText("There is nothing to reset.");
        // Two were bought and one used, so the refused one must still be there.
        Assert.Equal(1, CountOf("Tome of Forgetting"));

        // What is used elsewhere is no box to open.
        player.ClickItem(player.Receive("Megaphone"));
        player.ClickText("Use");
        player.WaitForText("That does not work with this item.");
        player.GoBack();

        // Noted before the scroll is read, to measure the distance from it.
        var meadow = MyHero!.getPosition();
        player.Click("tabs4");
        player.ClickItem(Owned("Scroll of Escape").Idx);
        player.ClickText("Use");
        // The hero may be missing for a while on the way, so the pattern waits for one to exist as
        // well as for more than 10 units of distance.
        player.WaitUntil(() => MyHero is { } hero && (hero.getPosition() - meadow).Length() > 10, seconds: 30);
        player.Wait(3);
        player.Shot("escaped");
        Assert.False(Holdings.Bag.IsHaveItem((int)_ID_Item.Consume_Scroll_Teleport_2));

        var potions = player.Receive("Healing Potion", 2);
        // Nearly no health is left, so the potion has something to heal.
        MyHero!.setHP(1);
        player.OpenFromMenu("buttonBag");
        player.Click("tabs4");
        player.ClickItem(potions);
        player.ClickText("Use");
        // One of the two is used up.
        player.WaitUntil(() => CountOf("Healing Potion") == 1);
    }
}
