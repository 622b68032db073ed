/*
 * Plays a single new hero through a fixed chain of stages, driving the client by walking, clicking
 * and waiting until the game's state shows the result. The stages pass nothing to each other
 * directly, but their order matters: FallAndRevive drinks a potion that BuyPotions bought, and
 * Fight returns only once the level has reached DungeonLevel. They read the live hero and world,
 * so a value to be compared later is noted before the step that changes it. Play ends by leaving
 * and re-entering the world to see that the level was kept, then quits.
 */
using ZV.Logic;
using ZV.UI;
using static ZV.Scenarios.BagSteps;

namespace ZV.Scenarios;

/// <summary>
/// A new hero's first ten minutes, all on foot: the village, fights, a death, the story dungeon and the way out.
/// </summary>
public class MainRoad(_ID_Hero heroClass, AllianceType realm) : Scenario
{
    private const float TalkingDistance = 2;
    private const int DungeonLevel = 7;
    private const string SmallPotions = "Small Healing Potion";
    private const string GearOffer = "ButtonEquip";

    /// <summary>
    /// Plays the Warrior of Verere. The nested roads also take no arguments: they hand another
    /// class and realm to the primary constructor and inherit Play unchanged.
    /// </summary>
    public MainRoad()
        : this(_ID_Hero.H_Warrior, AllianceType.Verere) { }

    private static int Level => MyHeroData.Level;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(heroClass, realm);
        LookRoundTheVillage(player);
        BuyPotions(player);
        Fight(player);
        FallAndRevive(player);
        ClearTheDungeon(player);
        VisitTheWilds(player);

