/*
 * Jumps along the story with SkipStoryTo and plays only the chosen quests, each taken up by Take
 * and then finished in its own way. Waits on the quest's state mark the end of a stage, so the
 * next jump does not come too early.
 */
using ZV.Network;
using static ZV.Scenarios.FightSteps;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// The story's cards lead to the second class, to the ranger on the moor and through an elite dungeon. A boss that it
/// asks for is back.
/// </summary>
public sealed class MoorRoad : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 31);
        player.SkipStoryTo("QM_Tusker");
        // The boss is noted as dead for an hour before the quest that asks for it starts, so that
        // its return can be checked on the moor further down.
        BossReturns.NoteDeath((_ID_Monster)Player.IdOf("M_Boss_Tusker"), respawnSeconds: 3600);
        Server.ReqQuestStart(QuestType.Main, Player.IdOf("QM_Tusker"), (_, _, _) => { });
        player.Wait(1);

        player.SkipStoryTo("QM_Tome");
        // The book must be in the bag before Take follows the card for the second time.
        player.Receive(Player.IdOf("Material_2ndClassBook_01"), 1);
        Take(player, "Two Paths", "Well, open it!");
        // The click lands a fifth of the screen's width to the left of the illustration's point,
        // 256 pixels on a screen 1280 wide.
        player.ClickAt(player.PointOf("tex_Select_Illust") - Vector2.UnitX * Screen.Width * 0.2f);
        player.WaitUntil(() => player.CanClick("obj_Btn_RunChange"));
        player.Wait(0.5f);
        player.Click("obj_Btn_RunChange");
        player.WaitUntil(() => StateOf("QM_Tome") == QuestState.Achieve);
        player.Wait(5);

        player.SkipStoryTo("QM_Ranger");
        Take(player, "The Other Fire", "Silver from the moor?");
        player.AnswerQuest("Tell her that I waved twice", "BtnComplete", "ranger");
        player.WaitUntil(() => StateOf("QM_Brutes") == QuestState.Ready);
        player.Await("Old Tusker");

        player.TravelTo(_ID_Map.WM_Grass_01);
        player.SkipStoryTo("QM_Furnace");
        Take(player, "Where Bells Are Cast", "I have thought about that bell.");
        player.Tap("EnterButton_1");
        player.ProceedAnyway();
        player.WaitForMap(_ID_Map.WM_Elite_02);
        HoldStill();
        player.Wait(2);
        player.ClickText("Where Bells Are Cast (Main)");
        player.Wait(0.5f);
        // The click on the card must switch on automatic dungeon battle, and reaching the goal
        // must switch it off again.
        Assert.True(AutoPlay!.IsEnableDungeonBattle);
        player.WaitUntil(() => StateOf("QM_Furnace") == QuestState.Achieve, seconds: 400);
        Assert.False(AutoPlay.IsEnableDungeonBattle);
        player.WaitForText("Dungeon List");
        player.Wait(6);
    }

    /// <summary>Accepts a quest, and follows its card to whatever it asks for.</summary>
    private static void Take(Player player, string title, string line)
    {
        // The card is clicked twice: first to reach the talk in which the quest is accepted, then
        // to set out for its goal. The title serves both as the card's text, "Two Paths (Main)"
        // for example, and as the name of the shot.
        player.Wait(1);
        player.ClickText($"{title} (Main)");
        player.AnswerQuest(line, "BtnProgress");
        player.Wait(1);
        player.ClickText($"{title} (Main)");
        player.Wait(2);
        player.Shot(title);
    }
}
