namespace ZV.Toolkit;

/// <summary>
/// Makes an object touchable while it is enabled. Unless it is given a size, it covers the object's element, or else
/// the window of its panel.
/// </summary>
public sealed class TouchBox : Component
{
    [Authored]
    private Rect? _area;

    /// <summary>Extends a box that follows its element, for controls too small to hit easily.</summary>
    [Authored]
    public Vector2 Padding { get; set; }

    /// <summary>In the object's own space. Setting it stops the box following the element.</summary>
    public Rect Area
    {
        get => _area ?? Followed();
        set => _area = value;
    }

    public Vector2 Size => Area.Size;

    public Vector2 Center
    {
        get => Area.Center;
        set => Area = new(value - Size / 2, Size);
    }

    /// <summary>Gives the box a size of its own, around the same middle.</summary>
    public void Resize(Vector2 size) => Area = new(Center - size / 2, size);

    /// <summary>Covers the shown elements on and under the object.</summary>
    public void FitToContent() => Area = Transform.ContentRect() ?? default;

    internal bool Contains(Vector2 worldPoint)
    {
        var m = Transform.LocalToWorld;
        return Matrix3x2.Invert(new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42), out var toLocal)
            && Area.Contains(Vector2.Transform(worldPoint, toLocal));
    }

    private Rect Followed()
    {
        var rect = GetComponent<Element>()?.LocalRect ?? GetComponent<Panel>()?.FinalClip ?? default;
        return new(rect.Min - Padding, rect.Size + 2 * Padding);
    }
}
