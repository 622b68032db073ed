namespace ZV.Toolkit;

/// <summary>
/// Covers the whole screen in its colour, except for its own box. Its sprite, if any, shapes the hole's edge.
/// </summary>
public sealed class CutOut : Sprite
{
    private const float Reach = 4000;

    private protected override void Build(Geometry into)
    {
        base.Build(into);
        Vector2 min = ImageRect.Min,
            max = ImageRect.Max;
        into.AddSolid(new(-Reach, max.Y), new(Reach), Color);
        into.AddSolid(new(-Reach), new(Reach, min.Y), Color);
        into.AddSolid(new(-Reach, min.Y), new(min.X, max.Y), Color);
        into.AddSolid(new(max.X, min.Y), new(Reach, max.Y), Color);
    }
}
