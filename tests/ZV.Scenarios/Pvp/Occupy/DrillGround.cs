/*
 * Plays the lesson on the drill ground from its quest to its reward. The story is skipped up to
 * the quest, which then leads into the lesson's own mode, and each step there is done by Follow.
 * One lost connection is thrown in before the first step to show that the lesson goes on.
 */
using ZV.GameMode;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>
/// A hero whose story has come that far walks to the drill ground, mends, captures, fires a catapult, loads it again
/// and is led home.
/// </summary>
public sealed class DrillGround : Scenario
{
    private const string Lesson = "QT_A_02008";

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 18);
        player.SkipStoryTo(Lesson);
        player.LeaveWorld();
        player.EnterWorld();
        player.Click("btn_window_touch");
        player.ClickText("Confirm");
        player.WaitUntil(() => StateOf(Lesson) == QuestState.Ready);
        player.ClickText("Straw Men, Real Stones (Main)");
        player.AnswerQuest("A boar is one thing.", "BtnProgress");
        player.Wait(1);
        // The same entry is clicked twice: first to hear and accept the quest, then to set out for
        // the drill ground.
        player.ClickText("Straw Men, Real Stones (Main)");
        player.WaitForMode<RVROccupyTutorial>();

        // A lost connection does not end the lesson.
        player.WaitUntil(() => player.CanClick("UIPrefab_Tutorial_item_Circle"), seconds: 30);
        LostConnection.Lose(player);
        Assert.True(player.Sees("That heap was our altar."));
        foreach (var step in (string[])["altar", "stable", "outpost", "board", "keep", "fire"])
            Follow(player, step);
        // Gives the stone time to be in the air for the picture.
        player.Wait(3);
        player.Shot("flight");
        foreach (var step in (string[])["back", "down", "carry", "load"])
            Follow(player, step);
        player.Click("BtnComplete");
        player.WaitUntil(() => StateOf(Lesson) == QuestState.Completed);
        player.Picture("done", T_DRILL_WAY_HOME.Text());
        player.WaitForMode<Field>();
    }

    /// <summary>
    /// Waits for the circle that marks the next target and clicks it. The step's name only labels
    /// the wait and the picture, so the order of the steps is set by the lesson and the lists must
    /// match it. The picture comes before the click, which moves the lesson on.
    /// </summary>
    private static void Follow(Player player, string step)
    {
        player.WaitUntil(() => player.CanClick("UIPrefab_Tutorial_item_Circle"), seconds: 30, step);
        player.Shot(step);
        player.Click("UIPrefab_Tutorial_item_Circle");
    }
}
