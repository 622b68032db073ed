namespace ZV.Engine;

/// <summary>What the path of a video or subtitle file starts from.</summary>
public enum VideoLocation
{
    AbsolutePath,

    /// <summary>The folder of the files that ship with the game.</summary>
    RelativeToContent,
}
