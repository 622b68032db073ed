namespace ZV.Toolkit;

/// <summary>Rectangles in the spaces of scene objects.</summary>
public static class RectMaths
{
    /// <summary>The upright rectangle around this one after it is moved, turned and scaled.</summary>
    public static Rect Transformed(this Rect rect, in Matrix4x4 matrix) => rect.ToBounds().Transformed(matrix).ToRect();

    public static Bounds ToBounds(this Rect rect) => new(new(rect.Center, 0), new(rect.Size, 0));

    public static Rect ToRect(this Bounds bounds) => Rect.FromMinMax(bounds.Min.XY, bounds.Max.XY);

    public static Rect Inset(this Rect rect, Edges by) =>
        new(rect.X + by.Left, rect.Y + by.Bottom, rect.Width - by.Total.X, rect.Height - by.Total.Y);

    /// <summary>
    /// The rectangle around the shown elements on and under an object, in the space of another (or its own); null
    /// where there are none. A clipping panel below counts as its window, whatever it holds.
    /// </summary>
    public static Rect? ContentRect(this Transform content, Transform? space = null)
    {
        space ??= content;
        Rect? total = null;
        Gather(content, content.MatrixTo(space), ReferenceEquals(content, space), ref total);
        return total;
    }

    /// <summary>
    /// From one object's space to another's. It stays exact while their window is scaled down to nothing.
    /// </summary>
    public static Matrix4x4 MatrixTo(this Transform from, Transform to)
    {
        Matrix4x4 up = Matrix4x4.Identity,
            down = Matrix4x4.Identity;
        var shared = from;
        for (; shared is not null && !to.IsChildOf(shared); shared = shared.Parent)
            up *= LocalMatrix(shared);
        for (var node = to; !ReferenceEquals(node, shared); node = node.Parent!)
            down *= LocalMatrix(node);
        return Matrix4x4.Invert(down, out var inverse) ? up * inverse : up;
    }

    internal static Matrix4x4 LocalMatrix(Transform node) =>
        Matrix4x4.Compose(node.LocalPosition, node.LocalRotation, node.LocalScale);

    private static void Gather(Transform node, in Matrix4x4 toSpace, bool seesInside, ref Rect? total)
    {
        if (!seesInside && node.GetComponent<Panel>() is { Clipping: Clipping.Soft } panel)
        {
            Include(panel.FinalClip.Transformed(toSpace), ref total);
            return;
        }
        if (node.GetComponent<Element>() is { Enabled: true } element)
            Include(element.LocalRect.Transformed(toSpace), ref total);
        foreach (var child in node.Children)
        {
            if (child.SceneObject.ActiveSelf)
                Gather(child, LocalMatrix(child) * toSpace, false, ref total);
        }
    }

    private static void Include(Rect rect, ref Rect? total) => total = total?.Union(rect) ?? rect;
}
