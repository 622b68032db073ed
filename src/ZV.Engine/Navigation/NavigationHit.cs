namespace ZV.Engine;

/// <summary>A point found on the navigation mesh; Mask is the bit of its area.</summary>
public readonly record struct NavigationHit(Vector3 Position, Vector3 Normal, float Distance, int Mask, bool Hit);
