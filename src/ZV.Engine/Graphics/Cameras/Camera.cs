namespace ZV.Engine;

/// <summary>
/// Draws the layers it sees, looking along its forward axis. Screen points are pixels from the bottom left, viewport
/// points run from 0 to 1; in both, z is the depth in front of the camera.
/// </summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    internal static readonly List<Camera> Running = [];

    /// <summary>Cameras draw from the lowest depth to the highest.</summary>
    public float Depth;
    public int CullingMask = Layers.Everything & ~Layers.Mask("UI", "TOOLKIT_UI");
    public ClearMode ClearMode;
    public Color Background = Color.Black;

    /// <summary>From bottom to top, in degrees.</summary>
    public float FieldOfView = 60;
    public bool Orthographic;

    /// <summary>Half the height of an orthographic view.</summary>
    public float OrthographicSize = 5;
    public float NearClip = 0.3f;
    public float FarClip = 1000;

    /// <summary>The part of the target that is drawn on, from 0 to 1.</summary>
    public Rect Viewport = new(0, 0, 1, 1);

    /// <summary>Null is the screen.</summary>
    public RenderTexture? TargetTexture;

    /// <summary>Image effects get colours brighter than white.</summary>
    public bool AllowHdr;
    public DepthTextures DepthTextures;

    /// <summary>Where what it films stands, if anywhere: props that fade do so before it.</summary>
    public Vector3? Subject;

    internal Trace<Matrix4x4> Trace;

    static Camera() => Frame.Add(FramePhase.Render, Graphics.EndFrame);

    /// <summary>The running cameras.</summary>
    public static IReadOnlyList<Camera> All => Running;

    /// <summary>The first running camera that is tagged as the main one.</summary>
    public static Camera? Main => Running.Find(static camera => camera.SceneObject.Tag == MainTag);

    public Rect PixelRect
    {
        get
        {
            var size = TargetTexture is { } target ? new Vector2(target.Width, target.Height) : Screen.Size;
            return Rect.FromMinMax(Vector2.Round(Viewport.Min * size), Vector2.Round(Viewport.Max * size));
        }
    }

    public int PixelWidth => Math.Max((int)PixelRect.Width, 1);
    public int PixelHeight => Math.Max((int)PixelRect.Height, 1);
    public float Aspect => (float)PixelWidth / PixelHeight;

    public Matrix4x4 ViewProjection =>
        Projections.View(Transform.Position, Transform.Rotation)
        * (
            Orthographic
                ? Projections.Orthographic(OrthographicSize, Aspect, NearClip, FarClip)
                : Projections.Perspective(FieldOfView, Aspect, NearClip, FarClip)
        );

    public Frustum Frustum => new(ViewProjection);

    public bool Sees(int layer) => Layers.Includes(CullingMask, layer);

    /// <summary>Draws now, whether the camera is enabled or not.</summary>
    public void Render() => Graphics.Render(this);

    public Vector3 WorldToViewportPoint(Vector3 point)
    {
        var local = Transform.InverseTransformDirection(point - Transform.Position);
        var offset = local.Z == 0 && !Orthographic ? Vector2.Zero : local.XY / SizeAt(local.Z);
        return new Vector3(offset + new Vector2(0.5f), local.Z);
    }

    public Vector3 ViewportToWorldPoint(Vector3 point) =>
        Transform.Position
        + Transform.Rotation * new Vector3((point.XY - new Vector2(0.5f)) * SizeAt(point.Z), point.Z);

    public Vector3 ViewportToScreenPoint(Vector3 point) => new(PixelRect.Min + point.XY * PixelRect.Size, point.Z);

    public Vector3 ScreenToViewportPoint(Vector3 point) => new((point.XY - PixelRect.Min) / PixelRect.Size, point.Z);

    public Vector3 WorldToScreenPoint(Vector3 point) => ViewportToScreenPoint(WorldToViewportPoint(point));

    public Vector3 ScreenToWorldPoint(Vector3 point) => ViewportToWorldPoint(ScreenToViewportPoint(point));

    /// <summary>The ray through a pixel, from the near plane on.</summary>
    public Ray ScreenPointToRay(Vector2 point)
    {
        var origin = ScreenToWorldPoint(new Vector3(point, NearClip));
        return new Ray(
            origin,
            Orthographic ? Transform.Forward : ScreenToWorldPoint(new Vector3(point, NearClip + 100)) - origin
        );
    }

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);

    private Vector2 SizeAt(float depth) =>
        new Vector2(Aspect, 1)
        * 2
        * (Orthographic ? OrthographicSize : depth * MathF.Tan(FieldOfView / 2 * Maths.DegToRad));
}
