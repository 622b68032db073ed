namespace ZV;

/// <summary>What a projectile reports when it hits a unit.</summary>
public sealed class CollisionData
{
    public Projectile ThisProjectile { get; set; } = null!;
    public UnitRef Unit { get; set; } = UnitRef.Null;
    public Vector3 ContactPoint { get; set; }
    public Vector3 ContactNormal { get; set; }
}
