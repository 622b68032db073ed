namespace ZV;

// The steps that each graphics option can take.
public static partial class Options
{
    public enum OptionQuality
    {
        Low,
        Mid,
        High,
        VeryHigh,
        Ultra,
    }

    /// <summary>The categories of the preset document.</summary>
    public enum OptionValueType
    {
        None,
        Resolution,
        MaxFrame,
        TerrainSetting,
        CharacterShader,
        TextureSize,
        ShadowSetting,
        FX,
        PostProcess,
        RenderLimit,
        RenderLimitOvercrowd,
        PixelLightCount,
    }

    /// <summary>The value is the number of display refreshes for each frame.</summary>
    public enum Framerate
    {
        Frame_Nolimit,
        Frame_60,
        Frame_30,
        Frame_20,
        Frame_15,
    }

    public enum UnitShaderLevel
    {
        Simple,
        Full,
        Dist,
    }

    public enum FXShaderLevel
    {
        None,
        Simple,
        Full,
        Dist,
    }
}
