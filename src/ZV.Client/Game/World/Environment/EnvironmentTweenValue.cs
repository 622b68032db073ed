/*
 * Keeps each kind of value in a Vector4, so that one Update serves them all; the reader takes it
 * back through Value, Color or Vector3, to match the constructor used.
 */
namespace ZV;

/// <summary>A number, colour or vector on its way to a target.</summary>
public sealed class EnvironmentTweenValue
{
    private readonly Vector4 _start;
    private readonly Vector4 _target;
    private readonly float _duration;
    private readonly Curve? _curve;
    private Vector4 _current;
    private float _t;

    public EnvironmentTweenValue(Curve? curve, Color current, Color target, float duration)
        : this(current.ToVector(), target.ToVector(), duration, curve) { }

    public EnvironmentTweenValue(float current, float target, float duration, Curve? curve)
        : this(new Vector4(current), new Vector4(target), duration, curve) { }

    public EnvironmentTweenValue(Vector3 current, Vector3 target, float duration, Curve? curve)
        : this(new Vector4(current, 0), new Vector4(target, 0), duration, curve) { }

    public float Value => _current.X;
    public Color Color => Color.FromVector(_current);
    public Vector3 Vector3 => _current.AsVector3();
    public bool IsFinished { get; private set; }

    public void Update(float elapsed_time)
    {
        if (IsFinished)
            return;

        // Without a duration the first update goes to time 1. With 2 seconds, an update of 0.5
        // makes _t 0.25, and 0 to 10 without a curve stands at 2.5.
        _t = _duration <= 0 ? 1 : _t + elapsed_time / _duration;
        var factor = Maths.Clamp01(_curve?.Evaluate(_t) ?? _t);
        // A curve ends the change once it gives 1 or more, even before the duration is over; equal
        // start and target end at the first update.
        IsFinished = factor == 1 || _start == _target;
        _current = IsFinished ? _target : Vector4.Lerp(_start, _target, factor);
    }

    private EnvironmentTweenValue(Vector4 current, Vector4 target, float duration, Curve? curve) =>
        (_start, _current, _target, _duration, _curve) = (current, current, target, duration, curve);
}
