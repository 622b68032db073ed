namespace ZV.Engine;

/// <summary>How the quads of a batch are coloured and blended.</summary>
public enum QuadStyle
{
    Normal,
    Additive,
    Grayscale,
}
