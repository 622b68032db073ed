/*
 * Turns the label's finished layout into geometry, and points of the world back into characters.
 * Build adds the outline or shadow first, so that it lies beneath the text, then the text, then
 * the caret or selection. Drawing and hit testing both place lines through TopLeftOf, so a change
 * there moves both together. Coordinates are the label's own units with Y pointing up; only
 * AddGlyph works in screen pixels, and it converts back.
 */
using System.Runtime.InteropServices;

namespace ZV.Toolkit;

public partial class Label
{
    /// <summary>
    /// A share of the font size, whereas the caret's width is in the label's units.
    /// </summary>
    private const float UnderlineDrop = 0.16f;
    private const float CaretWidth = 1.5f;
    private const float SelectionAlpha = 0.3f;

    [Authored]
    public TextAlignment Alignment
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public TextEffect Effect
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public Color EffectColor
    {
        get;
        set => Set(ref field, value);
    } = new(0, 0, 0, 0.8f);

    /// <summary>The width of the outline, or how far the shadow drops.</summary>
    [Authored]
    public float EffectSize
    {
        get;
        set => Set(ref field, value);
    } = 1.25f;

    /// <summary>Shades each line from <see cref="GradientTop"/> down to <see cref="GradientBottom"/>.</summary>
    [Authored]
    public bool UsesGradient
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public Color GradientTop
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    [Authored]
    public Color GradientBottom
    {
        get;
        set => Set(ref field, value);
    } = new(0.7f, 0.7f, 0.7f);

    /// <summary>A text input's caret, and the other end of its selection, as indexes into the text.</summary>
    internal (int At, int From)? Caret
    {
        get;
        set => Set(ref field, value);
    }

    private protected override bool Draws => true;

    /// <summary>The address of the link under a point of the world, or null.</summary>
    public string? LinkAt(Vector3 worldPoint)
    {
        var (line, x) = Locate(worldPoint);
        if (line < 0 || line >= Layout.Lines.Count || x < 0)
            return null;

        // Takes off one advance after another; the glyph that turns the rest negative lies under
        // the point. Beyond the last glyph there is no link.
        for (var i = _layout.Lines[line].Start; i < _layout.Lines[line].End; i++)
        {
            x -= _layout.Advance(_layout.Glyphs[i]);
            if (x < 0)
                return _layout.Styles[_layout.Glyphs[i].Character].Link;
        }
        return null;
    }

    /// <summary>The gap between characters that is nearest to a point of the world.</summary>
    internal int IndexAt(Vector3 worldPoint)
    {
        var (row, x) = Locate(worldPoint);
        // Points above or below the text count for the first or last line; Locate clamps in the
        // same way, so x already belongs to this line.
        var line = Layout.Lines[Math.Clamp(row, 0, _layout.Lines.Count - 1)];
        var glyph = line.Start;
        // Passes a glyph only when the point is beyond its middle. With two advances of 10 and x
        // at 12, the first is passed, 2 remains, and the result is the gap between them.
        for (; glyph < line.End && x > _layout.Advance(_layout.Glyphs[glyph]) / 2; glyph++)
            x -= _layout.Advance(_layout.Glyphs[glyph]);
        return _layout.CharacterAt(glyph);
    }

    private protected override void Build(Geometry into)
    {
        if (Effect == TextEffect.Outline)
            AddLines(into, default, EffectSize, isEffect: true);
        else if (Effect == TextEffect.Shadow)
            AddLines(into, Canvas.Snap(new(0, -EffectSize)), 0, isEffect: true);
        AddLines(into, default, 0, isEffect: false);
        // Matches only when a caret is set.
        if (Caret is var (at, from))
            AddCaret(into, at, from);
    }

    private (int Line, float X) Locate(Vector3 worldPoint)
    {
        var point = Transform.InverseTransformPoint(worldPoint);
        var line = (int)MathF.Floor((TopLeftOf(0).Y - point.Y) / Layout.LinePitch);
        return (line, point.X - TopLeftOf(Math.Clamp(line, 0, _layout.Lines.Count - 1)).X);
    }

    private Vector2 TopLeftOf(int line)
    {
        var (rect, side) = (LocalRect, Pivot.Offset());
        if (Alignment != TextAlignment.Automatic)
            side.X = (Alignment - TextAlignment.Left) / 2f;
        // The sides are shares of the spare room. With a height of 100, text 40 high and a
        // vertical side of 0.5, the first line starts 30 below the top edge.
        return new(
            rect.X + (rect.Width - _layout.Lines[line].Width) * side.X,
            rect.YMax - (rect.Height - _layout.Size.Y) * (1 - side.Y) - line * _layout.LinePitch
        );
    }

