using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// The connection is lost at the first step of a lesson, and at the next with the window that the lesson points into.
/// </summary>
public sealed class InterruptedLesson : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 3);
        player.SkipStoryTo("QM_Bag");
        player.Wait(1);
        player.ClickText("Better Arms (Main)");
        player.AnswerQuest("", "BtnProgress");
        LostConnection.Lose(player);
        Assert.True(player.Sees("Everything you find ends up in there."));
        player.Click("UIPrefab_Tutorial_item_Circle");
        player.WaitUntil(() => player.CanClick("UIPrefab_Tutorial_item_Ractangle_01"));

        LostConnection.Lose(player);
        player.Click("BtnComplete");
        player.WaitUntil(() => StateOf("QM_Bag") is null or QuestState.Completed);
    }
}
