/*
 * Holds the settings and the camera that ZvPostFx puts in through Reset. Until the first Reset
 * both are null, so isHdr and the picture's sizes must not be read.
 */
namespace ZV;

/// <summary>What the effects of one stack share.</summary>
public sealed class ZvPostFxContext
{
    public Transform? m_focalTransform
    {
        get => field.OrNull();
        set;
    }
    public ZvPostFxData m_data { get; private set; } = null!;
    public Camera m_camera { get; private set; } = null!;

    public bool isHdr => m_camera.AllowHdr;
    public int width => m_camera.PixelWidth;
    public int height => m_camera.PixelHeight;
    public Rect viewport => m_camera.Viewport;

    public void Reset(ZvPostFxData v_data, Camera v_camera) => (m_data, m_camera) = (v_data, v_camera);
}
