using System.Runtime.InteropServices;
using SkiaSharp;

namespace ZV.Engine;

/// <summary>A texture whose pixels are held in memory. Changes show after <see cref="Apply()"/>.</summary>
public sealed class PixelTexture : Texture
{
    private readonly Color32[] _pixels;
    private (int Start, int End) _changedRows;

    /// <summary>Starts transparent.</summary>
    public PixelTexture(int width, int height)
        : base(width, height) => _pixels = new Color32[Width * Height];

    /// <summary>Row by row, from the bottom.</summary>
    public Span<Color32> Pixels => _pixels;

    /// <summary>The same pixels as red, green, blue and alpha bytes.</summary>
    public Span<byte> Bytes => MemoryMarshal.AsBytes(Pixels);

    /// <summary>Keeps smaller copies, for textures that are seen from afar.</summary>
    public bool Mipmaps { get; set; }

    /// <summary>Changes with every <see cref="Apply()"/>, for those who keep a copy.</summary>
    public int Version { get; private set; }

    private SKImageInfo Layout =>
        new(Width, Height, SKColorType.Rgba8888, Premultiplied ? SKAlphaType.Premul : SKAlphaType.Unpremul);

    public Color GetPixel(int x, int y) => _pixels[IndexOf(x, y)];

    public void SetPixel(int x, int y, Color color) => _pixels[IndexOf(x, y)] = color;

    public void SetPixels(ReadOnlySpan<Color> colors)
    {
        for (var i = 0; i < colors.Length; i++)
            _pixels[i] = colors[i];
    }

    /// <summary>Takes the pixels of a render texture, or of the screen, from its bottom left corner on.</summary>
    public void ReadPixels(RenderTexture? source) => Graphics.Device.ReadPixels(source, this);

    public void Apply() => Apply(0, 0, Width, Height);

    /// <summary>Shows the changes in one part of the texture, which is cheaper for a large one.</summary>
    public void Apply(int x, int y, int width, int height)
    {
        Version++;
        var (start, end) = _changedRows.Start < _changedRows.End ? _changedRows : (y, y);
        _changedRows = (Math.Clamp(y, 0, start), Math.Clamp(y + height, end, Height));
    }

    /// <summary>For the graphics device: the rows applied since it last asked.</summary>
    public (int Start, int End) TakeChangedRows()
    {
        var rows = _changedRows;
        _changedRows = default;
        return rows;
    }

    /// <summary>Reads a PNG, JPEG or WebP picture.</summary>
    /// <exception cref="InvalidDataException">The data is no picture.</exception>
    public static PixelTexture Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("The picture's format is unknown.");
        var texture = new PixelTexture(codec.Info.Width, codec.Info.Height);
        if (codec.GetPixels(texture.Layout, out var topDown) != SKCodecResult.Success)
            throw new InvalidDataException("The picture is damaged.");

        texture.CopyFlipped(topDown, texture.Bytes);
        return texture;
    }

    public byte[] EncodePng()
    {
        var topDown = new byte[Bytes.Length];
        CopyFlipped(Bytes, topDown);
        using var image = SKImage.FromPixelCopy(Layout, topDown);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    private int IndexOf(int x, int y) => Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1);

    private void CopyFlipped(ReadOnlySpan<byte> source, Span<byte> destination)
    {
        var stride = Layout.RowBytes;
        for (var row = 0; row < Height; row++)
            source.Slice(row * stride, stride).CopyTo(destination[((Height - 1 - row) * stride)..]);
    }
}
