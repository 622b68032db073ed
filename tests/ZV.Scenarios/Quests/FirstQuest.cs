using ZV.UI;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Plays the story's opening: a talk found in the journal, a hunt on auto-play, a tutorial and a new chapter.</summary>
public sealed class FirstQuest : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby(readyHeroes: false);
        player.CreateHero(_ID_Hero.H_Warrior, AllianceType.Verere);
        player.EnterWorld();
        MeetTheGuard(player);
        Hunt(player);
        LearnTheBag(player);

        player.ReceiveQuest("QM_A_0101004", Shared.QuestState.Ready);
        player.WaitForText("Something stirs under the moss");
        player.Wait(1);
        player.Picture("chapter");
        Assert.False(player.CanClick("buttonMainMenu"));
        player.WaitUntil(() => StateOf("QM_A_0101004") == QuestState.Ready && player.CanClick("buttonMainMenu"));
    }

    private static void MeetTheGuard(Player player)
    {
        player.ReceiveQuest("QM_A_0101001", Shared.QuestState.Ready);
        player.WaitUntil(() => player.Find("UIPrefab_NewbieGuide_Highlight_Line") != null);
        player.Picture("hint");
        player.OpenFromMenu("buttonQuest");
        player.Click("ItemA");
        player.WaitForText("The elder wants you");
        player.Picture("journal");
        Assert.False(player.CanClick("btnGiveUp"));

        player.Click("btnTrack");
        player.WaitForText("A traveller, and armed!");
        player.Picture("talk");
        player.AnswerQuest("A traveller, and armed!", "BtnProgress", "offer");
        player.ReceiveQuest("QM_A_0101001", Shared.QuestState.Achieve, count: 1);
        player.AnswerQuest("The elder sent you?", "BtnComplete", "complete");
        player.WaitUntil(() => StateOf("QM_A_0101001") == QuestState.Completed);
    }

    private static void Hunt(Player player)
    {
        player.ReceiveQuest("QM_A_0101002", Shared.QuestState.Ready);
        player.AnswerQuest("Sporelings, right up to the fence", "BtnProgress");
        player.ClickText("Defeat sporelings (0/5)");
        player.WaitUntil(() => StateOf("QM_A_0101002") == QuestState.Achieve, 180);
        player.Picture("hunted");
        player.AnswerQuest("Well done.", "BtnComplete");
        player.WaitUntil(() => StateOf("QM_A_0101002") == QuestState.Completed);
    }

    private static void LearnTheBag(Player player)
    {
        player.ReceiveQuest("QM_A_Bag", Shared.QuestState.Ready);
        player.AnswerQuest("Let me show you", "BtnProgress");
        foreach (var (step, spot) in new[] { "Circle", "Ractangle_01", "Ractangle_02" }.Index())
        {
            player.PointOf($"UIPrefab_Tutorial_item_{spot}");
            player.Picture($"tutorial-{step}");
            Assert.False(player.CanClick("MapOpenBtn"));
            player.Click($"UIPrefab_Tutorial_item_{spot}");
        }

        player.WaitForText("Touch any piece of gear");
        player.Picture("tutorial-bag");
        Assert.True(WorldScreen.Main!.IsActiveWindow(WinID.Bag));
        player.WaitUntil(() => !TutorialManager.Instance.IsStartTutorial);
        player.Click("objCloseButton");
        player.ReceiveQuest("QM_A_Bag", Shared.QuestState.Achieve, count: 4);
        player.Click("BtnComplete");
        player.WaitUntil(() => StateOf("QM_A_Bag") == QuestState.Completed);
    }
}
