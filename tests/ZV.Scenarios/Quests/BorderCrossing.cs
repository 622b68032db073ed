using ZV.Network;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// Steals into the other realm by a quest's portal, does what was asked, and comes home the same way.
/// </summary>
public sealed class BorderCrossing : Scenario
{
    private const string Card = "Over the Fence (Main)";
    private const float SpellSeconds = 5;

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
        Cross(player, "Teleport to the quest's location?", _ID_Map.WM_B_Grass_01);
        player.ClickText(Card);
        player.WaitUntil(() => StateOf("QM_Border") == QuestState.Achieve, seconds: 240);

        // The dead still reach for the hero.
        Cross(player, "Teleport back", _ID_Map.WM_Grass_01);
        player.ClickText(Card);
        player.AnswerQuest("Theirs are walking as well?", "BtnComplete");
        player.WaitUntil(() => HeroJournal.Current.Quests.StoryReached == 22);
    }

    private static void Cross(Player player, string question, _ID_Map map)
    {
        player.Confirm("portal", question);
        // A blow may end the spell that takes the hero there; one asks again then.
        for (
            player.Wait(SpellSeconds);
            MyHero is not null && !player.IsLoading && !Player.IsOn(map);
            player.Wait(SpellSeconds)
        )
        {
            player.ClickText(Card);
            player.Confirm(text: question);
        }
        player.WaitForMap(map);
        player.Wait(2);
        player.Picture("arrived");
    }
}
