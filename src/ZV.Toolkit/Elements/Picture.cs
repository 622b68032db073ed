/*
 * Draws a chosen part of a texture through the shared image code. Settle notices new pixels in the
 * same texture, and Build picks the source: a copy from PictureCache or the texture itself.
 */
namespace ZV.Toolkit;

/// <summary>Shows a texture: an item's icon, a painting, or what a camera sees.</summary>
public class Picture : ImageElement
{
    private static readonly Rect _whole = new(0, 0, 1, 1);

    private int _textureVersion;

    [Authored]
    public Texture? Texture
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The part of the texture that is shown; V runs upward.</summary>
    [Authored]
    public Rect UvRect
    {
        get;
        set => Set(ref field, value);
    } = _whole;

    public override Vector2 NaturalSize =>
        Texture is null ? default : new Vector2(Texture.Width, Texture.Height) * Vector2.Abs(UvRect.Size);

    private protected override void Settle()
    {
        // The texture object stays the same when its pixels change, so its version is compared
        // like a property.
        if (Texture is PixelTexture pixels)
            Set(ref _textureVersion, pixels.Version);
    }

    private protected override void Build(Geometry into)
    {
        if (Texture is null || Width == 0 || Height == 0)
            return;

        var rect = ImageRect;
        // Only a part wholly within the texture can use a cached copy; a mirrored UvRect, or one
        // that reaches past the edge, can't.
        var inside = UvRect.Width > 0 && UvRect.Height > 0 && _whole.Union(UvRect) == _whole;
        // The size is that of the whole texture: half of it shown across 50 units asks for 100
        // units, in pixels.
        var copy = inside ? PictureCache.Get(Texture, rect.Size / UvRect.Size * Canvas.PixelsPerUnit, Gray) : null;
        if (Gray && copy is null)
            into.Style = QuadStyle.Grayscale;
        var image = copy ?? new(Texture, Vector2.Zero, Vector2.One);
        Add(into, new(image.Texture, image.UvAt(UvRect.Min), image.UvAt(UvRect.Max)), rect, default, Vector2.One);
    }
}
