namespace ZV.Skill;

/// <summary>The chaos messenger's first sweep.</summary>
public sealed class SKILL_ChaosMessenger_Sweep01(UnitRef caster, CastingInfo casting_info, Property property)
    : SweepSkill(caster, casting_info, property);
