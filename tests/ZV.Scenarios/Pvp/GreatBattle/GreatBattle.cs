/*
 * Follows the great battle through its screens: the entry window, the fight, the status list, the
 * result and the way out. The entry goes by clicks, and from Send_EnterHeadBattle on the messages
 * are fed in by hand. The two guardians must be in the sector before the board gives their health,
 * and the rank lines built once by Rank serve both the board and the result. Leaving is tried
 * first without success and then for good.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.Scenarios;

/// <summary>The great battle from its window through its status to its result.</summary>
public sealed class GreatBattle : PvpScenario
{
    private const byte Battle = (byte)DesignMapType.MT_GreatBattle;
    private const int FullHP = 500_000;

    protected override void Fight(Player player)
    {
        OpenBattle("HeadBattle");
        player.Picture("great-entry", "Join the Battle");
        player.Click("scoreInfoButton");
        player.Picture("great-scoring", "Rank 5");
        player.Click("btnClose");
        Search("enterButton", WinID.HeadBattle);

        StartAt(0, -30);
        Receiver.Send_EnterHeadBattle("", 0, 0, Battle, MyIdx, MyUnit);
        Arrive<GameMode.HeadBattle>();
        // One level above the present one, so there is a rise to show whatever level the hero has.
        Logic.Heroes.heroLevelup(MyUnit, MyHero!.GetOriginalLevel() + 1, isShowFX: true);
        player.WaitUntil(() => player.Find("textureLevelup_img_1") is not null);
        Receiver.Send_EnterSector_MonsterList([
            ServerSteps.MonsterCalled("Verere Guardian", 601, new(0, 0, -21), FullHP),
            ServerSteps.MonsterCalled("Zivaradi Guardian", 602, new(0, 0, 21), FullHP),
        ]);
        Meet(Ally, AllianceType.Verere);
        Meet(Enemy, AllianceType.Zivaradi);
        GreatBattle_Board_Rank[] ranks = [Rank(1, MyUnit, 4), Rank(2, Ally, 4), Rank(3, Enemy, 2)];
        // The health is sent as plain figures and shown as shares of FullHP: 400,000 of 500,000
        // gives 80.00%, and 125,000 gives 25.00%.
        Receiver.Res_GreatBattle_Board(
            GreatBattle_ModeState.Start,
            600,
            [new() { First = 601, Second = 400_000 }, new() { First = 602, Second = 125_000 }],
            FullHP,
            [.. ranks]
        );
        Receiver.Sync_GreatBattle_TargetKill(Enemy, MyUnit, []);
        player.Wait(2);
        player.Picture("great-battle", "80.00%", "25.00%");
        player.Click("exitButton");
        player.WaitForText("Leave the Great Battle?");
        player.ClickText("No");

        player.Click("openWinStateButton");
        player.Picture("great-status", "Guard kills");
        var lines = WorldScreen.TopWindow!.GetComponentInChildren<UIReuseGrid>()!.GetAllCellData();
        // Places 1 and 2 were sent, but both lines must read rank 1, as hero and ally have the
        // same 4 kills, 1 assist and 2 guards. The enemy, on the other team, has no line in this
        // list.
        Assert.Equal(
            [1, 1],
            lines.Cast<HeadBattleStateReuseItemCellData>().Select(line => line.RankingResultData.Rank)
        );
        player.Click("closeButton");

        // The hero is dead when the battle stops, so the result has to open over a corpse too.
        Die();
        Receiver.Sync_ModeState(Battle, (byte)GreatBattle_ModeState.Stop, 5);
        var gold = CostSets.Of(CurrencyType.Gold, 5000);
        Receiver.Res_GreatBattle_Result(
            "a",
            (byte)GCT_Win,
            412,
            [],
            ranks[0].Point,
            [.. ranks],
            2500,
            500,
            [gold],
            500,
            new(),
            true
        );
        player.WaitForText("The field is ours.");
        // The result plays in steps that a click moves on. Clicking goes on until the skip button
        // is there, but six times at most, so a button that never comes cannot hold the scenario
        // here for good.
        for (var click = 0; click < 6 && player.Find("objSkipAniButton") is null; click++)
        {
            player.ClickAt(new(640, 110));
            player.Wait(0.5f);
        }
        player.Picture("great-result", "2,500", "Volunteer Reward");
        player.ClickText("Players");
        // Kills and assists share one column: 4 kills and 1 assist read as 4/1.
        player.Picture("great-players", "4/1");

        // Whoever was leaving as the connection went can leave again.
        LeaveInVain(() => player.Click("objExitButton"));
        LeaveBy("objExitButton");
    }

    /// <summary>
    /// Builds a line of the ranking. The enemy's unit goes to team B and the others to team A, and
    /// as lines differ in points only by their kills, equal kills mean a tie.
    /// </summary>
    private static GreatBattle_Board_Rank Rank(byte place, int unit, short kills) =>
        new()
        {
            Rank = place,
            TeamCode = unit == Enemy ? TeamCode._B : TeamCode._A,
            UnitIDX = unit,
            HeroZParamID = (int)_ID_Hero.H_Warrior,
            HeroName = $"Hero{unit}",
            Point = new()
            {
                UnitIDX = unit,
                PlayerKill = kills,
                PlayerAssist = 1,
                NpcKill = 2,
            },
        };
}
