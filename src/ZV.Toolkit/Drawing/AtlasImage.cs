namespace ZV.Toolkit;

/// <summary>A rectangle of a texture, from its bottom left to its top right.</summary>
internal readonly record struct AtlasImage(Texture Texture, Vector2 UvMin, Vector2 UvMax)
{
    public Vector2 UvAt(Vector2 share) => UvMin + (UvMax - UvMin) * share;
}
