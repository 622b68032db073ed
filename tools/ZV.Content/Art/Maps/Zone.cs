/*
 * Describes areas of the ground plane as a core of points with a radius round it, and tells how
 * far a place is from an area's edge or which polygon the area covers. Read takes a zone from a
 * recipe line and Rectangle makes a turned box. Filled decides whether the points enclose an area
 * or only mark a path. Distance, the bounds and ToGeometry all add Radius to the core, so Grown
 * has nothing but the radius to change.
 */
using NetTopologySuite.Geometries;
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>A part of the ground plane: a disc, a band along a line, or the inside of an outline.</summary>
internal sealed record Zone(Vector2[] Points, float Radius, bool Filled = false)
{
    private const int StepsOfACurve = 4;

    /// <summary>
    /// The bounds need at least one point, since Aggregate throws on an empty array.
    /// </summary>
    public Vector2 Min => Points.Aggregate(Vector2.Min) - new Vector2(Radius);
    public Vector2 Max => Points.Aggregate(Vector2.Max) + new Vector2(Radius);

    /// <summary>
    /// Reads the line's "x,z" words: with "radius" or "width" a disc or a band, otherwise an outline.
    /// </summary>
    public static Zone Read(RecipeLine line)
    {
        var sharp = line.Flag("sharp");
        var points = PointsOf(line);
        var radius = line.Number("radius") ?? line.Number("width") / 2;
        // A disc needs one point and an outline three. A missing radius passes the second test
        // because null <= 0 is false. "width 3" has become a radius of 1.5 by now.
        if (points.Length < (radius is null ? 3 : 1) || radius <= 0)
            throw line.Fault($"'{line.Command}' needs points with a radius or a width, or an outline");

        var zone = new Zone(sharp ? points : Curved(points, closed: radius is null), radius ?? 0, radius is null);
        return zone.ToGeometry().IsValid ? zone : throw line.Fault("the outline crosses itself");
    }

    public static Vector2[] PointsOf(RecipeLine line) =>
        [.. line.Words.Where(word => word.Contains(',')).Select(word => new Vector2(line.ToNumbers(word, 2, 2)))];

    /// <summary>A box of that width and depth, turned like a prop.</summary>
    public static Zone Rectangle(Vector2 center, Vector2 size, float turn)
    {
        // The turn comes before the move, so the box turns round its own centre and not round the
        // origin.
        var place = Matrix3x2.CreateRotation(-float.DegreesToRadians(turn)) * Matrix3x2.CreateTranslation(center);
        var corners = NavigationMeshBuilder.Rectangle(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2);
        return new(Array.ConvertAll(corners, corner => Vector2.Transform(corner, place)), 0, Filled: true);
    }

    public Zone Grown(float by) => this with { Radius = Radius + by };

    /// <summary>To the edge; negative inside.</summary>
    public float Distance(Vector2 point)
    {
        // Starting from the first point is what makes a disc work: with one point and no fill the
        // loop below never runs.
        var nearest = Vector2.DistanceSquared(point, Points[0]);
        var inside = false;
        for (var i = 0; i < (Filled ? Points.Length : Points.Length - 1); i++)
        {
            var (from, to) = (Points[i], Points[(i + 1) % Points.Length]);
            var along = to - from;
            // The lower limit keeps two equal points from dividing zero by zero; the share is then
            // 0 and the nearest place is the point itself.
            var share = Maths.Clamp01(Vector2.Dot(point - from, along) / Math.Max(along.LengthSquared(), 1e-9f));
            nearest = Math.Min(nearest, Vector2.DistanceSquared(point, from + along * share));
            // Each side that a ray towards +X crosses flips the answer. A side counts only if its
            // ends lie on different sides of point.Y, so along.Y is not zero here and a corner
            // shared by two sides is not counted twice.
            if (from.Y > point.Y != to.Y > point.Y && point.X < from.X + (point.Y - from.Y) / along.Y * along.X)
                inside = !inside;
        }
        // A disc of radius 3 gives 2 for a point 5 from its centre and -3 at the centre.
        return (Filled && inside ? -1 : 1) * MathF.Sqrt(nearest) - Radius;
    }

    public Geometry ToGeometry()
    {
        var corners = Array.ConvertAll(Points, point => new Coordinate(point.X, point.Y));
        // A linear ring has to end on the coordinate it began with, hence the first corner again.
        Geometry core =
            Filled ? new Polygon(new LinearRing([.. corners, corners[0]]))
            : corners is [var center] ? new Point(center)
            : new LineString(corners);
        return Radius == 0 ? core : core.Buffer(Radius, quadrantSegments: Math.Clamp((int)Radius, 2, 6));
    }

    private static Vector2[] Curved(Vector2[] points, bool closed)
    {
        if (points.Length < 3)
            return points;

        // The last point goes in front and the first two behind, so that the curve bends through
        // the seam like anywhere else. The extra stretches are cut off again below: five points
        // keep 20 steps after the first 4.
        var path = closed ? [points[^1], .. points, points[0], points[1]] : points;
        var curve = Shapes
            .Curved([.. path.Select(point => new Shapes.Ring(point.WithZ(), default))], StepsOfACurve)
            .Select(ring => ring.Center.XY);
        return [.. closed ? curve.Skip(StepsOfACurve).Take(points.Length * StepsOfACurve) : curve];
    }
}
