/*
 * Keeps a box's centre and size in its object's space and works out the world-space shape from
 * them when BroadPhase.Sync calls UpdateShape for a changed, active collider.
 */
namespace ZV.Engine;

/// <summary>A box that turns and scales with its object.</summary>
public sealed class BoxCollider : Collider
{
    [Authored]
    public Vector3 Center
    {
        get;
        set => Change(ref field, value);
    }

    [Authored]
    public Vector3 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector3.One;

    internal override BoxShape Shape { get; } = new();

    internal override void UpdateShape() =>
        Shape.Set(Transform.TransformPoint(Center), Transform.Rotation, Size * Transform.WorldScale);
}
