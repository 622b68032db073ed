namespace ZV.Engine;

/// <summary>What one pixel of a render texture holds.</summary>
public enum RenderFormat
{
    Rgba8,
    RgbaHalf,
    RgHalf,
    Rgb10A2,
}
