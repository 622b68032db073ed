namespace ZV.Skill;

/// <summary>The named areas by which bosses find their way round their rooms. A map may lack any of them.</summary>
internal static class BossRoom
{
    public const string Outline = "Poly___BossArea";
    public const string Zone = "BossZonePolygon";

    private const int RushPointCount = 5;

    public static Vector3? Center => Gimmicks?.getArea("Point_Center")?.getPosition();

    public static List<Vector3> RushPoints =>
        [
            .. Enumerable
                .Range(1, RushPointCount)
                .Select(number => Gimmicks?.getArea($"Point_Rush_{number}"))
                .OfType<Area>()
                .Select(area => area.getPosition()),
        ];

    public static List<Vector3> Points =>
        [.. (Gimmicks?.GetComponentsInChildren<Area_Point>() ?? []).Select(point => point.getPosition())];

    private static AI_Gimmicks? Gimmicks => AreaManager.Instance?.AIGimmicks.OrNull();

    public static List<Vector3> Polygon(string name) =>
        (AreaManager.Instance?.getArea(name) as Area_Polygon)?.GetPolygonPoint() ?? [];

    /// <summary>The index of any of the points but the one nearest to a place; -1 when there is no other.</summary>
    public static int AwayFrom(List<Vector3> points, Vector3 place)
    {
        if (points.Count < 2)
            return -1;

        var nearest = points.IndexOf(points.MinBy(point => Vector3.DistanceSquared(point, place)));
        var drawn = Rng.Range(0, points.Count - 1);
        return drawn < nearest ? drawn : drawn + 1;
    }

    /// <summary>Where a ray leaves the outline, or its end if it never does.</summary>
    public static Vector3 Exit(List<Vector3> outline, Vector3 start, Vector3 direction, float length)
    {
        var crossing = Utility.GetPolyCrossPoint(outline, start, direction, length);
        return (crossing.Flat == Vector3.Zero ? start + direction * length : crossing) with { Y = start.Y };
    }
}
