/*
 * UpdateContext copies the model to the material, lists the enabled blurs and binds the curve
 * texture; Draw relies on that list, so UpdateContext has to run first. Draw filters out the
 * bright parts, blurs them at the chosen size, blurs that result again if a second blur is
 * enabled, and lets FinalPass pick the shader pass that joins them with the source. Without HDR it
 * skips the bloom and at most applies colour grading, with or without vignette. The result of Draw
 * tells whether it drew to the destination.
 */
namespace ZV;

/// <summary>Blurs the bright parts of the picture, once or twice, and adds them to it.</summary>
public sealed class ZvBloomComponent() : ZvPostFxPass("Hidden/ZvBloom")
{
    private const int CurveWidth = 128;
    private const int CurveHeight = 16;
    /// <summary>
    /// PaintCurves writes the curves from this row on and Blur tells the shader which row to read,
    /// so both must count from it.
    /// </summary>
    private const int FirstCurveRow = 2;

    /// <summary>
    /// Holds only enabled blurs, in the model's order. The place in this list numbers the
    /// material's properties, so a second blur enabled alone is sent as _Blur1.
    /// </summary>
    private readonly List<BloomModel.BlurInfo> m_blurInfoList = [];
    private Texture? m_gradientTexture;

    /// <summary>
    /// Divisor shifts 1 by these values, so their order matters: High divides by 1, Mid by 2, Low
    /// by 4.
    /// </summary>
    public enum eTextureSize
    {
        High,
        Mid,
        Low,
    }

    /// <summary>All but the first are views for tuning.</summary>
    public enum eRenderMode
    {
        Bloom,
        Filter,
        Curve,
        Blur1,
        Blur2,
    }

    /// <summary>
    /// Cast to int as the index of a shader pass, so the order has to match the shader's.
    /// </summary>
    public enum eRenderPass
    {
        PreFilter,
        BlurH,
        BlurV,
        BlurHO,
        BlurVO,
        FinalPrefiltered,
        Add,
        Mix,
        Blur1,
        Add1,
        Add2,
        Curve,
        DebugBlur,
        Add2CVG,
        Add2CV,
        CV,
        COnly,
        Add2C,
    }

    protected override BloomModel Model => m_context.m_data._bloom;

    public override void UpdateContext()
    {
        var material = m_material!;
        material.SetFloat("_Threshold", Model.threshold);
        material.SetFloat("_Intensity", Model.intensity);
        m_blurInfoList.Clear();
        m_blurInfoList.AddRange(new[] { Model.m_blurInfo1, Model.m_blurInfo2 }.Where(blur => blur.m_enable));
        for (var i = 0; i < m_blurInfoList.Count; i++)
            Describe(material, $"_Blur{i + 1}", m_blurInfoList[i]);
        // The first choice is kept: later calls neither repaint the curves nor look at the model's
        // texture again.
        material.SetTexture("_Curve", m_gradientTexture ??= Model.m_curveTexture ?? PaintCurves());
    }

    public override void StackDestroyed()
    {
        // A texture that came from the model is left alone; only one painted here is destroyed.
        if (m_gradientTexture is not null && m_gradientTexture != Model.m_curveTexture)
            m_gradientTexture.Destroy();
    }

    internal static int Divisor(eTextureSize size) => 1 << (int)size;

