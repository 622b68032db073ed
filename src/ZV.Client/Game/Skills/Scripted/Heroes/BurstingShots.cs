/*
 * Lets a projectile set off the skill's effect 1 when it stops, on top of what the base collision
 * does. The sealed classes add no behaviour and only give the shared one their own type names.
 */
namespace ZV.Skill;

/// <summary>A projectile that also starts the skill's second effect where it stops.</summary>
public abstract class BurstingShot(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    public override bool collisionProjectile(CollisionData collision_data)
    {
        var stops = base.collisionProjectile(collision_data);
        // The base call has to come first, as its result tells whether the projectile stops. One
        // that flies on after a hit does not burst there, so effect 1 waits for the final
        // collision.
        if (stops)
            startEffect(1);
        return stops;
    }
}

public sealed class SKILL_Ice_Lance(UnitRef caster, CastingInfo casting_info, Property property)
    : BurstingShot(caster, casting_info, property);

public sealed class SKILL_ConcentrateWind_II(UnitRef caster, CastingInfo casting_info, Property property)
    : BurstingShot(caster, casting_info, property);

public sealed class SKILL_Concentrate_I(UnitRef caster, CastingInfo casting_info, Property property)
    : BurstingShot(caster, casting_info, property);

public sealed class SKILL_Subdue_I(UnitRef caster, CastingInfo casting_info, Property property)
    : BurstingShot(caster, casting_info, property);

public sealed class SKILL_Subdue_II(UnitRef caster, CastingInfo casting_info, Property property)
    : BurstingShot(caster, casting_info, property);
