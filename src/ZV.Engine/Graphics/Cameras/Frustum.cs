namespace ZV.Engine;

/// <summary>The part of the world that a view shows.</summary>
public readonly struct Frustum(Matrix4x4 viewProjection)
{
    private readonly Matrix4x4 _columns = Matrix4x4.Transpose(viewProjection);

    /// <summary>False only when the box is surely outside.</summary>
    public bool Touches(Bounds box)
    {
        var (center, extents) = (new Vector4(box.Center, 1), new Vector4(box.Extents, 0));
        return Between(_columns.X, _columns.W) && Between(_columns.Y, _columns.W) && Between(_columns.Z, _columns.W);

        bool Between(Vector4 axis, Vector4 w) => Inside(w + axis) && Inside(w - axis);

        bool Inside(Vector4 plane) => Vector4.Dot(plane, center) + Vector4.Dot(Vector4.Abs(plane), extents) >= 0;
    }
}
