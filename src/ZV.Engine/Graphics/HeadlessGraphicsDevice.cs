/*
 * Stands in for a real graphics device without making a picture: drawing and copying do nothing,
 * and the properties answer with fixed values.
 */
namespace ZV.Engine;

/// <summary>Draws nothing; all that is read back from it is transparent.</summary>
public sealed class HeadlessGraphicsDevice : IGraphicsDevice
{
    public string Vendor => "None";
    public string Name => "Headless";
    public string Version => "None";
    public int MaxShadowMapSize => 1024;
    public bool IsFine => true;
    public RenderTexture? Backbuffer => null;

    public void Draw(CameraView view) { }

    public void Blit(Texture? source, RenderTexture? destination, Material? material, int pass, Rect? area) { }

    /// <summary>
    /// Overwrites what the destination held before, so old pixels do not pass for a result.
    /// </summary>
    public void ReadPixels(RenderTexture? source, PixelTexture destination) => destination.Pixels.Clear();
}
