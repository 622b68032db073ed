namespace ZV.Toolkit;

/// <summary>Where a box goes in the room it is given. Two opposite sides stretch it between them.</summary>
[Flags]
internal enum Sides
{
    None = 0,
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
    Center = 16,
    Wide = Left | Right,
    Tall = Top | Bottom,
    Fill = Wide | Tall,
}

internal static class SidesMaths
{
    public static bool Stretches(this Sides sides, int axis) => sides.HasFlag(axis == 0 ? Sides.Wide : Sides.Tall);

    /// <summary>0 at the left or top, 1 at the right or bottom; null where neither side is named.</summary>
    public static float? Share(this Sides sides, int axis) =>
        (sides & (axis == 0 ? Sides.Wide : Sides.Tall)) switch
        {
            Sides.Left or Sides.Top => 0,
            Sides.Right or Sides.Bottom => 1,
            Sides.None => null,
            _ => 0.5f,
        };
}
