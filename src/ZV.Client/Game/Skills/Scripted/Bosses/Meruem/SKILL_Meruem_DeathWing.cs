/*
 * Fires projectiles in a full circle on each launch and lets them pass through what they strike.
 * launchProjectile starts a ring and counts it, and collisionProjectile handles the hits, with
 * _damagedUnit shared by the whole ring.
 */
namespace ZV.Skill;

/// <summary>Rings of projectiles. Each ring hurts a unit once.</summary>
public sealed class SKILL_Meruem_DeathWing(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float FullTurn = 360;

    private readonly HashSet<Unit> _damagedUnit = [];
    private int _currentSkillCount;

    public override void launchProjectile(LaunchProjectileForSkill? launch_data)
    {
        // Emptied with each launch, so a unit hit by the last ring can be hit by the new one.
        _damagedUnit.Clear();
        if (launch_data is null || Pinned is null || Caster is not { } unit)
            return;

        var (count, offset, center) = (Number("DeathWingProjectileCount"), Number("DeathWingOffset"), unit.getCenter());
        for (var i = 0; i < count; i++)
        {
            // Spreads the ring evenly from the target direction: 8 projectiles stand 45 degrees
            // apart.
            var direction = Quaternion.Euler(0, i * FullTurn / count, 0) * unit.getTargetDirection();
            Shoot(
                launch_data.PrefabName,
                center,
                direction,
                Vector3.Zero,
                collisionProjectile,
                firstCheck: center + direction * offset
            );
        }
        _currentSkillCount++;
    }

    public override bool collisionProjectile(CollisionData collision_data) =>
        Pierce(
            collision_data,
            (projectile, struck) =>
            {
                // Add returns false for a unit already in the set, so a second projectile of the
                // ring does nothing to it.
                if (!_damagedUnit.Add(struck))
                    return;

                _target_position = projectile.getPosition();
                projectile.playEndFX(collision_data.ContactPoint);
                StartImpact(projectile, _casting_info.PinnedTarget, collision_data.ContactPoint);
            }
        );

    /// <summary>
    /// While there is a target, the base class is asked only once enough rings are out: with a use
    /// count of 3, from the second launch on. A skill cut short ends regardless.
    /// </summary>
    public override bool isFinished() =>
        IsCutShort
        || ((Pinned is null || _currentSkillCount + 1 >= Whole("DeathWingSkillUseCount")) && base.isFinished());
}
