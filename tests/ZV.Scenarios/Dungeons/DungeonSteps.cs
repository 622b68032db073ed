using ZV.GameMode;

namespace ZV.Scenarios;

/// <summary>What every dungeon scenario does.</summary>
internal static class DungeonSteps
{
    private static GameMode.Type Mode => World.Instance.getCurrentGameModeType();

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
        if (player.Sees("Proceed"))
            player.ClickText("Proceed");
        player.WaitUntil(() => Mode == GameMode.Type.Dungeon_Single && !player.IsLoading);
        player.Wait(12);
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
        player.WaitUntil(() => Mode == GameMode.Type.Field && !player.IsLoading);
    }
}
