using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>Finds the targetable units in a shape on the ground. They come shuffled, so the first few are a random choice.</summary>
public static class Scanner
{
    /// <summary>A unit counts from its edge.</summary>
    /// <param name="height">How far above or below the centre it may be.</param>
    public static void circle(
        Vector3 center,
        float radius,
        float height,
        List<UnitRef> units,
        out List<UnitRef> result
    ) => result = Collect(center, height, units, (unit, offset) => offset.Length() <= radius + unit.getRadius());

    /// <param name="angle">The whole opening, in degrees.</param>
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
        circle(center, radius, height, units, out result);
        result.RemoveAll(unit => !InSector(unit, center, angle, direction));
    }

    /// <summary>The units in the sector; the rest of the circle if there are none, or if only the rest has a wanted player.</summary>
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
        circle(center, radius, height, units, out var rest);
        var sector = rest.FindAll(unit => InSector(unit, center, angle, direction));
        rest.RemoveAll(sector.Contains);
        var playerElsewhere =
            priority == EnemyPriority.Player && rest.Exists(IsEnemyPlayer) && !sector.Exists(IsEnemyPlayer);
        result = sector.Count == 0 || playerElsewhere ? rest : sector;
    }

    /// <summary>A strip that starts at <paramref name="center"/>. A unit counts from its middle.</summary>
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
        var axis = direction.Normalized;
        result = Collect(
            center,
            height,
            units,
            (_, offset) =>
                Vector3.Dot(offset, axis) is > 0 and var along
                && along <= length
                && Vector3.Distance(offset, axis * along) <= width / 2
        );
    }

    private static List<UnitRef> Collect(
        Vector3 center,
        float height,
        List<UnitRef> units,
        Func<Unit, Vector3, bool> inShape
    )
    {
        List<UnitRef> found = [];
        foreach (var reference in units)
        {
            if (
                reference.Living() is not { } unit
                || unit is Trap
                || !unit.isLoadCompleted()
                || unit.isExcludedSearching()
            )
                continue;

            var offset = unit.getPosition() - center;
            if (MathF.Abs(offset.Y) <= height && inShape(unit, offset.Flat))
                found.Add(reference);
        }
        found.Shuffle();
        return found;
    }

    private static bool InSector(UnitRef unit, Vector3 center, float angle, Vector3 direction) =>
        Utility.degree(direction, (unit.get().getPosition() - center).Flat.Normalized) <= angle / 2;

    private static bool IsEnemyPlayer(UnitRef unit) =>
        unit.Is<Hero>() && Target.checkRelation(UnitWorld.MainHero.asUnit(), unit) == FactionRelationType.FRT_Enemy;
}
