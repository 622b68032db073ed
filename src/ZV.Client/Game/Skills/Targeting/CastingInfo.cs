/*
 * Builds the aim that the scopes of Target read: a pinned unit and position, a direction, and the
 * nearest enemy and friend. createForceTarget fills it from a target already chosen and searches
 * nothing. The create overloads search through _collect, which has Scanner gather units around the
 * caster and sorts them by Target.checkRelation. Positions and directions are taken once, so an
 * aim does not follow units that move afterwards.
 */
namespace ZV;

/// <summary>Where and at whom a skill is aimed at the moment of its cast.</summary>
public sealed class CastingInfo
{
    /// <summary>
    /// The full opening in degrees. Scanner halves it, so a unit counts up to 45 degrees to either
    /// side.
    /// </summary>
    private const float SearchAngle = 90;

    /// <summary>The main hero aiming at itself.</summary>
    public static CastingInfo Self { get; set; } = new();

    /// <summary>One step ahead of the caster; zero for a cast that is forced onto a target.</summary>
    public Vector3 ForwardPosition { get; set; }
    public Vector3 PinnedPosition { get; set; }

    /// <summary>Towards a target this is the whole way to it, not a unit vector.</summary>
    public Vector3 Direction { get; set; }
    public UnitRef PinnedTarget { get; set; } = UnitRef.Null;
    public UnitRef ClosestEnemy { get; set; } = UnitRef.Null;
    /// <summary>
    /// createForceTarget leaves this at UnitRef.Null, even when its target is a friend.
    /// </summary>
    public UnitRef ClosestFriendly { get; set; } = UnitRef.Null;

    /// <summary>
    /// Caster and target are one unit, so for a hero in the world Direction comes out as zero, and
    /// the position is the one at the time of this call.
    /// </summary>
    public static void setup(UnitRef main_hero) => Self = createForceTarget(main_hero, main_hero);

    public static CastingInfo createForceTarget(UnitRef caster, UnitRef? target) =>
        Ref.check(target) ? createForceTarget(caster, target, Vector3.Zero, Vector3.Zero) : new();

    /// <summary>A position or direction of zero is taken from the target.</summary>
    public static CastingInfo createForceTarget(UnitRef caster, UnitRef? target, Vector3 position, Vector3 direction)
    {
        // Zero doubles as "not given", so the world origin cannot be asked for while the target is
        // in the world. Without a target in the world, the position stays as given and a missing
        // direction is the caster's own target direction.
        var aimedAt = target.InWorld();
        if (position == Vector3.Zero && aimedAt is not null)
            position = aimedAt.getPosition();
        if (direction == Vector3.Zero)
            direction = aimedAt is null ? caster.get().getTargetDirection() : Way(caster.get(), aimedAt);

        target ??= UnitRef.Null;
        // The target is entered as the closest enemy with no look at its relation; Target.Closest
        // checks that when the effect is applied.
        return new()
        {
            PinnedTarget = target,
            ClosestEnemy = target,
            PinnedPosition = position,
            Direction = direction,
        };
    }

    public static CastingInfo create(
        UnitRef caster,
        Vector3 direction,
        float check_dist,
        float check_height,
        bool panFirstAndCircle = false
    )
    {
        var unit = caster.get();
        var info = new CastingInfo { ForwardPosition = unit.getPosition() + unit.getDirection() };
        _collect(caster, check_dist, check_height, direction, info, _checkCurrentPriority(caster), panFirstAndCircle);
        // The way follows ClosestEnemy even where the pin below is the main target. The given
        // direction holds when there is no such enemy in the world.
        info.Direction = info.ClosestEnemy.InWorld() is { } enemy ? Way(unit, enemy) : direction;
        // A living main target outranks the nearest enemy, at whatever distance, unless
        // panFirstAndCircle leaves the choice to the search.
        info.PinnedTarget =
            !panFirstAndCircle && unit.getMainTargetUnit().Living() is not null
                ? unit.getMainTargetUnit()
                : info.ClosestEnemy;
        info.PinnedPosition = info.PinnedTarget.InWorld()?.getPosition() ?? Vector3.Zero;
        return info;
    }

