namespace ZV.Engine;

/// <summary>Textures that need no file.</summary>
public static class StockTextures
{
    private const int Size = 64;
    private const int NoiseCells = 8;

    private static readonly List<PixelTexture> _all = [];

    public static readonly PixelTexture White = Shape("White", 1, _ => 1);
    public static readonly PixelTexture SoftDot = Shape("SoftDot", Size, p => Squared(1 - p.LengthSquared()));
    public static readonly PixelTexture Disc = Shape("Disc", Size * 2, p => (1 - p.Length()) * 24);
    public static readonly PixelTexture Ring = Shape("Ring", Size * 2, p => 2 - MathF.Abs(p.Length() - 0.9f) * 36);

    /// <summary>A thin line, for marking who stands in it.</summary>
    public static readonly PixelTexture Hoop = Shape("Hoop", Size * 4, p => 2 - MathF.Abs(p.Length() - 0.95f) * 64);

    /// <summary>A faint disc that brightens towards a sharp rim, for marking areas on the ground.</summary>
    public static readonly PixelTexture Area = Shape(
        "Area",
        Size * 4,
        p => MathF.Min((1 - p.Length()) * 60, p.Length() > 0.95f ? 1 : 0.25f + 0.4f * MathF.Pow(p.Length(), 6))
    );

    public static readonly PixelTexture Star = Shape(
        "Star",
        Size,
        p => (1 - MathF.Sqrt(MathF.Abs(p.X)) - MathF.Sqrt(MathF.Abs(p.Y))) * 5
    );

    /// <summary>A chip of stone or ice with four uneven sides.</summary>
    public static readonly PixelTexture Chip = Shape(
        "Chip",
        Size,
        p =>
            MathF.Min(
                MathF.Min(0.8f + p.X * 0.37f + p.Y * 0.93f, 0.64f - p.X * 0.78f + p.Y * 0.62f),
                MathF.Min(0.74f - p.X * 0.75f - p.Y * 0.66f, 0.4f + p.X * 0.79f - p.Y * 0.62f)
            ) * 16
    );

    /// <summary>A crescent along the upper rim, sharp outside and fading inwards: the sweep of a blade.</summary>
    public static readonly PixelTexture Crescent = Shape(
        "Crescent",
        Size * 4,
        p => MathF.Min((1 - p.Length()) * 60, Squared(((p + Vector2.UnitY * 0.42f).Length() - 1.02f) * 3.2f))
    );

    /// <summary>An arrowhead that points down.</summary>
    public static readonly PixelTexture Arrow = Shape(
        "Arrow",
        Size,
        p => MathF.Min(p.Y + 0.9f - MathF.Abs(p.X) * 2, 0.35f + MathF.Abs(p.X) * 0.6f - p.Y) * 16
    );

    /// <summary>Smooth grey noise that repeats without a seam.</summary>
    public static readonly PixelTexture Noise = Paint("Noise", Size, NoiseAt, TextureWrap.Repeat);

    /// <summary>Stands in for a picture that could not be loaded.</summary>
    public static readonly PixelTexture Missing = Paint(
        "Missing",
        Size,
        p => p.X * p.Y > 0 ? new Color(1, 0, 1, 1) : new Color(0.1f, 0.1f, 0.1f, 1),
        TextureWrap.Repeat
    );

    public static PixelTexture? Find(string name) => _all.Find(texture => texture.Name == name);

    private static float Squared(float value) => value > 0 ? value * value : 0;

    private static PixelTexture Shape(string name, int size, Func<Vector2, float> cover) =>
        Paint(name, size, point => new Color(1, 1, 1, Maths.Clamp01(cover(point))), TextureWrap.Clamp);

    // The painter is given points from -1 to 1.
    private static PixelTexture Paint(string name, int size, Func<Vector2, Color> painter, TextureWrap wrap)
    {
        var texture = new PixelTexture(size, size) { Name = name, Wrap = wrap };
        for (var y = 0; y < size; y++)
        for (var x = 0; x < size; x++)
            texture.SetPixel(x, y, painter(new Vector2(x + 0.5f, y + 0.5f) * 2 / size - Vector2.One));
        _all.Add(texture);
        return texture;
    }

    private static Color NoiseAt(Vector2 point)
    {
        var cell = (point + Vector2.One) * (NoiseCells / 2f);
        var (x, y) = ((int)cell.X, (int)cell.Y);
        var level = float.Lerp(
            float.Lerp(Corner(x, y), Corner(x + 1, y), cell.X - x),
            float.Lerp(Corner(x, y + 1), Corner(x + 1, y + 1), cell.X - x),
            cell.Y - y
        );
        return new Color(level, level, level, 1);

        static float Corner(int x, int y) => new Scatter(x % NoiseCells + y % NoiseCells * NoiseCells).Next();
    }
}
