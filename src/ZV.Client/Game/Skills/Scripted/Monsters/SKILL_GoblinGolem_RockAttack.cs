namespace ZV.Skill;

/// <summary>The goblins' golem rains rocks like any other.</summary>
public sealed class SKILL_GoblinGolem_RockAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_Golem_RockAttack(caster, casting_info, property);
