namespace ZV;

/// <summary>
/// Plays a model's animations by name, with a queue, looping, end callbacks and a request kept until the model exists.
/// </summary>
public sealed class AnimatorAgent
{
    private readonly Queue<ReversedNextAniData> _reserved_next_ani_queue = [];
    private Animator? _animator;
    private string _cur_ani_name = "";
    private bool _cur_ani_loop;
    private float _cur_ani_speed = 1;
    private Action? _cur_ani_finished_callback;
    private ReversedNextAniData? _reservedAnimation;
    private float _reserved_ani_time;
    private float _global_ani_speed = 1;

    /// <summary>The model animates off screen too.</summary>
    public bool Always_animate { get; private set; }

    /// <summary>Told the name of each animation that starts, and whether it loops.</summary>
    public Action<string, bool>? OnChangedTrack { get; set; }

    /// <summary>Told a name that has no clip.</summary>
    public Action<string>? OnPlayAniException { get; set; }
    public AnimationSet? OriginalController { get; private set; }

    private Animator? Animator => _animator.OrNull();

    public void Init(Animator animator)
    {
        _animator = animator;
        OriginalController = animator.Controller;
    }

    public void Update(float elapsed_time)
    {
        if (_cur_ani_finished_callback is not null && IsAnimationFinished())
            OneShot.Run(ref _cur_ani_finished_callback);

        if (_reserved_next_ani_queue.Count > 0 && IsAnimationFinished())
            Play(_reserved_next_ani_queue.Dequeue(), 0);

        if (_cur_ani_loop && Animator is { SceneObject.ActiveInHierarchy: true } animator && HasRunThrough(animator))
            animator.Play(_cur_ani_name, elapsed_time);
    }

    public void PlayAni(
        string name,
        bool loop,
        bool isCorpse,
        float speed,
        bool force,
        bool no_blend,
        float time,
        Action? ani_finished_callback
    )
    {
        if (Animator is not { } animator)
        {
            _reservedAnimation = new(name, loop, speed, ForceChange: true, no_blend, ani_finished_callback);
            _reserved_ani_time = time;
            return;
        }

        if (!force && (isCorpse || name == _cur_ani_name))
            return;

        if (animator.GetClip(name) is not { } clip)
        {
            OnPlayAniException?.Invoke(name);
            return;
        }

        animator.Enabled = true;
        if (no_blend || time != 0)
            animator.PlayFromSeconds(name, Math.Min(time, clip.Length));
        else
            animator.CrossFade(name, Config.AnimationBlendTime);
        animator.Speed = _global_ani_speed * speed;
        OnChangedTrack?.Invoke(name, loop);

        _cur_ani_name = name;
        _cur_ani_loop = loop;
        _cur_ani_speed = speed;
        _cur_ani_finished_callback = loop ? null : ani_finished_callback;
    }

    public void NextAni(string name, bool loop, float speed, bool force, bool no_blend, Action? aniFinishCallback) =>
        _reserved_next_ani_queue.Enqueue(new(name, loop, speed, force, no_blend, aniFinishCallback));

    /// <summary>
    /// Plays what was asked for before there was an animator, from the whole second that it asked for.
    /// </summary>
    public void PlayReservedAni()
    {
        if (_reservedAnimation is { AniName.Length: > 0 } request)
            Play(request, MathF.Truncate(_reserved_ani_time));
    }

    /// <param name="next_ani">Empty freezes the model as it is.</param>
    public void StopAni(string? next_ani, bool loop)
    {
        if (Animator is not { } animator)
            return;

        if (string.IsNullOrEmpty(next_ani))
            animator.Enabled = false;
        else
            PlayAni(next_ani, loop, isCorpse: false, 1, force: false, no_blend: false, 0, null);
        _cur_ani_name = "";
        ClearReservedNextAni();
    }

    public void ClearReservedNextAni() => _reserved_next_ani_queue.Clear();

    /// <param name="ani_name">
    /// Empty for the current animation. Any other than the current one counts as finished.
    /// </param>
    public bool IsAnimationFinished(string? ani_name = "")
    {
        if (Animator is not { } animator || (!string.IsNullOrEmpty(ani_name) && ani_name != _cur_ani_name))
            return true;

        return !_cur_ani_loop && HasRunThrough(animator);
    }

    public bool IsExistAni(string name) => Animator.GetClip(name) is not null;

    public float GetAniTime(string name) => Animator.GetClip(name)?.Length ?? 0;

    public float GetRemainAniTime()
    {
        if (Animator is not { } animator || !IsExistAni(_cur_ani_name))
            return 0;

        var state = animator.CurrentState;
        return state.Length - state.Length * state.NormalizedTime;
    }

    public string GetCurrentAniName() => _cur_ani_name;

    public void SetAniSpeed(float speed) => Animator?.Speed = _global_ani_speed * speed;

    public void SetGlobalAniSpeed(float speed)
    {
        if (Animator is null)
            return;

        _global_ani_speed = speed;
        SetAniSpeed(_cur_ani_speed);
    }

    public void EnableAlwaysAnimate() => SetAlwaysAnimate(true);

    public void DisableAlwaysAnimate() => SetAlwaysAnimate(false);

    /// <param name="controller">Null returns to the model's own.</param>
    public void ChangeAnimatorController(AnimationSet? controller)
    {
        if (Animator is not { } animator)
            return;

        StopAni("", false);
        animator.Controller = controller ?? OriginalController ?? animator.Controller;
        animator.Enabled = true;
    }

    // During a fade the state on show is still the old one, even when it is a run of the same clip.
    private bool HasRunThrough(Animator animator) =>
        !animator.IsInTransition
        && animator.CurrentState.IsName(_cur_ani_name)
        && animator.CurrentState.NormalizedTime >= 1;

    private void Play(ReversedNextAniData request, float time) =>
        PlayAni(
            request.AniName,
            request.Loop,
            false,
            request.Speed,
            request.ForceChange,
            request.NoBlend,
            time,
            request.AniFinishCallback
        );

    private void SetAlwaysAnimate(bool always)
    {
        Always_animate = always;
        Animator?.CullWhenOffScreen = !always;
    }

    /// <summary>An animation that waits for its turn.</summary>
    private sealed record ReversedNextAniData(
        string AniName,
        bool Loop,
        float Speed,
        bool ForceChange,
        bool NoBlend,
        Action? AniFinishCallback
    );
}
