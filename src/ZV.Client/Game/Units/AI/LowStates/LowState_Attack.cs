/*
 * Ends the running skill, then counts and casts the reserved one, unless the unit is abnormal.
 */
namespace ZV.AI;

/// <summary>A monster casts its reserved skill.</summary>
public sealed class LowState_Attack() : CastingState(Type.Attack)
{
    public override void enter(Type prev_state)
    {
        Owner.finishSkill();
        if (IsAbnormal)
            return;

        Property.ReservedData_Skill.SkillData.UseCount++;
        CastReserved();
    }
}
