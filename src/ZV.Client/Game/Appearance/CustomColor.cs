/*
 * Holds a colour as four floats and converts it to and from Color channel by channel, without
 * rescaling.
 */
namespace ZV;

/// <summary>A colour of a hero's look.</summary>
public readonly record struct CustomColor(float r, float g, float b, float a)
{
    public static CustomColor gray => new(0.5f, 0.5f, 0.5f, 0.5f);

    public static Color CustomToColor(CustomColor color) => new(color.r, color.g, color.b, color.a);

    public static CustomColor ColorToCustom(Color color) => new(color.R, color.G, color.B, color.A);
}
