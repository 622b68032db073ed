/*
 * Sweeps a sphere along each step of the flight and turns what it touches into a report to the
 * Collided callback. Sweep picks one hit, _collision finds the unit behind the struck collider,
 * Strikes decides whether that unit counts, and Report lets the callback end the projectile.
 * Ground and other things without a unit are reported with UnitRef.Null.
 */
namespace ZV;

// Finding what the projectile touches.
public sealed partial class Projectile
{
    private const float SweepMargin = 0.5f;

    private static readonly int COLLISION_MASK_ONLY_UNIT = Layers.Mask(
        "Enemy",
        "Monster",
        "Hero",
        "RemoteHero",
        "DynamicOccludee",
        "CullingUnit"
    );
    private static readonly int COLLISION_MASK_INCLUDE_GROUND = COLLISION_MASK_ONLY_UNIT | Utility.GroundMask;

    /// <summary>A sweep misses what it starts inside of, so the step is also swept backward.</summary>
    private void Sweep(ProjectileData data, Vector3 position)
    {
        var mask = data.isGroundCollision ? COLLISION_MASK_INCLUDE_GROUND : COLLISION_MASK_ONLY_UNIT;
        var direction = (position - _current).Normalized;
        var length = Vector3.Distance(_current, position) + SweepMargin;
        // The first cast that touches something settles the sweep. The third reaches further than
        // the first only when the radius exceeds the step: with radius 1 and a step of 0.2 it
        // covers 1.5 against 0.7.
        if (
            Collisions.SphereCast(_current, data.Radius, direction, out var hit, length, mask)
            || Collisions.SphereCast(position, data.Radius, -direction, out hit, length, mask)
            || Collisions.SphereCast(_current, data.Radius, direction, out hit, data.Radius + SweepMargin, mask)
        )
            _collision(hit);
    }

    private void _collision(CastHit hit)
    {
        var struck = hit.Collider.SceneObject;
        if (struck.GetComponent<Area>() != null)
            return;

        var body = struck.GetComponent<UnitColliderData>();
        if (body == null && struck.GetComponent<RideFindAttachBone>() != null)
            body = struck.Transform.Parent?.GetComponent<UnitColliderData>();
        if (body == null)
            Report(UnitRef.Null, hit.Point, hit.Normal);
        else if (Strikes(body.OwnerUnit))
            Report(body.OwnerUnit, hit.Point, hit.Normal);
    }

    /// <summary>
    /// A unit that fails here is flown through without a report. Once the launcher has left the
    /// world, nobody is struck.
    /// </summary>
    private bool Strikes(UnitRef unit) =>
        _ignore_unit.InWorld() is { } launcher
        && unit.InWorld() is { } other
        && other != launcher
        && Target.checkRelation(_ignore_unit, unit) != _ignoreRelationType;

    /// <summary>A corpse has no collider to stop what was aimed at it.</summary>
    private bool HasReachedCorpse(ProjectileData data) =>
        _target_unit.InWorld() is { } target
        && target.isCorpse()
        && Vector3.Distance(getPosition(), target.getPosition()) <= data.Radius + target.getRadius() + SweepMargin;

    private void Report(UnitRef unit, Vector3 point, Vector3 normal)
    {
        var hit = new CollisionData
        {
            ThisProjectile = this,
            Unit = unit,
            ContactPoint = point,
            ContactNormal = normal,
        };
        // destroy clears Collided, so an ended projectile reports nothing more.
        if (Collided?.Invoke(hit) == true)
            destroy();
    }
}
