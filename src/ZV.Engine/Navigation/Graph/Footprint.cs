namespace ZV.Engine;

/// <summary>The ground that an obstacle takes: a rectangle whose first axis is Right, between two heights.</summary>
internal readonly record struct Footprint(Vector2 Center, Vector2 Right, Vector2 HalfSize, float Bottom, float Top)
{
    public Footprint Grown(float margin) => this with { HalfSize = HalfSize + new Vector2(margin) };

    public Vector2[] Outline()
    {
        var x = Right * HalfSize.X;
        var z = new Vector2(-Right.Y, Right.X) * HalfSize.Y;
        return [Center - x - z, Center + x - z, Center + x + z, Center - x + z];
    }
}
