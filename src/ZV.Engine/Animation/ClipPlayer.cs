namespace ZV.Engine;

/// <summary>Plays simple clips by name: window motions, doors, wings. Switching it off freezes them.</summary>
public sealed class ClipPlayer : Component
{
    private static readonly LiveList<ClipPlayer> _running = [];

    private readonly List<ClipState> _states = [];
    private bool _isNewlyShown = true;

    static ClipPlayer() => Frame.Add(FramePhase.Animation, StepAll);

    /// <summary>The first is the default clip. Clips may be added at any time, but not taken out.</summary>
    [Authored]
    public List<AnimationClip> Clips { get; set; } = [];

    /// <summary>
    /// Starts the default clip on the first frame after each time the object is shown, unless another plays.
    /// </summary>
    [Authored]
    public bool PlayAutomatically { get; set; }

    /// <summary>When set, holds for all clips in place of their own.</summary>
    [Authored]
    public ClipWrap? Wrap
    {
        get;
        set
        {
            field = value;
            foreach (var state in _states)
                state.Wrap = value ?? state.Clip.Wrap;
        }
    }

    public AnimationClip? DefaultClip => Clips.FirstOrDefault();

    /// <summary>One for each clip, in their order.</summary>
    public IReadOnlyList<ClipState> States => CurrentStates();

    public bool IsPlaying => _states.Exists(static state => state.Enabled);

    private Pose Pose => field ??= new Pose(Transform);

    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in CurrentStates())
            {
                if (state.Name == name)
                    return state;
            }
            return null;
        }
    }

    public AnimationClip? GetClip(string name) => this[name]?.Clip;

    public bool IsPlayingClip(string name) => this[name] is { Enabled: true };

    /// <summary>Plays the default clip.</summary>
    public bool Play() => DefaultClip is { } clip && Play(clip.Name);

    /// <summary>
    /// Plays a clip from where its time stands, and stops the others. False when there is no such clip.
    /// </summary>
    public bool Play(string name) => CrossFade(name, 0);

    public bool CrossFade(string name, float seconds)
    {
        if (this[name] is not { } chosen)
            return false;

        foreach (var state in _states)
        {
            if (state != chosen)
                state.FadeOut(seconds);
        }
        chosen.FadeIn(seconds);
        _isNewlyShown = false;
        Sample();
        return true;
    }

    /// <summary>Stops and rewinds every clip; the pose stays.</summary>
    public void Stop() => _states.ForEach(static state => state.Stop());

    public void Stop(string name) => this[name]?.Stop();

    public void Rewind() => _states.ForEach(static state => state.Rewind());

    public void Rewind(string name) => this[name]?.Rewind();

    /// <summary>Poses the objects at once from the enabled states, without sending events.</summary>
    public void Sample()
    {
        foreach (var state in _states)
        {
            if (state.Enabled)
                Pose.Add(state.Clip, state.Head.PoseTime, state.Weight);
        }
        Pose.Apply(restoreRest: false);
    }

    protected override void OnEnable() => _running.Add(this);

    protected override void OnDisable() => _running.Remove(this);

    internal override void ObjectDeactivated()
    {
        Stop();
        _isNewlyShown = true;
    }

    private static void StepAll()
    {
        foreach (var player in _running)
            Guard.Run(static each => each.Step(Time.Delta), player);
    }

    private List<ClipState> CurrentStates()
    {
        for (var i = _states.Count; i < Clips.Count; i++)
            _states.Add(new ClipState(Clips[i], Wrap ?? Clips[i].Wrap));
        return _states;
    }

    private void Step(float delta)
    {
        if (_isNewlyShown && PlayAutomatically)
            Play();
        _isNewlyShown = false;
        if (!IsPlaying)
            return;

        // A clip that an event starts waits for the next frame.
        using var playing = Scratch<ClipState>.Rent();
        using var ended = Scratch<ClipState>.Rent();
        foreach (var state in _states)
        {
            if (state.Enabled)
                playing.Items.Add(state);
        }
        foreach (var state in playing.Items)
        {
            if (IsActiveAndEnabled && state.Step(delta, this))
                ended.Items.Add(state);
        }
        Sample();
        ended.Items.ForEach(static state => state.RunOut());
    }
}
