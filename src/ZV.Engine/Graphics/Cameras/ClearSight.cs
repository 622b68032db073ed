namespace ZV.Engine;

/// <summary>A ball that a camera keeps in view: solid things between the two are drawn as a sieve.</summary>
/// <param name="Owner">Stays whole, with all that hangs on it.</param>
/// <param name="Gap">How far in front of the centre a thing must be.</param>
/// <param name="Ground">The layers of what opens no wider near the camera, where the rest would fill the picture.</param>
public readonly record struct ClearSight(Transform Owner, Vector3 Center, float Radius, float Gap, int Ground = 0)
{
    private const float LeastLeft = 0.2f;

    // A giant would be missed, and hides the owner also from where they stand in one another.
    private const float LeastLeftOfGiant = 0.5f;
    private const float GiantHalfWidth = 1;
    private const float OwnerWidth = 0.4f;

    /// <summary>How much is left of a unit, which fades as a whole when it is before the owner.</summary>
    /// <param name="view">Where the camera looks.</param>
    /// <param name="halfWidth">The unit's.</param>
    public float ShareLeft(Vector3 view, Vector3 unit, float halfWidth) => SharesLeft(view, unit, halfWidth).X;

    /// <summary>How much is left of a unit, and of its part before the ball: a giant opens there like a wall.</summary>
    public Vector2 SharesLeft(Vector3 view, Vector3 unit, float halfWidth)
    {
        var heading = view.Flat.Normalized;
        var way = (unit - Center).Flat;
        var ahead = -Vector3.Dot(way, heading);
        var clear = Maths.Clamp01(((way + heading * ahead).Length() - halfWidth) / OwnerWidth);
        if (halfWidth < GiantHalfWidth)
            return new(ahead < Gap ? 1 : float.Lerp(LeastLeft, 1, clear));
        return new(ahead + halfWidth < Gap ? 1 : float.Lerp(LeastLeftOfGiant, 1, clear), clear);
    }
}
