namespace ZV.Toolkit;

/// <summary>Moves a value over time. It plays while it is enabled, and disables itself when it is done.</summary>
public abstract class Tween : Behaviour
{
    private float _waited;
    private bool _forward = true;

    [Authored]
    public float Duration { get; set; } = 1;

    [Authored]
    public float Delay { get; set; }

    [Authored]
    public Easing Easing { get; set; }

    /// <summary>Applied after the easing.</summary>
    [Authored]
    public Curve? Curve { get; set; }

    [Authored]
    public TweenStyle Style { get; set; }

    [Authored]
    public bool IgnoreTimeScale { get; set; } = true;

    /// <summary>Starts over whenever its object is shown again, even after it has finished.</summary>
    [Authored]
    public bool Replays { get; set; }

    /// <summary>Assign to replace the listeners, add to keep them.</summary>
    public Action? Finished { get; set; }

    /// <summary>How far it has come, from 0 to 1.</summary>
    public float Factor { get; set; }

    private bool IsAtEnd => Style == TweenStyle.Once && Factor == (_forward ? 1 : 0);

    /// <summary>Goes on from where it is.</summary>
    public void Play(bool forwards)
    {
        (_forward, Enabled) = (forwards, true);
        if (_waited >= Delay)
            Sample(Factor);
    }

    public void PlayForward() => Play(true);

    public void PlayReverse() => Play(false);

    /// <summary>Plays forwards from the start, delay included.</summary>
    public void Restart()
    {
        PlayForward();
        ResetToBeginning();
    }

    /// <summary>Goes back to where the present direction starts, and shows that.</summary>
    public void ResetToBeginning()
    {
        (_waited, Factor) = (0, _forward ? 0 : 1);
        Sample(Factor);
    }

    /// <summary>Shows the value for some point of the way, without moving the tween there.</summary>
    public void Sample(float factor)
    {
        var eased = factor is > 0 and < 1 ? Easing.Apply(factor) : Maths.Clamp01(factor);
        Apply(Curve?.Evaluate(eased) ?? eased);
    }

    protected abstract void Apply(float share);

    protected override void OnEnable()
    {
        if (Replays)
            ResetToBeginning();
    }

    protected override void OnStart() => Sample(Factor);

    protected override void OnUpdate()
    {
        if (Replays && IsAtEnd)
            return;

        var elapsed = IgnoreTimeScale ? Time.UnscaledDelta : Time.Delta;
        if (_waited < Delay)
        {
            _waited += elapsed;
            if (_waited < Delay)
                return;

            elapsed = _waited - Delay;
        }

        Step(Duration > 0 ? elapsed / Duration : 1);
        Sample(Factor);
        if (!IsAtEnd)
            return;

        Enabled = Replays;
        Guard.Run(Finished);
    }

    /// <summary>Readies the tween for a single plain run, whatever it was set up for before.</summary>
    private protected void Prepare(float duration)
    {
        (Duration, Delay, Style, Easing, Curve, Finished) = (duration, 0, TweenStyle.Once, Easing.Linear, null, null);
        Replays = false;
        Restart();
        if (duration > 0)
            return;

        Factor = 1;
        Sample(Factor);
    }

    private void Step(float share)
    {
        var next = Factor + (_forward ? share : -share);
        if (Style == TweenStyle.PingPong && next is < 0 or > 1)
            _forward = !_forward;
        Factor = Style switch
        {
            TweenStyle.Loop => Maths.Repeat(next, 1),
            TweenStyle.PingPong => Maths.PingPong(next, 1),
            _ => Maths.Clamp01(next),
        };
    }
}
