using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Smooth changes over the ground plane.</summary>
internal static class Noise
{
    /// <summary>From -1 to 1, with a hill or a hollow about every <paramref name="scale"/> metres.</summary>
    public static float At(Vector2 place, float scale, int seed)
    {
        var cell = Vector2.Round(place / scale, MidpointRounding.ToNegativeInfinity);
        var share = place / scale - cell;
        return float.Lerp(Row(0), Row(1), Ease(share.Y));

        float Row(int z) => float.Lerp(Corner(0, z), Corner(1, z), Ease(share.X));

        float Corner(int x, int z) => Chance.At(new(cell.X + x, 0, cell.Y + z), seed);
    }

    /// <summary>0 up to 0, 1 from 1 on, and an S between.</summary>
    public static float Ease(float share) => Maths.SmoothStep(0, 1, share);
}
