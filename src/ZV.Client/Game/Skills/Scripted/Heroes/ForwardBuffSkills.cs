/*
 * Lets the base work out the effect results, then writes the caster's current facing into the
 * buffs among them.
 */
namespace ZV.Skill;

/// <summary>A skill whose buffs take the caster's facing.</summary>
public abstract class ForwardBuffSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    protected override void _calcEffectResult(
        UnitRef caster,
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handles,
        out List<SkillEffectResult> effect_result_list
    )
    {
        base._calcEffectResult(caster, effect_index, casting_info, exept_unit_handles, out effect_result_list);
        // The base call has already filled the out list, so without a caster the results stand
        // unchanged.
        if (Caster is not { } unit)
            return;

        foreach (var result in effect_result_list)
            result.BuffData?.CustomDirection = unit.getDirection();
    }
}

public sealed class SKILL_AuthorityProof(UnitRef caster, CastingInfo casting_info, Property property)
    : ForwardBuffSkill(caster, casting_info, property);
