/*
 * Builds a world-space capsule from the authored values whenever UpdateShape runs; the setters
 * report a change while the collider is active and enabled.
 */
namespace ZV.Engine;

/// <summary>A capsule along its object's up axis. Its height includes both caps.</summary>
public sealed class CapsuleCollider : Collider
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

    [Authored]
    public float Height
    {
        get;
        set => Change(ref field, value);
    } = 2;

    internal override CapsuleShape Shape { get; } = new();

    internal override void UpdateShape()
    {
        var center = Transform.TransformPoint(Center);
        var scale = Vector3.Abs(Transform.WorldScale);
        var radius = Math.Abs(Radius) * Math.Max(scale.X, scale.Z);
        // Height 2 and radius 0.5 at scale 1 put the ends 0.5 from the centre; a height under
        // twice the radius leaves a sphere.
        var toCap = Transform.Up * Math.Max(0, Height * scale.Y / 2 - radius);
        Shape.Set(center - toCap, center + toCap, radius);
    }
}
