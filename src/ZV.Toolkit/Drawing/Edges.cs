namespace ZV.Toolkit;

/// <summary>A distance for each side of a box.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    /// <summary>Left and right together, and top and bottom together.</summary>
    public Vector2 Total => new(Left + Right, Top + Bottom);

    /// <summary>Reads "all", "horizontal vertical" or "left top right bottom".</summary>
    public static Edges Parse(string text) =>
        NumberList.Parse(text) switch
        {
            [var all] => new(all, all, all, all),
            [var x, var y] => new(x, y, x, y),
            [var left, var top, var right, var bottom] => new(left, top, right, bottom),
            _ => throw new FormatException($"'{text}' is not one, two or four numbers"),
        };

    /// <summary>Reads "both" or "x y".</summary>
    internal static Vector2 Pair(string text) =>
        NumberList.Parse(text) switch
        {
            [var both] => new(both),
            [var x, var y] => new(x, y),
            _ => throw new FormatException($"'{text}' is not one or two numbers"),
        };
}
