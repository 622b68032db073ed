namespace ZV.Engine;

/// <summary>What a camera keeps for its image effects beside the picture.</summary>
[Flags]
public enum DepthTextures
{
    None = 0,
    Depth = 1,

    /// <summary>
    /// How far each point of the picture has moved since the frame before, as a share of the picture.
    /// </summary>
    MotionVectors = 2,
}
