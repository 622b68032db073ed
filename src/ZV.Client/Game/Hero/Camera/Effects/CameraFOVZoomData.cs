namespace ZV;

/// <summary>An authored factor on the field of view over time.</summary>
public sealed class CameraFOVZoomData : Component
{
    /// <summary>Seconds; with 0 the zoom does nothing and never ends.</summary>
    public float _time;
    public Curve _fovZoomCurve = Curve.Constant(1);

    public float Time => _time;

    public float GetFOVZoomCurve(float t) => _time > 0 ? _fovZoomCurve.Evaluate(t / _time) : 1;
}
