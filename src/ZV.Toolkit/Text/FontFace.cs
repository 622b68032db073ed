/*
 * Shapes runs of text with HarfBuzz and holds the Skia font that draws the resulting glyphs.
 * Callers get a face through Of, which keeps one per family and weight, and Shape appends to their
 * list. The shaping buffer, the table of faces and the drawing size are shared, so callers hold
 * FontStack.Gate meanwhile.
 */
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace ZV.Toolkit;

/// <summary>One installed typeface, ready for shaping. Faces are shared and live as long as the program.</summary>
internal sealed class FontFace
{
    private const int UnitsPerEm = 1024;
    private static readonly Dictionary<(string, int), FontFace> _loaded = [];
    private static readonly Language _latin = new("en");
    private static readonly Buffer _shaped = new();

    private readonly HarfBuzzSharp.Font _shaper;

    /// <summary>Draws the glyphs; whoever uses it sets the size first.</summary>
    public SKFont Outlines { get; }

    public static FontFace Of(SKTypeface typeface)
    {
        var key = (typeface.FamilyName, typeface.FontWeight);
        if (!_loaded.TryGetValue(key, out var face))
            _loaded[key] = face = new FontFace(typeface);
        return face;
    }

    public bool Has(int codePoint) => _shaper.TryGetNominalGlyph(codePoint, out _);

    public void Shape(string text, int start, int length, List<ShapedGlyph> into)
    {
        _shaped.ClearContents();
        _shaped.AddUtf16(text, start, length);
        // Line breaking and carets rely on glyphs coming in the order of their characters.
        _shaped.Direction = Direction.LeftToRight;
        _shaped.Language = _latin;
        // Fills in only what is still unset, such as the script; the direction and language above
        // stay.
        _shaped.GuessSegmentProperties();
        _shaper.Shape(_shaped);

        var infos = _shaped.GetGlyphInfoSpan();
        var places = _shaped.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var offset = new Vector2(places[i].XOffset, places[i].YOffset) / UnitsPerEm;
            // The constructor's scale makes 1024 units one em, so 512 becomes 0.5, which layouts
            // multiply by the font size.
            var advance = places[i].XAdvance / (float)UnitsPerEm;
            // After shaping, Codepoint holds a glyph number, and Cluster an index into the whole
            // text, not into the run.
            into.Add(new(this, (ushort)infos[i].Codepoint, (int)infos[i].Cluster, advance, offset));
        }
    }

    private FontFace(SKTypeface typeface)
    {
        Outlines = new SKFont(typeface)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.Slight,
            Subpixel = true,
        };
        // HarfBuzz counts references, so the shaper keeps the face and its data alive after both
        // are disposed here.
        using var blob = typeface.OpenStream(out var index)?.ToHarfBuzzBlob() ?? Blob.Empty;
        using var face = new Face(blob, index);
        _shaper = new HarfBuzzSharp.Font(face);
        _shaper.SetScale(UnitsPerEm, UnitsPerEm);
        _shaper.SetFunctionsOpenType();
    }
}
