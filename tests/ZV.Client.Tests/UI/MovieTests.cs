/*
 * Plays tiny movies from memory through the movie manager and checks which callbacks arrive, in
 * which order and how often. Play writes the file, starts it and lets each callback add a word to
 * _calls, which the tests then compare. The constructor creates the manager's singleton first,
 * because Play reaches it through Instance.
 */
using ZV.UI;

namespace ZV.Tests;

/// <summary>Movies over the interface, as the title plays them.</summary>
public sealed class MovieTests : UITest
{
    // One pixel that is red for half a second, and blue for a whole one.
    private const string Red = "47494638396101000100800000FF00000000FF21F90400320000002C0000000001000100000202440100";
    /// <summary>
    /// This piece stops before the last bytes of the blue frame, so a file that ends with it
    /// becomes ready and then fails in decoding.
    /// </summary>
    private const string HalfOfBlue = "21F90400640000002C0000000001000100000202";
    private const string Blue = HalfOfBlue + "4C01003B";

    private readonly List<string> _calls = [];

    public MovieTests() => MovieManager._createSingleton();

    [Theory]
    [InlineData(Red + Blue, "ready end")]
    [InlineData(Red + HalfOfBlue, "ready decode")]
    [InlineData("00", "load")]
    public void EachOutcomeIsReportedOnce(string file, string calls)
    {
        Play(file);
        // Three seconds are twice the movie's length of 1.5, so a callback that came again would
        // be seen.
        Host.Run(3);
        Assert.Equal(calls, string.Join(' ', _calls));
    }

    [Fact]
    public void AMovieCanBeSkippedAfterAWhile()
    {
        LocalFiles.Write("Movies/intro.srt", "1\n00:00:00,400 --> 00:00:00,700\nOnce upon a time");
        // A looping movie does not end by itself, so the "end" below can only come from the skip
        // button, tapped at 2.5 seconds, after the skipStartTime of 2.
        Play(Red + Blue, isLoop: true);
        var player = MovieManager.Instance.GetMoviePlayer()!;
        Host.Run(0.5f);
        Assert.Equal(["Once upon a time"], Texts(player));

        Host.Run(2);
        Tap("skipButton", player);
        Assert.Equal(["ready", "end"], _calls);
        Assert.False(MovieManager.Instance.VideoOpened());
    }

    private void Play(string file, bool isLoop = false)
    {
        LocalFiles.Write("Movies/intro.mp4", Convert.FromHexString(file));
        MovieManager.Instance.SetBundleDataPath(Host.DataFolder);
        var started = MovieManager.Instance.Play(
            null,
            "Intro.mp4",
            "intro.srt",
            Manager.Layer.BOTTOM,
            0,
            isLoop,
            isSkippable: true,
            skipStartTime: 2,
            isAutoPlay: true,
            isAutoDeactivete: true,
            readyCallback: () => _calls.Add("ready"),
            playEndCallback: () => _calls.Add("end"),
            loadFailCallback: () => _calls.Add("load"),
            decodeFailCallback: () => _calls.Add("decode")
        );
        // Play returns true even for a file that cannot be loaded; that failure arrives only
        // through the callback.
        Assert.True(started);
    }
}
