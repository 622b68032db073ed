namespace ZV.Skill;

// These behave as their rows say. Having a class keeps a replacement skill from running another's.

public sealed class SKILL_RuptureBash(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property);

public sealed class SKILL_SubdueBrave(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property);

public sealed class SKILL_Freezing(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property);
