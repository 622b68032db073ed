namespace ZV.Skill;

/// <summary>A rock comes down on the nearest enemy, or ahead of the caster.</summary>
public sealed class SKILL_Falling_Rock(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    public override void customPoint(SkillCustomPoint point)
    {
        if (Caster is not { } unit)
            return;

        _target_position =
            Enemy?.getPosition() ?? SkillWorld.AtGroundHeight(Position + unit.getDirection() * Property.AttackMaxDist);
        _StartFX(point.StringParam_1, _target_position);
        StartEffectAt(_target_position, [unit.getHandle()]);
    }
}
