using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// Looks into the bag while the hero goes to somebody, where the connection is lost, and while it rides to a dungeon,
/// whose window waits until the bag is closed.
/// </summary>
public sealed class BagOnTheWay : Scenario
{
    private const string Card = "The Heart of the Hollow (Main)";

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 30);
        player.SkipStoryTo("QM_Golem");
        player.WaitUntil(() => StateOf("QM_Golem") == QuestState.Ready);
        player.Wait(1);
        player.ClickText(Card);
        player.Click("buttonBag");
        player.Wait(30);
        LostConnection.Lose(player);
        player.GoBack();
        player.Confirm();
        player.ClickText(Card);
        player.WaitUntil(() => player.CanClick("btnNextTalk"), 120);
        player.Wait(1);
        player.Click("btnNextTalk");
        player.Click("BtnProgress");
        player.Wait(1);
        if (!AutoPlay!.IsEnabledQuest())
            player.ClickText(Card);
        player.Wait(1);

        player.Click("buttonBag");
        player.Wait(20);
        Assert.True(player.Sees("Equip Best"));
        player.GoBack();
        player.WaitForText("Story Dungeons");
    }
}