    public static CastingInfo create(UnitRef caster, UnitRef? target, float check_dist, float check_height) =>
        create(caster, target, target.InWorld()?.getPosition() ?? Vector3.Zero, check_dist, check_height);

    /// <summary>
    /// Direction and ForwardPosition stay zero. A target that fails the check is not pinned, but
    /// the given position is kept.
    /// </summary>
    public static CastingInfo create(
        UnitRef caster,
        UnitRef? target,
        Vector3 position,
        float check_dist,
        float check_height
    )
    {
        var info = new CastingInfo
        {
            PinnedTarget = Ref.check(target) ? target : UnitRef.Null,
            PinnedPosition = position,
        };
        _collect(caster, check_dist, check_height, Vector3.Zero, info, _checkCurrentPriority(caster), false);
        return info;
    }

    private static Vector3 Way(Unit from, Unit to) => to.getPosition2D() - from.getPosition2D();

    /// <summary>
    /// My hero alone has a preference. When AutoPlay is null the error is logged and monsters are
    /// preferred.
    /// </summary>
    private static EnemyPriority _checkCurrentPriority(UnitRef caster)
    {
        if (!IsMyHero(caster.get()))
            return EnemyPriority.None;

        if (AutoPlay is null)
            Logger.error("플레이중 AutoPlayManager 가 NULL 일 수 있나...?");
        return AutoPlay?.IsEnablePVP_Battle == true ? EnemyPriority.Player : EnemyPriority.Monster;
    }

    private static void _collect(
        UnitRef caster,
        float check_dist,
        float check_height,
        Vector3 direction,
        CastingInfo info,
        EnemyPriority priority,
        bool panFirstAndCircle
    )
    {
        // A zero direction widens the search to the whole circle.
        var center = caster.get().getPosition();
        var units = UnitManager.Instance.getAllUnits();
        List<UnitRef> found;
        if (direction == Vector3.Zero)
            Scanner.circle(center, check_dist, check_height, units, out found);
        else if (panFirstAndCircle)
            Scanner.panFirstAndCircle(
                center,
                check_dist,
                check_height,
                SearchAngle,
                direction,
                units,
                priority,
                out found
            );
        else
            Scanner.pan(center, check_dist, check_height, SearchAngle, direction, units, out found);

        // The caster is FRT_Same to itself, so it cannot become its own closest friend. A relation
        // that no unit has gives an empty group, for which Nearest returns null.
        var relations = found.ToLookup(unit => Target.checkRelation(caster, unit));
        var enemies = relations[FactionRelationType.FRT_Enemy];
        info.ClosestFriendly = Nearest(relations[FactionRelationType.FRT_Friendly]) ?? UnitRef.Null;
        info.ClosestEnemy = Nearest(enemies) ?? UnitRef.Null;
        if (priority == EnemyPriority.None)
            return;

        if (info.ClosestEnemy.InWorld()?.getType() is { } odd and not (UnitType.Hero or UnitType.Monster))
            Logger.error("적 유닛 타입으로 Hero도 아니고 Monster도 아닌 것이 있네...{0}", odd);

        var preferred = priority == EnemyPriority.Player ? UnitType.Hero : UnitType.Monster;
        // The preferred type wins over a closer unit of another type: with Monster preferred, a
        // monster at 8 beats a hero at 3. The nearest enemy of any type stays when no preferred
        // one was found.
        info.ClosestEnemy = Nearest(enemies.Where(unit => unit.get().getType() == preferred)) ?? info.ClosestEnemy;

        // Meant: the distance is squared and the radius is not, so only among units at much the same distance does size count.
        UnitRef? Nearest(IEnumerable<UnitRef> candidates) =>
            candidates.MinBy(unit =>
                Vector3.DistanceSquared(center, unit.get().getPosition()) - unit.get().getRadius()
            );
    }
}
