namespace ZV.Engine;

/// <summary>What the host draws with. Wherever a render texture is null, the screen is meant.</summary>
public interface IGraphicsDevice
{
    string Vendor { get; }
    string Name { get; }
    string Version { get; }
    int MaxShadowMapSize { get; }

    /// <summary>Whether it smooths edges by itself.</summary>
    bool IsFine { get; }

    /// <summary>The picture that is on its way to the screen.</summary>
    RenderTexture? Backbuffer { get; }

    void Draw(CameraView view);

    /// <summary>
    /// Fills the destination, or an area of it in pixels, through one pass of a material, or with a plain copy of the
    /// source.
    /// </summary>
    void Blit(Texture? source, RenderTexture? destination, Material? material, int pass, Rect? area = null);

    void ReadPixels(RenderTexture? source, PixelTexture destination);
}
