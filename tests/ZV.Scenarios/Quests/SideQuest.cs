using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Takes the smith's errand, finds it in his list, and gives it up.</summary>
public sealed class SideQuest : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 2);
        player.StandBefore("Smith");
        player.Click("btnTalk");
        player.AnswerQuest("My bellows wheeze", "BtnProgress");

        player.Click("btnTalk");
        player.Click("btnSkipTalk");
        player.Picture("list", "[Side] Leather for the Bellows");
        player.ClickText("[Side] Leather for the Bellows");
        player.Picture("progress", "bellows leak at every seam");
        Assert.False(player.CanClick("BtnComplete"));
        player.Click("UIPrefab_WinQuestInfo/btnClose");

        player.OpenFromMenu("buttonQuest");
        player.Tap("ItemB", "journal");
        player.Click("btnGiveUp");
        player.Confirm(text: "Abandon this quest?");
        player.WaitUntil(() => StateOf("QS_Boars") == QuestState.Ready);
    }
}
