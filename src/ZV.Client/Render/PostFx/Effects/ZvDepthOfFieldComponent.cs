/*
 * Draw works out the focus distance, from the focused transform or else from the model, and runs a
 * first pass over the source with it. The result is shrunk to half size and blurred in two passes,
 * and the last pass combines it with the source. That pass also takes on colour grading, with or
 * without vignette, when grading is on.
 */
namespace ZV;

/// <summary>Blurs what lies away from the focus.</summary>
public sealed class ZvDepthOfFieldComponent() : ZvPostFxPass("Hidden/ZvDepthOfField")
{
    /// <summary>Models wait above this height while they are dressed.</summary>
    private const float ParkedHeight = 5000;

    public enum eRenderPass
    {
        Coc,
        Coc1,
        TabBlur,
        Blur,
        BlurUpSample,
        BlurUpSampleCV,
        BlurUpSampleCVG,
        BlurUpSampleC,
    }

    protected override DepthOfField Model => m_context.m_data._depthOfField;

    public override DepthTextures GetCameraFlags() => DepthTextures.Depth;

    /// <summary>
    /// Linear share of the way between the clip planes: with planes at 1 and 101, a distance of 11
    /// gives 0.1.
    /// </summary>
    public float FocalDistance(float worldDist)
    {
        var camera = m_context.m_camera;
        return (worldDist - camera.NearClip) / (camera.FarClip - camera.NearClip);
    }

    protected override bool Draw(RenderTexture source, RenderTexture? destination, Material material)
    {
        var (camera, focus, width) = (
            m_context.m_camera,
            m_context.m_focalTransform,
            Math.Max(Model.maxBlurSize, 0.1f)
        );
        // With no focus, or a parked one, the opening is 0 and the model's focal length counts.
        // Otherwise an aperture of 0.5 opens 1 / 0.5 - 1 = 1; it must stay below 1, where the
        // divisor reaches 0.
        var (opening, distance) = focus is { Position.Y: <= ParkedHeight }
            ? (
                1 / (1 - Math.Max(Model.aperture, 0)) - 1,
                camera.WorldToViewportPoint(focus.Position).Z / camera.FarClip
            )
            : (0, FocalDistance(Model.focalLength));
        material.SetVector("_CurveParams", new(1, Math.Clamp(Model.focalSize, 0, 2), opening, distance));
        source.Filter = TextureFilter.Bilinear;
        // The source is drawn onto itself, so the passes below read what this one leaves in it.
        Graphics.Blit(source, source, material, (int)(focus is null ? eRenderPass.Coc1 : eRenderPass.Coc));

        material.SetVector("_Offsets", new(0, width, 0.1f, width));
        var blurred = Onward(
            Through(source, (int)eRenderPass.TabBlur, source.Width / 2, source.Height / 2, source.Format),
            (int)eRenderPass.Blur
        );
        material.SetTexture("_LowRez", blurred);
        // Scaled up by the shrinking: a width of 2 on a picture halved from 1920 to 960 gives 4.
        material.SetVector("_Offsets", new(width * source.Width / blurred.Width));

        var last =
            !m_colorGrading ? eRenderPass.BlurUpSample
            : m_vignette ? eRenderPass.BlurUpSampleCV
            : eRenderPass.BlurUpSampleC;
        Graphics.Blit(source, destination, material, (int)last);
        RenderTexture.ReleaseTemporary(blurred);
        return true;
    }
}
