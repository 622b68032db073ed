using ZV.UI;

namespace ZV.Scenarios;

/// <summary>An account's second hero follows the first to level 30 at once; another account takes the gift in place of the boost.</summary>
public sealed class HeroBoost : ShopScenario
{
    private const short Goal = 30;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: Goal);
        OpenBoost(player);
        player.Click("receiveMainRewardBtnObj");
        player.WaitForText("too high for the boost");
        Confirm(player);
        player.Press(Key.Escape);
        player.OpenFromMenu("buttonExit");
        player.Click("Button_1");
        player.WaitForLobby();

        player.ChooseClass(_ID_Hero.H_Mage);
        player.NameHero("Isolde");
        player.EnterWorld();
        player.WaitUntil(() => World.Instance.NowPlaying, seconds: 60);
        player.Wait(2);
        OpenBoost(player);
        Look(player, "boost");
        player.Click("receiveMainRewardBtnObj");
        Confirm(player, "question");
        Confirm(player);
        player.WaitForText("has been boosted");
        Confirm(player, "boosted");
        player.WaitForLobby();
        player.Wait(2);
        Look(player, "lobby");
        Assert.Equal(Goal, Me.CurrentHeroList.Single(hero => hero.HeroName == "Isolde").Level);

        player.EnterWorld();
        player.Click("btn_window_touch");
        Confirm(player);
        Assert.Equal(Goal, MyHeroData.Level);
        OpenBoost(player);
        Look(player, "used");
        Assert.False(player.CanClick("receiveCostRewardBtnObj"));
    }

    private static void OpenBoost(Player player)
    {
        player.OpenFromMenu("buttonEvent");
        player.ClickText("Hero Boost");
        player.Wait(0.5f);
    }

    public sealed class Replaced : ShopScenario
    {
        protected override void Play(Player player)
        {
            const int Potions = 20;
            player.StartAsNewcomer(level: 5);
            var gold = Funds(CurrencyType.Gold);
            OpenBoost(player);
            player.Click("receiveMainRewardBtnObj");
            player.WaitForText("First take another of your heroes to level 30");
            Confirm(player, "refused");
            player.Click("receiveCostRewardBtnObj");
            Confirm(player, "gift");
            player.WaitForText("You received 2,000 gold");
            Confirm(player, "received");
            Assert.Equal(
                (gold + 2000, Potions),
                (Funds(CurrencyType.Gold), Holdings.CountOf(QuestSteps.Id("Consume_Potion_3")))
            );
            Assert.False(player.CanClick("receiveCostRewardBtnObj"));

            player.ClickText("Change Realm");
            player.WaitForText("Heroes change realm online only.");
            Look(player, "realm");
        }
    }
}
