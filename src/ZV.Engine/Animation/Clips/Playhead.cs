namespace ZV.Engine;

/// <summary>A time in a clip, which sends the events that it passes.</summary>
internal sealed class Playhead(AnimationClip clip)
{
    // Bounds the events of a very short looping clip in a long frame.
    private const int MaxLapsPerStep = 8;

    private float _time;
    private bool _wasPlaced = true;
    private int _interruptions;

    public AnimationClip Clip { get; private set; } = clip;

    public bool Loops { get; set; } = clip.Wrap == ClipWrap.Loop;

    /// <summary>Runs on past the end. An event that it is set onto is sent by the next step.</summary>
    public float Time
    {
        get => _time;
        set
        {
            (_time, _wasPlaced) = (float.IsFinite(value) ? value : 0, true);
            Interrupt();
        }
    }

    /// <summary>An empty clip is over as soon as it starts.</summary>
    public float NormalizedTime => Clip.Length > 0 ? _time / Clip.Length : 1;

    public float PoseTime => Loops ? Maths.Repeat(_time, Clip.Length) : Math.Min(_time, Clip.Length);

    /// <summary>Starts over with another clip.</summary>
    public void Start(AnimationClip next, float time) => (Clip, Loops, Time) = (next, next.Wrap == ClipWrap.Loop, time);

    /// <summary>Makes a step that is sending an event end there.</summary>
    public void Interrupt() => _interruptions++;

    /// <summary>
    /// Moves on. While an event is handled the time stands at that event; false when the handler moved the time or
    /// stopped the player.
    /// </summary>
    public bool Step(float seconds, Component player)
    {
        var from = _time;
        var to = from + (float.IsFinite(seconds) ? seconds : 0);
        var includeStart = _wasPlaced;
        _wasPlaced = false;
        if (to >= from && Clip.Events.Count > 0 && !SendEvents(from, to, includeStart, player))
            return false;

        _time = to;
        return true;
    }

    private bool SendEvents(float from, float to, bool includeStart, Component player)
    {
        var clip = Clip;
        var laps = Loops && clip.Length > 0;
        var lastLap = laps ? Maths.FloorToInt(to / clip.Length) : 0;
        var firstLap = laps ? Math.Max(Maths.FloorToInt(from / clip.Length), lastLap - MaxLapsPerStep) : 0;
        var interruptions = _interruptions;
        var events = clip.Events;
        for (var lap = firstLap; lap <= lastLap; lap++)
        for (var i = 0; i < events.Count; i++)
        {
            var time = lap * clip.Length + Math.Min(events[i].Time, clip.Length);
            if (time > to || time < from || (time == from && !includeStart))
                continue;

            // The handler sees the pose of its moment, which also stays should it start another clip.
            _time = time;
            (player as ClipPlayer)?.Sample();
            EventReceivers.Send(player.SceneObject, events[i]);
            if (interruptions != _interruptions || !player.IsActiveAndEnabled)
                return false;
        }
        return true;
    }
}
