using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>The shapes that all models are put together from, each round the origin.</summary>
public static class Shapes
{
    /// <summary>A cross-section: its centre, and its radius across and in depth.</summary>
    public readonly record struct Ring(Vector3 Center, Vector2 Radius);

    /// <param name="Squareness">0 for an ellipse, up to 1 for a rectangle.</param>
    /// <param name="Arc">Degrees from the front; an arc leaves the shape open.</param>
    /// <param name="Curve">How many bands lie between two rings, on a curve through them all.</param>
    public sealed record Section(
        int Sides = 8,
        float Squareness = 0,
        Vector2? Arc = null,
        int Curve = 1,
        bool Caps = true
    );

    public static Shape Box(Vector3 size, float bevel = 0, float taper = 1)
    {
        var half = size / 2;
        bevel = Math.Min(bevel, Math.Min(half.X, Math.Min(half.Y, half.Z)));
        return Shape.Skin(
            bevel > 0
                ? [Level(-half.Y, bevel), Level(bevel - half.Y, 0), Level(half.Y - bevel, 0), Level(half.Y, bevel)]
                : [Level(-half.Y, 0), Level(half.Y, 0)]
        );

        Vector3[] Level(float y, float inset)
        {
            var scale = float.Lerp(1, taper, y / size.Y + 0.5f);
            var (x, z, cut) = (half.X - inset, half.Z - inset, bevel - inset);
            Vector2[] right = [new(x - cut, z), new(x, z - cut), new(x, cut - z), new(x - cut, -z)];
            return [.. right.Concat(right.Select(p => -p)).Select(p => new Vector3(p.X * scale, y, p.Y * scale))];
        }
    }

    public static Shape Ball(Vector3 radius, Section section, int bands) =>
        Loft(
            [
                .. Enumerable
                    .Range(0, bands + 1)
                    .Select(band => float.SinCosPi((float)band / bands))
                    .Select(turn => new Ring(new(0, -turn.CosPi * radius.Y, 0), radius.XZ * turn.SinPi)),
            ],
            section
        );

    /// <summary>Level rings, one above the other: bodies, trunks, towers, anything turned on a lathe.</summary>
    public static Shape Loft(IReadOnlyList<Ring> rings, Section section) =>
        Join(
            [.. Curved(rings, section.Curve).Select(ring => Round(ring, Vector3.Right, Vector3.Forward, section))],
            section
        );

    /// <summary>Rings square to the path through their centres: limbs, horns, tails, locks of hair.</summary>
    /// <param name="across">Where the first radius points at the start.</param>
    public static Shape Tube(IReadOnlyList<Ring> rings, Section section, Vector3 across)
    {
        rings = Curved(rings, section.Curve);
        List<Vector3[]> rows = [];
        foreach (var (i, ring) in rings.Index())
        {
            var before = (ring.Center - rings[Math.Max(i - 1, 0)].Center).Normalized;
            var along = (before + (rings[Math.Min(i + 1, rings.Count - 1)].Center - ring.Center).Normalized).Normalized;
            across = Vector3.ProjectOnPlane(across, along).Normalized;
            if (across == Vector3.Zero)
                across = Vector3.Cross(along, new(along.Z, along.X, along.Y)).Normalized;
            rows.Add(Round(ring, across, Vector3.Cross(across, along), section));
        }
        return Join(rows, section);
    }

    /// <summary>
    /// An outline in X and Y with a depth. A bevel grinds its rim to an edge: blades, leaves, feathers.
    /// </summary>
    public static Shape Plate(IEnumerable<Vector2> outline, float depth, float bevel = 0)
    {
        Vector3[] rim = [.. outline.Select(point => point.WithZ())];
        var face = Outline.Inset(rim, bevel);
        return Shape.Skin(bevel > 0 ? [Side(-1), rim, Side(1)] : [Side(-1), Side(1)]);

        Vector3[] Side(int sign) => Array.ConvertAll(face, point => point with { Z = sign * depth / 2 });
    }

    /// <summary>More rings between the given ones, on a smooth curve.</summary>
    public static IReadOnlyList<Ring> Curved(IReadOnlyList<Ring> rings, int steps) =>
        [
            .. from step in Enumerable.Range(0, (rings.Count - 1) * steps + 1)
            select new Ring(
                Through(ring => ring.Center, rings, step / steps, step % steps / (float)steps),
                Vector2.Abs(Through(ring => ring.Radius.WithZ(), rings, step / steps, step % steps / (float)steps).XY)
            ),
        ];

    private static Vector3 Through(Func<Ring, Vector3> value, IReadOnlyList<Ring> rings, int index, float t)
    {
        var (a, b, c, d) = (At(index - 1), At(index), At(index + 1), At(index + 2));
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

        Vector3 At(int i) => value(rings[Math.Clamp(i, 0, rings.Count - 1)]);
    }

    private static Shape Join(List<Vector3[]> rows, Section section) =>
        Shape.Skin(rows, rings: section.Arc is null, section.Caps, 1f / section.Curve);

    private static Vector3[] Round(Ring ring, Vector3 across, Vector3 front, Section section)
    {
        var arc = section.Arc ?? new Vector2(0, 360);
        var points = new Vector3[section.Arc is null ? section.Sides : section.Sides + 1];
        for (var i = 0; i < points.Length; i++)
        {
            var (x, z) = float.SinCosPi(float.Lerp(arc.X, arc.Y, (float)i / section.Sides) / 180);
            var radius = ring.Radius * float.Lerp(1, 1 / Math.Max(Math.Abs(x), Math.Abs(z)), section.Squareness);
            points[i] = ring.Center + across * (x * radius.X) + front * (z * radius.Y);
        }
        return points;
    }
}
