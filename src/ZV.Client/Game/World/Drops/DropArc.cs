/*
 * Holds a hop as the three points of a Bezier curve, made by a random throw or from the hop before
 * it.
 */
namespace ZV;

/// <summary>One hop of a drop through the air.</summary>
internal readonly record struct DropArc(Vector3 Start, Vector3 Control, Vector3 End)
{
    public static float Spread(float range) => Rng.Range(-range, range);

    public static Vector3 Scatter(float range) => new(Spread(range), 0, Spread(range));

    public static DropArc Throw(Vector3 start, Vector3 end) =>
        Between(
            start,
            end,
            Config.DropObjControlPointRatio,
            Rng.Range(Config.DropObjDropHeightMin, Config.DropObjDropHeightMax)
        );

    /// <summary>The next, lower hop from where this one lands.</summary>
    public DropArc Bounce(Vector3 offset, float controlRatio, float heightFactor) =>
        Between(End, End + offset, controlRatio, (Control.Y - Start.Y) * heightFactor);

    public Vector3 PointAt(float progress) => Utility.Bezier(Start, Control, End, progress);

    /// <summary>
    /// The height counts from the start: from (0,0,0) to (4,0,0), with ratio 0.5 and height 3, the
    /// control point is (2,3,0). The curve only bends towards that point and peaks at 1.5.
    /// </summary>
    private static DropArc Between(Vector3 start, Vector3 end, float controlRatio, float height) =>
        new(start, start + (end - start).Flat * controlRatio + Vector3.Up * height, end);
}
