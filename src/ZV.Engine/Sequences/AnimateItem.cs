namespace ZV.Engine;

/// <summary>Has the actor's animator play a state; with a duration, over and over until then.</summary>
public sealed class AnimateItem : SequenceItem
{
    private Animator? _animator;

    [Authored]
    public string State { get; set; } = "";

    /// <summary>Seconds of cross-fade.</summary>
    [Authored]
    public float Fade { get; set; } = 0.15f;

    protected override void OnBegin() => _animator = null;

    protected override void OnProgress(float elapsed)
    {
        // The actor may arrive after the item has begun.
        if (_animator == null)
        {
            _animator = Actor?.GetComponentInChildren<Animator>();
            if (_animator?.CrossFade(State, Fade) == false)
                Log.Error($"{_animator} has no state \"{State}\".");
        }
        else if (
            _animator is { IsInTransition: false, CurrentState: { NormalizedTime: >= 1 } state }
            && state.IsName(State)
        )
        {
            _animator.Play(State, state.NormalizedTime % 1);
        }
    }
}
