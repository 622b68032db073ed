/*
 * Launches a skill's projectiles and turns their impacts into effects. launchProjectile works out
 * start, direction and aim, and Launch hands them to ProjectileLauncher with collisionProjectile
 * as the callback. On a collision that method decides whether the projectile stops, and
 * StartImpact starts the effect whose index the projectile carries, aimed from the point of
 * contact.
 */
namespace ZV.Skill;

// Launching projectiles, and what their impacts start.
public partial class Object
{
    /// <summary>How far ahead a projectile without a target is aimed.</summary>
    protected const float FarAhead = 1000;

    /// <summary>
    /// What a projectile flies at. The bones of a model that is parked out of view are far from its unit.
    /// </summary>
    protected SceneObject? EnemyMark =>
        Enemy is not { } enemy ? null
        : enemy.IsInAndromeda() ? enemy.getRootObject()
        : enemy.getDummy(DummyBone.DummyBoneType.Damage).OrNull();

    public virtual void launchProjectile(LaunchProjectileForSkill? launch_data)
    {
        if (launch_data is not { PrefabName.Length: > 0 } || Caster is not { } unit)
            return;

        var start = _getProjectileStartPos(launch_data.BoneName, launch_data.Offset);
        var direction = unit.getDirection();
        var aim = start + direction * FarAhead;
        if (Enemy is not null)
        {
            // An enemy without a usable mark means no launch at all, rather than a shot straight
            // ahead.
            if (EnemyMark is not { } mark)
                return;

            aim = mark.Transform.Position;
            // Only an enemy in front turns the launch direction. Facing (0, 0, 1), an offset of
            // (3, 0, 4) gives a dot product of 4 and the direction (0.6, 0, 0.8); an offset of (0,
            // 0, -5) gives -5 and keeps the facing, though the aim is still the mark.
            if (Vector3.Dot(direction, aim - start) > 0)
                direction = (aim - start).Normalized;
        }
        Launch(launch_data, start, direction, aim)?.IgnoreEffectIndex = launch_data.IgnoreEffectIndex;
    }

    /// <returns>False to let a penetrating projectile fly on.</returns>
    public virtual bool collisionProjectile(CollisionData collision_data)
    {
        if (Caster is null || collision_data.ThisProjectile is not { } projectile)
            return true;

        // Null unless a penetrating projectile met a unit in the world, so any other collision
        // ends the flight.
        var pierced = projectile.IsPenetration ? collision_data.Unit.InWorld() : null;
        if (pierced is not null && projectile.isDamagedUnit(pierced.getHandle()))
            return false;

        _target_position = projectile.getPosition();
        projectile.playEndFX(collision_data.ContactPoint);
        if (projectile.IgnoreEffectIndex)
            return pierced is null;

        // The impact must start before the unit is recorded, because the recorded handles are
        // passed as units to leave out. Hitting A and then B leaves out nobody the first time and
        // A the second.
        StartImpact(projectile, collision_data.Unit, collision_data.ContactPoint);
        if (pierced is not null)
            projectile.addDamagedUnitHandle(pierced.getHandle());
        return pierced is null;
    }

    protected void StartImpact(Projectile projectile, UnitRef target, Vector3 contact)
    {
        // The impact gets casting info of its own, and _casting_info stays as it was.
        var impact = CastingInfo.create(_caster, target, contact, Config.TargetSearchDist, Config.TargetSearchDist_Y);
        startEffect(projectile.EffectIndex, impact, projectile.getDamagedUnitHandle());
    }

    /// <summary>
    /// A missing bone falls back to the unit's position. The offset turns with the unit, not with
    /// the bone.
    /// </summary>
    protected virtual Vector3 _getProjectileStartPos(string bone_name, Vector3 offset) =>
        Caster is { } unit
            ? (unit.getBone(bone_name).OrNull()?.Transform.Position ?? unit.getPosition()) + unit.getRotation() * offset
            : Vector3.Zero;

    protected Projectile? Launch(LaunchProjectileForSkill point, Vector3 start, Vector3 direction, Vector3 aim)
    {
        if (!ProjectileLauncher.Exists || Caster is not { } unit)
            return null;

        var projectile = ProjectileLauncher.Instance.launch(
            point.PrefabName,
            unit.getDummyPosition(DummyBone.DummyBoneType.Center),
            start,
            direction,
            aim,
            EnemyMark,
            Enemy is null ? null : _casting_info.ClosestEnemy,
            _caster,
            FactionRelationType.FRT_Friendly,
            collisionProjectile
        );
        // StartImpact reads this index when the projectile lands.
        projectile?.EffectIndex = point.EffectIndex;
        return projectile;
    }
}
