/*
 * Holds a table of tracks by name, one of them current, and turns the animator's clip time into
 * ranges of frames whose events go to the callback. An initialize method binds the callback and
 * the animator and supplies the tracks; changedTrack then chooses one, and update fires what has
 * come due since the last call. A pass is one run through the clip: it begins when the track
 * changes or the time jumps back, and _playedEvents keeps an event from firing twice in it. The
 * pass count tells the firing loop that a callback has changed the track.
 */
namespace ZV.Timeline;

/// <summary>Follows a model's animator and fires each event of the playing clip once a pass.</summary>
public sealed class System
{
    public const int FRAME_PER_SECOND = 60;
    public const float FRAME_TIME = 1f / FRAME_PER_SECOND;
    public const string SETUP_TRACK_NAME = "Setup";
    public const int SETUP_TRACK_FRAME_COUNT = 2;

    // Rounding must not keep a clip from reaching its last frame.
    private const float FrameTolerance = 0.001f;

    public static readonly global::System.Version VERSION = new(1, 0, 0);

    private readonly Dictionary<int, string> _dic_name_hash = [];
    private readonly HashSet<Event> _playedEvents = [];
    private readonly List<Event> _events = [];
    /// <summary>
    /// A new system starts with an empty setup track. initializeFromTrackData replaces the whole
    /// table, so afterwards there is a setup track only if the given table has one.
    /// </summary>
    private Dictionary<string, Track> _track_table = new()
    {
        [SETUP_TRACK_NAME] = new() { Name = SETUP_TRACK_NAME, FrameCount = SETUP_TRACK_FRAME_COUNT },
    };
    private Track? _cur_track;
    private AnimationClip? _cur_clip;
    private Animator? _owner;
    private EventCallback? _callback;
    private float _lastest_ani_time;
    private int _lastest_frame;
    private bool _is_skip_time_check;
    private bool _isCurrTrackLoop;

    /// <summary>Counts the passes, for noticing that an event has started another clip.</summary>
    private int _pass;

    public delegate void EventCallback(Event evt);

    public int LastestHandle { get; set; }

    /// <param name="tracks">Shared with other models, not copied.</param>
    public bool initializeFromTrackData(Dictionary<string, Track>? tracks, EventCallback? callback, Animator? animator)
    {
        Bind(callback, animator);
        // The given table itself is kept, so addTrack and removeTrack then change it for the other
        // models that share it.
        _track_table = tracks ?? [];
        return true;
    }

    /// <summary>
    /// A resource that cannot be loaded gives false before anything is bound, and the former
    /// callback and animator stay in place.
    /// </summary>
    public bool initializeFromText(string resourceName, EventCallback? callback, Animator? animator) =>
        Open(resourceName) is { } stream && initializeFromText(stream, callback, animator);

    public bool initializeFromText(Stream stream, EventCallback? callback, Animator? animator) =>
        initializeFromText(new StreamReader(stream), callback, animator);

    public bool initializeFromText(TextReader reader, EventCallback? callback, Animator? animator)
    {
        Bind(callback, animator);
        return Parser.loadText(reader, this, null, null);
    }

    public bool initialize(string resourceName, EventCallback? callback, Animator? animator) =>
        Open(resourceName) is { } stream && initialize(stream, callback, animator);

    public bool initialize(Stream stream, EventCallback? callback, Animator? animator) =>
        initialize(new BinaryReader(stream), callback, animator);

    public bool initialize(BinaryReader reader, EventCallback? callback, Animator? animator)
    {
        Bind(callback, animator);
        return Parser.loadBinary(reader, this);
    }

    public void setAnimator(Animator? animator)
    {
        _owner = animator;
        _dic_name_hash.Clear();
        // A repeated clip name would make Add throw; TryAdd keeps the first.
        foreach (var clip in animator.OrNull()?.Clips ?? [])
            _dic_name_hash.TryAdd(Animator.StringToHash(clip.Name), clip.Name);
    }

    public void setEventCallback(EventCallback? callback) => _callback = callback;

