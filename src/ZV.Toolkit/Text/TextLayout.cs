namespace ZV.Toolkit;

/// <summary>A text shaped once and then broken into lines, at any size and width.</summary>
internal sealed class TextLayout
{
    public const string Ellipsis = "...";
    private const float LineHeightInEms = 1.3f;
    private const float CapHeightInEms = 0.72f;
    private const float Tolerance = 0.01f;
    private const string NeverFirstInLine = "、。，．！？：；）」』】〉》ー々…,.!?:;)%";

    private FontStack? _fonts;
    private float _letterSpacing;

    /// <summary>The glyphs from <paramref name="Start"/> up to <paramref name="End"/>.</summary>
    public readonly record struct Line(int Start, int End, float Width);

    public string Plain { get; private set; } = "";
    public List<TextStyle> Styles { get; } = [];
    public List<ShapedGlyph> Glyphs { get; } = [];
    public List<Line> Lines { get; } = [];
    public float FontSize { get; private set; }
    public float LineHeight => LineHeightOf(FontSize);
    public float LinePitch { get; private set; }

    /// <summary>From the top of a line down to its baseline, so that capitals sit in the line's middle.</summary>
    public float Baseline => (LineHeight + FontSize * CapHeightInEms) / 2;
    public Vector2 Size { get; private set; }

    /// <summary>Whether a word had to be split because it is wider than a line.</summary>
    public bool SplitsWord { get; private set; }

    /// <summary>The dots that end the last line, where the text was cut short.</summary>
    public List<ShapedGlyph> EllipsisGlyphs { get; } = [];
    public bool IsCut { get; private set; }

    /// <summary>What is shown, without codes: the lines as broken, and the dots.</summary>
    public string Shown =>
        string.Join('\n', Lines.Select(line => Plain[CharacterAt(line.Start)..CharacterAt(line.End)]))
        + (IsCut && EllipsisGlyphs.Count > 0 ? Ellipsis : "");

    public static float LineHeightOf(float fontSize) => MathF.Round(fontSize * LineHeightInEms);

    public void SetText(string text, bool markup, FontStack stack)
    {
        _fonts = stack;
        if (markup)
        {
            Plain = TextMarkup.Parse(text, Styles);
        }
        else
        {
            Plain = text;
            Styles.Clear();
            Styles.AddRange(Enumerable.Repeat(TextStyle.Plain, text.Length));
        }
        stack.Shape(Plain, Glyphs);
    }

    public int CharacterAt(int glyph) => glyph < Glyphs.Count ? Glyphs[glyph].Character : Plain.Length;

    public float Advance(in ShapedGlyph glyph) => glyph.Advance > 0 ? glyph.Advance * FontSize + _letterSpacing : 0;

    public void Break(float fontSize, Vector2 spacing, float maxWidth)
    {
        (FontSize, _letterSpacing, LinePitch) = (fontSize, spacing.X, LineHeightOf(fontSize) + spacing.Y);
        IsCut = SplitsWord = false;
        EllipsisGlyphs.Clear();
        Lines.Clear();

        var start = 0;
        var chance = 0;
        float width = 0;
        for (var i = 0; i < Glyphs.Count; i++)
        {
            var character = Plain[Glyphs[i].Character];
            if (character == '\n')
            {
                Lines.Add(new(start, i, width));
                (start, width) = (i + 1, 0);
                continue;
            }
            if (i > start && MayBreakBefore(i))
                chance = i;
            var advance = Advance(Glyphs[i]);
            if (width + advance > maxWidth + Tolerance && character != ' ' && i > start)
            {
                SplitsWord |= chance <= start;
                var next = chance > start ? chance : i;
                Lines.Add(Trimmed(start, next));
                (start, width) = (next, WidthOf(next, i));
            }
            width += advance;
        }
        Lines.Add(new(start, Glyphs.Count, width));
        Measure();
    }

    /// <summary>
    /// Drops the lines beyond a count. The last one is filled to the edge, and ends in dots if asked.
    /// </summary>
    public void Cut(int lineCount, float maxWidth, bool withDots)
    {
        if (Lines.Count <= lineCount)
            return;

        IsCut = true;
        Lines.RemoveRange(lineCount, Lines.Count - lineCount);
        if (withDots)
            _fonts!.Shape(Ellipsis, EllipsisGlyphs);
        var dots = EllipsisGlyphs.Sum(glyph => Advance(glyph));
        var start = Lines[^1].Start;
        var end = start;
        for (var width = dots; end < Glyphs.Count && Plain[Glyphs[end].Character] != '\n'; end++)
        {
            width += Advance(Glyphs[end]);
            if (width > maxWidth + Tolerance)
                break;
        }
        var kept = Trimmed(start, end);
        Lines[^1] = kept with { Width = kept.Width + dots };
        Measure();
    }

    /// <summary>Drops the first lines, so that only the newest ones are left.</summary>
    public void KeepLast(int lineCount)
    {
        Lines.RemoveRange(0, Math.Max(0, Lines.Count - lineCount));
        Measure();
    }

    public float WidthOf(int start, int end)
    {
        float width = 0;
        for (var i = start; i < end; i++)
            width += Advance(Glyphs[i]);
        return width;
    }

    private static bool IsWrittenWithoutSpaces(char character) =>
        character is (>= '\u3000' and <= '\u30FF') or (>= '\u3400' and <= '\u9FFF') or (>= '\uFF00' and <= '\uFF60');

    private Line Trimmed(int start, int end)
    {
        while (end > start && Plain[Glyphs[end - 1].Character] == ' ')
            end--;
        return new(start, end, WidthOf(start, end));
    }

    private bool MayBreakBefore(int glyph)
    {
        var at = Glyphs[glyph].Character;
        if (at == Glyphs[glyph - 1].Character || Plain[at] == ' ' || NeverFirstInLine.Contains(Plain[at]))
            return false;

        var before = Plain[at - 1];
        return before is ' ' or '\t' or '\u200B' || IsWrittenWithoutSpaces(before) || IsWrittenWithoutSpaces(Plain[at]);
    }

    private void Measure()
    {
        float widest = 0;
        foreach (var line in Lines)
            widest = Math.Max(widest, line.Width);
        Size = new(widest, LineHeight + (Lines.Count - 1) * LinePitch);
    }
}
