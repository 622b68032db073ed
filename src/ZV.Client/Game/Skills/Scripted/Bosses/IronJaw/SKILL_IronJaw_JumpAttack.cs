/*
 * Leaps at the target in one straight run once the start animation is over. Step goes from
 * Instant_Start to Instant_Loop when the run begins, and to Instant_End when the movement stops.
 */
namespace ZV.Skill;

/// <summary>Leaps to where the target stands when the wind-up ends.</summary>
public sealed class SKILL_IronJaw_JumpAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float RUSH_SPEED = 20;

    private MoveAgent.CollidePriority _old_collide_priority;

    public override void startInstant()
    {
        base.startInstant();
        // Saved before it is lowered, because OnFinished puts this value back.
        _old_collide_priority = Agent?.getCollidePriorityType() ?? default;
        Agent?.collidePriority(MoveAgent.CollidePriority.Low);
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (_state == State.Instant_Start && IsAniFinished)
        {
            Exclude(UnitExcludeKey.SKILL_IronJaw_JumpAttack);
            stopRotate();
            _state = TryPlay(LoopAni) ? State.Instant_Loop : State.Instant_End;
            // ToTarget is read once here, so a target that moves after take-off is not followed.
            if (_state == State.Instant_Loop)
                Run(ToTarget, RUSH_SPEED);
        }
        else if (_state == State.Instant_Loop && !IsMoving)
        {
            Include();
            RestoreSpeed();
            Enter(State.Instant_End, EndAni);
        }
    }

    protected override void OnFinished(Unit unit) => Agent?.collidePriority(_old_collide_priority);
}
