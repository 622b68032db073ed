namespace ZV.UI;

/// <summary>Shows one model through a camera of its own, which exists while the window is open.</summary>
public abstract class CompanionViewer() : Widget(UpdateType.Update)
{
    private static readonly Vector3 _cameraPosition = new(0, -1, 3);

    private Picture _rtt_Texture = null!;
    private (Vector3 Position, Vector3 Rotation, Vector3 Scale) _placement;

    [Runtime]
    protected Camera? _rideRTTCamera;

    protected abstract SceneObject? Model { get; }
    protected abstract (string ModelName, float FieldOfView, float Far) View { get; }

    public void Init(string resourceName, Vector3 position, Vector3 rotation, Vector3 scale)
    {
        _placement = (position, rotation, scale);
        DestroyModel();
        LoadModel(resourceName);
    }

    public void RideRotate(float deltaAngle) =>
        Model?.Transform.LocalRotation *= Quaternion.AngleAxis(-deltaAngle, Vector3.Up);

    public override void OnOpenWindowDone()
    {
        if (_rideRTTCamera != null)
            return;

        _rideRTTCamera = ModelCamera.Create();
        _rideRTTCamera.Transform.Position = _cameraPosition;
        (_rtt_Texture.Enabled, _rtt_Texture.Texture) = (true, _rideRTTCamera.TargetTexture);
        Place();
    }

    public override void OnCloseWindowDone() => Release();

    public override void Remove()
    {
        base.Remove();
        Release();
    }

    protected abstract void LoadModel(string resourceName);

    protected abstract void DestroyModel();

    protected override void OnDestroy()
    {
        Release();
        base.OnDestroy();
    }

    protected void Place()
    {
        if (_rideRTTCamera == null || Model is not { Transform: var body } model)
            return;

        (model.Name, _rideRTTCamera.FieldOfView, _rideRTTCamera.FarClip) = View;
        body.SetParent(_rideRTTCamera.Transform);
        model.SetLayerOfTree(Layers.Find(Constants.RTT_HERO_LAYER));
        (body.LocalPosition, body.LocalScale) = (_placement.Position, _placement.Scale);
        body.LocalEulerAngles = _placement.Rotation;
    }

    private void Release()
    {
        DestroyModel();
        if (_rideRTTCamera == null)
            return;

        (_rtt_Texture.Enabled, _rtt_Texture.Texture) = (false, null);
        ModelCamera.Discard(_rideRTTCamera);
        _rideRTTCamera = null;
    }
}
