/*
 * UpdateContext draws fresh noise into a texture it makes on first use, and
 * UpdateMaterialShaderParameters binds that texture with the grain's strength and placing.
 * StackDisabled frees the texture.
 */
namespace ZV;

/// <summary>Makes the noise for film grain. The stack does not use it.</summary>
public sealed class ZvGrainComponent : ZvPostFxComponent
{
    private const int NoiseSize = 192;

    private RenderTexture? m_grainLookupRT;

    protected override GrainModel Model => m_context.m_data._grain;

    public override void UpdateContext()
    {
        // Without the generator's material no noise texture is made.
        if (GetMaterial("Hidden/ZvGrainGenerator") is not { } generator)
            return;

        m_grainLookupRT ??= new(NoiseSize, NoiseSize, format: RenderFormat.RgbaHalf)
        {
            Name = "Grain Lookup Texture",
            Wrap = TextureWrap.Repeat,
        };
        generator.SetFloat("_Phase", Time.Real / 20);
        Graphics.Blit(null, m_grainLookupRT, generator, Model.colored ? 1 : 0);
    }

    public override void StackDisabled()
    {
        m_grainLookupRT.Destroy();
        // Cleared so that the next UpdateContext makes a new texture instead of drawing into the
        // destroyed one.
        m_grainLookupRT = null;
    }

    public void UpdateMaterialShaderParameters(Material v_mat)
    {
        v_mat.SetTexture("_GrainTex", m_grainLookupRT);
        v_mat.SetVector("_Grain_Params1", new(Model.luminanceContribution, Model.intensity * 20, 0, 0));
        UpdateGrainRandomParam(v_mat);
    }

    /// <summary>
    /// Tiles the noise over the picture at a random offset: 1920 wide at size 0.5 gives 1920 / 192
    /// / 0.5 = 20 repeats. Size must not be 0.
    /// </summary>
    public void UpdateGrainRandomParam(Material v_mat) =>
        v_mat.SetVector(
            "_Grain_Params2",
            new(new Vector2(m_context.width, m_context.height) / NoiseSize / Model.size, Rng.Value, Rng.Value)
        );
}
