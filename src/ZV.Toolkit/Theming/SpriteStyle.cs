using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>A sprite of the theme: a stack of vector shapes that is drawn at whatever size the screen needs.</summary>
public sealed partial class SpriteStyle
{
    private static readonly Dictionary<(SpriteStyle, int, int), AtlasImage> _images = [];

    private readonly Palette _palette;
    private readonly Dictionary<int, WeakReference<PixelTexture>> _textures = [];

    static SpriteStyle()
    {
        Atlas.Dropped += Forget;
        Frame.Resetting += _images.Clear;
    }

    internal SpriteStyle(string name, Dictionary<string, string> values, List<XElement> shapes, Palette palette)
    {
        (Name, Values, Shapes, _palette) = (name, values, shapes, palette);
        Size = Edges.Pair(values.GetValueOrDefault("size", "32"));
        Border = Edges.Parse(values.GetValueOrDefault("border", "0"));
        Bleed = NumberList.Parse(values.GetValueOrDefault("bleed", "0"))[0];
    }

    public string Name { get; }

    /// <summary>The natural size in units.</summary>
    public Vector2 Size { get; }

    /// <summary>The margins that keep their size when the sprite is stretched.</summary>
    public Edges Border { get; }

    /// <summary>How far shadows and glows reach beyond the sprite's box.</summary>
    public float Bleed { get; }

    public bool IsSliced => Border != default;

    internal Dictionary<string, string> Values { get; }
    internal List<XElement> Shapes { get; }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Parameter { get; }

    /// <summary>
    /// A picture of the sprite and its bleed, with that many pixels along its longer side. All who ask for it share it,
    /// also with another thread that paints it ahead.
    /// </summary>
    public PixelTexture ToTexture(int pixels)
    {
        lock (_textures)
        {
            if (_textures.TryGetValue(pixels, out var painted) && painted.TryGetTarget(out var texture))
                return texture;

            texture = PaintTexture(pixels);
            _textures[pixels] = new(texture);
            return texture;
        }
    }

    /// <summary>The image for showing the sprite at a size, with a bleed around it; both in units.</summary>
    internal AtlasImage ImageFor(Vector2 shownSize, Vector2 bleed, float pixelsPerUnit)
    {
        var whole = shownSize + 2 * bleed;
        var (width, height) = (Pixels(whole.X * pixelsPerUnit), Pixels(whole.Y * pixelsPerUnit));
        var kept = _images.TryGetValue((this, width, height), out var known) ? Atlas.Kept(known) : null;
        return _images[(this, width, height)] = kept ?? Draw(width, height, bleed / whole);
    }

    internal void Paint(SKCanvas canvas, Vector2 pixelsPerUnit)
    {
        foreach (var shape in Shapes)
            new ShapePainter(shape, Substitute, _palette, Size, pixelsPerUnit).Paint(canvas);
    }

    private static void Forget()
    {
        foreach (var (key, image) in _images)
        {
            if (!Atlas.Holds(image))
                _images.Remove(key);
        }
    }

    private PixelTexture PaintTexture(int pixels)
    {
        var whole = Size + new Vector2(2 * Bleed);
        var scale = pixels / MathF.Max(whole.X, whole.Y);
        var texture = new PixelTexture((int)MathF.Round(whole.X * scale), (int)MathF.Round(whole.Y * scale))
        {
            Name = Name,
        };

        using var bitmap = new SKBitmap(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        Bands.Paint(
            bitmap,
            canvas =>
            {
                canvas.Scale(scale);
                canvas.Translate(Bleed, Bleed);
                Paint(canvas, new Vector2(scale));
            }
        );

        // A texture's rows run from the bottom up.
        var rowBytes = bitmap.RowBytes;
        for (var row = 0; row < texture.Height; row++)
            bitmap
                .GetPixelSpan()
                .Slice(row * rowBytes, rowBytes)
                .CopyTo(texture.Bytes[((texture.Height - 1 - row) * rowBytes)..]);
        texture.Apply();
        return texture;
    }

    private AtlasImage Draw(int width, int height, Vector2 bleedShare) =>
        Atlas.Add(
            width,
            height,
            canvas =>
            {
                var pixels = new Vector2(width, height);
                var margin = Vector2.Round(pixels * bleedShare);
                var scale = Vector2.Max(pixels - 2 * margin, Vector2.One) / Size;
                canvas.Translate(margin.X, margin.Y);
                canvas.Scale(scale.X, scale.Y);
                Paint(canvas, scale);
            }
        );

    private int Pixels(float wanted) =>
        IsSliced ? Math.Clamp((int)MathF.Round(wanted), 1, Atlas.MaxImageSize) : Atlas.SizeFor(wanted);

    private string Substitute(string text) =>
        Parameter.Replace(
            text,
            match =>
                Values.GetValueOrDefault(match.Groups[1].Value)
                ?? throw new FormatException($"sprite '{Name}' gives no value for {match.Value}")
        );
}
