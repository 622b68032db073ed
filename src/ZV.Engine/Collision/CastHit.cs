namespace ZV.Engine;

/// <summary>Where a cast met a collider. For a sphere, Distance is how far its centre travelled.</summary>
public readonly record struct CastHit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal)
{
    public Transform Transform => Collider.Transform;
}
