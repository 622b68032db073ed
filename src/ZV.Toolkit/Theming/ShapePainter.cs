/*
 * Draws one XML shape onto a canvas that the caller has already scaled to sprite units. Paint
 * checks the attribute names and runs PaintOnce for each mirrored copy. PaintOnce gets a path from
 * Outline and layers shadow, glow, fill and stroke through Draw, which takes its colour or
 * gradient from Shader. Attribute values are read through Text, which fills in the sprite's
 * parameters first. Unknown attributes and shape names raise a FormatException while painting.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>Paints one shape of a sprite, in units from the sprite's top left.</summary>
internal sealed class ShapePainter(
    XElement shape,
    Func<string, string> substitute,
    Palette palette,
    Vector2 size,
    Vector2 pixelsPerUnit
)
{
    private const float ShadowBlur = 1.2f;
    private const float ShadowDrop = 1.2f;
    private const float GlowBlur = 3;

    /// <summary>
    /// One list serves all shapes, so a radius on a Circle passes the check and has no effect. A
    /// new attribute must be added here, or Paint rejects it.
    /// </summary>
    private static readonly HashSet<string> _attributes =
    [
        .. "rect inset radius cut d glyph text font fill flow stroke width blur shadow glow erase rotate mirror".Split(),
    ];

    public void Paint(SKCanvas canvas)
    {
        if (shape.Attributes().FirstOrDefault(a => !_attributes.Contains(a.Name.LocalName)) is { } unknown)
            throw new FormatException($"<{shape.Name}> has no attribute '{unknown.Name}'");

        var mirror = Text("mirror") ?? "";
        // The unflipped copy is always painted, and each axis named doubles the count: "xy" gives
        // four. The scale pivots on the sprite's centre, not the shape's, so a shape at the left
        // edge reappears at the right.
        foreach (var x in mirror.Contains('x') ? [1, -1] : (int[])[1])
        {
            foreach (var y in mirror.Contains('y') ? [1, -1] : (int[])[1])
            {
                canvas.Save();
                canvas.Scale(x, y, size.X / 2, size.Y / 2);
                PaintOnce(canvas, Box());
                canvas.Restore();
            }
        }
    }

    /// <summary>
    /// Scales evenly by the tighter side and centres the result. A 24 by 24 icon in a box of 48 by
    /// 36 grows 1.5 times to 36 by 36, with 6 units free on the left and right. The path is changed
    /// in place.
    /// </summary>
    private static SKPath Fit(SKPath path, SKRect from, SKRect to)
    {
        var scale = Math.Min(to.Width / from.Width, to.Height / from.Height);
        path.Transform(
            SKMatrix.CreateScaleTranslation(scale, scale, to.MidX - from.MidX * scale, to.MidY - from.MidY * scale)
        );
        return path;
    }

    /// <summary>
    /// Moves a coordinate to the nearest pixel edge: 1.3 units at 2 pixels per unit is 2.6 pixels,
    /// which becomes 3, or 1.5 units.
    /// </summary>
    private static float Snap(float value, float pixels) => MathF.Round(value * pixels) / pixels;

    private static SKColor ToSkia(Vector4 color) => (SKColor)new SKColorF(color.X, color.Y, color.Z, color.W);

    /// <summary>
    /// Relies on the caller's Save and Restore to undo the rotation. Stroke widths become whole
    /// pixels, rounding up from a fraction of about 0.66 and never below one: 1 unit at 1.5 pixels
    /// per unit is drawn 1 pixel wide, at 1.7 it is 2.
    /// </summary>
    private void PaintOnce(SKCanvas canvas, SKRect box)
    {
        canvas.RotateDegrees(Number("rotate", 0), box.MidX, box.MidY);
        using var outline = Outline(box);
        if (Text("shadow") is { } shadow)
        {
            // The shift comes after the rotation, so it runs along the shape's own turned axis. It
            // must be taken back before the other layers are drawn.
            canvas.Translate(0, ShadowDrop);
            Draw(canvas, outline, shadow, ShadowBlur);
            canvas.Translate(0, -ShadowDrop);
        }
        if (Text("glow") is { } glow)
            Draw(canvas, outline, glow, GlowBlur);

        var blur = Number("blur", 0);
        var stroke = Text("stroke");
        // A whole number of pixels keeps hairlines crisp at any window size.
        var width = Math.Max(1, MathF.Floor(Number("width", 1) * pixelsPerUnit.Y + 0.34f)) / pixelsPerUnit.Y;
        var strokeBehind = shape.Name.LocalName is "Text" or "Icon";
        // A stroke is centred on the outline. Drawn at double width and then covered by the fill,
        // it shows its full width outside the letters without thinning them.
        if (stroke is not null && strokeBehind)
            Draw(canvas, outline, stroke, blur, width * 2);
        // White is the default only without a stroke; a shape with just a stroke stays hollow.
        if ((Text("fill") ?? (stroke is null ? "white" : null)) is { } fill)
            Draw(canvas, outline, fill, blur);
        if (stroke is not null && !strokeBehind)
        {
            // Shrinking the box by half the width keeps the whole stroke inside it, with its outer
            // edge on the snapped box edge. A Path ignores the box, so its stroke stays centred on
            // the outline.
            using var inner = Outline(SKRect.Inflate(box, -width / 2, -width / 2));
            Draw(canvas, inner, stroke, blur, width);
        }
    }

    private void Draw(SKCanvas canvas, SKPath outline, string colors, float blur, float strokeWidth = 0)
    {
        // Gradients span the bounds of the outline itself, which for a fitted icon or text can be
        // smaller than the box. With erase, only the alpha of these colours counts: it sets how
        // much of what is already on the canvas is removed.
        using var shader = Shader(colors, outline.TightBounds);
        using var mask = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsDither = true,
            Shader = shader,
            MaskFilter = mask,
            IsStroke = strokeWidth > 0,
            StrokeWidth = strokeWidth,
            StrokeJoin = shape.Name == "Box" ? SKStrokeJoin.Miter : SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
            BlendMode = Text("erase") == "true" ? SKBlendMode.DstOut : SKBlendMode.SrcOver,
        };
        canvas.DrawPath(outline, paint);
    }

    /// <summary>One colour, or a gradient "a, b 0.3, c" whose stops are evenly spread unless given.</summary>
    private SKShader Shader(string text, SKRect box)
    {
        var stops = Array.ConvertAll(text.Split(',', StringSplitOptions.TrimEntries), stop => stop.Split(' '));
        var colors = Array.ConvertAll(stops, stop => ToSkia(palette.Parse(stop[0])));
        // Returning here also keeps the even spread below from dividing by zero. Three stops
        // without places land at 0, 0.5 and 1.
        if (colors.Length == 1)
            return SKShader.CreateColor(colors[0]);

        float[] places =
        [
            .. stops.Select((s, i) => s.Length > 1 ? NumberList.Parse(s[1])[0] : i / (stops.Length - 1f)),
        ];
        SKPoint center = new(box.MidX, box.MidY);
        SKShader Towards(float x, float y) =>
            SKShader.CreateLinearGradient(box.Location, new(x, y), colors, places, SKShaderTileMode.Clamp);
        return Text("flow") switch
        {
            null or "down" => Towards(box.Left, box.Bottom),
            "right" => Towards(box.Right, box.Top),
            "diagonal" => Towards(box.Right, box.Bottom),
            "sweep" => SKShader.CreateSweepGradient(center, colors, places),
            "radial" => SKShader.CreateRadialGradient(
                center,
                box.Width / 2,
                colors,
                places,
                SKShaderTileMode.Clamp,
                SKMatrix.CreateScale(1, box.Height / box.Width, center.X, center.Y)
            ),
            var other => throw new FormatException($"'{other}' is not down, right, diagonal, sweep or radial"),
        };
    }

    private SKRect Box()
    {
        var inset = Edges.Parse(Text("inset") ?? "0");
        var box = Text("rect") is { } rect
            ? NumberList.Parse(rect) is [var x, var y, var width, var height]
                ? SKRect.Create(x, y, width, height)
                : throw new FormatException($"'{rect}' is not x y width height")
            : new SKRect(inset.Left, inset.Top, size.X - inset.Right, size.Y - inset.Bottom);

        var (left, top) = (Snap(box.Left, pixelsPerUnit.X), Snap(box.Top, pixelsPerUnit.Y));
        var right = Math.Max(Snap(box.Right, pixelsPerUnit.X), left + 1 / pixelsPerUnit.X);
        return new(left, top, right, Math.Max(Snap(box.Bottom, pixelsPerUnit.Y), top + 1 / pixelsPerUnit.Y));
    }

    private SKPath Outline(SKRect box)
    {
        var (l, t, r, b) = (box.Left, box.Top, box.Right, box.Bottom);
        using var path = new SKPathBuilder();
        switch (shape.Name.LocalName)
        {
            case "Box" when Number("cut", 0) is > 0 and var c:
                path.AddPoly([
                    new(l + c, t),
                    new(r - c, t),
                    new(r, t + c),
                    new(r, b - c),
                    new(r - c, b),
                    new(l + c, b),
                    new(l, b - c),
                    new(l, t + c),
                ]);
                break;
            case "Box":
                path.AddRoundRect(box, Number("radius", 0), Number("radius", 0));
                break;
            case "Circle":
                path.AddOval(box);
                break;
            case "Diamond":
                path.AddPoly([new(box.MidX, t), new(r, box.MidY), new(box.MidX, b), new(l, box.MidY)]);
                break;
            case "Path":
                return SKPath.ParseSvgPathData(Required("d")) ?? throw new FormatException("'d' is not a path");
            case "Icon":
                var icon = Icons.Outline(Required("glyph"));
                return Fit(
                    icon ?? throw new FormatException($"there is no icon '{Required("glyph")}'"),
                    SKRect.Create(Icons.GridSize, Icons.GridSize),
                    box
                );
            case "Text":
                var letters = Letters(Required("text"));
                return Fit(letters, letters.TightBounds, box);
            default:
                throw new FormatException($"<{shape.Name}> is not Box, Circle, Diamond, Path, Icon or Text");
        }
        return path.Detach();
    }

    private SKPath Letters(string text)
    {
        const float AnySize = 100;
        var font = FontStack.For("", Enum.Parse<Typeface>(Text("font") ?? "Bold")).Primary.Outlines;
        using var turn = FontStack.Gate.EnterScope();
        font.Size = AnySize;
        return font.GetTextPath(text, SKPoint.Empty);
    }

    private string? Text(string name) =>
        shape.Attribute(name) is { } attribute && substitute(attribute.Value) is { Length: > 0 } text ? text : null;

    private string Required(string name) => Text(name) ?? throw new FormatException($"<{shape.Name}> needs '{name}'");

    private float Number(string name, float otherwise) =>
        Text(name) is { } text ? NumberList.Parse(text)[0] : otherwise;
}
