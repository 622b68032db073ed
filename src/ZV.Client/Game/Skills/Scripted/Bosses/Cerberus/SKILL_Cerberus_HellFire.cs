/*
 * Keeps the caster turned to its target until launchProjectile shoots the ball at the place where
 * the target then stands. The first collision does the rest: it starts the effect if someone is
 * hit, hands the burning circle to SKILL_Cerberus_FireField and finishes the skill.
 */
namespace ZV.Skill;

/// <summary>A fire ball that leaves a burning circle.</summary>
public sealed class SKILL_Cerberus_HellFire(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const string Ball = "PJT_Mon_Cerberus_HellFire";
    private const string FX_name = "FX_Mon_Cerberus_HellFire_Field";

    private bool _onceCheck;

    protected override bool ClearsReservation => true;

    public override void startInstant()
    {
        base.startInstant();
        Property.AlwaysRotateToTarget = true;
    }

    public override void launchProjectile(LaunchProjectileForSkill? launch_data)
    {
        // Comes before the early return, so the caster stops following its target even when no
        // ball is shot.
        Property.AlwaysRotateToTarget = false;
        if (Pinned is null || Caster is not { } unit)
            return;

        var start =
            Position
            + unit.getDirection() * Number("HellFireLaunchOffsetZ")
            + Vector3.Up * Number("HellFireLaunchOffsetY");
        Shoot(Ball, start, (TargetPosition - start).Normalized, TargetPosition, collisionProjectile);
    }

    public override bool collisionProjectile(CollisionData collision_data)
    {
        if (_onceCheck)
            return true;

        _onceCheck = true;
        var (struck, contact, radius) = (
            collision_data.Unit.InWorld(),
            collision_data.ContactPoint,
            Number("HellFireRadius")
        );
        collision_data.ThisProjectile.playEndFX(contact);
        // A direct hit counts, and so does a target that stands within the radius of the contact
        // point.
        if (struck is not null || InCircle(Pinned, contact, radius))
            startEffect(0);
        SKILL_Cerberus_FireField
            .Of(Caster)
            ?.CreateCircleField(struck?.getPosition() ?? contact, radius, Number("HellFireDuration"), FX_name);
        // The caster may have moved on to another skill while the ball was in the air, and that
        // one must not be finished.
        if (IsCurrentSkill)
            finishInstant();
        return true;
    }
}
