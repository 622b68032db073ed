/*
 * Turns the caster to the target through the casting states, then moves it by a velocity that the
 * custom points control. "Jump" sets the velocity, _updateCasting applies it on each update, and
 * "Landing" clears it.
 */
namespace ZV.Skill;

/// <summary>Takes aim for the casting time, and leaps to just short of the target.</summary>
public sealed class SKILL_GodScrap_Guillotine(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float _jumpTime = 1;
    private const float StopShort = 1.8f;

    private Vector3 _velocity;

    public override void customPoint(SkillCustomPoint point)
    {
        if (point.StringParam_1 == "Jump")
        {
            // Fixed at take-off, so the leap does not follow the target. From 5 away the speed is
            // (5 - 1.8) / 1 = 3.2.
            _velocity = ToTarget.Normalized * Math.Abs(ToTarget.Length() - StopShort) / _jumpTime;
            Exclude(UnitExcludeKey.SKILL_GodScrap_Guillotine);
        }
        else if (point.StringParam_1 == "Landing")
        {
            _velocity = Vector3.Zero;
            Include();
        }
    }

    protected override void _updateCasting(float elapsed_time)
    {
        base._updateCasting(elapsed_time);
        if (_state is State.Casting_Start or State.Casting_Loop)
            FaceTarget();
        else if (_velocity != Vector3.Zero)
            MoveBy(_velocity * elapsed_time);
    }
}
