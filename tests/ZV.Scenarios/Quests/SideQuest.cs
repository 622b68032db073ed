/*
 * Meets the smith's quest in each stage short of completion: offered and left, accepted, shown in
 * progress, and abandoned from the journal. WalkOut handles the refused offers and returns with
 * the talk button usable, so that the next approach can begin. StateOf gives the final check.
 */
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// Walks out on two offers, takes the smith's quest after all, finds it in his list, and gives it up.
/// </summary>
public sealed class SideQuest : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 2);
        WalkOut(player, "Smith", "My bellows wheeze");
        WalkOut(player, "Elder", "A traveller, and armed!");
        player.StandBefore("Smith");
        player.Click("btnTalk");
        player.AnswerQuest("My bellows wheeze", "BtnProgress");

        player.Click("btnTalk");
        player.Click("btnSkipTalk");
        player.Picture("list", "[Side] Leather for the Bellows");
        player.ClickText("[Side] Leather for the Bellows");
        player.Picture("progress", "bellows leak at every seam");
        // The quest has only just been taken, so its window may show progress but must not let it
        // be completed.
        Assert.False(player.CanClick("BtnComplete"));
        player.Click("UIPrefab_WinQuestInfo/btnClose");

        player.OpenFromMenu("buttonQuest");
        player.Tap("ItemB", "journal");
        player.Click("btnGiveUp");
        player.Confirm(text: "Abandon this quest?");
        // Giving up puts the quest back to Ready instead of removing it, which StateOf would
        // report as null.
        player.WaitUntil(() => StateOf("QS_Boars") == QuestState.Ready);
    }

    private static void WalkOut(Player player, string villager, string line)
    {
        player.StandBefore(villager);
        player.Click("btnTalk");
        player.WaitForText(line);
        player.Wait(1);
        player.GoBack();
        // The talk button becomes clickable again only when the conversation is gone, so the
        // caller can move on from here.
        player.WaitUntil(() => player.CanClick("btnTalk"));
    }
}
