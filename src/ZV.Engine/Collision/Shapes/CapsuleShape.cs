namespace ZV.Engine;

/// <summary>Everything within a radius of a segment; a sphere when the two ends are one.</summary>
internal sealed class CapsuleShape : Shape
{
    private Vector3 _a;
    private Vector3 _b;
    private float _radius;

    public void Set(Vector3 a, Vector3 b, float radius)
    {
        (_a, _b, _radius) = (a, b, radius);
        Min = Vector3.Min(a, b) - new Vector3(radius);
        Max = Vector3.Max(a, b) + new Vector3(radius);
    }

    public override bool Touches(Vector3 center, float radius) =>
        Vector3.Distance(center, Geometry.ClosestOnSegment(center, _a, _b)) <= _radius + radius;

    public override bool Sweep(
        Vector3 origin,
        Vector3 direction,
        float radius,
        float maxDistance,
        out float distance,
        out Vector3 normal
    )
    {
        normal = default;
        distance = Geometry.RayToCapsule(origin, direction, _a, _b, _radius + radius);
        if (distance > maxDistance)
            return false;

        var center = origin + direction * distance;
        normal = NormalOr(center - Geometry.ClosestOnSegment(center, _a, _b), -direction);
        return true;
    }

    // A capsule is the trail of a sphere moved from one end to the other.
    public bool Meets(Shape other)
    {
        var length = Vector3.Distance(_a, _b);
        return other.Touches(_a, _radius)
            || (length > 0 && other.Sweep(_a, (_b - _a) / length, _radius, length, out _, out _));
    }
}
