namespace ZV.Toolkit;

/// <summary>Where the lines of a label sit across its box.</summary>
public enum TextAlignment
{
    /// <summary>On the side of the pivot.</summary>
    Automatic,
    Left,
    Center,
    Right,
}
