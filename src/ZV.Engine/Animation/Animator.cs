namespace ZV.Engine;

/// <summary>Poses a model from the states of an <see cref="AnimationSet"/>, between update and late update.</summary>
public sealed class Animator : Component
{
    private const int MaxLayers = 4;

    private static readonly LiveList<Animator> _running = [];

    // Oldest first; each fades in over all those before it.
    private readonly List<Layer> _layers = [];

    // A monster starts a clip every second or so, and takes a layer that it has left behind.
    private readonly Stack<Layer> _freeLayers = [];

    [Runtime]
    private readonly List<Renderer> _renderers = [];

    [Runtime]
    private int _renderersVersion = -1;

    private bool _hasEntered;
    private bool _isBound;

    static Animator() => Frame.Add(FramePhase.Animation, StepAll);

    /// <summary>Setting another one starts over in its first state.</summary>
    [Authored]
    public AnimationSet? Controller
    {
        get;
        set
        {
            if (ReferenceEquals(field, value))
                return;

            (field, _isBound) = (value, false);
            Restart();
        }
    }

    [Authored]
    public float Speed { get; set; } = 1;

    /// <summary>Leaves the bones alone while no renderer of the model is seen. Time and events run on.</summary>
    [Authored]
    public bool CullWhenOffScreen { get; set; }

    public IReadOnlyList<AnimationClip> Clips => Controller?.Clips ?? (IReadOnlyList<AnimationClip>)[];

    public bool IsInTransition => Layers.Count > 1;

    /// <summary>During a cross-fade, the state that is being left.</summary>
    public AnimatorState CurrentState => Layers is [] ? default : Layers[IsInTransition ? ^2 : ^1].State;

    /// <summary>The state being faded to; empty outside a cross-fade.</summary>
    public AnimatorState NextState => IsInTransition ? Layers[^1].State : default;

    private Pose Pose => field ??= new Pose(Transform);

    // The first state is entered late, when markup has filled the whole set.
    private List<Layer> Layers
    {
        get
        {
            if (!_hasEntered && Controller is { Clips: [var first, ..] })
                Enter(first, 0, 0);
            return _layers;
        }
    }

    /// <summary>The same number for a name in every run (FNV-1a).</summary>
    public static int StringToHash(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = unchecked((hash ^ letter) * 16777619);
        return unchecked((int)hash);
    }

    /// <summary>Jumps into a state. False, and no change, when there is none of that name.</summary>
    public bool Play(string state, float normalizedTime = 0) => Play(Controller?.Find(state), normalizedTime);

    public bool Play(int stateHash, float normalizedTime = 0) => Play(Controller?.Find(stateHash), normalizedTime);

    public bool PlayFromSeconds(string state, float seconds) => Enter(Controller?.Find(state), seconds, 0);

    public bool PlayFromSeconds(int stateHash, float seconds) => Enter(Controller?.Find(stateHash), seconds, 0);

    /// <summary>Fades to the start of a state, which may be the current one.</summary>
    public bool CrossFade(string state, float seconds) => CrossFade(Controller?.Find(state), seconds);

    public bool CrossFade(int stateHash, float seconds) => CrossFade(Controller?.Find(stateHash), seconds);

    /// <summary>Leaves every state; the pose stays until the next play.</summary>
    public void Stop()
    {
        _layers.ForEach(static layer => layer.Head.Interrupt());
        Leave(_layers.Count);
        _hasEntered = true;
    }

    /// <summary>Returns to the first pose of the first state.</summary>
    public void Rebind()
    {
        Restart();
        Sample();
    }

    /// <summary>Poses the model now, as for a picture taken before the next frame.</summary>
    public void Sample()
    {
        if (Layers is [] || Controller is not { } set)
            return;
        if (!_isBound)
            Bind(set);

        float share = 1;
        for (var i = _layers.Count - 1; i >= 0; i--)
        {
            var weight = i == 0 ? share : share * _layers[i].Weight;
            Pose.Add(_layers[i].Head.Clip, _layers[i].Head.PoseTime, weight);
            share -= weight;
        }
        Pose.Apply(restoreRest: true);
    }

    /// <summary>
    /// Takes the model out of every clip until the next frame, so that a copy does not begin in the middle of one.
    /// </summary>
    public void Relax() => Pose.Apply(restoreRest: true);

    protected override void OnEnable() => _running.Add(this);

    protected override void OnDisable() => _running.Remove(this);

    private static void StepAll()
    {
        foreach (var animator in _running)
            Guard.Run(static each => each.Step(Time.Delta * each.Speed), animator);
    }

    private bool Play(AnimationClip? clip, float normalizedTime) =>
        Enter(clip, normalizedTime * (clip?.Length ?? 0), 0);

    // There is nothing worth fading from before the model has been posed once.
    private bool CrossFade(AnimationClip? clip, float seconds) => Enter(clip, 0, _isBound ? seconds : 0);

    private bool Enter(AnimationClip? clip, float time, float fade)
    {
        if (clip is null)
            return false;
        if (!(fade > 0) || _layers is [])
            Stop();
        if (_layers.Count == MaxLayers)
            Leave(1);
        if (!_freeLayers.TryPop(out var layer))
            layer = new Layer(clip);
        layer.Start(clip, time, fade);
        _layers.Add(layer);
        return true;
    }

    /// <summary>Takes out so many of the oldest layers.</summary>
    private void Leave(int count)
    {
        for (var i = 0; i < count; i++)
            _freeLayers.Push(_layers[i]);
        _layers.RemoveRange(0, count);
    }

    private void Restart()
    {
        Stop();
        _hasEntered = false;
    }

    private void Bind(AnimationSet set)
    {
        _isBound = true;
        foreach (var clip in set.Clips)
            Pose.Bind(clip);
        foreach (var bone in set.Bones)
            Pose.Bind(bone, ClipTrack.Rotation);
    }

    private void Step(float seconds)
    {
        if (Layers is [])
            return;

        using var layers = Scratch<Layer>.Rent();
        layers.Items.AddRange(_layers);
        foreach (var layer in layers.Items)
        {
            layer.Age += Math.Abs(seconds);
            if (!layer.Head.Step(seconds, this))
                break;
        }
        Leave(Math.Max(0, _layers.FindLastIndex(static layer => layer.Weight >= 1)));

        if (IsActiveAndEnabled && (!CullWhenOffScreen || !_isBound || IsSeen()))
            Sample();
    }

    private bool IsSeen()
    {
        // A model has some fifty bones to search, and seldom changes.
        if (_renderersVersion != Transform.TreeVersion)
        {
            _renderersVersion = Transform.TreeVersion;
            _renderers.Clear();
            SceneObject.GetComponentsInChildren(_renderers, includeInactive: true);
        }

        var hasAny = false;
        foreach (var renderer in _renderers)
        {
            if (renderer.IsVisible)
                return true;

            hasAny |= renderer.SceneObject.ActiveInHierarchy;
        }
        return !hasAny;
    }

    private sealed class Layer(AnimationClip clip)
    {
        private float _fade;

        public Playhead Head { get; } = new(clip);
        public float Age { get; set; }
        public float Weight => _fade > 0 ? Math.Min(Age / _fade, 1) : 1;
        public AnimatorState State => new(Head.Clip, Head.NormalizedTime);

        public void Start(AnimationClip next, float time, float fade)
        {
            Head.Start(next, time);
            (Age, _fade) = (0, fade);
        }
    }
}
