/*
 * Stages a whole arena match by sending the server's notices in order: entry, start, crown, score,
 * end and result. Between them Fight uses the real window and buttons and checks what the screen
 * makes of each notice. Line builds the result rows, whose figures are chosen so that the expected
 * texts can be worked out. At the end the entry window is opened twice more to see the day's count
 * of wins.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.Scenarios;

/// <summary>From the arena's window through the claiming of the crown to the result.</summary>
public sealed class ArenaMatch : PvpScenario
{
    protected override void Fight(Player player)
    {
        OpenBattle("Arena_TeamBattle");
        player.Picture("arena-entry", "Won today");
        Search("enterButton", WinID.Arena);

        StartAt(0, -1.5f);
        Receiver.SendEnterArena("", 0, 0, 0, MyIdx, MyUnit, [Entry(MyIdx), Entry(Ally)], [Entry(Enemy), Entry(503)]);
        var arena = Arrive<GameMode.Arena>("arena-loading");
        // Looked up after arrival, because the crown's ID is taken from the gimmick standing on
        // the loaded map.
        var crown = (int)Standing<Gimmick_Crown>(1).GimmickID;
        Meet(Ally, AllianceType.Verere);
        Receiver.Send_Arena_Progress_State(Arena_ModeState.StartGameing, 300);
        Receiver.Send_Gimmick_HitUpdate(1, crown, 0, 0, 100);
        AutoPlay!.StopAll(true);
        player.Picture("arena-start");
        player.Click("UIPrefab_WigRVRStrategyButton/icon");
        player.Picture("arena-claiming", "Claiming");
        player.Wait(3);
        // Now the notice carries the hero's own unit where the first carried 0, and the crown
        // counts as claimed.
        Receiver.Send_Gimmick_HitUpdate(1, crown, MyUnit, 0, 0);
        Logic.Arena.Received_ArenaScore(1, 85);
        Assert.True(arena.hasCrown());
        // The clock began at 300 seconds, so a few seconds later it reads between 04:50 and 04:59,
        // which the shortened text matches.
        player.Picture("arena-crown", "85", "04:5");

        player.Click("exitButton");
        player.WaitForText("You will forfeit your rewards.");
        player.ClickText("No");
        // Answering "No" must leave the match running, or the notices that follow would reach a
        // finished one.
        Assert.False(arena.IsGameEnd);

        Receiver.Send_Arena_Progress_State(Arena_ModeState.GameEnding, 10);
        // The hero's 70 and the ally's 30 make up the team's 100, hence the "70%" expected on the
        // result.
        var own = Line(MyIdx, 70);
        (own.bMvp, own.isRecruitInvited, own.nRewardExp, own.WarPoint) = (true, true, 1500, 12);
        var level = Me.CurrentHeroTotalLevel;
        // Covers the first two level demands with one point to spare: demands of 100 and 150 would
        // give 251, and the hero must end two levels higher.
        own.nRewardBeyondExp = Design.GetAllData_BeyondLevel().Values.Take(2).Sum(row => row.DemandBeyondExp) + 1;
        Receiver.Send_Arena_Result(
            "a",
            [
                new()
                {
                    AllianceType = 1,
                    ClearType = (byte)GCT_Win,
                    Score = 100,
                    ArenaHeroList = [Line(Ally, 30), own],
                },
                new()
                {
                    AllianceType = 2,
                    ClearType = (byte)GCT_Lose,
                    Score = 64,
                    ArenaHeroList = [Line(Enemy, 64)],
                },
            ],
            245
        );
        player.Picture("arena-title");
        player.Wait(7);
        player.Picture("arena-result", "MVP Reward", "Volunteer Reward", "1,500", "70%");
        player.WaitUntil(() => MyHero!.GetOriginalLevel() == level + 2);
        player.ClickText("Players");
        player.Picture("arena-players", "Hero502");
        LeaveBy("exitBtn");

        OpenBattle("Arena_TeamBattle");
        player.WaitForText("1 so far");
        player.CloseAll();
        // Moving the host's date on by a day must bring the count from 1 back to 0; the window is
        // closed first so that it is opened anew.
        player.Host.StartDate += TimeSpan.FromDays(1);
        OpenBattle("Arena_TeamBattle");
        player.WaitForText("0 so far");
    }

    /// <summary>
    /// Kills follow from the score by whole division, so a score of 64 gives 6 kills.
    /// </summary>
    private static ArenaHeroResult Line(long heroIdx, short score) =>
        new()
        {
            HIDX = heroIdx,
            HeroZParamID = (int)_ID_Hero.H_Warrior,
            HeroName = $"Hero{heroIdx}",
            KillCount = (short)(score / 10),
            Score = score,
        };
}
