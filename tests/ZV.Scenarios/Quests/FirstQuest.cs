using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Finds the story's first quest in the journal, and lets the next one take its course by itself.</summary>
public sealed class FirstQuest : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer();
        player.WaitUntil(() => player.Find("UIPrefab_NewbieGuide_Highlight_Line") != null);
        player.Picture("hint");
        player.OpenFromMenu("buttonQuest");
        player.Click("ItemA");
        player.Picture("journal", "Aldwin, the elder, is glad");
        Assert.False(player.CanClick("btnGiveUp"));

        player.Click("btnTrack");
        player.AnswerQuest("A traveller, and armed!", "BtnProgress", "offer");
        player.WaitUntil(() => StateOf("QM_A_0101001") == QuestState.Achieve);
        player.WaitForText("Aldwin sent you?");
        player.Wait(1);
        player.Press(Key.Enter);
        player.Click("checkBox");
        player.Shot("complete");
        player.WaitUntil(() => player.CanClick("BtnComplete"));
        player.Press(Key.Enter);

        // With the box ticked the next quest is taken, and set out for, unasked.
        player.WaitUntil(() => AutoPlay!.IsEnabledQuest() && StateOf("QM_Sporelings") == QuestState.Progress, 60);
        player.Shot("next");

        // The hero fights on meanwhile, but no talk closes the bag: it waits.
        player.Click("buttonBag");
        player.WaitUntil(() => StateOf("QM_Sporelings") == QuestState.Achieve, 90);
        player.Wait(15);
        Assert.True(player.Sees("Equip Best"));
        player.GoBack();
        player.Click("btnNextTalk");
        player.WaitUntil(() => StateOf("QM_Bag") == QuestState.Ready);
        player.WaitUntil(() => player.CanClick("btnNextTalk"));
    }
}
