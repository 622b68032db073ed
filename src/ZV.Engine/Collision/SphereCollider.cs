/*
 * Represents the sphere as a capsule whose two ends coincide, placed anew from the transform
 * whenever UpdateShape runs.
 */
namespace ZV.Engine;

/// <summary>A sphere that grows with its object's largest scale.</summary>
public sealed class SphereCollider : Collider
{
    [Authored]
    public Vector3 Center
    {
        get;
        set => Change(ref field, value);
    }

    [Authored]
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    internal override CapsuleShape Shape { get; } = new();

    internal override void UpdateShape()
    {
        var center = Transform.TransformPoint(Center);
        // Radius 0.5 at scale (1, -3, 2) gives 0.5, 1.5 and 1, so the sphere gets 1.5.
        var radii = Vector3.Abs(Transform.WorldScale * Radius);
        Shape.Set(center, center, Math.Max(radii.X, Math.Max(radii.Y, radii.Z)));
    }
}
