/*
 * Wins an elite dungeon by auto battle, leaves a second run on arrival, and then idles through an
 * event dungeon until it is lost. Play runs these in order, and GiveUpAtOnce needs the dungeon
 * window open with its entry buttons usable, a state it also restores before returning. The win is
 * recognised by fixed texts on the result screen, and the loss by their absence.
 */
namespace ZV.Scenarios;

/// <summary>An elite dungeon is entered alone from its window and left to auto battle, which wins it, then given up; an event dungeon is lost on time by a hero who stands idle.</summary>
public sealed class EliteRun : Scenario
{
    /// <summary>
    /// Each of the three long waits in the event dungeon gets this limit in full, so together they
    /// may take up to 1,500 seconds.
    /// </summary>
    private const float LongestRunSeconds = 500;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 23);
        player.OpenHub();
        player.Click("Elite_Dungeon");
        player.Click("dungeonDifficultList3");
        Assert.False(player.CanClick("EnterButton_1") || player.CanClick("EnterButton_2"));
        player.Tap("dungeonDifficultList0", "window");
        var tickets = Holdings.Of(CurrencyType.EliteTickets);
        player.Tap("EnterButton_1");
        player.ProceedAnyway();

        player.WaitForMap(_ID_Map.WM_Elite_01);
        // The count was taken before entry, so exactly one ticket must have gone by the time the
        // map is reached.
        Assert.Equal(tickets - 1, Holdings.Of(CurrencyType.EliteTickets));
        player.WaitUntil(() => player.Sees("Dungeon List"), seconds: 180);
        player.Wait(6);
        player.Shot("result");
        Assert.True(player.Sees("Overgrown Vault") && player.Sees("2,600"));
        player.ClickText("Dungeon List");
        player.WaitForMap(_ID_Map.WM_Grass_01);
        player.WaitUntil(() => player.CanClick("EnterButton_2"));
        GiveUpAtOnce(player);
        player.Tap("objBackButton");
        player.Press(Key.Escape);
        player.Wait(1);

        player.OpenFromMenu("buttonEventDungeon");
        player.Wait(2);
        player.Shot("event");
        if (player.CanClick("btnPrev"))
            player.Click("btnPrev");
        player.Wait(1);
        player.Click("btnEnter");
        player.WaitUntil(
            () => World.Instance.getCurrentGameModeType() == GameMode.Type.Dungeon_Elite,
            LongestRunSeconds
        );
        // The mode can be set while the map is still loading, so the click on auto battle waits
        // for play itself.
        player.WaitUntil(() => World.Instance.NowPlaying && !player.IsLoading, LongestRunSeconds);
        player.Wait(1);
        player.Click("autoBattleButton");
        // Proves that the click switched auto battle off; a fighting hero might not lose on time.
        Assert.False(AutoPlay!.IsActiveBattleButton);
        player.WaitUntil(() => player.Sees("Leave"), LongestRunSeconds);
        player.Wait(8);
        player.Shot("event-lost");
        Assert.False(player.Sees("Dungeon List") || player.Sees("2,600"));
        player.LeaveResult();
    }

    /// <summary>While the run is still being counted in.</summary>
    private static void GiveUpAtOnce(Player player)
    {
        // Nothing is measured here: the exit is taken on arrival, and the test is that the way
        // back leads to a usable window.
        player.Click("EnterButton_1");
        player.WaitForMap(_ID_Map.WM_Elite_01);
        player.Click("btnExit");
        player.Confirm();
        player.WaitForText("Dungeon List");
        player.ClickText("Dungeon List");
        player.WaitForMap(_ID_Map.WM_Grass_01);
        player.WaitUntil(() => player.CanClick("EnterButton_2"));
    }
}
