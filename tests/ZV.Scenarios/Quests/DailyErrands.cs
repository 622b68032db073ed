using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Looks at the daily quests, and chooses one for an automatic run.</summary>
public sealed class DailyErrands : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Account.Instance.CurrentHeroData.Level = 9;
        ContentsVersionController.Instance.UpdateOpenState(false);
        QuestServer.Errand(0, Shared.QuestState.Progress, count: 3);
        player.Wait(1);
        WorldScreen.Menu!.OpenMainMenu(WinID.QuestMenu, 0);
        player.Click("tabGrid/tabs1");
        player.WaitForText("Goblin Patrol");
        player.Wait(0.5f);
        player.Shot("daily");

        player.Click("autoProgressButton");
        player.Click("checkAutoProgressQuestButton");
        player.Wait(0.5f);
        Assert.False(player.CanClick("autoProgressStartButton"));
        player.Click("allQuestSelectBox");
        player.Wait(0.5f);
        player.Shot("run");
        player.Click("autoProgressStartButton");
        player.WaitUntil(() => World.Instance.AutoPlayManager.IsEnabledQuest());
    }
}
