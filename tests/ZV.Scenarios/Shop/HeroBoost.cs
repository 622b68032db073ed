namespace ZV.Scenarios;

/// <summary>
/// An account's second hero follows the first to level 30 at once; another account takes the gift in place of the
/// boost.
/// </summary>
public sealed class HeroBoost : Scenario
{
    private const short Goal = 30;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: Goal);
        OpenBoost(player);
        player.Click("receiveMainRewardBtnObj");
        player.Confirm(text: "too high for the boost");
        player.GoBack();
        player.LeaveWorld();

        player.ChooseClass(_ID_Hero.H_Mage);
        player.NameHero("Isolde");
        player.EnterWorld();
        player.Wait(2);
        OpenBoost(player);
        player.Picture("boost");
        player.Click("receiveMainRewardBtnObj");
        player.Confirm("question");
        player.Confirm();
        player.Confirm("boosted", "has been boosted");
        player.WaitForLobby();
        player.Wait(2);
        player.Picture("lobby");
        Assert.Equal(Goal, Me.CurrentHeroList.Single(hero => hero.HeroName == "Isolde").Level);

        player.EnterWorld();
        player.Click("btn_window_touch");
        player.Confirm();
        Assert.Equal(Goal, MyHeroData.Level);
        OpenBoost(player);
        player.Picture("used");
        Assert.False(player.CanClick("receiveCostRewardBtnObj"));
    }

    private static void OpenBoost(Player player)
    {
        player.OpenFromMenu("buttonEvent");
        player.ClickText("Hero Boost");
        player.Wait(0.5f);
    }

    public sealed class Replaced : Scenario
    {
        protected override void Play(Player player)
        {
            const int Potions = 20;
            player.StartAsNewcomer(level: 5);
            var gold = Holdings.Gold;
            OpenBoost(player);
            player.Click("receiveMainRewardBtnObj");
            player.Confirm("refused", "First take another of your heroes to level 30");
            player.Click("receiveCostRewardBtnObj");
            player.Confirm("gift");
            player.Confirm("received", "You received 2,000 gold");
            Assert.Equal((gold + 2000, Potions), (Holdings.Gold, Holdings.CountOf(Player.IdOf("Consume_Potion_3"))));
            Assert.False(player.CanClick("receiveCostRewardBtnObj"));

            player.ClickText("Change Realm");
            player.Picture("realm", "Heroes change realm online only.");
        }
    }
}
