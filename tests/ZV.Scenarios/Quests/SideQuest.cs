using System.Numerics;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Clicks the smith from the merchant's side, takes his errand, finds it in his list, and gives it up.</summary>
public sealed class SideQuest : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 2);
        player.StandBefore("Merchant");
        Touch(player, NpcManager.Instance.FindNpc("Smith").get());
        player.AnswerQuest("My bellows wheeze", "BtnProgress");

        player.Click("btnTalk");
        player.Click("btnSkipTalk");
        player.WaitForText("[Side] Leather for the Bellows");
        player.Wait(0.5f);
        player.Picture("list");
        player.ClickText("[Side] Leather for the Bellows");
        player.WaitForText("bellows leak at every seam");
        player.Picture("progress");
        Assert.False(player.CanClick("BtnComplete"));
        player.Click("UIPrefab_WinQuestInfo/btnClose");

        player.OpenFromMenu("buttonQuest");
        player.Click("ItemB");
        player.Picture("journal");
        player.Click("btnGiveUp");
        player.Agree("Abandon this quest?");
        player.WaitUntil(() => StateOf("QS_Boars") == QuestState.Ready);
    }

    private static void Touch(Player player, Npc villager)
    {
        // A little to the side, or the hero stands before him.
        var aside = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.3f);
        Rig!.setDirection(Vector3.Transform(villager.getPosition() - MyHero!.getPosition(), aside), 0, true, 0);
        player.Wait(1);
        var spot = Rig.CurrentCamera!.WorldToScreenPoint(villager.getCenter());
        player.ClickAt(new(spot.X, spot.Y));
    }
}
