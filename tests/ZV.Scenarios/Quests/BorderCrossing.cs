using ZV.Network;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Steals into the other realm by a quest's portal, does what was asked, and comes home the same way, by itself.</summary>
public sealed class BorderCrossing : Scenario
{
    private const string Card = "Over the Fence (Main)";

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 30);
        player.SkipStoryTo("QM_Border");
        player.WaitUntil(() => StateOf("QM_Border") == QuestState.Ready);
        player.Wait(1);
        player.ClickText(Card);
        player.AnswerQuest("say that the bell is ours", "BtnProgress");
        player.Wait(2);

        player.ClickText(Card);
        player.Agree("Teleport to the quest's location?", "portal");
        player.WaitForMap(_ID_Map.WM_B_Grass_01);
        player.Wait(2);
        player.Picture("arrived");
        AutoPlay!.SetAutoAccept(true);
        player.ClickText(Card);
        player.WaitUntil(() => player.Sees("Teleport back"), seconds: 240);
        player.WaitUntil(() => !player.IsLoading && IsOn(_ID_Map.WM_Grass_01), seconds: 120);
        player.AnswerQuest("Theirs are walking as well?", "BtnComplete");
        player.WaitUntil(() => HeroJournal.Current.Quests.StoryReached == 22);
    }

    private static bool IsOn(_ID_Map map) => World.Instance.CurrentMapResourceID == (int)map;
}
