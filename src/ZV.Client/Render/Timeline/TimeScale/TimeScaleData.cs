namespace ZV;

/// <summary>An authored hit stop or slow motion.</summary>
public sealed class TimeScaleData : Component
{
    [Authored]
    private float _duration = 0;

    [Authored]
    private Curve _timeScaleCurve = Curve.Constant(1);

    /// <summary>In real seconds.</summary>
    public float Duration => _duration;

    public float GetTimeScaleCurve(float t) => _duration > 0 ? _timeScaleCurve.Evaluate(t / _duration) : 1;
}
