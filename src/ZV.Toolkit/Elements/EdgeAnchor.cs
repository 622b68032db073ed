namespace ZV.Toolkit;

/// <summary>A place on a target's box, from 0 (left or bottom) to 1, plus units towards the right or top.</summary>
[Authored]
public sealed class EdgeAnchor(float relative, float offset)
{
    public float Relative = relative;
    public float Offset = offset;

    public EdgeAnchor()
        : this(0, 0) { }

    internal float On(float start, float length) => start + length * Relative + Offset;
}
