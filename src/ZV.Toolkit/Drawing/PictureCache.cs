/*
 * Get settles on a size in pixels, looks for a copy under that key and, if the atlas no longer
 * keeps it, has Copy paint a new one. When the atlas drops images, Forget removes their entries.
 */
using SkiaSharp;

namespace ZV.Toolkit;

/// <summary>
/// Copies of small textures in the atlas, scaled to their size on screen: a bag of icons is one draw call.
/// </summary>
internal static class PictureCache
{
    private const int MaxSourceSize = 256;
    private static readonly SKSamplingOptions _smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    /// <summary>
    /// Red, green and blue get the same weighted sum, whose weights add up to 1, so white stays
    /// white; the last row keeps alpha.
    /// </summary>
    private static readonly SKColorFilter _gray = SKColorFilter.CreateColorMatrix([
        .. Enumerable.Repeat<float[]>([0.299f, 0.587f, 0.114f, 0, 0], 3).SelectMany(row => row),
        0,
        0,
        0,
        1,
        0,
    ]);

    private static readonly Dictionary<(int Id, int Version, int Width, int Height, bool Gray), AtlasImage> _images =
    [];

    static PictureCache() => Atlas.Dropped += Forget;

    /// <summary>Null for a texture that is better drawn on its own.</summary>
    public static AtlasImage? Get(Texture texture, Vector2 pixels, bool gray)
    {
        if (texture is not PixelTexture { Width: <= MaxSourceSize, Height: <= MaxSourceSize } source)
            return null;
        // Coordinates beyond a copy's rectangle would reach other parts of the atlas instead of
        // repeating the picture.
        if (source.Wrap != TextureWrap.Clamp || source.Filter != TextureFilter.Bilinear)
            return null;

        // Capped at the source's size, since enlarging adds no detail.
        var width = Math.Min(source.Width, Atlas.SizeFor(pixels.X));
        var height = Math.Min(source.Height, Atlas.SizeFor(pixels.Y));
        // The version makes a changed texture miss its old copy.
        var key = (source.InstanceId, source.Version, width, height, gray);
        var kept = _images.TryGetValue(key, out var known) ? Atlas.Kept(known) : null;
        return _images[key] = kept ?? Copy(source, width, height, gray);
    }

    private static void Forget()
    {
        // Dictionary allows Remove, but not adding, during enumeration.
        foreach (var (key, image) in _images)
        {
            if (!Atlas.Holds(image))
                _images.Remove(key);
        }
    }

    private static AtlasImage Copy(PixelTexture source, int width, int height, bool gray) =>
        Atlas.Add(
            width,
            height,
            canvas =>
            {
                var alpha = source.Premultiplied ? SKAlphaType.Premul : SKAlphaType.Unpremul;
                var layout = new SKImageInfo(source.Width, source.Height, SKColorType.Rgba8888, alpha);
                using var upsideDown = SKImage.FromPixelCopy(layout, source.Bytes);
                using var paint = new SKPaint { ColorFilter = gray ? _gray : null };
                // Mirrors about the middle, so y becomes height - y: at height 32, row 0 lands at
                // 32.
                canvas.Scale(1, -1, 0, height / 2f);
                canvas.DrawImage(upsideDown, SKRect.Create(width, height), _smooth, paint);
            }
        );
}
