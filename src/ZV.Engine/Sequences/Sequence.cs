namespace ZV.Engine;

/// <summary>A cut scene: plays the <see cref="SequenceItem"/>s on the objects under it, each at its time.</summary>
public sealed class Sequence : Behaviour
{
    private SequenceItem[] _items = [];
    private float _length;
    private int _run;

    /// <summary>Raised when it has played to its end or been skipped, but not by <see cref="Stop"/>.</summary>
    public event Action? Finished;

    /// <summary>In seconds; at 0 it lasts until its last item ends.</summary>
    [Authored]
    public float Duration { get; set; }

    [Authored]
    public bool isSkippable { get; set; } = true;

    public SequenceState State { get; private set; }

    public float RunningTime { get; private set; }

    public TrackGroup[] TrackGroups => GetComponentsInChildren<TrackGroup>(includeInactive: true);

    /// <summary>Starts from the beginning with the next update, or goes on after a pause.</summary>
    public void Play()
    {
        if (State == SequenceState.Inactive)
        {
            _items = [.. GetComponentsInChildren<SequenceItem>().Where(item => item.Enabled).OrderBy(item => item.At)];
            _length = Duration > 0 ? Duration : _items.Select(item => item.At + item.Duration).Append(0).Max();
            RunningTime = 0;
            foreach (var item in _items)
                item.Arm(this);
        }
        State = SequenceState.Playing;
    }

    public void Pause()
    {
        if (State == SequenceState.Playing)
            State = SequenceState.Paused;
    }

    /// <summary>Ends the running items.</summary>
    public void Stop()
    {
        State = SequenceState.Inactive;
        _run++;
        foreach (var item in _items)
            item.Close();
    }

    /// <summary>Jumps to the end, if that is allowed.</summary>
    public void Skip()
    {
        if (!isSkippable || State == SequenceState.Inactive)
            return;

        var run = _run;
        foreach (var item in _items)
        {
            if (run == _run && item.RunsWhenSkipped)
                item.Advance(float.PositiveInfinity);
        }
        if (run == _run)
            Finish();
    }

    protected override void OnUpdate()
    {
        if (State != SequenceState.Playing)
            return;

        // Items may pause, stop or restart the sequence.
        var run = _run;
        var until = Math.Min(RunningTime + Time.Delta, _length);
        foreach (var item in _items)
        {
            if (item.At > until)
                break;

            RunningTime = Math.Max(RunningTime, item.At);
            item.Advance(until);
            if (run != _run || State != SequenceState.Playing)
                return;
        }
        RunningTime = until;
        if (until >= _length)
            Finish();
    }

    protected override void OnDestroy() => Stop();

    private void Finish()
    {
        RunningTime = _length;
        Stop();
        Guard.Run(Finished);
    }
}
