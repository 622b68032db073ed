/*
 * Builds a strip of quads anew for each view, since the edges may turn with the camera. Subclasses
 * supply the points through PointCount and PointAt; Submit gets a left and a right corner for each
 * point from EdgeAt and joins neighbouring pairs. Width and colour run from start to end by the
 * fraction that PointAt returns.
 */
namespace ZV.Engine;

/// <summary>Draws a band through a row of points in the world.</summary>
public abstract class RibbonRenderer : Renderer
{
    public float StartWidth = 0.2f;
    public float EndWidth = 0.2f;
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;
    public RibbonFacing Facing;

    private readonly QuadList _quads = new();

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(PointCount > 0 ? PointAt(0).Position : Transform.Position, Vector3.Zero);
            for (var i = 1; i < PointCount; i++)
                bounds = bounds.Including(PointAt(i).Position);
            // Edges lie half a width to either side of the points, so the box grows by the greater
            // width.
            return bounds with { Size = bounds.Size + new Vector3(Math.Max(StartWidth, EndWidth)) };
        }
    }

    private protected abstract int PointCount { get; }

    /// <summary>A point, and how far along the band it is from 0 to 1.</summary>
    private protected abstract (Vector3 Position, float Along) PointAt(int index);

    internal override void Submit(CameraView view)
    {
        if (PointCount < 2)
            return;

        _quads.Clear();
        var last = EdgeAt(0, view);
        for (var i = 1; i < PointCount; i++)
        {
            var next = EdgeAt(i, view);
            _quads.Add(last.Left, last.Right, next.Right, next.Left);
            last = next;
        }
        view.AddQuads(this, _quads, Material ?? StockMaterials.Ribbon);
    }

    private (QuadVertex Left, QuadVertex Right) EdgeAt(int index, CameraView view)
    {
        var (position, along) = PointAt(index);
        // The direction runs between the neighbours on both sides, clamped at the ends: of three
        // points, index 0 uses 1 and 0, index 1 uses 2 and 0.
        var course = PointAt(Math.Min(index + 1, PointCount - 1)).Position - PointAt(Math.Max(index - 1, 0)).Position;
        var normal = Facing == RibbonFacing.Up ? Vector3.Up : view.Forward;
        var side = Vector3.Cross(course, normal).Normalized * float.Lerp(StartWidth, EndWidth, along) / 2;
        var color = Color.Lerp(StartColor, EndColor, along);
        return (new(position - side, new(along, 0), color), new(position + side, new(along, 1), color));
    }
}
