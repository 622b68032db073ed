namespace ZV.Engine;

/// <summary>
/// Closest points and sweeps shared by colliders and the navigation mesh. Directions are of unit length.
/// </summary>
internal static class Geometry
{
    public static bool IsFinite(Vector3 v) => float.IsFinite(v.X + v.Y + v.Z);

    public static Vector3 ClosestOnSegment(Vector3 point, Vector3 a, Vector3 b)
    {
        var edge = b - a;
        var lengthSquared = edge.LengthSquared();
        return lengthSquared > 0 ? a + edge * Maths.Clamp01(Vector3.Dot(point - a, edge) / lengthSquared) : a;
    }

    public static Vector3 ClosestOnTriangle(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        var scale = normal.LengthSquared();
        if (scale > 1e-20f && IsOverTriangle(point, a, b, c, normal, 0))
            return point - normal * (Vector3.Dot(point - a, normal) / scale);

        return Nearer(
            Nearer(ClosestOnSegment(point, a, b), ClosestOnSegment(point, b, c)),
            ClosestOnSegment(point, c, a)
        );

        Vector3 Nearer(Vector3 p, Vector3 q) => (p - point).LengthSquared() <= (q - point).LengthSquared() ? p : q;
    }

    /// <summary>
    /// Whether the point, seen along the normal, lies inside the triangle or at most a margin outside.
    /// </summary>
    public static bool IsOverTriangle(Vector3 point, Vector3 a, Vector3 b, Vector3 c, Vector3 normal, float margin)
    {
        return Inside(a, b) && Inside(b, c) && Inside(c, a);

        bool Inside(Vector3 from, Vector3 to)
        {
            var side = Vector3.Dot(Vector3.Cross(to - from, point - from), normal);
            return side >= 0 || side * side <= margin * margin * (to - from).LengthSquared();
        }
    }

    /// <summary>How far a ray from outside travels to a sphere; infinite on a miss.</summary>
    public static float RayToSphere(Vector3 origin, Vector3 direction, Vector3 center, float radius)
    {
        var offset = center - origin;
        var along = Vector3.Dot(offset, direction);
        var depthSquared = radius * radius - (offset - direction * along).LengthSquared();
        return along < 0 || depthSquared < 0 ? float.PositiveInfinity : Math.Max(0, along - MathF.Sqrt(depthSquared));
    }

    /// <summary>How far a ray from outside travels to a capsule; infinite on a miss.</summary>
    public static float RayToCapsule(Vector3 origin, Vector3 direction, Vector3 a, Vector3 b, float radius)
    {
        var caps = Math.Min(RayToSphere(origin, direction, a, radius), RayToSphere(origin, direction, b, radius));
        var length = Vector3.Distance(a, b);
        if (length < 1e-6f)
            return caps;

        // Seen along the axis the barrel is a circle.
        var axis = (b - a) / length;
        var across = direction - axis * Vector3.Dot(direction, axis);
        var pace = across.Length();
        var start = origin - a - axis * Vector3.Dot(origin - a, axis);
        if (pace < 1e-6f || start.LengthSquared() < radius * radius)
            return caps;

        var barrel = RayToSphere(start, across / pace, Vector3.Zero, radius) / pace;
        var height = Vector3.Dot(origin + direction * barrel - a, axis);
        return height >= 0 && height <= length ? Math.Min(barrel, caps) : caps;
    }

    /// <summary>How far a ray travels to an upright box: 0 from inside, infinite on a miss.</summary>
    public static float RayToBox(Vector3 origin, Vector3 inverseDirection, Vector3 min, Vector3 max)
    {
        var first = (min - origin) * inverseDirection;
        var second = (max - origin) * inverseDirection;
        var near = Vector3.MinNative(first, second);
        var far = Vector3.MaxNative(first, second);
        var enter = float.MaxNative(float.MaxNative(near.X, near.Y), float.MaxNative(near.Z, 0));
        var leave = float.MinNative(float.MinNative(far.X, far.Y), far.Z);
        return enter <= leave ? enter : float.PositiveInfinity;
    }

    /// <summary>The reciprocal of each axis, kept finite so that <see cref="RayToBox"/> never meets a NaN.</summary>
    public static Vector3 Invert(Vector3 direction)
    {
        return new(Of(direction.X), Of(direction.Y), Of(direction.Z));

        static float Of(float value) => Math.Abs(value) < 1e-20f ? 1e20f : 1 / value;
    }
}
