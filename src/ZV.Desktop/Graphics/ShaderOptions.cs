namespace ZV.Desktop;

/// <summary>
/// The switches that a shader program is compiled with. Each is defined in its source under its name in capitals.
/// </summary>
[Flags]
internal enum ShaderOptions
{
    None = 0,
    Lit = 1 << 0,
    Rim = 1 << 1,
    Stipple = 1 << 2,
    Dissolve = 1 << 3,
    Waves = 1 << 4,
    Opaque = 1 << 5,
    Additive = 1 << 6,
    Textured = 1 << 7,
    TwoTextures = 1 << 8,
    Masked = 1 << 9,
    Shadowed = 1 << 10,
    WideShadowFilter = 1 << 11,
    PointLights = 1 << 12,
    DepthOnly = 1 << 13,
    Clipped = 1 << 14,
    Grayscale = 1 << 15,
    Premultiplied = 1 << 16,
    Motion = 1 << 17,
    Fades = 1 << 18,
}
