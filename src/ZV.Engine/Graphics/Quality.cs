namespace ZV.Engine;

/// <summary>The settings that trade the picture's quality for speed.</summary>
public static class Quality
{
    static Quality()
    {
        Reset();
        Frame.Resetting += Reset;
    }

    /// <summary>
    /// A frame is shown 60 / n times a second; 0 leaves the pace to <see cref="Application.TargetFrameRate"/>.
    /// </summary>
    public static int VSyncCount { get; set; }

    /// <summary>The most lines that the world is drawn with; 0 sets no limit. The interface is always sharp.</summary>
    public static int RenderHeight { get; set; }

    public static bool Shadows { get; set; }

    /// <summary>From 0, the coarsest, to 3.</summary>
    public static int ShadowResolution { get; set; }

    /// <summary>How far from the camera shadows reach.</summary>
    public static float ShadowDistance { get; set; }

    /// <summary>How many lights beside the sun may fall on one object.</summary>
    public static int PixelLightCount { get; set; }

    // Only kept: they would save nothing on models and textures this small.
    public static int ShadowCascades { get; set; }
    public static int TextureLimit { get; set; }
    public static float LodBias { get; set; }
    public static SkinQuality SkinWeights { get; set; }

    /// <summary>The shortest that a frame should take, in seconds.</summary>
    public static double FrameInterval =>
        VSyncCount > 0 ? VSyncCount / 60.0
        : Application.TargetFrameRate > 0 ? 1.0 / Application.TargetFrameRate
        : 0;

    private static void Reset()
    {
        (VSyncCount, Shadows, ShadowResolution, ShadowDistance, PixelLightCount) = (1, true, 2, 50, DrawItem.MaxLights);
        (RenderHeight, ShadowCascades, TextureLimit, LodBias, SkinWeights) = (0, 0, 0, 1, SkinQuality.FourBones);
    }
}
