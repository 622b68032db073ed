/*
 * Chooses a gathering point two units ahead of the caster as the skill starts, and computes its
 * hits as pulls through CalculatePulls.
 */
namespace ZV.Skill;

/// <summary>A blow that pulls its victims to a point in front of the caster.</summary>
public sealed class SKILL_Smash(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private const float FORWARD_DIST = 2;

    public override void startInstant()
    {
        if (Caster is { } unit)
        {
            var ahead = unit.getCenter() + unit.getDirection() * FORWARD_DIST;
            // If no walkable point is found near the spot ahead, the caster's own position is used
            // instead.
            if (!Utility.closestPointOnNavi(ahead, SkillWorld.GroundSearchDist, out _target_position))
                _target_position = unit.getPosition();
        }
        // Comes last so that whatever the base start triggers already finds _target_position set.
        base.startInstant();
    }

    protected override void _calcEffectResult(
        UnitRef caster,
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handles,
        out List<SkillEffectResult> effect_result_list
    ) => effect_result_list = CalculatePulls(caster, effect_index, casting_info, exept_unit_handles);
}
