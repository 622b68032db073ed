namespace ZV.Engine;

/// <summary>Plays an animated WebP or GIF into a texture, in real time. Events come with later frames, never inside a call.</summary>
public sealed class VideoPlayer : Behaviour
{
    private VideoFrames? _frames;
    private Subtitles? _subtitles;
    private float _time;
    private bool _isFresh;
    private bool _hasAnnouncedStart;
    private int _session;

    public event Action<VideoEvent, VideoError>? Notified;

    [Authored]
    public bool Loop { get; set; }

    /// <summary>Only kept: neither format carries sound.</summary>
    [Authored]
    public float Volume { get; set; } = 1;

    /// <summary>Also true for a file that turns out not to be a video, until it is closed.</summary>
    public bool IsOpen { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>The current frame; a new texture for each video, and null before its first frame.</summary>
    [Runtime]
    public PixelTexture? Texture { get; private set; }

    /// <summary>The texture holds the top row first, so it has to be drawn upside down.</summary>
    public bool NeedsVerticalFlip => true;

    public float DurationMs => (_frames?.Duration ?? 0) * 1000;

    public string SubtitleText { get; private set; } = "";

    /// <summary>False when the file cannot be read. One that is no video is reported as <see cref="VideoError.LoadFailed"/>.</summary>
    public bool Open(VideoLocation location, string path, bool autoPlay)
    {
        Close();
        if (Read(location, path) is not { } bytes)
            return false;
        _frames = VideoFrames.Open(bytes);
        (IsOpen, _isFresh, IsPlaying) = (true, true, autoPlay);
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
        if (_time >= _frames?.Duration)
            Rewind(pause: false);
        IsPlaying = _frames is not null;
    }

    public void Rewind(bool pause)
    {
        (_time, _hasAnnouncedStart) = (0, false);
        IsPlaying &= !pause;
        _session++;
    }

    public void Close()
    {
        Rewind(pause: true);
        _frames?.Dispose();
        Texture.Destroy();
        (_frames, _subtitles, Texture, IsOpen, _isFresh, SubtitleText) = (null, null, null, false, false, "");
    }

    protected override void OnUpdate()
    {
        bool isFirst = _isFresh;
        _isFresh = false;
        if (_frames is not { } frames)
        {
            if (isFirst)
                Fail(VideoError.LoadFailed);
            return;
        }

        if (IsPlaying && _hasAnnouncedStart)
            _time = Loop ? (_time + Time.UnscaledDelta) % frames.Duration : _time + Time.UnscaledDelta;
        if (
            !ShowFrame(frames)
            || (isFirst && !Notify(VideoEvent.FirstFrameReady))
            || !AnnounceStart()
            || !ShowSubtitle()
        )
            return;
        if (IsPlaying && _time >= frames.Duration)
        {
            IsPlaying = false;
            Notify(VideoEvent.FinishedPlaying);
        }
    }

    protected override void OnDestroy() => Close();

    private bool ShowFrame(VideoFrames frames)
    {
        int frame = frames.FrameAt(_time);
        if (frame == frames.Current)
            return true;
        if (!frames.Decode(frame))
        {
            Fail(VideoError.DecodeFailed);
            return false;
        }

        Texture ??= new PixelTexture(frames.Width, frames.Height) { Name = Name, Wrap = TextureWrap.Clamp };
        frames.Pixels.CopyTo(Texture.Bytes);
        Texture.Apply();
        return true;
    }

    private bool AnnounceStart()
    {
        if (!IsPlaying || _hasAnnouncedStart)
            return true;
        _hasAnnouncedStart = true;
        return Notify(VideoEvent.Started);
    }

    private bool ShowSubtitle()
    {
        string text = _subtitles?.At(_time) ?? "";
        if (text == SubtitleText)
            return true;
        SubtitleText = text;
        return Notify(VideoEvent.SubtitleChanged);
    }

    private void Fail(VideoError error)
    {
        _frames?.Dispose();
        (_frames, IsPlaying) = (null, false);
        Notify(VideoEvent.Error, error);
    }

    /// <summary>False when a listener closed, replaced or rewound the video.</summary>
    private bool Notify(VideoEvent happened, VideoError error = VideoError.None)
    {
        int session = _session;
        Notified?.Invoke(happened, error);
        return session == _session;
    }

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
}
