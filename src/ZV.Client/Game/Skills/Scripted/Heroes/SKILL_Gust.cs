/*
 * Strikes one spot at each custom point and computes the hits as pulls. The first point stores the
 * direction and spot, and later points reuse them. The second version starts effect 1 as a
 * follow-up.
 */
namespace ZV.Skill;

/// <summary>A whirlwind that pulls its victims to its centre. Every custom point strikes the same spot.</summary>
public class SKILL_Gust(UnitRef caster, CastingInfo casting_info, Property property)
    : GroundSkill(caster, casting_info, property)
{
    private Vector3? _fireDir;

    public override void customPoint(SkillCustomPoint point)
    {
        if (Caster is not { } unit)
            return;

        // The null test marks the first point. Without it, a caster who turned or moved between
        // points would shift the whirlwind.
        if (_fireDir is null)
        {
            _fireDir = unit.getDirection();
            _target_position = ChooseSpot(unit, _fireDir.Value);
        }
        Strike(_target_position, _fireDir.Value);
        _GetFX(point.StringParam_1)?.setPosition(_target_position);
    }

    /// <summary>
    /// Replaces the base calculation, so the victims and their pulls come from CalculatePulls.
    /// </summary>
    protected override void _calcEffectResult(
        UnitRef caster,
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handles,
        out List<SkillEffectResult> effect_result_list
    ) => effect_result_list = CalculatePulls(caster, effect_index, casting_info, exept_unit_handles);
}

/// <summary>A whirlwind with a second effect on each strike.</summary>
public sealed class SKILL_Gust_II(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_Gust(caster, casting_info, property)
{
    protected override void _AddedSkillEffectProcess(CastingInfo casting_info, List<int> exept_unit_handle) =>
        startEffect(1, casting_info, exept_unit_handle);
}
