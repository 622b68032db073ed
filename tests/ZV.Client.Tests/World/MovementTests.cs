/*
 * Covers how units move: walking, following, animated lunges, jumps, teleports and mounted flight.
 * The constructor gives the hero a MoveAgent with speed 4 and updates it each frame, so Host.Run
 * moves it; a test that needs exact steps calls update itself. Positions are compared on the test
 * world's mesh, and the teleport and flight tests use objects of their own instead of the shared
 * agent.
 */
using ZV.Network;

namespace ZV.Tests;

public sealed class MovementTests : WorldTest
{
    private readonly MoveAgent _agent;

    public MovementTests()
    {
        _agent = MoveAgentCreator.create(Radius, null, new(Hero), "Hero");
        _agent.setSpeed(4);
        // With avoidance off, other units do not push the agent aside, which keeps the distances
        // predictable.
        _agent.obstacleAvoidType(AvoidanceQuality.NoObstacleAvoidance);
        EachFrame(_agent.update);
    }

    [Fact]
    public void AWalkInADirectionEndsExactlyAtItsDistance()
    {
        Assert.False(_agent.moveToDir(Vector3.Zero, 5));
        _agent.moveToDir(Vector3.Right, 5);
        _agent.update(1);
        AssertNear(At(4, 0), _agent.getPosition());
        // At speed 4, half a second is worth 2, but just 1 of the 5 is left, so the walk must be
        // cut off at its end.
        _agent.update(0.5f);
        AssertNear(At(5, 0), _agent.getPosition(), 0.001f);
        Assert.Equal(MoveAgent.State.Staying, _agent.getState());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADestinationBehindAWallIsReached(bool byCorners)
    {
        Assert.True(byCorners ? _agent.moveFrom(_agent.calculatePath(At(25, 0))!) : _agent.moveTo(At(25, 0)));
        // Even a straight line of 25 takes 6.25 seconds at speed 4, so the agent must still be
        // walking after 6. The wall adds a detour that has to fit into the next 2.
        Host.Run(6);
        Assert.NotEqual(MoveAgent.State.Staying, _agent.getState());
        Host.Run(2);
        Assert.Equal(MoveAgent.State.Staying, _agent.getState());
        AssertNear(At(25, 0), _agent.getPosition(), 0.11f);
    }

    [Fact]
    public void PlacesFarFromTheMeshAreRefusedAndNearOnesPulledOntoIt()
    {
        // The mesh ends at about 50. A point at 70 is refused by moveTo and leaves warp without
        // effect, while one at 57 is pulled back to the edge.
        Assert.False(_agent.moveTo(At(70, 0)));
        _agent.warp(At(70, 0));
        AssertNear(At(0, 0), _agent.getPosition());
        _agent.warp(At(0, 57));
        AssertNear(At(0, 50), _agent.getPosition(), 0.6f);
    }

    [Fact]
    public void FollowingEndsWhenTheUnitsTouchOrTheTargetGoes()
    {
        var target = SpawnHero(At(0, 6));
        _agent.moveTo(new UnitRef(target));
        Host.Run(2);
        // The target stands at 6 and the follower halts at 5, one unit short, where the two bodies
        // touch.
        AssertNear(At(0, 5), _agent.getPosition());

        target.setPosition(At(0, 40));
        _agent.moveTo(new UnitRef(target));
        // The target is far away when it goes, so the agent stops because its target is lost and
        // not because it arrived.
        Units.disappear(target.getHandle());
        Host.Step(3);
        Assert.Equal(MoveAgent.State.Staying, _agent.getState());
    }

    /// <summary>
    /// The lunge covers 6 and the monster stands at 3. An ordinary monster is passed through unless
    /// the move collides and it is the main target; a raid boss stops the hero either way,
    /// somewhere between 1.3 and 2.1.
    /// </summary>
    [Theory]
    [InlineData("Dummy_Melee", false, false, 6, 6)]
    [InlineData("Dummy_Melee", true, false, 6, 6)]
    [InlineData("Dummy_Melee", true, true, 1.3f, 2.1f)]
    [InlineData("Dummy_Raid", false, false, 1.3f, 2.1f)]
    public void AnAnimatedMoveIsStoppedOnlyByItsTargetOrARaidBoss(
        string monster,
        bool collides,
        bool targeted,
        float least,
        float most
    )
    {
        // The clip moves its object 6 along Z in half a second; the direction given on start turns
        // that into a move along X.
        var lunge = Place<AniMoveData>(
            """
            <AniMoveData name="lunge">
              <ClipPlayer><clips><clip name="Take 001"><tracks>
                <track target="moveObject" property="Position" keys="0: 0 0 0; 0.5: 0 0 6"/>
              </tracks></clip></clips></ClipPlayer>
              <Node name="moveObject"/>
            </AniMoveData>
            """
        );
        var other = SpawnMonster(monster, At(3, 0));
        other.stopAI();
        other.setLayer("Monster");
        Hero.setDirection(Vector3.Right, immediate: true);
        Hero.setMainTargetUnit(targeted ? new(other) : null);
        EachFrame(_agent.lateUpdate);

        lunge.start(1, Vector3.Right);
        _agent.setAniMoveDirection(Vector3.Right);
        _agent.moveAniData(lunge, collides);
        Host.Run(1);
        Assert.InRange(_agent.getPosition().X, least - 0.01f, most + 0.01f);
        Assert.Equal(MoveAgent.State.Staying, _agent.getState());
    }

    [Fact]
    public void AJumpLiftsThePositionButNotTheAgent()
    {
        _agent.jump();
        // Power divided by upward deceleration is the time to the top of the jump, where the
        // height is greatest.
        Host.Run(Config.JumpPower / Config.JumpAccelUp);
        Assert.InRange(_agent.getPosition().Y, 1, 1.5f);
        Assert.Equal(0, _agent.getRawAgent()!.Transform.Position.Y);
        Host.Run(1);
        Assert.Equal((false, 0), (_agent.isNowJumping(), _agent.getPosition().Y));
    }

    /// <summary>
    /// After 5 seconds the teleport has ended by itself; after 0.1 it is stopped midway and the
    /// hero must stand at the starting point again.
    /// </summary>
    [Theory]
    [InlineData(5f, true)]
    [InlineData(0.1f, false)]
    public void ATeleportHidesTheHeroAndRestoresItHoweverItEnds(float seconds, bool arrives)
    {
        var mage = SpawnHero(At(0, 10));
        // Halving the speed first makes it differ from the unit's usual value, so the test notices
        // if the move restores a default instead of the speed it found.
        var speed = mage.getStat().getStat(STAT_MoveSpeed) / 2;
        mage.getStat().overriding(STAT_MoveSpeed, speed);
        var move = new SpecialMove_Teleport(new(mage), 0, 0);
        EachFrame(move.update);

        move.start();
        Assert.True(mage.HasUnitVisibleKey(UnitVisibleKey.SpecialMove_Teleport) && mage.isExcludedSearching());
        Host.Run(seconds);
        if (!arrives)
            move.stop();

        AssertNear(At(0, 10 + (arrives ? Config.SpecialMoveDist : 0)), mage.getPosition());
        Assert.False(mage.HasUnitVisibleKey(UnitVisibleKey.SpecialMove_Teleport) || mage.isExcludedSearching());
        Assert.Equal(
            (true, speed, UnitState.Type.Idle),
            (move.isFinished(), mage.getStat().getStat(STAT_MoveSpeed), mage.getStateType())
        );
    }

    [Fact]
    public void AfterADodgeThePaceIsItsOwnersToChange()
    {
        var mage = SpawnHero(At(0, 10));
        var (stat, move, receiver) = (mage.getStat(), new SpecialMove_Teleport(new(mage), 0, 0), new GameReceiver());
        Dodge(() => { });
        // The speed set during the dodge must survive its end; the value remembered at the start
        // may not overwrite it.
        Dodge(() => stat.setStat(STAT_MoveSpeed, 31_000));
        Assert.Equal(31_000, stat.getStat(STAT_MoveSpeed));

        // The server's word counts from then on, also when it comes during a dodge.
        Dodge(() =>
            receiver.Send_Stat_Sync_ToArea(mage.UnitIdx, [new() { StatType = (int)STAT_MoveSpeed, Value = 32_000 }])
        );
        // This local change has no visible effect: the server's 32,000 still applies after one
        // more dodge.
        stat.setStat(STAT_MoveSpeed, 33_000);
        Dodge(() => { });
        Assert.Equal(32_000, stat.getStat(STAT_MoveSpeed));

        // No frames run in between, so the dodge is still going on when the action is carried out
        // and ends through stop.
        void Dodge(Action meanwhile)
        {
            move.start();
            meanwhile();
            move.stop();
        }
    }

    [Fact]
    public void AFlightTakesOffFollowsItsRouteAndLandsOnce()
    {
        // "fast" is not a number, which brings in the fallback speed. The landing event at Z 60
        // fires 0.2 seconds late, about 2 further on, so the flight comes down near 70 and does
        // not reach the last point at 90.
        var route = Place<SplinePath>(
            """
            <SplinePath name="route">
              <SplinePointEvent name="a"><events><event eventType="SPEED" param="fast"/></events></SplinePointEvent>
              <SplinePointEvent name="b" pos="0 10 30" with="SplinePointRadiusForRandom"/>
              <SplinePointEvent name="c" pos="0 10 60"><events><event eventType="LANDING" delay="0.2"/></events></SplinePointEvent>
              <SplinePointEvent name="d" pos="0 10 90"/>
            </SplinePath>
            """
        );
        var flight = new SceneObject("Mount").AddComponent<SplinePointSteering>();
        var landings = 0;
        (flight.WhenFlyEnd, flight._is_calc_flight_total_time) = ((_, _) => landings++, true);
        flight.Init(route, null);
        flight.InitCurveMove();

        // Just short of the 4 seconds of take-off; the next 20 are more than the whole flight
        // needs, so a second landing would be counted.
        Host.Run(3.9f);
        Assert.Equal(SplinePointSteering.STATE.TAKE_OFF, flight.State);
        Host.Run(20);
        Assert.Equal((SplinePointSteering.STATE.NONE, 1), (flight.State, landings));

        // Four seconds of take-off, some seven at the fallback speed of 10, and six of landing.
        Assert.InRange(route.flightTotalTime, 16.5f, 18);
        Assert.InRange(flight.GetPosition().Z, 68, 76);
    }
}