    protected override bool Draw(RenderTexture source, RenderTexture? destination, Material material)
    {
        if (!m_context.isHdr)
        {
            if (m_colorGrading)
                Graphics.Blit(source, destination, material, (int)(m_vignette ? eRenderPass.CV : eRenderPass.COnly));
            return m_colorGrading;
        }

        // The bright parts are shrunk to half at most, even when the blur runs at a quarter: with
        // Low, a width of 1920 gives 960 here and 480 for the blur. The Filter view keeps the full
        // size.
        var divisor = Model.m_renderMode == eRenderMode.Filter ? 1 : Math.Min(Divisor(Model.m_textureSize), 2);
        var bright = Through(source, (int)eRenderPass.PreFilter, source.Width / divisor, source.Height / divisor);
        material.SetTexture("_Filtered", bright);

        divisor = Divisor(Model.m_textureSize);
        var first = Blur(bright, 0, source.Width / divisor, source.Height / divisor);
        var second = first is null ? null : Blur(first, 1, first.Width, first.Height);
        material.SetTexture("_Blur1", first);
        material.SetTexture("_Blur2", second);
        Graphics.Blit(source, destination, material, (int)FinalPass(material, first, second));

        RenderTexture.ReleaseTemporary(bright);
        RenderTexture.ReleaseTemporary(first);
        RenderTexture.ReleaseTemporary(second);
        return true;
    }

    private static void Describe(Material material, string prefix, BloomModel.BlurInfo blur)
    {
        material.SetFloat($"{prefix}Value", blur.m_invColor);
        material.SetFloat($"{prefix}Intensity", blur.m_intensity);
        material.SetFloat($"{prefix}CurveScale", blur.m_curveScale);
    }

    private RenderTexture? Blur(RenderTexture image, int index, int width, int height)
    {
        if (index >= m_blurInfoList.Count)
            return null;

        m_material!.SetFloat("_CurveStep", FirstCurveRow + index);
        m_material.SetFloat("_Radius", m_blurInfoList[index].m_radius);
        // Rows of the image for each row of the target: 540 to 270 gives 2, and the second blur,
        // which keeps its size, gives 1. Max avoids a division by zero on tiny pictures.
        m_material.SetFloat("_BlurScale", (float)image.Height / Math.Max(height, 1));
        return Onward(
            Through(image, (int)(index == 0 ? eRenderPass.BlurHO : eRenderPass.BlurH), width, height),
            (int)eRenderPass.BlurV
        );
    }

    private eRenderPass FinalPass(Material material, RenderTexture? first, RenderTexture? second)
    {
        if (Model.m_renderMode is eRenderMode.Blur1 or eRenderMode.Blur2)
        {
            var isFirst = Model.m_renderMode == eRenderMode.Blur1;
            material.SetTexture("_BlurDebug", isFirst ? first : second);
            material.SetFloat("_CurveStep", FirstCurveRow + (isFirst ? 0 : 1));
            Describe(material, "_BlurDebug", isFirst ? Model.m_blurInfo1 : Model.m_blurInfo2);
        }
        // The order of the arms matters: once the tuning views are dealt with only Bloom is left,
        // and then the number of blurs made decides between Add, Add1 and the Add2 passes.
        return Model.m_renderMode switch
        {
            eRenderMode.Filter => eRenderPass.FinalPrefiltered,
            eRenderMode.Curve => eRenderPass.Curve,
            not eRenderMode.Bloom => eRenderPass.DebugBlur,
            _ when first is null => eRenderPass.Add,
            _ when second is null => eRenderPass.Add1,
            _ when !m_colorGrading => eRenderPass.Add2,
            _ => m_vignette ? eRenderPass.Add2CV : eRenderPass.Add2C,
        };
    }

    private PixelTexture PaintCurves()
    {
        var texture = new PixelTexture(CurveWidth, CurveHeight)
        {
            Name = "Internal Curves Texture",
            Wrap = TextureWrap.Clamp,
        };
        for (var x = 0; x < CurveWidth; x++)
        {
            // Runs from 0 to 127 / 128, so the curve's value at 1 itself is not sampled.
            var t = (float)x / CurveWidth;
            texture.SetPixel(x, FirstCurveRow, Color.White * Model.m_blurInfo1.m_curve.Evaluate(t));
            texture.SetPixel(x, FirstCurveRow + 1, Color.White * Model.m_blurInfo2.m_curve.Evaluate(t));
        }
        texture.Apply();
        return texture;
    }
}
