namespace ZV.Skill;

/// <summary>The chaos messenger's second sweep.</summary>
public sealed class SKILL_ChaosMessenger_Sweep02(UnitRef caster, CastingInfo casting_info, Property property)
    : SweepSkill(caster, casting_info, property);
