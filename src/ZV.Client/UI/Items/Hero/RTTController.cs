namespace ZV.UI;

/// <summary>Shows a unit through a camera of its own, which the player may pan and zoom within bounds.</summary>
public sealed class RTTController() : ManagedBehaviour(UpdateType.Update)
{
    // Under the ground, where no other camera looks.
    private static readonly Vector3 _defaultPos = new(0, -10, 0);

    private UnitRef? _unitRef;
    private float _screenCorrection;

    [Runtime]
    public Camera RTTCamera { get; private set; } = null!;

    public Transform? UnitTransform => _unitRef.InWorld()?.getRootTransform();

    public void Init()
    {
        _screenCorrection = (float)Canvas.DesignWidth / Screen.Width;
        Transform.Position = _defaultPos;
        RTTCamera = ModelCamera.Create();
        SceneObject.AddChild(RTTCamera.SceneObject);
        RTTCamera.Transform.LocalPosition = Vector3.Zero;
    }

    public void SetCharacter(UnitRef unitRef)
    {
        _unitRef = unitRef;
        UnitTransform?.SetParent(Transform);
    }

    public RenderTexture? GetTargetTexture() => RTTCamera.TargetTexture;

    public void SetRTTCameraFOV(float offset)
    {
        var bound = Config.RTTCameraFOVBound;
        RTTCamera.FieldOfView = Math.Clamp(
            RTTCamera.FieldOfView - Config.RTTCameraZoomSpeed * offset * _screenCorrection,
            bound.X,
            bound.Y
        );
    }

    /// <summary>The nearer the view, the finer the movement.</summary>
    public void SetRTTCameraPosition(Vector2 vecMove, float delta)
    {
        var gain =
            Config.RTTCameraMoveSpeed * delta * RTTCamera.FieldOfView / Config.RTTCameraFOVBound.Y * _screenCorrection;
        RTTCamera.Transform.Position -= RTTCamera.Transform.Rotation * new Vector3(vecMove * gain, 0);
    }

    public void Finish()
    {
        ModelCamera.Discard(RTTCamera);
        UnitTransform?.SetParent(null);
        this.SetShown(false);
        SceneObject.Destroy();
    }

    public override void update(float elapsed_time)
    {
        if (RTTCamera == null)
            return;

        var reach = new Vector3(Config.RTTCameraMoveBound / 2, 0);
        RTTCamera.Transform.Position = Vector3.Clamp(
            RTTCamera.Transform.Position,
            _defaultPos - reach,
            _defaultPos + reach
        );
        SetRTTCameraFOV(0);
    }
}
