using ZV.UI;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Looks at the daily and repeatable quests, starts an automatic run of some, and stops it.</summary>
public sealed class DailyErrands : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        ReachLevel(30);
        foreach (var quest in new[] { "QD_A_Goblins", "QD_A_Wolves", "QD_A_Skeletons", "QR_A_Spiders" })
            player.ReceiveQuest(quest, Shared.QuestState.Progress, count: 3);
        player.OpenFromMenu("buttonQuest");
        player.Click("tabGrid/tabs1");
        player.WaitForText("Goblin Patrol");
        player.Picture("daily");
        player.Click("tabGrid/tabs2");
        player.WaitForText("Webs Without End");
        player.Picture("repeat");
        player.Click("tabGrid/tabs3");
        player.Picture("event");

        player.Click("tabGrid/tabs1");
        player.Click("autoProgressButton");
        player.Click("allQuestSelectBox");
        player.Wait(0.5f);
        Assert.False(player.CanClick("autoProgressStartButton"));
        player.Click("checkAutoProgressQuestButton");
        player.Picture("run");
        player.Click("autoProgressStartButton");
        player.WaitUntil(() => World.Instance.AutoPlayManager.IsEnabledQuest());
        player.Wait(2);

        player.OpenFromMenu("buttonQuest");
        player.Click("autoProgressButton");
        player.Picture("running");
        player.Click("autoProgressStopButton");
        player.WaitUntil(() => !World.Instance.AutoPlayManager.IsEnabledQuest());
    }
}
