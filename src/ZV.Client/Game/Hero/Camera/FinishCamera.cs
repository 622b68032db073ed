namespace ZV;

/// <summary>Cuts through a row of placed cameras, with a short fade at each cut, while the rig is off.</summary>
public sealed class FinishCamera : Behaviour
{
    private const float VeilDepthPerNearClip = 1.1f;
    private const float VeilSize = 100;

    public List<SceneObject> Cameras = [];

    /// <summary>The seconds of each cut. The sequence ends early when it runs out of cameras.</summary>
    public List<float> CameraTimes = [];
    public float _fadeTime = 0.12f;

    /// <summary>The colour at the end of a fade.</summary>
    public Color From = Color.Black;

    /// <summary>The colour at its start.</summary>
    public Color To = Color.Black.WithAlpha(0);

    private readonly List<SceneObject> _usedCameras = [];

    [Runtime]
    private MeshRenderer _veil = null!;
    private SceneObject? _curCamera;
    private float _curTime;
    private float _curCameraTime;
    private float _curFadeTime;
    private bool _play;

    public void Play()
    {
        _usedCameras.Clear();
        if (!InitCamera())
            return;

        _play = true;
        Rig?.Disable(this);
        Rig?.Deactivate(this);
        FadeToColor(Color.Black, Color.Black, 0);
    }

    public void Stop()
    {
        _play = false;
        _curCamera.OrNull()?.SetActive(false);
        SceneObject.SetActive(false);
        _usedCameras.Clear();
    }

    /// <returns>False when there is no further cut.</returns>
    public bool InitCamera()
    {
        var cut = _usedCameras.Count;
        if (cut >= CameraTimes.Count || SearchCamera() is not { } next)
            return false;

        _curCamera.OrNull()?.SetActive(false);
        _curCamera = next;
        next.SetActive(true);
        (_curTime, _curCameraTime, _curFadeTime) = (0, CameraTimes[cut], _fadeTime);
        return true;
    }

    public SceneObject? SearchCamera()
    {
        var next = Cameras.Find(camera => IsGood(camera) && !_usedCameras.Contains(camera));
        if (next is not null)
            _usedCameras.Add(next);
        return next;
    }

    public bool IsGood(SceneObject camera) => camera != null;

    /// <returns>False once the cut's time is up.</returns>
    public bool PlayCamera()
    {
        if (_curCameraTime < _curTime)
            return false;

        if (_curFadeTime > 0)
            UpdateTime(_curFadeTime, _fadeTime);
        else
            _veil.Enabled = false;
        _curTime += Time.UnscaledDelta;
        _curFadeTime -= Time.UnscaledDelta;
        return true;
    }

    public void UpdateTime(float curFadeTime, float fadeTime) => FadeToColor(From, To, curFadeTime / fadeTime);

    public void FadeToColor(Color from, Color to, float transition)
    {
        _veil.Enabled = true;
        _veil.Material!.Color = Color.Lerp(from, to, transition);
        if (_curCamera.OrNull()?.GetComponentInChildren<Camera>() is { Transform: var eye } camera)
            _veil.Transform.SetPose(
                eye.Position + eye.Forward * (camera.NearClip * VeilDepthPerNearClip),
                eye.Rotation
            );
    }

    protected override void OnCreate()
    {
        _veil = new SceneObject("veil", Transform).AddComponent<MeshRenderer>();
        _veil.Transform.LocalScale = new(VeilSize);
        _veil.Mesh = Resources.Load<Mesh>("Stock/Quad");
        _veil.Material = Material.Parse("Unlit/Transparent");
        _veil.SortingOrder = short.MaxValue;
        _veil.CastsShadows = _veil.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (!_play || PlayCamera() || InitCamera())
            return;

        Stop();
        Rig?.Enable(this);
        Rig?.Activate(this);
    }
}
