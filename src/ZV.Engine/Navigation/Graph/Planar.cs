namespace ZV.Engine;

/// <summary>Geometry on the ground plane, where a point is (x, z).</summary>
internal static class Planar
{
    /// <summary>Positive when the point lies left of the line from a to b.</summary>
    public static float Side(Vector2 a, Vector2 b, Vector2 point) =>
        (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);

    /// <summary><see cref="Side"/> without rounding, so that two triangles agree about the edge they share.</summary>
    public static double ExactSide(Vector2 a, Vector2 b, Vector2 point) =>
        ((double)b.X - a.X) * ((double)point.Y - a.Y) - ((double)b.Y - a.Y) * ((double)point.X - a.X);

    /// <summary>Where on a segment, from 0 to 1, the point is nearest.</summary>
    public static float Project(Vector2 point, Vector2 a, Vector2 b) =>
        a == b ? 0 : Maths.Clamp01(Vector2.Dot(point - a, b - a) / Vector2.DistanceSquared(a, b));
}
