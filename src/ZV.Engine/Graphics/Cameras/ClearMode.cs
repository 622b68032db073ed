namespace ZV.Engine;

/// <summary>What a camera wipes before it draws.</summary>
public enum ClearMode
{
    /// <summary>Colour and depth.</summary>
    Color,

    /// <summary>Only depth: the camera draws over the picture so far.</summary>
    Depth,
    Nothing,
}
