namespace ZV.Engine;

/// <summary>What a shader asks of its program.</summary>
[Flags]
public enum ShaderFeatures
{
    None = 0,
    Lit = 1 << 0,
    Rim = 1 << 1,
    Stipple = 1 << 2,
    Dissolve = 1 << 3,
    Waves = 1 << 4,
    Transparent = 1 << 5,
    Additive = 1 << 6,
    TwoSided = 1 << 7,
    TwoTextures = 1 << 8,
    Masked = 1 << 9,

    /// <summary>
    /// Fades each thing of a merged mesh as a whole. The texture coordinates of its vertices hold where it stands.
    /// </summary>
    Fades = 1 << 10,
}
