namespace ZV.Engine;

/// <summary>Tracks and events over time. Everything that plays a clip shares it, added events included.</summary>
public sealed class AnimationClip : Asset
{
    private readonly List<ClipEvent> _events = [];
    private float? _length;

    // Declared again so that markup can set it.
    public override string Name { get; set; } = "";

    public List<ClipTrack> Tracks { get; set; } = [];

    /// <summary>
    /// The model that the clip came with. It stays loaded while anything plays its clips, which are most of it.
    /// </summary>
    internal Template? Model { get; set; }

    /// <summary>In order of time.</summary>
    public List<ClipEvent> Events
    {
        get
        {
            // Markup and code add to the list freely; equal times keep their order.
            for (var i = 1; i < _events.Count; i++)
            for (var j = i; j > 0 && _events[j].Time < _events[j - 1].Time; j--)
                _events.Reverse(j - 1, 2);
            return _events;
        }
        set
        {
            ClipEvent[] events = [.. value];
            _events.Clear();
            _events.AddRange(events);
        }
    }

    public ClipWrap Wrap { get; set; }

    /// <summary>In seconds. Unless it is set, the time of the last key or event when it is first asked for.</summary>
    public float Length
    {
        get =>
            _length ??= Tracks
                .Select(track => track.Keys.EndTime)
                .Concat(_events.Select(each => each.Time))
                .Append(0)
                .Max();
        set => _length = Math.Max(value, 0);
    }

    public void AddEvent(ClipEvent added) => _events.Add(added);

    /// <summary>Poses an object once. To do it every frame, use a <see cref="ClipPlayer"/>.</summary>
    public void Sample(SceneObject target, float time) => new Pose(target.Transform).Show(this, time);
}
