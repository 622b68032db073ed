using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace ZV.Toolkit;

/// <summary>One installed typeface, ready for shaping. Faces are shared and live as long as the program.</summary>
internal sealed class FontFace
{
    private const int UnitsPerEm = 1024;
    private static readonly Dictionary<(string, int), FontFace> s_loaded = [];
    private static readonly Language s_latin = new("en");
    private static readonly Buffer s_shaped = new();

    private readonly HarfBuzzSharp.Font _shaper;

    private FontFace(SKTypeface typeface)
    {
        Outlines = new SKFont(typeface)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.Slight,
            Subpixel = true,
        };
        using var blob = typeface.OpenStream(out var index)?.ToHarfBuzzBlob() ?? Blob.Empty;
        using var face = new Face(blob, index);
        _shaper = new HarfBuzzSharp.Font(face);
        _shaper.SetScale(UnitsPerEm, UnitsPerEm);
        _shaper.SetFunctionsOpenType();
    }

    /// <summary>Draws the glyphs; whoever uses it sets the size first.</summary>
    public SKFont Outlines { get; }

    public static FontFace Of(SKTypeface typeface)
    {
        var key = (typeface.FamilyName, typeface.FontWeight);
        if (!s_loaded.TryGetValue(key, out var face))
            s_loaded[key] = face = new FontFace(typeface);
        return face;
    }

    public bool Has(int codePoint) => _shaper.TryGetNominalGlyph(codePoint, out _);

    public void Shape(string text, int start, int length, List<ShapedGlyph> into)
    {
        s_shaped.ClearContents();
        s_shaped.AddUtf16(text, start, length);
        // Line breaking and carets rely on glyphs coming in the order of their characters.
        s_shaped.Direction = Direction.LeftToRight;
        s_shaped.Language = s_latin;
        s_shaped.GuessSegmentProperties();
        _shaper.Shape(s_shaped);

        var infos = s_shaped.GetGlyphInfoSpan();
        var places = s_shaped.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var offset = new Vector2(places[i].XOffset, places[i].YOffset) / UnitsPerEm;
            var advance = places[i].XAdvance / (float)UnitsPerEm;
            into.Add(new(this, (ushort)infos[i].Codepoint, (int)infos[i].Cluster, advance, offset));
        }
    }
}
