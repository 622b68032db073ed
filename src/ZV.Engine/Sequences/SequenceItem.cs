namespace ZV.Engine;

/// <summary>Something that happens in a <see cref="Sequence"/>, at a moment or over a stretch of time.</summary>
public abstract class SequenceItem : Component
{
    private Stage _stage = Stage.Over;

    private enum Stage
    {
        Waiting,
        Running,
        Over,
    }

    /// <summary>Seconds from the start of the sequence.</summary>
    [Authored]
    public float At { get; set; }

    [Authored]
    public float Duration { get; set; }

    /// <summary>For an item whose outcome matters: skipping the sequence plays it out at once.</summary>
    [Authored]
    public bool RunsWhenSkipped { get; set; }

    /// <summary>The sequence that last played the item.</summary>
    protected Sequence Sequence => Player!;

    /// <summary>
    /// The actor of the nearest group above, if it has one yet; outside any group, the item's own object.
    /// </summary>
    protected Transform? Actor => GetComponentInParent<TrackGroup>() is { } group ? group.Actor.OrNull() : Transform;

    [Runtime]
    private Sequence? Player { get; set; }

    protected virtual void OnBegin() { }

    /// <summary>Runs each frame from the beginning on, and with the whole duration when that is reached.</summary>
    protected virtual void OnProgress(float elapsed) { }

    /// <summary>Follows every <see cref="OnBegin"/>, also when the sequence is stopped or skipped.</summary>
    protected virtual void OnEnd() { }

    internal void Arm(Sequence sequence) => (Player, _stage) = (sequence, Stage.Waiting);

    internal void Advance(float time)
    {
        if (IsDestroyed)
            return;
        if (_stage == Stage.Waiting)
        {
            _stage = Stage.Running;
            Guard.Run(static item => item.OnBegin(), this);
        }
        if (_stage == Stage.Running)
            Guard.Run(
                static call => call.Item.OnProgress(call.Elapsed),
                (Item: this, Elapsed: Math.Min(time - At, Duration))
            );
        if (_stage == Stage.Running && time >= At + Duration)
            Close();
    }

    internal void Close()
    {
        var wasRunning = _stage == Stage.Running;
        _stage = Stage.Over;
        if (wasRunning && !IsDestroyed)
            Guard.Run(static item => item.OnEnd(), this);
    }
}
