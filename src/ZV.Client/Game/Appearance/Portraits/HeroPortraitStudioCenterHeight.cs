namespace ZV;

/// <summary>How a class is framed at its place in the portrait studio.</summary>
public sealed class HeroPortraitStudioCenterHeight : Component
{
    /// <summary>How far the model is lowered.</summary>
    public float Height;

    public float MiniPortraitU = 0.45f;
    public float MiniPortraitV = 0.45f;
    public float MiniPortraitWidth = 0.25f;
    public float MiniPortraitHeight = 0.25f;
}
