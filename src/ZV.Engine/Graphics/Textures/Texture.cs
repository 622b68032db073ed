namespace ZV.Engine;

/// <summary>A picture that can be drawn with. Row 0 and texture coordinate 0 are at the bottom.</summary>
public abstract class Texture : GraphicsResource
{
    protected Texture(int width, int height)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
    }

    public int Width { get; }
    public int Height { get; }
    public TextureFilter Filter { get; set; } = TextureFilter.Bilinear;
    public TextureWrap Wrap { get; set; }

    /// <summary>The colours are already multiplied by their alpha.</summary>
    public bool Premultiplied { get; set; }
}
