namespace ZV.Engine;

/// <summary>How one clip stands in a <see cref="ClipPlayer"/>.</summary>
public sealed class ClipState
{
    private bool _ranOut;
    private float _targetWeight;
    private float _fadeRate;

    internal ClipState(AnimationClip clip, ClipWrap wrap)
    {
        Head = new Playhead(clip);
        Wrap = wrap;
    }

    public AnimationClip Clip => Head.Clip;
    public string Name => Clip.Name;
    public float Length => Clip.Length;
    public float Speed { get; set; } = 1;
    public float Weight { get; set; }

    public ClipWrap Wrap
    {
        get;
        set => (field, Head.Loops) = (value, value == ClipWrap.Loop);
    }

    /// <summary>Whether it runs and is part of the pose.</summary>
    public bool Enabled
    {
        get;
        set
        {
            (field, _ranOut) = (value, false);
            if (!value)
                Head.Interrupt();
        }
    }

    /// <summary>
    /// An event that it is set onto is sent by the next update. A clip that has just run out runs on from there.
    /// </summary>
    public float Time
    {
        get => Head.Time;
        set
        {
            Head.Time = value;
            if (_ranOut)
                Enabled = true;
        }
    }

    public float NormalizedTime
    {
        get => Head.NormalizedTime;
        set => Time = value * Length;
    }

    internal Playhead Head { get; }

    private bool IsAtEnd => Wrap == ClipWrap.Once && (Speed < 0 ? Time <= 0 : Time >= Length);

    internal void Rewind() => (Head.Time, _ranOut) = (0, false);

    internal void FadeIn(float seconds)
    {
        if (_ranOut)
            Head.Time = Speed < 0 ? Length : 0;
        if (!Enabled)
            Weight = 0;
        Enabled = true;
        Fade(1, seconds);
    }

    internal void FadeOut(float seconds)
    {
        Fade(0, Enabled ? seconds : 0);
        if (Weight == 0 && (Enabled || _ranOut))
            Stop();
    }

    internal void Stop()
    {
        (Enabled, Weight, _fadeRate) = (false, 0, 0);
        Rewind();
    }

    /// <summary>Returns whether it has reached the end at which it stops.</summary>
    internal bool Step(float delta, ClipPlayer player)
    {
        if (_fadeRate > 0)
        {
            Weight = Maths.MoveTowards(Weight, _targetWeight, _fadeRate * delta);
            if (Weight == _targetWeight)
                _fadeRate = 0;
            if (_fadeRate == 0 && Weight == 0)
                Stop();
        }
        return Enabled && Head.Step(delta * Speed, player) && IsAtEnd;
    }

    internal void RunOut()
    {
        if (!Enabled || !IsAtEnd)
            return;

        Enabled = false;
        _ranOut = true;
    }

    private void Fade(float weight, float seconds)
    {
        (_targetWeight, _fadeRate) = (weight, seconds > 0 ? 1 / seconds : 0);
        if (_fadeRate == 0)
            Weight = weight;
    }
}
