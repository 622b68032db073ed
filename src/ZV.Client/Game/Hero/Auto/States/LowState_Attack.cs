/*
 * Turns the owner to the target once, on entry and only if both are in the world, then checks each
 * frame and asks for Idle as soon as the owner is in any state but Skill.
 */
namespace ZV.Auto;

/// <summary>Faces the target, and waits for the skill to end.</summary>
public sealed class LowState_Attack() : LowState(Type.Attack)
{
    public override void enter(Type prev_state)
    {
        if (_property.Owner.InWorld() is { } owner && _property.TargetUnit.InWorld() is { } target)
            owner.setDirection(target.getPosition() - owner.getPosition(), immediate: true);
    }

    protected override void Step(Unit owner, float elapsed_time)
    {
        if (owner.getStateType() != UnitState.Type.Skill)
            _change_state(Type.Idle, false);
    }
}
