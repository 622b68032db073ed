namespace ZV;

/// <summary>
/// Finds the targetable units in a shape. They come shuffled, so that the first few are not always the same ones.
/// </summary>
public static class Scanner
{
    /// <summary>A unit counts as soon as its body touches the circle.</summary>
    public static void circle(Vector3 center, float radius, float height, List<UnitRef> units, out List<UnitRef> result)
    {
        result = [];
        foreach (var reference in units)
        {
            if (Targetable(reference, center, height, out var offset) is not { } unit)
                continue;

            var reach = radius + unit.getRadius();
            if (offset.LengthSquared() <= reach * reach)
                result.Add(reference);
        }
        result.Shuffle();
    }

    /// <summary>The nearest wanted unit that the circle touches, at any height.</summary>
    public static UnitRef? Nearest(Vector3 center, float radius, List<UnitRef> units, Func<Unit, bool> wanted)
    {
        (UnitRef? Unit, float Distance) nearest = (null, float.MaxValue);
        foreach (var reference in units)
        {
            if (Targetable(reference, center, float.MaxValue, out var offset) is not { } unit || !wanted(unit))
                continue;

            var distance = Vector3.DistanceSquared(center, unit.getPosition());
            if (offset.Length() <= radius + unit.getRadius() && distance < nearest.Distance)
                nearest = (reference, distance);
        }
        return nearest.Unit;
    }

    /// <param name="angle">The full opening, in degrees.</param>
    public static void pan(
        Vector3 center,
        float radius,
        float height,
        float angle,
        Vector3 direction,
        List<UnitRef> units,
        out List<UnitRef> result
    )
    {
        circle(center, radius, height, units, out var near);
        result = near.FindAll(unit => InSector(unit, center, angle, direction));
    }

    /// <summary>The units in the sector, or else the others in the circle; never both.</summary>
    public static void panFirstAndCircle(
        Vector3 center,
        float radius,
        float height,
        float angle,
        Vector3 direction,
        List<UnitRef> units,
        EnemyPriority priority,
        out List<UnitRef> result
    )
    {
        circle(center, radius, height, units, out var near);
        var inSector = near.ToLookup(unit => InSector(unit, center, angle, direction));
        var playerIsElsewhere =
            priority == EnemyPriority.Player
            && inSector[false].Any(IsEnemyPlayer)
            && !inSector[true].Any(IsEnemyPlayer);
        result = [.. inSector[inSector.Contains(true) && !playerIsElsewhere]];
    }

    /// <summary>A strip that starts at <paramref name="center"/>. The units' own radii play no part.</summary>
    public static void line(
        Vector3 center,
        float width,
        float length,
        float height,
        Vector3 direction,
        List<UnitRef> units,
        out List<UnitRef> result
    )
    {
        result = [];
        var axis = direction.Normalized;
        foreach (var reference in units)
        {
            if (Targetable(reference, center, height, out var offset) is null)
                continue;

            var along = Vector3.Dot(offset, axis);
            if (along > 0 && along <= length && (offset - axis * along).Length() <= width / 2)
                result.Add(reference);
        }
        result.Shuffle();
    }

    private static Unit? Targetable(UnitRef reference, Vector3 center, float height, out Vector3 flatOffset)
    {
        flatOffset = default;
        if (reference.Living() is not { } unit || unit is Trap || !unit.isLoadCompleted() || unit.isExcludedSearching())
            return null;

        var offset = unit.getPosition() - center;
        flatOffset = offset.Flat;
        return Math.Abs(offset.Y) <= height ? unit : null;
    }

    private static bool InSector(UnitRef unit, Vector3 center, float angle, Vector3 direction) =>
        Utility.degree(direction, (unit.get().getPosition() - center).Flat.Normalized) <= angle / 2;

    private static bool IsEnemyPlayer(UnitRef unit) => unit.InWorld() is Hero hero && IsEnemy(hero);
}
