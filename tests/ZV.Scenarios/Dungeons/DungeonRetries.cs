namespace ZV.Scenarios;

/// <summary>
/// The cave of ordeals is won by auto battle and played again until time runs out; a story run goes on to the next
/// difficulty, which repeats itself.
/// </summary>
public sealed class DungeonRetries : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Tap("Ordeal_Cave", "cave");
        player.EnterWithOneTicket();
        player.WaitUntil(() => player.Find("wigBoss") is not null, seconds: 120);
        player.Picture("boss");
        player.WaitForResult(seconds: 120);
        Assert.False(player.Find("spriteTimeOver")!.GetComponent<Sprite>()!.Enabled);
        Continue(player, "Play Again");
        Me.DungeonManager.RunTimer(1);
        player.WaitUntil(() => player.Find("textureResultText") is not null);
        player.Picture("defeat");
        player.Wait(7);
        player.Shot("time-over");
        Assert.True(player.Find("spriteTimeOver")!.GetComponent<Sprite>()!.Enabled);
        player.LeaveResult();

        player.Wait(2);
        if (!player.Sees("Story Dungeons"))
            player.OpenHub();

        player.Tap("Story_Dungeon", "story");
        player.EnterWithOneTicket();
        player.WinDungeon();
        Continue(player, "Next");
        player.Tap("btnAutoImg");
        if (player.CanClick("Button_1"))
            player.Confirm();

        Mode<GameMode.Dungeon_Single>()!.Finished(GameMode.Dungeon_Single.OverReason.MonsterKill, 0);
        player.WaitUntil(() => player.Find("labelAutoRepeat") is not null);
        player.Wait(3);
        player.Shot("repeat");
        Assert.True(player.Sees("Mossy Hollow : Hard"));
        player.WaitUntil(() => player.IsLoading);
    }

    private static void Continue(Player player, string button)
    {
        player.ClickText(button);
        player.WaitUntil(() => player.Find("resultPane") is null && player.IsInWorld);
        player.Wait(12);
    }
}
