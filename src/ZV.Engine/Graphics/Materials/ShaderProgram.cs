namespace ZV.Engine;

/// <summary>The programs that a graphics device provides. Shaders are named configurations of them.</summary>
public enum ShaderProgram
{
    Surface,
    Sky,
    Projector,
    Quads,
    Copy,
    Bloom,
    LutGen,
    DepthOfField,
}
