namespace ZV.Toolkit;

/// <summary>One of the nine points of a box.</summary>
public enum Pivot
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

public static class Pivots
{
    /// <summary>From (0, 0) at the bottom left to (1, 1) at the top right.</summary>
    public static Vector2 Offset(this Pivot pivot) => new((int)pivot % 3 / 2f, 1 - (int)pivot / 3 / 2f);

    /// <summary>The point at these shares of the width and the height, from (0, 0) at the top left: each 0, 0.5 or 1.</summary>
    public static Pivot At(float x, float y) => (Pivot)(y * 6 + x * 2);
}
