namespace ZV;

/// <summary>The point of the navigation mesh that a probe found.</summary>
public sealed class NavMeshHitResult
{
    public float distance;
    public bool hit;
    public int mask;
    public Vector3 normal;
    public Vector3 position;
}
