/*
 * Plays a warrior past level 50, adds a mage to the same account, teaches her from the hall, then
 * enters the world as her to compare levels.
 */
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>What a hero at the top level awakens raises another of the account, who has it when it is played.</summary>
public sealed class Lessons : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 50);
        OfflineLevels.Gain(1_100_000);
        player.LeaveWorld();
        player.ChooseClass(_ID_Hero.H_Mage);
        player.NameHero("Wren");
        // EnterWorld takes the hero selected in the lobby, so the warrior must be chosen again
        // after Wren is made.
        player.ChooseClass(_ID_Hero.H_Warrior);
        player.EnterWorld();
        player.WaitForText("Click anywhere to go on.");
        player.CloseAll();

        player.OpenFromMenu("buttonHallOfHero");
        player.Click("hallOfHeroSlots2");
        player.ClickAt(player.PointOf("expBtn"), heldSeconds: 6);
        player.Shot("taught");
        // Noted while the warrior is still played, to compare with MyHeroData once Wren is.
        var taught = Me.CurrentHeroList.Find(hero => hero.HeroName == "Wren")!.Level;
        Assert.True(taught > 5);
        player.CloseAll();
        player.LeaveWorld();

        player.ChooseClass(_ID_Hero.H_Mage);
        player.Shot("list");
        player.EnterWorld();
        player.Wait(2);
        player.Shot("played");
        Assert.Equal(taught, MyHeroData.Level);
        Assert.True(Holdings.Of(CurrencyType.FirstSkillPoint) > 0);
    }
}
