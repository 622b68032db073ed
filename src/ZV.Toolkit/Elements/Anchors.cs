namespace ZV.Toolkit;

/// <summary>
/// Ties the edges of an element to the box of another. An edge without an anchor keeps the element's size.
/// </summary>
[Authored]
public sealed class Anchors
{
    /// <summary>Without a target, the edges are tied to the canvas.</summary>
    public Transform? Target;
    public EdgeAnchor? Left;
    public EdgeAnchor? Right;
    public EdgeAnchor? Bottom;
    public EdgeAnchor? Top;

    /// <summary>Follows in every frame, not only when enabled and when asked.</summary>
    public bool Continuous = true;

    /// <summary>Anchors that keep a margin around the target's box.</summary>
    public static Anchors Around(Transform? target, Edges margin) =>
        new()
        {
            Target = target,
            Left = new(0, -margin.Left),
            Right = new(1, margin.Right),
            Bottom = new(0, -margin.Bottom),
            Top = new(1, margin.Top),
        };

    internal void Apply(Element element)
    {
        var node = element.Transform;
        if (node.Parent is not { } parent || TargetRect(parent) is not { } target)
            return;

        var own = new Rect(element.LocalRect.Min + node.LocalPosition.XY, element.Size);
        var (x, width) = Span(Left?.On(target.X, target.Width), Right?.On(target.X, target.Width), own.X, own.Width);
        var (y, height) = Span(
            Bottom?.On(target.Y, target.Height),
            Top?.On(target.Y, target.Height),
            own.Y,
            own.Height
        );
        element.SetSize((int)MathF.Round(width), (int)MathF.Round(height));
        node.LocalPosition = new(new Vector2(x, y) - element.LocalRect.Min, node.LocalPosition.Z);
    }

    private static (float Start, float Length) Span(float? low, float? high, float start, float length) =>
        (low ?? high - length ?? start, high - low ?? length);

    private Rect? TargetRect(Transform space)
    {
        if (Target is null)
        {
            var screen = new Vector2(Canvas.Width, Canvas.Height) * Canvas.WorldUnitsPerUnit;
            return space.GetComponentInParent<Canvas>() == null
                ? null
                : new Rect(-screen / 2, screen).Transformed(space.WorldToLocal);
        }
        if (Target.IsDestroyed)
            return null;

        var rect = Target.GetComponent<Element>()?.LocalRect ?? Target.GetComponent<Panel>()?.FinalClip ?? default;
        return rect.Transformed(Target.MatrixTo(space));
    }
}
