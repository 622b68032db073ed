namespace ZV.Engine;

/// <summary>What a camera keeps for its image effects beside the picture.</summary>
[Flags]
public enum DepthTextures
{
    None = 0,
    Depth = 1,

    /// <summary>Never provided.</summary>
    MotionVectors = 2,
}
