/*
 * Checks the rules of a great battle in which both heads stand close to the hero: notices, health,
 * points and the end. The messages are fed in by hand and in the order of the battle, from ready
 * through start and stop to the end. The heads are known by their unit ids, so they must have
 * entered the sector before a message speaks of them. The points are read from the mode itself and
 * compared with a sum worked out here.
 */
using Shared;

namespace ZV.Scenarios;

/// <summary>A great battle in which the enemy's head falls.</summary>
public sealed class GreatBattlePhases : PvpScenario
{
    private const byte Battle = (byte)DesignMapType.MT_GreatBattle;
    private const int OurHead = 601;
    private const int TheirHead = 602;
    private const int FullHP = 500_000;

    protected override void Fight(Player player)
    {
        Receiver.Send_EnterHeadBattle("", 0, 0, Battle, MyIdx, MyUnit);
        var battle = Arrive<GameMode.HeadBattle>();
        Receiver.Send_EnterSector_MonsterList([
            ServerSteps.MonsterCalled("Verere Guardian", OurHead, new(0, 0, -5), FullHP),
            ServerSteps.MonsterCalled("Zivaradi Guardian", TheirHead, new(0, 0, 5), FullHP),
        ]);
        Meet(Enemy, AllianceType.Zivaradi);
        // Their head is listed first, yet slot 0 must give the health of ours, so the heads are
        // sorted by side and not by their place in the message.
        Receiver.Res_GreatBattle_Board(
            GreatBattle_ModeState.Ready,
            15,
            [new() { First = TheirHead, Second = FullHP }, new() { First = OurHead, Second = 400_000 }],
            FullHP,
            []
        );
        Player.ExpectInFeed(T_SYSTEM_MESSAGE_GREATBATTLE_BEFORE_SHADOWSPAWN);
        Assert.Equal((400_000, FullHP), (battle.GetBossHP(0).CurrHP, battle.GetBossHP(1).CurrHP));
        player.Picture("start", "Hold the line, and let none of them reach me!");

        // The state belongs to another kind of map, so this battle must take no notice and go on.
        Receiver.Sync_ModeState(Battle + 1, (byte)GreatBattle_ModeState.Stop, 0);
        Assert.False(battle.IsGameEnd());
        // Starting with 121 seconds, the clock falls below 120 within the wait, which brings the
        // notice for 2 minutes.
        Receiver.Sync_ModeState(Battle, (byte)GreatBattle_ModeState.Start, 121);
        player.Wait(1.5f);
        Player.ExpectInFeed(T_MESSAGE_GREATBATTLE_TIMEREMAIN, 2);

        // A quarter of the health lies below the 30 percent mark, which sets off the notice for
        // 30.
        Receiver.Sync_ObjectHP(TheirHead, FullHP / 4, FullHP);
        Player.ExpectInFeed(T_MESSAGE_GREATBATTLE_BOSSHP_REMAIN, "Zivaradi Guardian", 30);
        battle.ChangeHp(new(UnitWith(TheirHead)!));
        Player.ExpectInFeed(T_MESSAGE_GREATBATTLE_ENEMY_HEAD_DANGER);
        // Twice what the head has: the points must count 500,000 and not 1,000,000.
        Receiver.Sync_GreateBattle_BossDamage(MyUnit, FullHP * 2);
        Receiver.Sync_GreatBattle_TargetKill(
            Enemy,
            MyUnit,
            [
                new()
                {
                    UnitIDX = MyUnit,
                    PlayerKill = 3,
                    NpcAssist = 1,
                },
            ]
        );
        // The sum is 30 for three kills, 8 for the assist on a guard and 500,000 / 10,000 = 50 for
        // the head, 88 in all.
        const int Kills = 3 * 10,
            GuardAssist = 8,
            HeadDamage = FullHP / 10_000; // A head takes no more than it has.
        Assert.Equal(
            Kills + GuardAssist + HeadDamage,
            Assert.Single(battle.GetPointDataTeamList(myTeam: true)).GetTotalPoint()
        );

        // The head must be down before the battle stops, as the notice of its fall is expected
        // after the stop.
        UnitWith(TheirHead)!.setHP(0);
        Receiver.Sync_ModeState(Battle, (byte)GreatBattle_ModeState.Stop, 5);
        Player.ExpectInFeed(T_MESSAGE_GREATBATTLE_BOSSDOWN, "Zivaradi Guardian");
        Assert.True(battle.IsGameEnd() && !Player.HasControl);
        Receiver.Res_GreatBattle_Result("a", (byte)GameClearType.GCT_Win, 60, [], new(), [], 0, 0, [], 0, new(), false);
        Receiver.Sync_ModeState(Battle, (byte)GreatBattle_ModeState.End, 5);
        player.WaitForText("The enemy is broken! The field is ours.");
    }
}