        // Rewards come before the level is noted, so anything they add to it is already part of
        // what must survive the return.
        TakeRewards(player);
        var reached = Level;
        player.LeaveWorld("leave");
        player.EnterWorld();
        Assert.Equal(reached, Level);
        player.Wait(2);
        player.GoBack();
        player.Confirm("quit");
        Assert.True(Application.QuitRequested);
    }

    private static void LookRoundTheVillage(Player player)
    {
        // NowPlaying is tested first, so World.Instance is not read before play has begun.
        player.WaitUntil(() => NowPlaying && World.Instance.IsInTown);
        player.Wait(2);
        player.Shot("village");

        var view = Camera.Main!.Transform;
        var ahead = view.Forward;
        var sky = new Vector2(Screen.Width * 0.6f, Screen.Height * 0.6f);
        // On a 1000 by 500 screen this drags from (600, 300) to (500, 300). The view must then
        // have turned by more than 0.1 between unit vectors, nearly six degrees.
        player.Drag(sky, sky - new Vector2(Screen.Width * 0.1f, 0));
        player.Wait(1);
        Assert.True(Vector3.Distance(ahead, view.Forward) > 0.1f);

        player.WalkTo("Npc_Elder", TalkingDistance);
        player.Click("btnTalk");
        player.AnswerQuest("A traveller, and armed!", "BtnProgress", "elder");
        player.Wait(2);
    }

    private static void BuyPotions(Player player)
    {
        player.WalkTo("Npc_Merchant", TalkingDistance);
        player.Picture("merchant");
        player.Click("btnJobList0");
        player.WaitForText("General Store");
        // Counted before the purchase, so the check is for growth and holds whether or not the bag
        // already had potions.
        var held = CountOf(SmallPotions);
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        player.Click("buttonClose");
        player.Wait(2);
        Assert.True(CountOf(SmallPotions) > held);
    }

    private static void Fight(Player player)
    {
        player.WalkTo("Sporelings1", within: 3);
        player.Press(Key.Space, heldSeconds: 2);
        player.Shot("fight");
        player.Press(Key.Digit1);
        player.Wait(0.5f);
        player.Shot("skill");

        player.Click("autoBattleButton");
        player.WaitUntil(() => Level >= 2, seconds: 90);
        player.Picture("level-up");
        player.WalkTo("Boars", within: 4);
        while (Level < DungeonLevel)
        {
            // Wakes for the level or for an offer of gear, whichever comes first. An offer is
            // clicked and the loop tests the level again, so the 400 seconds limit one wait and
            // not the whole climb.
            player.WaitUntil(() => Level >= DungeonLevel || player.CanClick(GearOffer), seconds: 400);
            if (player.CanClick(GearOffer))
                player.Click(GearOffer);
            player.Wait(1);
        }
        player.WaitUntil(RefreshUI.IsSecondarySkillOpen, seconds: 60, "the special skills");
        TakeRewards(player);
        player.Click("autoBattleButton");
    }

    /// <summary>Of the day's quests that the fights have done.</summary>
    private static void TakeRewards(Player player)
    {
        // Waits a second, then clicks and waits two more for as long as a reward is offered. Two
        // finished quests take two clicks and three looks; with none it returns after the first
        // look.
        for (player.Wait(1); player.CanClick("BtnComplete"); player.Wait(2))
            player.Click("BtnComplete");
    }

    // A hero who stands still hits back, and may win. One who keeps walking does not.
    private static void FallAndRevive(Player player)
    {
        player.WalkTo("Skeletons", within: 3, until: MyHero!.isCorpse);
        // With a maximum of 90 the pacing goes on until health is below 60, so the potion is drunk
        // by a hero who is really hurt.
        Taunt(player, until: () => MyHero!.getHP() < MyHero!.getMaxHP() * 2 / 3);
        var potions = CountOf(SmallPotions);
        player.Click("slotButtonList0");
        player.WaitUntil(() => CountOf(SmallPotions) < potions);

        Taunt(player, until: MyHero!.isCorpse);
        TakeRewards(player);
        player.WaitUntil(() => player.CanClick("m_btnNormalRevive"));
        player.Shot("fallen");
        player.Click("m_btnNormalRevive");
        // The lambda reads MyHero anew at each check, while a method group such as
        // MyHero!.isCorpse stays bound to the hero object it was made from.
        player.WaitUntil(() => player.IsInWorld && !MyHero!.isCorpse() && World.Instance.IsInTown);
        player.Wait(2);
        player.Shot("revived");
    }

    /// <summary>Paces up and down among the skeletons.</summary>
    private static void Taunt(Player player, Func<bool> until)
    {
        var graveyard = Player.PlaceOf("Skeletons");
        // Frames 0 to 7 aim five units to one side, frames 8 to 15 five to the other, so the goal
        // keeps flipping and the hero does not settle.
        player.Walk(
            () => graveyard + Vector3.UnitX * (Time.FrameCount / 8 % 2 == 0 ? 5 : -5),
            until,
            "the skeletons' blows",
            seconds: 300
        );
    }

    private static void ClearTheDungeon(Player player)
    {
        player.WalkTo("Warp_Town", until: () => !World.Instance.IsInTown);
        // Being out of town is not enough for the next walk: the hero must also be under control
        // again.
        player.WaitUntil(() => !World.Instance.IsInTown && Player.HasControl);
        player.Picture("outpost");
        player.WalkTo("Gate_Story", until: () => player.CanClick("enterButton"));
        player.Wait(2);
        player.Shot("gate");
        player.Click("enterButton");
        player.Confirm();
        player.WaitForMode<GameMode.Dungeon_Single>();
        player.Wait(12);
        player.Shot("dungeon");

        player.WaitForText("Mossback Golem", seconds: 300);
        player.Wait(9);
        player.Shot("boss");
        // Both are awaited, because the assertion below reads ResultData without a null check.
        player.WaitUntil(() => player.Sees("Leave") && Me.DungeonManager.ResultData is not null, seconds: 300);
        player.Wait(4);
        player.Shot("cleared");
        player.Wait(3);
        player.Shot("result");
        Assert.Equal(DungeonResult.DisplayType.Clear, Me.DungeonManager.ResultData!.DisplayType);
        player.LeaveResult();
        player.Picture("back");
    }

    private static void VisitTheWilds(Player player)
    {
        var home = CurrentMapID;
        player.WalkTo("Portal_Wilds", until: () => player.IsLoading);
        // The changed map is what proves the arrival, so the old map's id is noted before the
        // walk.
        player.WaitUntil(() => player.IsInWorld && CurrentMapID != home, Player.LoadingPatience);
        player.Wait(2);
        player.Shot("wilds");
    }

    public sealed class AssassinRoad() : MainRoad(_ID_Hero.H_Assassin, AllianceType.Zivaradi);

    public sealed class MageRoad() : MainRoad(_ID_Hero.H_Mage, AllianceType.Verere);

    public sealed class GunslingerRoad() : MainRoad(_ID_Hero.H_Gunslinger, AllianceType.Zivaradi);
}
