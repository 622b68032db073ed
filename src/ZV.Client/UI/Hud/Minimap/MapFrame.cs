namespace ZV.UI;

/// <summary>The part of the world that a square map picture covers, and how the picture is turned.</summary>
public readonly record struct MapFrame(Vector3 LeftUp, Vector3 RightDown, float Size, float Angle)
{
    /// <summary>From 0, 0 at the top left corner to 1, 1 at the bottom right, and beyond.</summary>
    public Vector2 RatioOf(Vector3 world) =>
        new((world.X - LeftUp.X) / (RightDown.X - LeftUp.X), (world.Z - LeftUp.Z) / (RightDown.Z - LeftUp.Z));

    /// <summary>From the picture's middle.</summary>
    public Vector3 PlaceOf(Vector2 ratio) => new Vector3(ratio.X - 0.5f, 0.5f - ratio.Y, 0) * Size;
}
