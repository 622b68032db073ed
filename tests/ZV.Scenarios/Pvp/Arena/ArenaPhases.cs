/*
 * Feeds the client the messages of an arena match by hand and checks the arena mode after each, so
 * the match runs without an opponent who plays. The order counts: entering creates the mode and
 * the crown, meeting the others gives them units, and the progress states then withhold, grant and
 * take back control. The crown's holder is tracked by hero index, although the messages name
 * units. The nested sender stands in for a single request while a reconnection is tried.
 */
using Shared;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>An arena match in which the crown goes round.</summary>
public sealed class ArenaPhases : PvpScenario
{
    protected override void Fight(Player player)
    {
        Receiver.SendEnterArena("", 0, 0, 0, MyIdx, MyUnit, [Entry(MyIdx), Entry(Ally)], [Entry(Enemy)]);
        var arena = Arrive<GameMode.Arena>();
        var crown = (int)Standing<Gimmick_Crown>(1).GimmickID;
        Meet(Ally, AllianceType.Verere);
        Meet(Enemy, AllianceType.Zivaradi);
        Receiver.Send_Arena_PlayingInfo([
            new() { AllianceType = 2, ArenaHeroList = [new() { HIDX = Enemy, KillCount = 3 }] },
        ]);
        Assert.Equal(
            (3, Me.CurrentHeroTotalLevel),
            (Me.ArenaContainer.GetPlayerInfo(Enemy)!.Kill, arena.EnterPreviousLevel)
        );
        // The arena puts the hero on a calibrated level, while EnterPreviousLevel must still hold
        // the level from outside.
        Assert.Equal(SharedConstants.RVR_ARENA_CALIBRATE_LEVEL, MyHero!.getLevel());

        Receiver.Send_Arena_Progress_State(Arena_ModeState.EnterWaiting, 10);
        Receiver.Send_Arena_Progress_State(Arena_ModeState.PlanReadying, 5);
        player.Picture("countdown");
        Assert.True(arena.IsReadyGame && !Player.HasControl);
        Receiver.Send_Arena_Progress_State(Arena_ModeState.StartGameing, 300);
        player.Wait(0.5f);
        Assert.True(Player.HasControl);

        // Who comes back after a lost connection is told all anew, and has not healed.
        MyHero.setHP(7);
        Receiver.Send_Arena_PlayingInfo([]);
        Assert.Equal(7, MyHero.getHP());

        // The third case names unit 9999, which nobody here has, so the crown must stay with the
        // enemy from the second case; hasCrown is true for the own hero alone.
        foreach (var (unit, hero) in ((int, long)[])[(MyUnit, MyIdx), (Enemy, Enemy), (9999, Enemy)])
        {
            Receiver.Send_Gimmick_HitUpdate(1, crown, unit, 0, 0);
            Assert.Equal((hero, hero == MyIdx), (arena.CurrentCrownHeroIdx, arena.hasCrown()));
        }
        // Unit 0 stands for no holder, so the crown is free again.
        Receiver.Send_Gimmick_HitUpdate(1, crown, 0, 0, 100);
        Assert.Null(Me.ArenaContainer.GetCrownPlayerInfo());

        // The usual sender is kept and put back right after the call, as the later steps rely on
        // it.
        var offline = Interface.sender<IGameSender>();
        Interface.replace<IGameSender>(new AllyHoldsTheCrown());
        arena.OnReConnectedGameServer();
        Interface.replace<IGameSender>(offline);
        Assert.Equal(Ally, arena.CurrentCrownHeroIdx);
        Assert.True(UnitWith(Ally)!.HasBuff(_ID_Buff.BUFF_Arena_Crown));

        // After a lost connection the hero asks again to revive, which the server has done already.
        MyHero.makeCorpse();
        MyHero.RequestingRevive = true;
        // The answer is an error, and yet the corpse must rise, since the error only says there is
        // nothing left to revive.
        Receiver.ResRevivalHero(Error_Revival.FAILED_NOT_EXIST_DATA, MyHero.getPosition(), 0, 0);
        Assert.False(MyHero.isCorpse());

        Receiver.Sync_ObjectPosData([
            new()
            {
                ObjectIDX = MyUnit,
                PosX = 5,
                PosZ = 1,
            },
        ]);
        Assert.Equal(5, MyHero.getPosition().X, 0.1);

        Receiver.Send_Arena_Progress_State(Arena_ModeState.GameEnding, 10);
        Assert.True(arena.IsGameEnd && !Player.HasControl);
        // The second entry, GCT_NoGame, decides what is shown: the cancel notice is expected
        // although the first entry is a win.
        Receiver.Send_Arena_Result(
            "a",
            [new() { ClearType = (byte)GameClearType.GCT_Win }, new() { ClearType = (byte)GameClearType.GCT_NoGame }],
            0
        );
        player.WaitForText(T_MB_MODE_START_CANCEL.Text());
    }

    private sealed class AllyHoldsTheCrown : SilentGameSender
    {
        /// <summary>
        /// Answers within the call itself, so the crown has its new holder before
        /// OnReConnectedGameServer returns.
        /// </summary>
        public override void Req_SyncArena(Action<Arena_ModeState, int, int, int, int>? callback) =>
            callback?.Invoke(Arena_ModeState.StartGameing, 200, Ally, 5, 6);
    }
}
