/*
 * Charges in a straight line through the target and damages units on the way. cast fixes the speed
 * and the centre, SetOff begins the run after the start animation, and Charge watches for its end.
 * Trample and the list of units already hit come from the base class.
 */
namespace ZV.Skill;

/// <summary>Charges at the target and on to the arena's edge.</summary>
public sealed class SKILL_IronJaw_Rush(UnitRef caster, CastingInfo casting_info, Property property)
    : TramplingSkill(caster, casting_info, property)
{
    private const float PHASE_1_SPEED = 20;
    private const float PHASE_2_SPEED = 40;
    private const float EdgeShareOfRadius = 0.1f;

    private float _rush_speed;
    private Vector3 _center;

    public override void cast()
    {
        base.cast();
        _rush_speed = InFirstPhase ? PHASE_1_SPEED : PHASE_2_SPEED;
        // Without a known centre, the edge is measured from where the cast began.
        _center = BossRoom.Center ?? Position;
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start && IsAniFinished)
            SetOff();
        else if (_state == State.Instant_Loop)
            Charge(unit, elapsed_time);
    }

    private void SetOff()
    {
        if (!TryPlay(LoopAni, loop: true, PHASE_1_SPEED / _rush_speed))
        {
            Enter(State.Instant_End, EndAni);
            return;
        }

        _state = State.Instant_Loop;
        stopRotate();
        // The run is a full arena diameter long, enough to reach the edge from anywhere inside.
        Run(ToTarget.Normalized * MAP_SIZE, _rush_speed);
    }

    private void Charge(Unit unit, float elapsed)
    {
        Trample(elapsed);
        // Goes on only while the boss moves, has not stalled and is clear of the edge. For a unit
        // radius of 2 the limit is 15 - 0.2 = 14.8 from the centre.
        if (
            IsMoving
            && !TickStandstill(elapsed)
            && Vector3.Distance(Position, _center) < MAP_SIZE / 2 - EdgeShareOfRadius * unit.getRadius()
        )
            return;

        Agent?.stop();
        Enter(State.Instant_End, EndAni);
        // Called directly rather than through Trample, so the last hit does not wait for the
        // interval.
        _damage();
    }
}
