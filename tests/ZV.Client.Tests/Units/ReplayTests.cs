/*
 * Checks how a remote hero is moved from timed records that arrive over the network. The
 * constructor spawns that hero and makes a Replay its synchronizer; records go in through receive
 * and are played after a delay, as the clock runs. One test creates them with a second hero's
 * sender, the others write them by hand with chosen times. Records wait in the replay, which lets
 * it look ahead, catch up after a stall and drop them on death.
 */
using Shared;
using ZV.Network.Synchronizer;
using State = ZV.UnitState.Type;

namespace ZV.Tests;

public sealed class ReplayTests : UnitTest
{
    /// <summary>
    /// How far playback lags behind a record's time. It has to agree with the replay's own delay,
    /// because the jump test waits just past it.
    /// </summary>
    private const float Delay = 0.3f;

    private readonly Hero _remote;
    private readonly Replay _replay;

    public ReplayTests()
    {
        _remote = SpawnHero(At(0, 0));
        _replay = new Replay(new UnitRef(_remote), () => Time.Now);
        _remote.setSynchronizer(_replay);
    }

    [Fact]
    public void WhatOneHeroSendsAnotherReplaysToTheSamePlace()
    {
        // Whatever the sending hero passes to the network goes through Relay straight into
        // _replay. The sending hero itself never walks; the places are given in the calls.
        Network.Interface.register<Network.IGameSender>(new Relay(_replay));
        var mine = Creator.createReplay(new UnitRef(SpawnHero(At(0, 30))));
        mine.send(DataType.Hero_MoveStart, Time.Now, At(0, 0), Vector3.Right, State.Move);
        for (var step = 1; step <= 10; step++)
        {
            Host.Run(0.2f);
            mine.send(
                step < 10 ? DataType.Hero_Move : DataType.Hero_MoveStop,
                Time.Now,
                At(step, 0),
                Vector3.Right,
                State.Move
            );
        }

        // It runs half a second behind: the delay, and one record to move towards.
        Assert.Equal(State.Move, _remote.getStateType());
        // The hero covers 1 metre in 0.2 seconds, or 5 per second, so half a second behind 10 is
        // 7.5.
        AssertNear(At(7.5f, 0), _remote.getPosition(), 0.3f);
        Host.Run(1);
        AssertNear(At(10, 0), _remote.getPosition());
        AssertNear(Vector3.Right, _remote.getDirection());
        Assert.Equal(State.Idle, _remote.getStateType());
    }

    [Fact]
    public void RecordsHeldUpByAStallAreCaughtUpAtOnce()
    {
        // The newest record is 4 seconds old, long past its delay, so a few frames must bring the
        // hero to the last place instead of replaying the walk at its pace.
        var start = Time.Now - 5;
        _replay.receive(DataType.Hero_MoveStart, new SyncMoveStart { Time = start });
        for (var step = 1; step <= 5; step++)
            _replay.receive(
                DataType.Hero_Move,
                new SyncMove
                {
                    Time = start + step * 0.2f,
                    Z = step,
                    State = (byte)State.Move,
                }
            );
        Host.Step(4);
        AssertNear(At(0, 5), _remote.getPosition());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void AJumpIsARunningOneIfTheHeroMovesBeforeItLands(float z, bool running)
    {
        _replay.receive(DataType.Hero_JumpStart, new SyncJumpStart { Time = Time.Now });
        // At 0.35 seconds the jump has begun, but this move is not due until 0.5. The replay
        // therefore has to look ahead in its waiting records, and only as far as the landing: the
        // move to 9 comes later and must not make it a running jump.
        _replay.receive(DataType.Hero_Move, new SyncMove { Time = Time.Now + 0.2f, Z = z });
        _replay.receive(DataType.Hero_JumpStop, new SyncJumpStop { Time = Time.Now + 0.25f });
        _replay.receive(DataType.Hero_Move, new SyncMove { Time = Time.Now + 0.3f, Z = 9 });
        Host.Run(Delay + 0.05f);
        Assert.Equal((State.Jump, running), (_remote.getStateType(), _remote.getMoveAgent()!.isRemoteRunJumping()));
    }

    [Fact]
    public void AnApproachWalksThePathAndASkillSlidesToItsStart()
    {
        _replay.receive(DataType.Hero_Prepare, new SyncPrepare { X = 17 });
        // Only the destination is sent, so the replay has to find the path from 17 to 23 itself.
        // The state stays Approach even after the arrival.
        _replay.receive(DataType.Hero_ApproachStart, new SyncApproachStart { Time = Time.Now, Dest_X = 23 });
        Host.Run(4);
        Assert.Equal(State.Approach, _remote.getStateType());
        AssertNear(At(23, 0), _remote.getPosition(), 0.2f);

        _replay.receive(
            DataType.Skill_Start_Simple,
            new HeroSkillStartData_Simple
            {
                Time = Time.Now,
                SkillZParamID = (int)SkillNamed("Dummy_Bite"),
                X = 25,
                Z = 1,
            }
        );
        Host.Run(1);
        AssertNear(At(25, 1), _remote.getPosition());
    }

    [Fact]
    public void DeathDropsWhatWasStillToBePlayed()
    {
        // The record would put the hero at x = 5 after the delay. Death comes first, and the
        // revival shows that the record is gone and not just held back.
        _replay.receive(DataType.Hero_Research_Normal, new SyncInteractionResearch { Time = Time.Now, X = 5 });
        _remote.makeCorpse();
        _remote.Revive();
        Host.Run(1);
        AssertNear(At(0, 0), _remote.getPosition());
    }

    /// <summary>
    /// Stands in for the network: it hands the three kinds of movement record to the other replay
    /// at once and ignores the unit index, as there is only one receiver.
    /// </summary>
    private sealed class Relay(Replay other) : Network.SilentGameSender
    {
        public override void Sync_HeroSyncData_MoveStart(int unit_idx, SyncMoveStart data) =>
            other.receive(DataType.Hero_MoveStart, data);

        public override void Sync_HeroSyncData_Move(int unit_idx, SyncMove data) =>
            other.receive(DataType.Hero_Move, data);

        public override void Sync_HeroSyncData_MoveStop(int unit_idx, SyncMoveStop data) =>
            other.receive(DataType.Hero_MoveStop, data);
    }
}
