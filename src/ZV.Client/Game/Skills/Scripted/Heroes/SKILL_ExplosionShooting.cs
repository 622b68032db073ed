/*
 * Slides the caster backward while it bombards a fixed spot. Custom point 0 starts the slide and
 * runs Aim, point 1 ends the slide, and point 2 drops the decal. Aim replaces _casting_info, and
 * the decal and blast effects then take their position from it.
 */
namespace ZV.Skill;

/// <summary>The caster hops back, marks a spot and bombards it.</summary>
public sealed class SKILL_ExplosionShooting(UnitRef caster, CastingInfo casting_info, Property property)
    : SlidingShot(caster, casting_info, property)
{
    private const string AimFX = "FX_PC_GS_Skill_02_1_d";
    private const string BlastFX = "FX_PC_GS_Skill_02_1_b";
    private const string MarkDecal = "FX_DC_ExplosionShooting";
    private const int AimPoint = 0;
    private const int MarkPoint = 2;
    private const float MoveSeconds = 0.4f;
    private const float FallbackDist = 2;

    private Vector3 _target_pos;

    public override void startInstant()
    {
        base.startInstant();
        if (Caster is not { } unit)
            return;

        // Taken at the start, before the hop moves the caster, as the spot to use when no pinned
        // target is usable. The height is then read from the navigation mesh.
        _target_pos = unit.getPosition() + unit.getDirection() * FallbackDist;
        _target_pos.Y = Utility.getHeightOnNavi(_target_pos.X, _target_pos.Z);
    }

    public override void customPoint(SkillCustomPoint point)
    {
        base.customPoint(point);
        // The base call above has already started the slide for this same point.
        if (point.Index == AimPoint)
            Aim();
        else if (point.Index == MarkPoint && IsMyHero(_caster))
            DecalManager
                .Instance?.Create(MarkDecal)
                ?.SetPosition(_casting_info.PinnedTarget.InWorld()?.getPosition() ?? _casting_info.PinnedPosition);
    }

    public override void startEffect(int effect_index, float delay = 0, int split_count = 0, float dispaly_interval = 0)
    {
        base.startEffect(effect_index, delay, split_count, dispaly_interval);
        _GetFX(BlastFX)?.setPosition(_casting_info.PinnedPosition);
    }

    /// <summary>
    /// Projectiles are suppressed and collisions refused, so the effects come from startEffect
    /// alone.
    /// </summary>
    public override void launchProjectile(LaunchProjectileForSkill? launch_data) { }

    public override bool collisionProjectile(CollisionData collision_data) => false;

    /// <summary>
    /// Backward at Stride per 0.4 s: a Stride of 2 gives 5 units per second.
    /// </summary>
    protected override Vector3 Velocity(Unit unit) => -unit.getDirection() * Stride / MoveSeconds;

    private void Aim()
    {
        var old = _casting_info;
        // The pinned target is kept only if a pinned position was set and the reference still
        // checks out; otherwise the closest enemy is passed along with the fallback spot.
        _casting_info =
            old.PinnedPosition != Vector3.Zero && Ref.check(old.PinnedTarget)
                ? CastingInfo.createForceTarget(_caster, old.PinnedTarget)
                : CastingInfo.createForceTarget(_caster, old.ClosestEnemy, _target_pos, Vector3.Zero);
        _GetFX(AimFX)?.setPosition(_casting_info.PinnedPosition);
    }
}
