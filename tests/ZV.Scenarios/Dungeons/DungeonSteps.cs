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

    /// <summary>Ends the run as the last monster's death would, and waits until the result has played.</summary>
    public static void WinDungeon(this Player player)
    {
        World.Instance.getGameMode<Dungeon_Single>()!.Finished(Dungeon_Single.OverReason.MonsterKill, 0);
        player.WaitUntil(() => player.CanClick("resultPane/btnExit"));
        player.Wait(7);
    }

    public static void LeaveResult(this Player player)
    {
        player.ClickText("Leave");
        player.WaitForMode<Field>();
    }
}
