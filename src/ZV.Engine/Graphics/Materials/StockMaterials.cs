/*
 * Creates shared materials once from the stock shaders. A change to one shows wherever it is used,
 * so take a copy before altering it. An unknown shader name would quietly give a lit material.
 */
namespace ZV.Engine;

/// <summary>The engine's own materials, mostly for renderers that were given none.</summary>
internal static class StockMaterials
{
    public static readonly Material Lit = new(Shader.Lit);
    public static readonly Material Smooth = new(Shader.Find("Hidden/Smooth"));
    public static readonly Material Ribbon = new(Shader.Find("Unlit/Transparent"));
    public static readonly Material Glow = new(Shader.Find("Unlit/Additive")) { MainTexture = StockTextures.SoftDot };
    public static readonly Material BlobShadow = new(Shader.Find("Projector")) { Color = new Color(0, 0, 0, 0.4f) };
}
