namespace ZV.Toolkit;

/// <summary>
/// The root of an interface: 720 units high, as wide as the window's shape makes it, origin in the middle, y up.
/// There may be several; their panels are ordered together and one camera draws them all.
/// </summary>
public sealed class Canvas : Component
{
    public const int DesignWidth = 1280;
    public const int Height = 720;
    public const float WorldUnitsPerUnit = 2f / Height;
    public const string CameraName = "_Camera";

    /// <summary>Whatever is further than this from the plane z = 0, in the world, is neither drawn nor hit.</summary>
    internal const float ViewDepth = 10;
    private const int CameraDepth = 2;

    internal static readonly List<Canvas> All = [];

    private Camera? _camera;

    static Canvas()
    {
        Frame.Add(FramePhase.Begin, Pointer.Update);
        Frame.Add(FramePhase.Interface, Draw);
        Frame.Resetting += Compositor.Reset;
        Frame.Resetting += Pointer.Reset;
    }

    /// <summary>The layer that the interface's camera sees. 3D effects between elements belong on it.</summary>
    public static int Layer { get; } = Layers.Find("TOOLKIT_UI");

    public static float PixelsPerUnit => Screen.Height / (float)Height;
    public static float Width => Screen.Width / PixelsPerUnit;

    /// <summary>The camera that draws the interface now.</summary>
    public static Camera? Camera { get; private set; }

    internal bool IsOutermost => Transform.Parent?.GetComponentInParent<Canvas>() is not { Enabled: true };

    private static Vector2 ScreenCenter => Screen.Size / 2;

    /// <summary>From pixels, counted from the window's bottom left.</summary>
    public static Vector3 ScreenToWorld(Vector2 point) =>
        new((point - ScreenCenter) / PixelsPerUnit * WorldUnitsPerUnit, 0);

    public static Vector2 WorldToScreen(Vector3 point) => point.XY / WorldUnitsPerUnit * PixelsPerUnit + ScreenCenter;

    /// <summary>The nearest point, in units, that lies on a pixel's corner.</summary>
    internal static Vector2 Snap(Vector2 point) => RoundHalfUp(point * PixelsPerUnit) / PixelsPerUnit;

    /// <summary>
    /// Moves a panel's origin onto a pixel's corner in the plane z = 0, so that its text stays sharp.
    /// </summary>
    internal static Matrix4x4 SnapToScreen(Matrix4x4 toWorld) =>
        toWorld with
        {
            Translation = ScreenToWorld(RoundHalfUp(WorldToScreen(toWorld.Translation))),
        };

    protected override void OnEnable()
    {
        All.Add(this);
        GetOrAddComponent<Panel>();
        if (!IsOutermost)
            return;

        Transform.LocalScale = new(WorldUnitsPerUnit);
        SceneObject.Layer = Layer;
        var holder = Transform.Find(CameraName)?.SceneObject ?? new SceneObject(CameraName, Transform);
        _camera = holder.GetOrAddComponent<Camera>();
        _camera.Orthographic = true;
        _camera.OrthographicSize = 1;
        (_camera.NearClip, _camera.FarClip) = (-ViewDepth, ViewDepth);
        _camera.Depth = CameraDepth;
        _camera.CullingMask = 1 << Layer;
        _camera.ClearMode = ClearMode.Depth;
        ChooseCamera();
    }

    protected override void OnDisable()
    {
        All.Remove(this);
        _camera.OrNull()?.Enabled = false;
        ChooseCamera();
    }

    // Halves are common, and must go the same way however the floats happen to fall.
    private static Vector2 RoundHalfUp(Vector2 value) => Vector2.Round(value + new Vector2(0.01f));

    private static void Draw()
    {
        ChooseCamera();
        UpdatePump.Shared.TickIfIdle();
        Compositor.Draw();
    }

    private static void ChooseCamera()
    {
        Camera = null;
        foreach (var canvas in All)
        {
            if (canvas._camera == null)
                continue;

            canvas._camera.Enabled = Camera is null && canvas.IsOutermost;
            if (canvas._camera.Enabled)
                Camera = canvas._camera;
        }
    }
}
