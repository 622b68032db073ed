namespace ZV;

/// <summary>One running field-of-view zoom.</summary>
public sealed class CameraFOVZoom
{
    private CameraFOVZoomData? _fovZoomData;
    private float _elapsed_time;

    public float FOVRatio => _fovZoomData?.GetFOVZoomCurve(_elapsed_time) ?? 1;
    public bool IsFinished => _fovZoomData is { Time: > 0 and var seconds } && _elapsed_time >= seconds;

    public void Start(CameraFOVZoomData data) => (_fovZoomData, _elapsed_time) = (data, 0);

    public void Update(float elapsed_time)
    {
        if (!IsFinished)
            _elapsed_time += elapsed_time;
    }
}
