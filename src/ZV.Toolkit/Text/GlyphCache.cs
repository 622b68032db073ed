using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>Glyphs drawn into the atlas at exactly the size they have on screen.</summary>
internal static class GlyphCache
{
    /// <summary>How many positions within a pixel a glyph is drawn for, which keeps small text evenly spaced.</summary>
    public const int Phases = 3;
    private const float MaxPixelSize = 600;

    private static readonly Dictionary<(FontFace, ushort, float, float, int), Entry?> _entries = [];

    static GlyphCache() => Atlas.Dropped += Forget;

    /// <summary>The image, and its corners in pixels from the pen on the baseline.</summary>
    public readonly record struct Entry(AtlasImage Image, Vector2 Min, Vector2 Max);

    /// <summary>Null for a glyph that leaves no ink.</summary>
    public static Entry? Get(FontFace face, ushort glyph, float pixelSize, float outline, int phase)
    {
        var key = (face, glyph, pixelSize, outline, phase);
        if (_entries.TryGetValue(key, out var entry))
        {
            if (entry is not { } ink)
                return null;
            if (Atlas.Kept(ink.Image) is { } image)
                return _entries[key] = ink with { Image = image };
        }
        return _entries[key] = Draw(face, glyph, Math.Min(pixelSize, MaxPixelSize), outline, phase);
    }

    private static void Forget()
    {
        foreach (var (key, entry) in _entries)
        {
            if (entry is { } ink && !Atlas.Holds(ink.Image))
                _entries.Remove(key);
        }
    }

    private static Entry? Draw(FontFace face, ushort glyph, float pixelSize, float outline, int phase)
    {
        using var turn = FontStack.Gate.EnterScope();
        var font = face.Outlines;
        font.Size = pixelSize;
        Span<SKRect> ink = stackalloc SKRect[1];
        font.GetGlyphWidths([glyph], stackalloc float[1], ink);
        if (ink[0].IsEmpty)
            return null;

        var box = SKRectI.Ceiling(SKRect.Inflate(ink[0], outline + 1, outline + 1), outwards: true);
        var image = Atlas.Add(
            box.Width,
            box.Height,
            canvas =>
            {
                using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
                if (outline > 0)
                {
                    paint.Style = SKPaintStyle.StrokeAndFill;
                    paint.StrokeWidth = outline * 2;
                    paint.StrokeJoin = SKStrokeJoin.Round;
                }
                using var builder = new SKTextBlobBuilder();
                builder.AddRun([glyph], font);
                using var blob = builder.Build();
                canvas.DrawText(blob, phase / (float)Phases - box.Left, -box.Top, paint);
            }
        );
        return new(image, new(box.Left, -box.Bottom), new(box.Right, -box.Top));
    }
}
