/*
 * Opens a video in the player component, copies its frames to a picture and turns its events into
 * callbacks. The long Play stores the options and callbacks and opens the file; the first start or
 * frame event then marks it as playing and reveals the interface. The end of the video and a tap
 * on the skip button both lead to Stop, which closes up and reports the end. Frames are fetched by
 * polling in the late update as well as on events.
 */
namespace ZV.UI;

/// <summary>Shows one video, with subtitles and a skip button. Each of its callbacks runs at most once.</summary>
public sealed class MoviePlayer : Behaviour
{
    private SceneObject _uiParent = null!;
    private VideoPlayer _mediaPlayer = null!;
    private Picture _screen = null!;
    private Label? _subtitle = null;
    private SceneObject? _skipButton = null;
    private bool _makePixelPerfect = false;

    private Action? _playEndCallback;
    private Action? _readyCallback;
    private Action? _loadFailCallback;
    private Action? _decodeFailCallback;
    /// <summary>
    /// True from the first start or frame event until Stop. Skipping and stopping depend on it, so
    /// neither does anything while the video is still opening.
    /// </summary>
    private bool _isPlay;
    private double _movieStartTime;
    private bool _isSkippable;
    private float _skippableStartTime;
    private bool _isAutoDeactivete;
    private bool _isAutoCloseVideo = true;

    public bool VideoOpened => _mediaPlayer.IsOpen;

    /// <param name="isAutoDeactivete">The player shows only from the first frame to the end.</param>
    /// <returns>False when the file cannot be opened.</returns>
    public bool Play(
        VideoLocation fileLocation,
        string moviefilePath,
        string subTitlePath,
        bool isLoop,
        bool isSkippable,
        bool isAutoPlay,
        bool isAutoDeactivete,
        float skipStartTime,
        float movieVolume,
        Action? readyCallback,
        Action? playEndCallback,
        Action? loadFailCallback,
        Action? decodeFailCallback
    )
    {
        if (string.IsNullOrEmpty(moviefilePath))
            return false;

        if (_skipButton != null)
            _skipButton.OnTap(Stop, offset: false, replace: true);
        _mediaPlayer.SetShown(true);
        // Stored before Open, so that an event raised during opening already finds them.
        _readyCallback = readyCallback;
        _playEndCallback = playEndCallback;
        _loadFailCallback = loadFailCallback;
        _decodeFailCallback = decodeFailCallback;
        (_isSkippable, _skippableStartTime, _isAutoDeactivete) = (isSkippable, skipStartTime, isAutoDeactivete);
        (_mediaPlayer.Loop, _mediaPlayer.Volume) = (isLoop, movieVolume);
        // Hidden until OnVideoEvent shows it again, so no empty or old picture is seen while the
        // file loads.
        if (isAutoDeactivete)
            _uiParent.SetActive(false);
        if (!_mediaPlayer.Open(fileLocation, moviefilePath, isAutoPlay))
            return false;

        if (!string.IsNullOrEmpty(subTitlePath))
            _mediaPlayer.EnableSubtitles(fileLocation, subTitlePath);
        return true;
    }

    public void Play() => _mediaPlayer.Play();

    public void Stop()
    {
        if (!_isPlay)
            return;

        // Cleared before the rest, so a second Stop, such as a skip just as the video ends,
        // returns early and reports nothing twice.
        _isPlay = false;
        if (_isAutoCloseVideo)
        {
            _mediaPlayer.Close();
            _mediaPlayer.SetShown(false);
        }

        if (_isAutoDeactivete)
            _uiParent.SetActive(false);
        // Last, so that the callback finds the player already closed and hidden, and can start
        // another video without this method undoing it.
        OneShot.Run(ref _playEndCallback);
    }

    public void Rewind(bool pause) => _mediaPlayer.Rewind(pause);

    /// <summary>With false the video stays open after its end, and can be played again.</summary>
    public void SetAutoCloseVideo(bool isCloseVideo) => _isAutoCloseVideo = isCloseVideo;

    /// <summary>
    /// The end callback is used up when it runs, so a video that is kept open and played again
    /// needs a new one to report its next end.
    /// </summary>
    public void SetPlayEndCallback(Action? callback) => _playEndCallback = callback;

    public float GetDurationTimeMs() => _mediaPlayer.DurationMs;

    public void InitFont() => _subtitle?.Font = Font.Shared;

    protected override void OnCreate() => _mediaPlayer.Notified += OnVideoEvent;

    protected override void OnDestroy() => _mediaPlayer.Notified -= OnVideoEvent;

    protected override void OnEnable() => ShowFrame();

    protected override void OnLateUpdate()
    {
        ShowFrame();
        // The wait counts from the latest start or frame event, not from the call to Play. With a
        // skip time of 3 and a start at 10, the button appears in the first late update at 13 or
        // after.
        if (_isSkippable && _isPlay && Time.Now - _movieStartTime >= _skippableStartTime)
            _skipButton?.SetActive(true);
    }

    private void OnVideoEvent(VideoEvent type, VideoError error)
    {
        switch (type)
        {
            // Either event may come first, and both may come. The second only sets the start time
            // anew, as the ready callback has been used up by then.
            case VideoEvent.Started or VideoEvent.FirstFrameReady:
                ShowFrame();
                _uiParent.SetActive(true);
                (_isPlay, _movieStartTime) = (true, Time.Now);
                OneShot.Run(ref _readyCallback);
                break;
            case VideoEvent.FinishedPlaying:
                Stop();
                break;
            case VideoEvent.Error when error == VideoError.LoadFailed:
                OneShot.Run(ref _loadFailCallback);
                break;
            case VideoEvent.Error when error == VideoError.DecodeFailed:
                OneShot.Run(ref _decodeFailCallback);
                break;
            case VideoEvent.SubtitleChanged:
                _subtitle?.Text = _mediaPlayer.SubtitleText;
                break;
        }
    }

    private void ShowFrame()
    {
        // Called every late update, so it leaves at once while there is no frame or the picture
        // already holds that texture. The flip is set together with the texture, as it depends on
        // the video.
        if (_mediaPlayer.Texture is not { } frame || frame == _screen.Texture)
            return;

        (_screen.Texture, _screen.Flip) = (frame, _mediaPlayer.NeedsVerticalFlip ? Flip.Vertical : Flip.None);
        if (_makePixelPerfect)
            _screen.UseNaturalSize();
    }
}
