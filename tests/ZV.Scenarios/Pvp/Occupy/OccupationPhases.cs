/*
 * Joins an occupation war through messages fed in by hand, checks how the mode keeps scores,
 * gimmicks, roles and leaders, and sees it to a draw. The outpost and the catapult must stand
 * before messages name them by their index, and the heroes must be met before they can score. The
 * war's own Scores are sent back to it in several messages, so the lists keep what earlier steps
 * put in. Learn then enters the lesson, where the gimmicks answer to the client's own calls.
 */
using Shared;
using ZV.GameMode;

namespace ZV.Scenarios;

/// <summary>An occupation war joined late, from the first notice to the result; then the lesson in it.</summary>
public sealed class OccupationPhases : PvpScenario
{
    private const byte Ours = (byte)FactionGroupType.FGT_PC_1;

    protected override void Fight(Player player)
    {
        Receiver.SendEnterOccupy("", 0, 0, (byte)DesignMapType.MT_Occupy, MyIdx, MyUnit, Guild_Contents.None);
        var war = Arrive<RVROccupy>();
        var outpost = Standing<Gimmick_BasePoint>(1);
        var catapult = Standing<Gimmick_Catapult>(15);
        Meet(Ally, AllianceType.Verere);
        Player.ExpectInFeed(T_SYSTEM_MESSAGE_JOIN_BATTLEFIELD, "Hero501");
        Meet(Enemy, AllianceType.Zivaradi);
        // The first list is the own realm's and the second the enemy's, each in the order in which
        // its heroes came.
        Assert.Equal(
            [
                [MyUnit, Ally],
                [Enemy],
            ],
            war.Scores.Select(realm => realm.OccupyHeroList.ConvertAll(line => line.UnitIdx))
        );

        // Gimmick 99 does not stand on this map and must be passed over, so that the catapult
        // after it still gets its 2 stones.
        Receiver.Send_Occupy_PlayingInfo(
            ErrorResult.SUCCESS,
            [.. war.Scores],
            [
                new() { GimmickIdx = 99 },
                new()
                {
                    GimmickIdx = 15,
                    ZParamID = (int)catapult.GimmickID,
                    nHitPoint = 2,
                },
            ]
        );
        Assert.Equal(2, catapult.GetHitPoint());
        Receiver.Send_Occupy_Progress_State(Occupy_ModeState.SetLeaderDelay, 5);
        Receiver.Send_Occupy_Progress_State(Occupy_ModeState.PlanReadying, 5);
        Receiver.Send_Occupy_Progress_State(
            Occupy_ModeState.StartGameing,
            SharedConstants.RVR_OCCUPY_TIME_BATTLE - 500
        );
        // The message gives the time left, 500 seconds short of the full battle. The mode turns
        // this into time played, which passes 501 about a second later.
        player.WaitUntil(() => war.PlayedTime is > 501 and < 502);

        // Who comes back after a lost connection is told all anew, and neither it nor the others have healed.
        const int Latecomer = 503;
        MyHero!.setHP(7);
        Receiver.Send_Occupy_PlayingInfo(ErrorResult.SUCCESS, [.. war.Scores], []);
        Meet(Latecomer, AllianceType.Verere);
        // The hero keeps 7 HP although the playing info came again, and a hero met only after it
        // starts with the full 100.
        Assert.Equal((7, 100), (MyHero.getHP(), UnitWith(Latecomer)!.getHP()));

        Logic.RVROccupy.Req_OccupyRoleSelect(Occupy_Role.OR_Medic);
        player.WaitUntil(() => war.GetMyRoleType() == Occupy_Role.OR_Medic);

        Receiver.Send_KillAssistInfo(Ally, [MyUnit]);
        Receiver.Send_Obj_StateUpdate(1, (int)outpost.GimmickID, Ally, Ours, Obj_Handing_State.OCCUPY, 0);
        Receiver.SendDragonBloodPoint(Ours, 850);
        // The kill and the flag lift the ally to the head of the list, where the own hero stood
        // before.
        var best = war.Scores[0].OccupyHeroList[0];
        Assert.Equal(
            (Ally, 1, 1, 850),
            (best.UnitIdx, best.KillCount, best.FlagCount, war.Scores[0].TotalDragonBloodPoint)
        );
        Receiver.Send_Occupy_BombAttack(Ally, 15, (int)catapult.GimmickID, UnitWith(Enemy)!.getPosition());
        player.Picture("war");

        Receiver.Send_Occupy_Leader_Set(MyIdx, Ours);
        Receiver.Send_Occupy_Order(1, (int)outpost.GimmickID, Occupy_Order.OO_NBase_Allied);
        // Giving an order starts the leader's pause, so its ratio is at the full 1 right
        // afterwards.
        Assert.Equal((true, 1), (war.IsLeader(MyIdx), war.GetLeaderCooltimeByRatio()));
        // The request reaches the hero because he leads; turning it down leaves him leader until
        // the next message names the ally.
        Receiver.Send_Occupy_Leader_Require_ToLeader(Ally);
        player.Picture("request");
        player.ClickText(T_COMMON_NO.Text());
        Receiver.Send_Occupy_Leader_Set(Ally, Ours);
        Player.ExpectInFeed(T_RVR_LEADER_CHANGELEADER, "Hero501");

        Receiver.Send_Occupy_Progress_State(Occupy_ModeState.GameEnding, 5);
        Assert.True(!Player.HasControl && UnitWith(Enemy)!.isExcludedSearching());
        // Each realm carries its own outcome, so a draw has to be written into both.
        foreach (var realm in war.Scores)
            realm.ClearType = (byte)GameClearType.GCT_Draw;
        Receiver.Send_Occupy_Result("a", [.. war.Scores], 600, Guild_Contents.None);
        // A leader named after the result comes too late, and the ally must remain leader.
        Receiver.Send_Occupy_Leader_Set(MyIdx, Ours);
        Assert.True(war.IsGameEnd() && war.IsLeader(Ally));

        Learn(player);
    }

