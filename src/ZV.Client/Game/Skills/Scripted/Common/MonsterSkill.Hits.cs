/*
 * Gives scripted monster skills their contact tests, projectile launches and damage. The tests put
 * a single unit through the same Scanner shapes, with a height limit from Config. Damage goes one
 * of two ways: RequestDamage asks the server, while ApplyDamage calculates the result here and
 * hands it to SkillEffectProcessor. TickStandstill keeps state between frames, so it has to be
 * called throughout a run.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

// Contact tests, projectiles, and damage that the script deals itself.
public abstract partial class MonsterSkill
{
    /// <summary>From how high things fall.</summary>
    protected const float DropHeight = 10;

    private const float BlockedTime = 0.5f;
    private const float LeastProgress = 0.3f;

    /// <summary>
    /// The spot last counted as progress, not the position of the previous frame.
    /// </summary>
    private Vector3 _lastProgress;
    private Ticker _sinceProgress;

    protected EffectZParamData? FirstEffect => Property.getEffects(0)?.FirstOrDefault();
    protected float ScopeRadius => FirstEffect?.ApplyScopeParams[0] ?? 0;
    /// <summary>
    /// Prefers the collider's radius, then the unit's own, and is 0 without a caster.
    /// </summary>
    protected float BodyRadius => Caster?.getCollider().OrNull()?.Radius ?? Caster?.getRadius() ?? 0;

    protected static bool InCircle(Unit? unit, Vector3 center, float radius)
    {
        if (unit is null)
            return false;

        Scanner.circle(center, radius, Config.TargetSearchDist_Y, [new(unit)], out var found);
        return found.Count > 0;
    }

    protected static bool InLine(Unit unit, Vector3 from, Vector3 to, float width)
    {
        // The scanner wants a direction and a length, so the way between the two points is split
        // into both.
        var way = to - from;
        Scanner.line(from, width, way.Length(), Config.TargetSearchDist_Y, way.Normalized, [new(unit)], out var found);
        return found.Count > 0;
    }

    /// <summary>Strikes the unit that a projectile has met, unless it has passed through that one before.</summary>
    /// <returns>Whether the projectile ends.</returns>
    protected bool Pierce(CollisionData collision, Action<Projectile, Unit> strike)
    {
        // With no caster to strike for, or no unit left in the world to strike, the projectile
        // ends without a hit.
        if (Caster is null || collision.Unit.InWorld() is not { } struck)
            return true;

        var projectile = collision.ThisProjectile;
        if (!projectile.isDamagedUnit(struck.getHandle()))
            strike(projectile, struck);
        // Recorded after the strike, so that a penetrating projectile that meets the same unit
        // again passes on without a second hit.
        projectile.addDamagedUnitHandle(struck.getHandle());
        return !projectile.IsPenetration;
    }

    protected bool Touches(Unit? unit) => InCircle(unit, Position, BodyRadius);

    /// <summary>Watches every frame of a run.</summary>
    /// <returns>Whether the caster has stopped getting anywhere.</returns>
    protected bool TickStandstill(float elapsed)
    {
        // Slow movement still counts, because the spot stays put until it is left behind: at 0.1 a
        // frame, the fourth frame is 0.4 away, which exceeds 0.3 and restarts the clock.
        if (Vector3.Distance(Position, _lastProgress) > LeastProgress)
            (_lastProgress, _sinceProgress) = (Position, default);
        return _sinceProgress.Ticks(elapsed, BlockedTime);
    }

    protected void StartEffectAt(Vector3 place, List<int> spared)
    {
        // Aims at the place with no target unit, facing as the caster does. The spared list is
        // passed on to startEffect.
        if (Caster is { } unit)
            startEffect(0, CastingInfo.createForceTarget(_caster, null, place, unit.getDirection()), spared);
    }

    /// <summary>
    /// Returns null when there is no launcher or the name is empty, so callers must expect no
    /// projectile. The first check starts at the launch point unless another is given.
    /// </summary>
    protected Projectile? Shoot(
        string name,
        Vector3 start,
        Vector3 direction,
        Vector3 aim,
        Projectile.CollisionCallback? collided,
        Vector3? firstCheck = null,
        Unit? homingOn = null,
        eFxLodLevel lod = eFxLodLevel.None
    ) =>
        ProjectileLauncher.Exists && name.Length > 0
            ? ProjectileLauncher.Instance.launch(
                name,
                firstCheck ?? start,
                start,
                direction,
                aim,
                homingOn?.Model,
                homingOn is null ? null : new UnitRef(homingOn),
                _caster,
                FactionRelationType.FRT_Friendly,
                collided,
                lod
            )
            : null;

    /// <summary>
    /// Starts DropHeight above the place and falls straight down to it; collisions go to the
    /// skill's ordinary handler.
    /// </summary>
    protected void Drop(string name, Vector3 place) =>
        Shoot(name, place + Vector3.Up * DropHeight, Vector3.Down, place, collisionProjectile);

    protected void RequestDamage(_ID_SkillEffect effect, Vector3 place) =>
        _requestDamageToServerSingleMonster(generateAttackID(), effect, 0, place);

    /// <summary>Damage from the ground: worked out here when there is no server to ask.</summary>
    protected void Damage(EffectZParamData effect, Unit target, Vector3 place)
    {
        // The server is sent only the effect's ID and the place. The target matters only when
        // playing without a server.
        if (!Main.PlayWithoutServer)
            RequestDamage(effect.ID, place);
        else if (Caster is { } unit)
            ApplyDamage(effect, target, unit, isBuffEffect: true);
    }

    /// <param name="asBoss">Reckons the blow as a boss's. Any other monster's is meant to count as a player's.</param>
    /// <param name="parts">Into how many hits the effect's value is split.</param>
    protected void ApplyDamage(
        EffectZParamData effect,
        Unit target,
        Unit attacker,
        bool isBuffEffect,
        bool asBoss = false,
        int parts = 1
    )
    {
        var type = (SkillDamageType)effect.EffectParams[0];
        // The value is divided first and then cut to a whole number, so 100 in 3 parts gives 33 a
        // hit. Parts must be at least 1. The defender is always reckoned as a player, never as a
        // boss.
        var damage = DamageCalculator.damage(
            attacker.getStat(),
            target.getStat(),
            type,
            (int)(effect.EffectParams[1] / parts),
            event_input_value: 0,
            _getDeviation(),
            is_normal_attack: 0,
            is_skill_attack: 1,
            defender_is_pc: 1,
            defender_is_boss: 0,
            attacker_is_pc: asBoss ? 0 : 1,
            attacker_is_boss: asBoss ? 1 : 0,
            is_close: 0,
            is_range: 1,
            stack: 1,
            isBuffEffect,
            is_evade_impossible: false,
            _damageCalcData,
            out var isCritical,
            out var isEvade
        );
        SkillEffectProcessor.apply(
            _caster,
            0,
            new SkillEffectResult
            {
                TargetUnit = new(target),
                EffectType = effect.EffectType,
                DamageType = type,
                EffectValue = damage,
                IsCritical = isCritical,
                IsEvade = isEvade,
            }
        );
    }
}
