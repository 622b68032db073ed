namespace ZV;

/// <summary>An effect that draws one picture from another.</summary>
public abstract class ZvPostFxPass(string shaderName) : ZvPostFxComponent
{
    public Material? m_material { get; private set; }

    /// <summary>It also grades the colours.</summary>
    public bool m_colorGrading { get; set; }

    /// <summary>With the grading it also darkens the corners.</summary>
    public bool m_vignette { get; set; }

    public override bool IsSupportDevice() => (m_material ??= GetMaterial(shaderName)) is not null;

    /// <summary>False when it drew nothing.</summary>
    public bool OnRenderImage(RenderTexture source, RenderTexture? destination) =>
        m_material is not null && Draw(source, destination, m_material);

    protected abstract bool Draw(RenderTexture source, RenderTexture? destination, Material material);

    /// <summary>Draws a temporary picture, which the caller releases.</summary>
    protected RenderTexture Through(
        Texture? source,
        int pass,
        int width,
        int height,
        RenderFormat format = RenderFormat.Rgba8
    )
    {
        var target = RenderTexture.GetTemporary(width, height, format: format);
        Graphics.Blit(source, target, m_material, pass);
        return target;
    }

    /// <summary>Draws a temporary picture from another of the same size, and releases that.</summary>
    protected RenderTexture Onward(RenderTexture temporary, int pass)
    {
        var target = Through(temporary, pass, temporary.Width, temporary.Height, temporary.Format);
        RenderTexture.ReleaseTemporary(temporary);
        return target;
    }
}
