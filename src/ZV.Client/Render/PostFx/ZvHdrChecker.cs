namespace ZV;

/// <summary>
/// Finds out at start-up whether the device can draw in high dynamic range, by looking at a red test picture.
/// </summary>
public sealed class ZvHdrChecker : Behaviour
{
    private const int Size = 32;

    public Camera? m_cam;
    public Transform? m_cameraRoot;

    protected override void OnStart()
    {
        Main.s_hdrSupportPixelCheckPass = ReadTestPixel().R >= 0.5f;
        SceneObject.Destroy();
    }

    private Color ReadTestPixel()
    {
        if (m_cam == null || m_cameraRoot == null)
            return Color.Clear;

        var (target, picture) = (
            new RenderTexture(Size, Size, depth: true, RenderFormat.RgbaHalf),
            new PixelTexture(Size, Size)
        );
        m_cameraRoot.SceneObject.SetActive(true);
        m_cam.TargetTexture = target;
        m_cam.Render();
        picture.ReadPixels(target);
        m_cam.TargetTexture = null;
        m_cameraRoot.SceneObject.SetActive(false);
        target.Destroy();
        return picture.GetPixel(Size / 2, Size / 2);
    }
}
