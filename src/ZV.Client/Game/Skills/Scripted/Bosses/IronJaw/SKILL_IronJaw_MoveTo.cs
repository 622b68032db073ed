/*
 * Picks a rush point at the start, then dashes there after the start animation and ends when the
 * movement stops. The path is measured in startInstant and used later by Step.
 */
namespace ZV.Skill;

/// <summary>Dashes to a rush point other than the one nearest to the target.</summary>
public sealed class SKILL_IronJaw_MoveTo(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    public const float MOVE_TIME = 0.63f;

    private Vector3 _way;

    public override void startInstant()
    {
        base.startInstant();
        Exclude(UnitExcludeKey.SKILL_IronJaw_MoveTo);
        var points = BossRoom.RushPoints;
        // A negative index means no point was chosen, and _way then stays zero.
        if (BossRoom.AwayFrom(points, TargetPosition) is >= 0 and var index)
            _way = points[index] - Position;
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start && IsAniFinished)
        {
            _state = TryPlay(LoopAni) ? State.Instant_Loop : State.Instant_End;
            if (_state == State.Instant_End)
                return;

            // Speed grows with distance, so each dash lasts 0.63 seconds: 12.6 units are covered
            // at 20 per second.
            Run(_way, _way.Length() / MOVE_TIME);
            unit.setDirection(_way);
        }
        else if (_state == State.Instant_Loop && !IsMoving)
        {
            RestoreSpeed();
            _state = State.Instant_End;
        }
    }
}
