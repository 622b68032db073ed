namespace ZV.Engine;

/// <summary>One corner of a quad. Texture coordinates start at the bottom left.</summary>
public record struct QuadVertex(Vector3 Position, Vector2 Uv, Color32 Color);
