/*
 * Draw packs the velocity of each pixel into a full-size texture and shrinks it by stages to one
 * texel per tile. A further pass looks at neighbouring tiles, and the last one smears the source
 * with the help of both textures. The camera has to supply depth and motion vectors, which
 * GetCameraFlags asks for.
 */
namespace ZV;

/// <summary>Smears moving pixels along their course.</summary>
public sealed class ZvMotionBlurComponent() : ZvPostFxPass("Hidden/ZvReconstruction")
{
    /// <summary>In percent of the picture's height.</summary>
    private const int m_maxBlurRadius = 5;
    private const int m_sampleCount = 10;
    private const int Reduction = 8;

    /// <summary>
    /// Cast to int as the index of a shader pass, so the order counts.
    /// </summary>
    private enum Pass
    {
        Velocity,
        FirstHalving,
        Halving,
        TileMax,
        NeighborMax,
        Reconstruct,
    }

    protected override MotionBlurModel Model => m_context.m_data._motionBlur;

    public override bool IsSupportDevice() => Graphics.Supports(RenderFormat.RgHalf) && base.IsSupportDevice();

    public override DepthTextures GetCameraFlags() => DepthTextures.Depth | DepthTextures.MotionVectors;

    protected override bool Draw(RenderTexture source, RenderTexture? destination, Material material)
    {
        var radius = Math.Max(source.Height * m_maxBlurRadius / 100, 1);
        // Rounds the radius up to a multiple of 8, so that a tile covers it and divides evenly
        // after the halvings: a height of 1080 gives a radius of 54 and a tile of 56.
        var tile = ((radius - 1) / Reduction + 1) * Reduction;
        material.SetFloat("_VelocityScale", Model._shutterAngle / 360);
        material.SetFloat("_MaxBlurRadius", radius);
        material.SetFloat("_RcpMaxBlurRadius", 1f / radius);
        // Centres the loop over a tile: 56 / 8 = 7 steps start at -3 and end at 3.
        material.SetVector("_TileMaxOffs", new(new Vector2(-0.5f * (tile / Reduction - 1)), 0, 0));
        material.SetFloat("_TileMaxLoop", tile / Reduction);
        material.SetFloat("_LoopCount", m_sampleCount / 2);

        var packed = Graphics.Supports(RenderFormat.Rgb10A2) ? RenderFormat.Rgb10A2 : RenderFormat.Rgba8;
        var velocity = Through(null, (int)Pass.Velocity, source.Width, source.Height, packed);
        // Point filtering keeps neighbouring velocities from being blended when they are read.
        velocity.Filter = TextureFilter.Point;
        ReadOnlySpan<(Pass, int)> steps =
        [
            (Pass.FirstHalving, 2),
            (Pass.Halving, 4),
            (Pass.Halving, Reduction),
            (Pass.TileMax, tile),
            (Pass.NeighborMax, tile),
        ];
        var tiles = velocity;
        foreach (var (pass, divisor) in steps)
        {
            var next = Through(tiles, (int)pass, source.Width / divisor, source.Height / divisor, RenderFormat.RgHalf);
            next.Filter = TextureFilter.Point;
            // The full-size velocity is still needed by the last pass, so only the stages between
            // are released here.
            if (tiles != velocity)
                RenderTexture.ReleaseTemporary(tiles);
            tiles = next;
        }

        material.SetTexture("_NeighborMaxTex", tiles);
        material.SetTexture("_VelocityTex", velocity);
        Graphics.Blit(source, destination, material, (int)Pass.Reconstruct);
        RenderTexture.ReleaseTemporary(velocity);
        RenderTexture.ReleaseTemporary(tiles);
        return true;
    }
}
