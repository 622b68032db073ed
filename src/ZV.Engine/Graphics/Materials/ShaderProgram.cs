namespace ZV.Engine;

/// <summary>The programs that a graphics device provides. Shaders are named configurations of them.</summary>
public enum ShaderProgram
{
    Surface,
    Sky,
    Projector,
    Quads,

    // From here on the programs fill a whole target.
    Copy,
    Smooth,
    Bloom,
    LutGen,
    DepthOfField,
    ScreenBlur,
    MotionBlur,
    CameraMotion,
}
