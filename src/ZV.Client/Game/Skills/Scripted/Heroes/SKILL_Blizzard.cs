/*
 * Picks one spot at the custom point, moves the effect named by that point there and strikes it
 * along the caster's facing. The follow-up hook then starts effect 1 with the casting info and
 * exclusion list it receives.
 */
namespace ZV.Skill;

/// <summary>Both of the skill's effects on one spot.</summary>
public sealed class SKILL_Blizzard(UnitRef caster, CastingInfo casting_info, Property property)
    : GroundSkill(caster, casting_info, property)
{
    public override void customPoint(SkillCustomPoint point)
    {
        if (Caster is not { } unit)
            return;

        _target_position = ChooseSpot(unit, unit.getDirection());
        _GetFX(point.StringParam_1)?.setPosition(_target_position);
        Strike(_target_position, unit.getDirection());
    }

    protected override void _AddedSkillEffectProcess(CastingInfo casting_info, List<int> exept_unit_handle) =>
        startEffect(1, casting_info, exept_unit_handle);
}
