/*
 * Drives a monster's straight charge as a small state machine that Step advances: aim during the
 * start animation, run during the loop animation, and finish in any other state. Aim fixes the
 * direction and end point that Charge then follows, so the run does not bend after a target that
 * moves aside.
 */
namespace ZV.Skill;

/// <summary>Takes aim, and charges until it hits its target, arrives or is stuck.</summary>
public sealed class SKILL_Cob_RushAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float Speed = 16;
    private const float Reach = 20;
    private const float RunAniSpeed = 1.6f;
    private const float ArrivalDist = 1;

    private Vector3 _targetPos;
    private Vector3 _targetDir;

    public override void startInstant()
    {
        base.startInstant();
        SetSpeed(Speed);
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start)
            Aim(unit);
        else if (_state == State.Instant_Loop)
            Charge(unit, elapsed_time);
        else
            forceFinish();
    }

    protected override void OnFinished(Unit unit) => Agent?.stop();

    private void Aim(Unit unit)
    {
        // Repeated until the start animation ends, so the aim keeps following the target; without
        // one, the caster's own facing serves.
        _targetDir = MainTarget is { } target ? (target.getPosition() - Position).Flat.Normalized : unit.getDirection();
        unit.setDirection(_targetDir);
        if (!IsAniFinished)
            return;

        _state = TryPlay(LoopAni, loop: true, RunAniSpeed) ? State.Instant_Loop : State.Instant_End;
        // Fixed once, 20 units ahead of the starting place, however near the target is.
        _targetPos = Position + _targetDir * Reach;
    }

    private void Charge(Unit unit, float elapsed)
    {
        Agent?.moveTo(_targetPos);
        unit.setDirection(_targetDir);
        var hit = Touches(MainTarget);
        if (hit)
            startEffect(0);
        // Leaving the loop state on a hit keeps effect 0 from being applied again on the next
        // step.
        if (hit || Vector3.Distance(Position, _targetPos) <= ArrivalDist || TickStandstill(elapsed))
            _state = State.Instant_End;
    }
}
