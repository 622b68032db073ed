/*
 * Splits text into runs that a single face can draw, and has them shaped into one list of glyphs
 * in text order. For keeps a stack per family list and typeface; a stack settles its primary face
 * when built and asks the system for others as characters need them. Both entry points hold Gate,
 * because the tables and the shaping buffer are shared.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>The first installed of some font families, and whichever system fonts fill its gaps.</summary>
internal sealed class FontStack
{
    private const float TabWidth = 1;
    private const string Sans = "Noto Sans CJK KR, Noto Sans, Segoe UI, Helvetica Neue, DejaVu Sans";
    private const string Serif = "Noto Serif CJK KR, Noto Serif, Georgia, DejaVu Serif";
    private static readonly Dictionary<(string, Typeface), FontStack> _stacks = [];

    private readonly Dictionary<int, FontFace> _fallbacks = [];
    private readonly SKFontStyle _style;

    /// <summary>Skia and HarfBuzz objects here are shared, so shaping and drawing of glyphs take turns.</summary>
    public static Lock Gate { get; } = new();

    public FontFace Primary { get; }

    public static FontStack For(string families, Typeface typeface)
    {
        lock (Gate)
        {
            if (!_stacks.TryGetValue((families, typeface), out var stack))
                _stacks[(families, typeface)] = stack = new FontStack(families, typeface);
            return stack;
        }
    }

    public void Shape(string text, List<ShapedGlyph> into)
    {
        into.Clear();
        using var turn = Gate.EnterScope();
        FontFace? runFace = null;
        var runStart = 0;
        for (var i = 0; i < text.Length; )
        {
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
            var face = Rune.IsControl(rune) ? null : FaceFor(rune, runFace);
            // A run ends where the face changes. With a tab between "a" and "b", the tab closes
            // run 0..1, and "b" opens one at 2, which the call after the loop shapes.
            if (face != runFace)
            {
                runFace?.Shape(text, runStart, i - runStart, into);
                (runFace, runStart) = (face, i);
            }
            // Control characters are not shaped, but each keeps a blank glyph at its index; a tab
            // is one em wide, the others take no room.
            if (face is null)
                into.Add(new(null, 0, i, rune.Value == '\t' ? TabWidth : 0, default));
            i += length;
        }
        runFace?.Shape(text, runStart, text.Length - runStart, into);
    }

    private FontStack(string families, Typeface typeface)
    {
        _style = typeface == Typeface.Regular ? SKFontStyle.Normal : SKFontStyle.Bold;
        var installed = SKFontManager.Default.FontFamilies.ToHashSet(StringComparer.OrdinalIgnoreCase);
        // Titles try the serif families before the requested ones; if nothing matches, the null
        // name leaves the choice to Skia.
        var family = (typeface == Typeface.Title ? $"{Serif}, {families}, {Sans}" : $"{families}, {Sans}")
            .Split(',', StringSplitOptions.TrimEntries)
            .FirstOrDefault(installed.Contains);
        Primary = FontFace.Of(SKTypeface.FromFamilyName(family, _style) ?? SKTypeface.Default);
    }

    private FontFace FaceFor(Rune rune, FontFace? before)
    {
        // Marks and format characters stay in the run before them, since shaping cannot combine
        // characters across runs.
        if (
            before is not null
            && Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format
        )
            return before;
        if (Primary.Has(rune.Value))
            return Primary;
        if (!_fallbacks.TryGetValue(rune.Value, out var face))
        {
            var match = SKFontManager.Default.MatchCharacter(null, _style, null, rune.Value);
            // Failed searches are remembered too, with the primary face standing in, so the system
            // is asked once per character.
            _fallbacks[rune.Value] = face = match is null ? Primary : FontFace.Of(match);
        }
        return face;
    }
}
