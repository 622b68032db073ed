namespace ZV.Skill;

/// <summary>Seven pillars of fire on one spot.</summary>
public sealed class SKILL_Gargoyle_CallFire(UnitRef caster, CastingInfo casting_info, Property property)
    : GargoyleFire(caster, casting_info, property)
{
    protected override string DAMAGE_FX_NAME => "FX_Mon_Gargoyle_FirePillar";
    protected override int SKILL_EFF_APPLY_COUNT => 7;
}
