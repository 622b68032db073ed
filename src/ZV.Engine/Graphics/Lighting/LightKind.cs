namespace ZV.Engine;

/// <summary>Where a light shines from.</summary>
public enum LightKind
{
    Point,
    Directional,
}
