/*
 * Supplies the shared gargoyle fire with its own effect name and an apply count of one.
 */
namespace ZV.Skill;

/// <summary>One great blast.</summary>
public sealed class SKILL_Gargoyle_HellFire(UnitRef caster, CastingInfo casting_info, Property property)
    : GargoyleFire(caster, casting_info, property)
{
    protected override string DAMAGE_FX_NAME => "FX_Mon_Gargoyle_HellFire";
    protected override int SKILL_EFF_APPLY_COUNT => 1;
}
