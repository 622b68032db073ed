using ZV.GameMode;

namespace ZV.Scenarios;

/// <summary>What every dungeon scenario does.</summary>
internal static class DungeonSteps
{
    public static void OpenHub(this Player player)
    {
        player.Wait(1);
        player.Click("buttonDungeon");
        player.WaitForText("Story Dungeons");
        player.Wait(1);
    }

    public static void BackToHub(this Player player)
    {
        player.Click("objBackButton");
        player.WaitForText("Story Dungeons");
        player.Wait(1);
    }

    public static void EnterWithOneTicket(this Player player)
    {
        player.Click("enterButton");
        player.Confirm();
        player.ProceedAnyway();
        player.WaitForMode<Dungeon_Single>();
        player.Wait(12);
    }

    /// <summary>Enters although the hero is weak for the place, if that is asked.</summary>
    public static void ProceedAnyway(this Player player)
    {
        if (player.Sees("Proceed"))
            player.ClickText("Proceed");
    }

    /// <summary>Waits until a dungeon for one that was asked for has begun.</summary>
    public static void WaitForRun(this Player player) =>
        player.WaitUntil(
            () => Mode<Dungeon_Single>() is { Started: true } && !player.IsLoading,
            Player.LoadingPatience
        );

    /// <summary>Waits until the result has played.</summary>
    /// <param name="seconds">How long the fight may still take.</param>
    public static void WaitForResult(this Player player, float seconds = 20)
    {
        player.WaitUntil(() => player.CanClick("resultPane/btnExit"), seconds);
        player.Wait(7);
    }

    /// <summary>Ends the run as the last monster's death would, and waits until the result has played.</summary>
    public static void WinDungeon(this Player player)
    {
        Mode<Dungeon_Single>()!.Finished(Dungeon_Single.OverReason.MonsterKill, 0);
        player.WaitForResult();
    }

    public static void LeaveResult(this Player player)
    {
        player.ClickText("Leave");
        player.WaitForMode<Field>();
    }
}
