namespace ZV.Engine;

/// <summary>The volume of a collider, in world space.</summary>
internal abstract class Shape
{
    public Vector3 Min { get; protected set; }
    public Vector3 Max { get; protected set; }

    /// <summary>Whether a sphere at rest touches the volume.</summary>
    public abstract bool Touches(Vector3 center, float radius);

    /// <summary>Moves a sphere that starts outside, or a point for radius 0, until it meets the surface.</summary>
    public abstract bool Sweep(
        Vector3 origin,
        Vector3 direction,
        float radius,
        float maxDistance,
        out float distance,
        out Vector3 normal
    );

    public bool Overlaps(Shape other) =>
        (this, other) switch
        {
            (CapsuleShape capsule, _) => capsule.Meets(other),
            (_, CapsuleShape capsule) => capsule.Meets(this),
            (BoxShape box, BoxShape otherBox) => box.Meets(otherBox),
            _ => false,
        };

    protected static Vector3 NormalOr(Vector3 outward, Vector3 fallback) =>
        outward.LengthSquared() > 1e-12f ? Vector3.Normalize(outward) : fallback;
}
