/*
 * Steps through the curve by unscaled time, so a curve that slows the game does not delay its own
 * end. Once the duration has passed, the scale returns to 1. While a curve plays, a scale set as a
 * plain number lasts until the next update writes over it.
 */
namespace ZV;

/// <summary>Plays one curve at a time on the speed of the whole game.</summary>
public sealed class TimeScaleManager : SingletonMB<TimeScaleManager>
{
    private TimeScaleData? _timeScaleCurveData;
    private float _elasped_time;

    public void SetTimeScale(TimeScaleData curve) => (_timeScaleCurveData, _elasped_time) = (curve, 0);

    public void SetTimeScale(float value) => Time.Scale = value;

    public void ResetTimeScale() => (Time.Scale, _timeScaleCurveData, _elasped_time) = (1, null, 0);

    protected override void OnUpdate()
    {
        if (_timeScaleCurveData is not { } curve)
            return;

        if (_elasped_time > curve.Duration)
        {
            ResetTimeScale();
            return;
        }
        _elasped_time += Time.UnscaledDelta;
        Time.Scale = curve.GetTimeScaleCurve(_elasped_time);
    }
}
