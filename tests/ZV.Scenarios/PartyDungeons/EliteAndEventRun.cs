/*
 * Sends one newcomer through three entries of an elite dungeon and one event dungeon, in a single
 * sequence held by Play. The first entry is won, and AssertGains compares the result screen with
 * gold and experience noted beforehand. GiveUpAtOnce and GiveUpInMidFight then each start from the
 * open dungeon window and wait until it is usable again, so they can follow one another. Only
 * after both does Play close the window and turn to the event dungeon.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// An elite dungeon is entered alone from its window and left to auto battle, which wins it, then given up; an event
/// dungeon is lost on time by a hero who stands idle.
/// </summary>
public sealed class EliteAndEventRun : Scenario
{
    /// <summary>
    /// Bounds the wait for the idle hero's defeat; the wait ends as soon as "Leave" shows.
    /// </summary>
    private const float LongestRunSeconds = 500;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 23);
        player.OpenHub();
        player.Click("Elite_Dungeon");
        player.Click("dungeonDifficultList3");
        // One usable button is enough to fail this, so the chosen difficulty must offer no way in
        // at all.
        Assert.False(player.CanClick("EnterButton_1") || player.CanClick("EnterButton_2"));
        player.Tap("dungeonDifficultList0", "window");
        // Tickets, gold and experience are noted before entry, because the later checks work on
        // differences.
        var tickets = Holdings.Of(CurrencyType.EliteTickets);
        var (gold, exp) = (Holdings.Gold, MyHeroData.Exp);
        player.Tap("EnterButton_1");
        player.ProceedAnyway();

        player.WaitForMap(_ID_Map.WM_Elite_01);
        Assert.Equal(tickets - 1, Holdings.Of(CurrencyType.EliteTickets));
        player.WaitForText("Dungeon List", seconds: 180);
        player.Wait(6);
        player.Shot("result");
        Assert.True(player.Sees("Overgrown Vault"));
        AssertGains(player, gold, exp);
        player.ClickText("Dungeon List");
        player.WaitForMap(_ID_Map.WM_Grass_01);
        // A usable entry button shows that the window is back, which the next helper relies on for
        // its first click.
        player.WaitUntil(() => player.CanClick("EnterButton_2"));
        GiveUpAtOnce(player);
        GiveUpInMidFight(player);
        player.Tap("objBackButton");
        player.GoBack();

        player.OpenFromMenu("buttonEventDungeon");
        player.Wait(2);
        player.Shot("event");
        if (player.CanClick("btnPrev"))
            player.Click("btnPrev");
        player.Wait(1);
        player.Click("btnEnter");
        player.WaitForMode<GameMode.Dungeon_Elite>();
        player.Wait(1);
        player.Click("autoBattleButton");
        // Auto battle is already on at arrival, so the click above turns it off; otherwise the
        // hero would fight instead of idling.
        Assert.False(AutoPlay!.IsActiveBattleButton);
        player.WaitForText("Leave", LongestRunSeconds);
        player.Wait(8);
        player.Shot("event-lost");
        Assert.False(player.Sees("Dungeon List") || player.Sees("2,600"));
        player.LeaveResult();
    }

    /// <summary>The result tells all that the run has brought.</summary>
    private static void AssertGains(Player player, int gold, int exp)
    {
        // With 1,000 gold before and 3,600 after, the screen must show 2,600 as Formats.Grouped
        // writes it.
        Assert.True(player.Sees(Formats.Grouped(Holdings.Gold - gold)), "gold");
        Assert.True(player.Sees(Formats.Grouped(MyHeroData.Exp - exp)), "experience");
    }

    private static void GiveUpInMidFight(Player player)
    {
        // Noted afresh, so that the gains of the earlier runs do not count towards this one.
        var (gold, exp) = (Holdings.Gold, MyHeroData.Exp);
        player.Click("EnterButton_1");
        player.WaitForMap(_ID_Map.WM_Elite_01);
        // Leaving only after gold has risen gives AssertGains a real amount to look for instead of
        // zero.
        player.WaitUntil(() => Holdings.Gold > gold, seconds: 60);
        player.Click("btnExit");
        player.Confirm();
        player.WaitForText("Dungeon List");
        player.Wait(6);
        player.Shot("given-up");
        AssertGains(player, gold, exp);
        player.ClickText("Dungeon List");
        player.WaitForMap(_ID_Map.WM_Grass_01);
        player.WaitUntil(() => player.CanClick("EnterButton_2"));
    }

    /// <summary>While the run is still being counted in.</summary>
    private static void GiveUpAtOnce(Player player)
    {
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
