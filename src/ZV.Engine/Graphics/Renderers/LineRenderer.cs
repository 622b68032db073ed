namespace ZV.Engine;

/// <summary>Draws a line through points in the world.</summary>
public sealed class LineRenderer : RibbonRenderer
{
    public Vector3[] Points = [];

    private protected override int PointCount => Points.Length;

    private protected override (Vector3 Position, float Along) PointAt(int index) =>
        (Points[index], index / Math.Max(Points.Length - 1f, 1));
}
