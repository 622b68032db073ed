namespace ZV.Engine;

/// <summary>
/// Plays a movie into a texture, in real time and with its sound. Events come with later frames, never inside a call.
/// </summary>
public sealed class VideoPlayer : Behaviour
{
    private const int SoundPriority = 0;

    private Movie? _source;
    private string _path = "";
    private AudioSource? _speaker;
    private Subtitles? _subtitles;
    private float _time;
    private bool _hasAnnouncedStart;
    private int _session;

    public event Action<VideoEvent, VideoError>? Notified;

    [Authored]
    public bool Loop { get; set; }

    [Authored]
    public float Volume
    {
        get;
        set
        {
            field = value;
            _speaker?.Volume = value;
        }
    } = 1;

    /// <summary>Also true for a file that turns out not to be a video, until it is closed.</summary>
    public bool IsOpen { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>The current frame; a new texture for each video, and null before its first frame.</summary>
    [Runtime]
    public PixelTexture? Texture { get; private set; }

    /// <summary>The texture holds the top row first, so it has to be drawn upside down.</summary>
    public bool NeedsVerticalFlip => true;

    /// <summary>0 before the first frame.</summary>
    public float DurationMs => (_source?.Duration ?? 0) * 1000;

    public string SubtitleText { get; private set; } = "";

    /// <summary>
    /// False when there is no such file. One that is no video is reported as <see cref="VideoError.LoadFailed"/>.
    /// </summary>
    public bool Open(VideoLocation location, string path, bool autoPlay)
    {
        Close();
        var file = location == VideoLocation.AbsolutePath ? path : Resources.FindFile(path)?.DiskPath;
        if (!File.Exists(file))
            return false;

        (_source, _path) = (new Movie(file), path);
        (IsOpen, IsPlaying) = (true, autoPlay);
        return true;
    }

    /// <summary>Shows the lines of an SRT file until the video is closed. False when the file cannot be read.</summary>
    public bool EnableSubtitles(VideoLocation location, string path)
    {
        _subtitles = Read(location, path) is { } bytes ? new Subtitles(TextAsset.Decode(bytes)) : null;
        return _subtitles is not null;
    }

    /// <summary>Starts or resumes; at the end, starts over.</summary>
    public void Play()
    {
        if (_time >= _source?.Duration)
            Rewind(pause: false);
        IsPlaying = _source is not null;
    }

    public void Rewind(bool pause)
    {
        _source?.Rewind();
        _speaker?.Stop();
        (_time, _hasAnnouncedStart) = (0, false);
        IsPlaying &= !pause;
        _session++;
    }

    public void Close()
    {
        Rewind(pause: true);
        _source?.Dispose();
        Texture.Destroy();
        (_source, _subtitles, Texture, IsOpen, SubtitleText) = (null, null, null, false, "");
    }

    protected override void OnUpdate()
    {
        if (_source is not { } source)
            return;

        if (IsPlaying && _hasAnnouncedStart)
            Advance(source);
        var isFirst = Texture is null;
        if (
            !ShowPicture(source)
            || (isFirst && !Notify(VideoEvent.FirstFrameReady))
            || !AnnounceStart(source)
            || !ShowSubtitle()
        )
            return;
        if (IsPlaying && _time >= source.Duration)
        {
            IsPlaying = false;
            Notify(VideoEvent.FinishedPlaying);
        }
    }

    protected override void OnDestroy() => Close();

    private static byte[]? Read(VideoLocation location, string path)
    {
        try
        {
            return location == VideoLocation.AbsolutePath
                ? File.ReadAllBytes(path)
                : Resources.FindFile(path)?.ReadBytes();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    private void Advance(Movie source)
    {
        _time += Time.UnscaledDelta;
        if (!Loop || _time < source.Duration)
            return;

        _time %= source.Duration;
        source.Rewind();
        StartSound(source.Sound);
    }

    private void StartSound(AudioClip? sound)
    {
        if (sound is null)
            return;

        _speaker ??= SceneObject.AddComponent<AudioSource>();
        _speaker.Stop();
        (_speaker.Clip, _speaker.Volume, _speaker.Priority) = (sound, Volume, SoundPriority);
        _speaker.Play();
    }

    /// <summary>False while there is nothing to show.</summary>
    private bool ShowPicture(Movie source)
    {
        try
        {
            var picture = source.PictureAt(_time);
            if (picture.IsEmpty)
                return Texture is not null;

            Texture ??= new PixelTexture(source.Width, source.Height) { Name = Name, Wrap = TextureWrap.Clamp };
            picture.CopyTo(Texture.Bytes);
            Texture.Apply();
            return true;
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"{_path} cannot be played. {error.Message}");
            source.Dispose();
            _speaker?.Stop();
            (_source, IsPlaying) = (null, false);
            Notify(VideoEvent.Error, Texture is null ? VideoError.LoadFailed : VideoError.DecodeFailed);
            return false;
        }
    }

    private bool AnnounceStart(Movie source)
    {
        if (!IsPlaying || _hasAnnouncedStart)
            return true;

        _hasAnnouncedStart = true;
        StartSound(source.Sound);
        return Notify(VideoEvent.Started);
    }

    private bool ShowSubtitle()
    {
        var text = _subtitles?.At(_time) ?? "";
        if (text == SubtitleText)
            return true;

        SubtitleText = text;
        return Notify(VideoEvent.SubtitleChanged);
    }

    /// <summary>False when a listener closed, replaced or rewound the video.</summary>
    private bool Notify(VideoEvent happened, VideoError error = VideoError.None)
    {
        var session = _session;
        Notified?.Invoke(happened, error);
        return session == _session;
    }
}