    public void addTrack(string name, Track track) => _track_table[name] = track;

    public void removeTrack(string name) => _track_table.Remove(name);

    public int getTrackCount() => _track_table.Count;

    public bool ContainTrack(string name) => _track_table.ContainsKey(name);

    public Track? getTrack(int index) => _track_table.Values.ElementAtOrDefault(index);

    public Track? getTrack(string name) => _track_table.GetValueOrDefault(name);

    /// <param name="actual_name">The clip that plays in the track's stead, if any.</param>
    public void changedTrack(string name, bool loop, string? actual_name)
    {
        // An unknown name leaves no current track, and update then does nothing. The actual name
        // serves to find the clip alone; the events stay those of the track called name.
        _cur_track = getTrack(name);
        _cur_clip = _cur_track is null ? null : _owner.GetClip(string.IsNullOrEmpty(actual_name) ? name : actual_name);
        (_is_skip_time_check, _isCurrTrackLoop) = (true, loop);
        BeginPass();
    }

    /// <summary>Fires the first frames of a track at once.</summary>
    public void ExecuteTrack(string name)
    {
        // The list is a fresh one because a callback may call this while Fire is still walking
        // _events. The events fired here count as played in the present pass, until changedTrack
        // or a new pass clears that record.
        if (getTrack(name) is { } track)
            Fire(track, 0, SETUP_TRACK_FRAME_COUNT, []);
    }

    public void update()
    {
        if (_cur_track is not { } track || _owner == null)
            return;

        // In the frame of a change the animator may still tell the old clip's time.
        if (_is_skip_time_check)
            _is_skip_time_check = false;
        else if (_cur_clip is not null)
            _updateAnimationTrack(track, _owner.Time(_dic_name_hash));
    }

    private static MemoryStream? Open(string resourceName) =>
        ResourceManager.Instance.Load<TextAsset>(resourceName) is { } file ? new(file.Bytes.ToArray()) : null;

    private void Bind(EventCallback? callback, Animator? animator)
    {
        setAnimator(animator);
        _callback = callback;
    }

    private void _updateAnimationTrack(Track track, float time)
    {
        // Time that runs back means that the clip has started again, so the rest of the old pass
        // is fired before the new one begins. In a looping clip that goes from 0.9 to 0.05
        // seconds, the frames from 55 on are due first, and then 0 to 3.
        if (time < _lastest_ani_time)
        {
            // A callback has changed the track, so the time at hand belongs to the old clip and
            // must not be used any further.
            if (!Fire(track, _lastest_frame, int.MaxValue, _events))
                return;

            BeginPass();
            if (!_isCurrTrackLoop)
                return;
        }
        // A clip that stands still fires nothing. At time 0 nothing fires either, so the events of
        // frame 0 wait for the first time above 0.
        if (time <= _lastest_ani_time)
            return;

        // After 0.1 seconds the next start is frame 7, so 0.2 seconds asks for 7 to 12, while
        // 0.105 gives 7 to 6, which holds no frame. The new position is stored before firing,
        // because a callback may change the track and its reset must not be overwritten.
        var (start, end) = (_lastest_frame, (int)(time * FRAME_PER_SECOND + FrameTolerance));
        (_lastest_frame, _lastest_ani_time) = (end + 1, time);
        Fire(track, start, end, _events);
    }

    private void BeginPass()
    {
        (_lastest_ani_time, _lastest_frame) = (0, 0);
        _playedEvents.Clear();
        _pass++;
    }

    /// <summary>False when one of the events changed the track.</summary>
    private bool Fire(Track track, int start, int end, List<Event> due)
    {
        var pass = _pass;
        due.Clear();
        track.getEvents(start, end, due);
        foreach (var evt in due)
        {
            // Once a callback has begun another pass, the remaining events still fire but are not
            // recorded: _playedEvents then belongs to the new pass, and an entry from the old one
            // could keep an event of the new one from firing.
            if (_callback is not null && (pass != _pass || _playedEvents.Add(evt)))
                _callback(evt);
        }
        return pass == _pass;
    }
}
