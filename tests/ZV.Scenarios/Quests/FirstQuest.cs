using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Finds the first quest in the journal, lets the hero walk to its giver, accepts it and hands it in.</summary>
public sealed class FirstQuest : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        QuestServer.Story(0, Shared.QuestState.Ready);
        player.Wait(1);
        WorldScreen.Menu!.OpenMainMenu(WinID.QuestMenu, 0);
        player.Click("ItemA");
        player.WaitForText("The elder wants you");
        player.Wait(1);
        player.Shot("journal");
        Assert.False(player.CanClick("btnGiveUp"));

        player.Click("btnTrack");
        player.WaitForText("A traveller, and armed!");
        player.Wait(1);
        player.Shot("talk");
        player.Click("btnNextTalk");
        player.WaitUntil(() => player.CanClick("BtnProgress"));
        player.Wait(3);
        player.Shot("offer");
        player.Click("BtnProgress");
        player.Wait(1);
        QuestServer.Story(0, Shared.QuestState.Progress);
        player.Wait(1);
        QuestServer.Story(0, Shared.QuestState.Achieve, count: 1);

        player.WaitForText("The elder sent you?");
        player.Wait(1);
        player.Click("btnNextTalk");
        player.WaitUntil(() => player.CanClick("BtnComplete"));
        player.Wait(1);
        player.Shot("complete");
        player.Click("BtnComplete");
        player.WaitUntil(() => !TalkBoxManager.Instance.IsBoxOpenExceptBubbleType());
    }
}
