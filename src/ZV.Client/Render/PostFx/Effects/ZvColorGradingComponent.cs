/*
 * UpdateContext bakes balance, channel mixing, tone mapping and curves into one texture through
 * GenerateLut, which has GetCurveTexture paint the curves first. UpdateMaterialShaderParameters
 * then hands the baked texture to the material of the pass that applies it, so a bake has to come
 * before it. Exposure is left out of the bake and sent along as a factor. The baked texture is
 * static and shared, while the curve texture belongs to the instance.
 */
namespace ZV;

/// <summary>Bakes the grading into a look-up texture, which the last pass applies.</summary>
public sealed class ZvColorGradingComponent : ZvPostFxComponent
{
    private const string m_lutShaderName = "Hidden/ZvLutGen";
    private const int m_InternalLogLutSize = 32;
    private const int m_curvePrecision = 128;

    /// <summary>
    /// Shared by all instances, so the latest bake replaces the one before; GenerateLut reuses the
    /// texture while its height fits.
    /// </summary>
    private static RenderTexture? m_global_bakedLut;

    private PixelTexture? m_GradingCurves;

    protected override ColorGrading Model => m_context.m_data._colorGrading;

    public static bool IsLogLutValid(RenderTexture? lut) => lut != null && lut.Height == m_InternalLogLutSize;

    /// <summary>The factors for the eye's three kinds of cone.</summary>
    public static Vector3 CalculateColorBalance(float temperature, float tint)
    {
        // Warmth moves x, half as far when positive as when negative, and tint moves y. At 0 for
        // both, x is 0.31271 and y about 0.329, whose cone response matches the constants below,
        // so the factors are about 1.
        var warmth = temperature / 55;
        var x = 0.31271f - warmth * (warmth < 0 ? 0.1f : 0.05f);
        return new Vector3(0.949237f, 1.03542f, 1.08728f) / CIExyToLMS(x, StandardIlluminantY(x) + tint / 55 * 0.05f);
    }

    /// <summary>
    /// The CIE daylight curve, which gives the y of a daylight white from its x.
    /// </summary>
    public static float StandardIlluminantY(float x) => 2.87f * x - 3 * x * x - 0.27509508f;

    public static Vector3 CIExyToLMS(float x, float y)
    {
        // Luminance is fixed at 1, and y is a divisor, so it must not be 0. The rows below are the
        // CAT02 matrix.
        var xyz = new Vector3(x / y, 1, (1 - x - y) / y);
        return new(
            Vector3.Dot(xyz, new(0.7328f, 0.4296f, -0.1624f)),
            Vector3.Dot(xyz, new(-0.7036f, 1.6975f, 0.0061f)),
            Vector3.Dot(xyz, new(0.0030f, 0.0136f, 0.9834f))
        );
    }

    public override bool IsSupportDevice() => IsSupportShader(m_lutShaderName);

    public override void UpdateContext() => m_global_bakedLut = GenerateLut(m_global_bakedLut);

    public override void StackDestroyed() => m_GradingCurves.Destroy();

    public void UpdateMaterialShaderParameters(Material v_mat)
    {
        if (m_global_bakedLut is not { } lut)
            return;

        v_mat.SetTexture("_LogLut", lut);
        // Exposure becomes a factor here: 0.1 stops give 2 to the power of 0.1, about 1.07.
        v_mat.SetVector(
            "_LogLut_Params",
            new(1f / lut.Width, 1f / lut.Height, lut.Height - 1, float.Exp2(Model.basic.postExposure))
        );
    }

    public RenderTexture GenerateLut(RenderTexture? bakedLut)
    {
        const int Size = m_InternalLogLutSize;
        if (!IsLogLutValid(bakedLut))
        {
            bakedLut.Destroy();
            // A cube of 32 steps a side, laid out as a strip of 32 slices, 1024 by 32.
            bakedLut = new(Size * Size, Size, format: RenderFormat.RgbaHalf)
            {
                Name = "Color Grading Log LUT",
                Wrap = TextureWrap.Clamp,
            };
        }

        var (material, film, basic, mixer) = (
            GetMaterial(m_lutShaderName)!,
            Model.tonemapping,
            Model.basic,
            Model.channelMixer
        );
        // The defaults give a black of about 2.18 and a white of about 2.06. Lerp goes on beyond
        // 1, so a black above 2.85 would make the second parameter negative, which Max prevents. A
        // neutralWhiteOut of 20 would divide by zero.
        var black = (film.neutralBlackIn * 20 + 1) / (film.neutralBlackOut * 10 + 1);
        var white = film.neutralWhiteIn / 20 / (1 - film.neutralWhiteOut / 20);
        // Half a texel each way and the factor 32 / 31 stretch texel centres over 0 to 1: (31.5 /
        // 32 - 0.5 / 32) * 32 / 31 = 1.
        material.SetVector("_LutParams", new(Size, 0.5f / (Size * Size), 0.5f / Size, Size / (Size - 1f)));
        material.SetVector(
            "_NeutralTonemapperParams1",
            new(
                0.2f,
                Math.Max(0, float.Lerp(0.57f, 0.37f, black)),
                float.Lerp(0.01f, 0.24f, white),
                Math.Max(0, float.Lerp(0.02f, 0.2f, black))
            )
        );
        material.SetVector(
            "_NeutralTonemapperParams2",
            new(0.02f, 0.3f, film.neutralWhiteLevel, film.neutralWhiteClip / 10)
        );
        material.SetFloat("_HueShift", basic.hueShift / 360);
        material.SetFloat("_Saturation", basic.saturation);
        material.SetFloat("_Contrast", basic.contrast);
        material.SetVector("_Balance", new(CalculateColorBalance(basic.temperature, basic.tint), 0));
        material.SetVector("_ChannelMixerRed", new(mixer.red, 0));
        material.SetVector("_ChannelMixerGreen", new(mixer.green, 0));
        material.SetVector("_ChannelMixerBlue", new(mixer.blue, 0));
        material.SetTexture("_Curves", GetCurveTexture());
        Graphics.Blit(null, bakedLut, material);
        return bakedLut!;
    }

    /// <summary>
    /// Null until the first bake.
    /// </summary>
    public PixelTexture? GetGradingCurveTexture() => m_GradingCurves;

    public PixelTexture GetCurveTexture()
    {
        // Made once, then repainted on each call, so changed curves show in the next bake.
        var texture = m_GradingCurves ??= new(m_curvePrecision, 2)
        {
            Name = "Internal Curves Texture",
            Wrap = TextureWrap.Clamp,
        };
        var curves = Model.curves;
        // Evaluate prefers the looped copy, so without this step edited hue keys would not show.
        curves.hueVShue.Cache();
        curves.hueVSsat.Cache();
        for (var x = 0; x < m_curvePrecision; x++)
        {
            var t = (float)x / m_curvePrecision;
            // Row 0 holds the four hue and saturation curves, one to a channel; row 1 holds red,
            // green and blue, with the master curve in alpha.
            texture.SetPixel(
                x,
                0,
                new(
                    curves.hueVShue.Evaluate(t),
                    curves.hueVSsat.Evaluate(t),
                    curves.satVSsat.Evaluate(t),
                    curves.lumVSsat.Evaluate(t)
                )
            );
            texture.SetPixel(
                x,
                1,
                new(
                    curves.red.Evaluate(t),
                    curves.green.Evaluate(t),
                    curves.blue.Evaluate(t),
                    curves.master.Evaluate(t)
                )
            );
        }
        texture.Apply();
        return texture;
    }
}