    private void AddLines(Geometry into, Vector2 offset, float outline, bool isEffect)
    {
        var glyphs = CollectionsMarshal.AsSpan(_layout.Glyphs);
        for (var i = 0; i < _layout.Lines.Count; i++)
        {
            var line = _layout.Lines[i];
            // The baseline is snapped before the offset is added, so the effect keeps the same
            // distance from its text on every line.
            var pen = Canvas.Snap(TopLeftOf(i) - new Vector2(0, _layout.Baseline)) + offset;
            // Outlives the loop below, because the ellipsis takes the style of the last glyph; on
            // an empty line it stays plain.
            var style = TextStyle.Plain;
            foreach (ref readonly var glyph in glyphs[line.Start..line.End])
            {
                style = _layout.Styles[glyph.Character];
                AddGlyph(into, glyph, style, ref pen, outline, isEffect);
            }
            if (i < _layout.Lines.Count - 1)
                continue;

            foreach (var dot in _layout.EllipsisGlyphs)
                AddGlyph(into, dot, style, ref pen, outline, isEffect);
        }
    }

    private void AddGlyph(
        Geometry into,
        in ShapedGlyph glyph,
        TextStyle style,
        ref Vector2 pen,
        float outline,
        bool isEffect
    )
    {
        // A marked colour replaces the label's own but still fades with the label's alpha.
        var color = style.Color is { } marked ? (Color)marked * new Color(1, 1, 1, Color.A) : Color;
        color = color.WithAlpha(color.A * style.Alpha / byte.MaxValue);
        if (isEffect)
            color = EffectColor.WithAlpha(EffectColor.A * color.A);

        var scale = Canvas.PixelsPerUnit;
        var origin = (pen + glyph.Offset * _layout.FontSize) * scale;
        // Splits the pen's position into a whole pixel and one of the cached phases. At 10.4, 31
        // steps give pixel 10 and phase 1; at -0.4, -1 step gives pixel -1 and phase 2, as
        // rounding down keeps phases from going negative.
        var steps = MathF.Round(origin.X * GlyphCache.Phases);
        origin.X = MathF.Floor(steps / GlyphCache.Phases);
        var phase = (int)(steps - origin.X * GlyphCache.Phases);
        if (
            glyph.Face is not null
            && GlyphCache.Get(glyph.Face, glyph.Id, _layout.FontSize * scale, outline * scale, phase) is { } ink
        )
        {
            var (bottom, top) = isEffect
                ? (color, color)
                : (Shade(color, ink.Min.Y / scale), Shade(color, ink.Max.Y / scale));
            into.Add(ink.Image, (origin + ink.Min) / scale, (origin + ink.Max) / scale, bottom, top);
        }

        // Glyphs without ink, such as spaces and tabs, still get their underline and move the pen.
        var advance = _layout.Advance(glyph);
        if (style.Underline)
        {
            // Only the height is snapped; the ends stay at the pen, so that the pieces under
            // neighbouring glyphs meet. The thickness is a whole number of pixels: at a scale of
            // 2.5 it is 2 pixels, or 0.8 units.
            var start = pen with { Y = Canvas.Snap(pen - new Vector2(0, _layout.FontSize * UnderlineDrop)).Y };
            into.AddSolid(start, start + new Vector2(advance, Math.Max(1, MathF.Floor(scale)) / scale), color);
        }
        pen.X += advance;
    }

    private Color Shade(Color color, float aboveBaseline)
    {
        // A font with a top colour turns the gradient on by itself; a colour that it lacks comes
        // from the label.
        if (!UsesGradient && Font?.GradientTop is null)
            return color;

        var (bottom, top) = (Font?.GradientBottom ?? GradientBottom, Font?.GradientTop ?? GradientTop);
        // The divisor is the height above the baseline less the depth below it. With a baseline at
        // 16 in a line of 20, the top colour is reached 12 above the baseline, whatever the
        // glyph's own height.
        return color * Color.Lerp(bottom, top, aboveBaseline / (2 * _layout.Baseline - _layout.LineHeight));
    }

    private void AddCaret(Geometry into, int at, int from)
    {
        for (var i = 0; i < _layout.Lines.Count; i++)
        {
            var first = _layout.CharacterAt(_layout.Lines[i].Start);
            var next = i + 1 < _layout.Lines.Count ? _layout.CharacterAt(_layout.Lines[i + 1].Start) : int.MaxValue;
            // A line owns the characters from its first up to the next line's first, so a caret at
            // a break shows on the later line. With lines starting at 0 and 5, a selection from 3
            // to 8 gets a box on both.
            if (Math.Max(at, from) < first || Math.Min(at, from) >= next)
                continue;

            var corner = TopLeftOf(i);
            var left = corner.X + WidthUpTo(_layout.Lines[i], Math.Min(at, from));
            var right = at == from ? left + CaretWidth : corner.X + WidthUpTo(_layout.Lines[i], Math.Max(at, from));
            var color = at == from ? Color : Color.WithAlpha(SelectionAlpha);
            into.AddSolid(
                Canvas.Snap(new(left, corner.Y - _layout.LineHeight)),
                Canvas.Snap(new(right, corner.Y)),
                color
            );
        }
    }

    private float WidthUpTo(TextLayout.Line line, int character)
    {
        var end = line.Start;
        // Relies on glyphs being in character order. A glyph that stands for several characters
        // counts in full once the index is past its first, and indexes beyond the line stop at its
        // end.
        while (end < line.End && _layout.CharacterAt(end) < character)
            end++;
        return _layout.WidthOf(line.Start, end);
    }
}
