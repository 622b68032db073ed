/*
 * Gives casting steps a common way to cast and to end. A derived enter calls Cast or CastReserved,
 * and update reserves Idle as soon as the unit is in a state other than Skill, which also ends a
 * step whose cast never began.
 */
namespace ZV.AI;

/// <summary>A step that casts one skill and lasts until its animation is over.</summary>
public abstract class CastingState(LowState.Type type) : LowState(type)
{
    public override void update(float elapsed_time)
    {
        if (Owner.getStateType() != UnitState.Type.Skill)
            ReserveNext(Type.Idle);
    }

    /// <summary>Stops, and casts the reserved skill at the target.</summary>
    protected void CastReserved()
    {
        var (skill, position, direction) = Property.ReservedData_Skill;
        Agent?.stop();
        Cast(
            skill,
            CastingInfo.createForceTarget(Property.Owner, Property.TargetUnit ?? UnitRef.Null, position, direction)
        );
    }

    protected void Cast(Property.SkillData entry, CastingInfo casting)
    {
        var skill = Skill.Executor.execute(
            Property.Owner,
            casting,
            entry.ID,
            startCoolTime: true,
            stop_moving: true,
            Skill.Object.EffectProcessType.None,
            entry.AniIndex,
            (_, _) => entry.StartCooldown()
        );
        // Execution may yield no skill; then no finish message is posted and no effect type is
        // set.
        skill?.setFinishPointCallback(id =>
            MessageCenter.Instance.Post(this, new Message_FinishedSkill { SkillID = id })
        );
        // ControlType.None keeps the EffectProcessType.None passed above; Self maps to Self, and
        // the remaining control types map to Server.
        if (Property.ThisControlType != Property.ControlType.None)
            skill?.setEffectProcessType(
                Property.ThisControlType == Property.ControlType.Self
                    ? Skill.Object.EffectProcessType.Self
                    : Skill.Object.EffectProcessType.Server
            );
    }
}
