/*
 * Plays a tiny GIF written to disk and checks the picture, the subtitles and the notifications.
 * The constructor logs each notification as text, Open writes the bytes and starts the player, and
 * Expect steps some frames, compares the log and the visible pixel, then clears the log for the
 * next stretch.
 */
namespace ZV.Engine.Tests;

public sealed class VideoPlayerTests : SimulationTest
{
    // One pixel: red for half a second, then blue for as long.
    private const string GifHeader = "47494638396101000100800000FF00000000FF";
    private const string FrameHeader = "21F90400320000002C000000000100010000";
    private const string Gif = GifHeader + FrameHeader + "0202440100" + FrameHeader + "02024C0100" + "3B";

    private readonly List<string> _events = [];
    private readonly VideoPlayer _player;

    public VideoPlayerTests()
    {
        Host.FrameTime = 0.25f;
        _player = Add<VideoPlayer>();
        // An error is logged by its own name in place of the event's, so "LoadFailed" below is a
        // VideoError.
        _player.Notified += (happened, error) => _events.Add(error == VideoError.None ? $"{happened}" : $"{error}");
    }

    [Fact]
    public void AVideoPlaysToItsEndAndAgainAfterARewind()
    {
        Assert.True(Open(Convert.FromHexString(Gif)));
        // At frames of 0.25 the cue from 0.4 to 0.7 covers 0.5 but neither 0.25 nor 0.75, so it
        // appears and vanishes once each. The broken second entry must not spoil the first.
        Resources.Add(FileOf("intro.srt", "1\r\n00:00:00,400 --> 00:00:00,700\r\nTwo\r\nlines\r\n\r\n2\r\nbroken"));
        Assert.True(_player.EnableSubtitles(VideoLocation.RelativeToContent, "intro.srt"));
        Expect(1, Color.Red, "FirstFrameReady", "Started");
        Expect(2, Color.Blue, "SubtitleChanged");
        Assert.Equal(("Two\nlines", 1000), (_player.SubtitleText, _player.DurationMs));
        Expect(9, Color.Blue, "SubtitleChanged", "FinishedPlaying");

        _player.Rewind(pause: true);
        Expect(9, Color.Red);
        _player.Loop = true;
        _player.Play();
        // Five quarters pass the end at 1 second, so red shows that playback wrapped round, and a
        // loop reports no FinishedPlaying.
        Expect(5, Color.Red, "Started", "SubtitleChanged", "SubtitleChanged");
    }

    [Fact]
    public void OtherFilesAreReportedAsFailedOnce()
    {
        Assert.False(_player.Open(VideoLocation.AbsolutePath, "/no/such/movie.mp4", autoPlay: true));
        // A missing file fails in Open itself, while an existing one that can't be decoded opens
        // and fails later with a notification.
        Assert.True(Open(new PixelTexture(1, 1).EncodePng()));
        Expect(5, null, "LoadFailed");
        Assert.True(Open([]));
        Expect(5, null, "LoadFailed");
    }

    [Fact]
    public void AListenerMayCloseTheVideo()
    {
        // Runs after the constructor's logger, as handlers are called in order of subscription.
        // The first event is thus logged, and "Started" must not follow it.
        _player.Notified += (_, _) => _player.Close();
        Open(Convert.FromHexString(Gif));
        Expect(9, null, "FirstFrameReady");
    }

    private bool Open(byte[] file)
    {
        var path = Path.Combine(Application.DataFolder, "movie");
        Directory.CreateDirectory(Application.DataFolder);
        File.WriteAllBytes(path, file);
        return _player.Open(VideoLocation.AbsolutePath, path, autoPlay: true);
    }

    private void Expect(int frames, Color? shown, params string[] events)
    {
        Host.Step(frames);
        // The whole list is compared, so an unexpected or repeated event fails as well as an
        // absent one.
        Assert.Equal(events, _events);
        Assert.Equal(shown, _player.Texture?.GetPixel(0, 0));
        _events.Clear();
    }
}
