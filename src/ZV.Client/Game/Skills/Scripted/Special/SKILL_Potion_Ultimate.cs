/*
 * Leaves the potion's effect results empty while a server is in play, and lets the base class
 * calculate them when the game runs without one. The two sealed types add no behaviour.
 */
namespace ZV.Skill;

/// <summary>A potion whose effect only the server works out.</summary>
public class SKILL_Potion_Ultimate(UnitRef caster, CastingInfo casting_info, Property property)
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
        // The list is empty rather than null, so a caller can go through it.
        if (Main.PlayWithoutServer)
            base._calcEffectResult(caster, effect_index, casting_info, exept_unit_handles, out effect_result_list);
        else
            effect_result_list = [];
    }
}

public sealed class SKILL_Potion_Ultimate_1(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_Potion_Ultimate(caster, casting_info, property);

public sealed class SKILL_Potion_Ultimate_2(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_Potion_Ultimate(caster, casting_info, property);