    /// <summary>
    /// Goes through the lesson's handling of altar and catapult without feeding in any results: the
    /// actions are called on the lesson and the gimmicks must change by themselves.
    /// </summary>
    private void Learn(Player player)
    {
        SendTo(_ID_Map.WM_RVRFIELD_01, GameMode.Type.RVROccupyTutorial);
        var lesson = Arrive<RVROccupyTutorial>();
        var altar = Standing<Gimmick_Alter>(6);
        var catapult = Standing<Gimmick_Catapult>(15);
        Assert.False(altar.IsTutorialTargetGimmick());
        // A gimmick becomes a target by its name. Registering the altar must leave the catapult
        // out.
        lesson.RegistTutorialGimmick(altar.GetGimmickName());
        Assert.True(altar.IsTutorialTargetGimmick() && !catapult.IsTutorialTargetGimmick());

        lesson.Obj_Handling_Action(6, (int)altar.GimmickID, Obj_Handing_Action.START, null);
        // The altar mends over time once the work has started, so its full durability is waited
        // for. The catapult is loaded in one go when its work is completed, so that is asserted at
        // once.
        player.WaitUntil(() => altar.GetHitPoint() == SharedConstants.RVR_OCCUPY_ALTAR_MAX_DURATION);
        lesson.Obj_Handling_Action(15, (int)catapult.GimmickID, Obj_Handing_Action.COMPLATE, null);
        Assert.Equal(SharedConstants.RVR_OCCUPY_CATAPULT_SUPPLY_COUNT, catapult.GetHitPoint());
        // Assert.True is the callback here, so a refused shot fails the scenario.
        Logic.RVROccupy.Req_Occupy_BombAttack(catapult, Vector3.Zero, Assert.True);
        player.Wait(4);
        Logic.RVROccupy.CloseCatapultMode();
        // The catapult must be empty after the shot, although it was loaded with the full supply.
        Assert.Equal(0, catapult.GetHitPoint());
    }
}
