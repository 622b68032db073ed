using ZV.Network;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// Reaches the smith with a finished quest while other rewards wait to be taken: those come first, then his.
/// </summary>
public sealed class RewardsInTurn : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 12);
        player.StandBefore("Smith");
        player.Click("btnTalk");
        player.AnswerQuest("My bellows wheeze", "BtnProgress");

        Finish("QS_Boars", "QD_Wolves", "QD_Goblins");
        player.WaitForText("Safe Roads");
        player.Click("btnTalk");
        player.Picture("waiting");
        player.Click("BtnComplete");
        player.WaitForText("Goblin Patrol");
        player.Click("BtnComplete");
        player.AnswerQuest("Thick and tough", "BtnComplete");
        player.WaitUntil(() => StateOf("QS_Boars") == QuestState.Completed);

        void Finish(params string[] quests)
        {
            foreach (var quest in quests)
                player.Receiver.SendQuestList(HeroJournal.Current.Quests.Achieve(Player.IdOf(quest)), []);
        }
    }
}
