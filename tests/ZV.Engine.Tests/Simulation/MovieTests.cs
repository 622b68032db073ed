/*
 * Plays short movies through VideoPlayer and checks pictures, sound, events and warnings.
 * MakeMovie runs ffmpeg to write the file at _path, so those tests need it on the PATH. The
 * constructor subscribes to Notified and gathers names in _events, which Expect compares and
 * empties, so each call covers what happened since the one before.
 */
using System.Diagnostics;

namespace ZV.Engine.Tests;

/// <summary>Movies that only ffmpeg can read. It also makes them.</summary>
public sealed class MovieTests : SimulationTest
{
    private readonly List<string> _events = [];
    private readonly VideoPlayer _player;
    private readonly string _path;

    public MovieTests()
    {
        _path = Path.Combine(Host.DataFolder, "intro.mp4");
        _player = Add<VideoPlayer>();
        // A failure is recorded by its error alone, so one list holds both kinds of outcome in
        // order.
        _player.Notified += (happened, error) => _events.Add(error == VideoError.None ? $"{happened}" : $"{error}");
    }

    [Fact]
    public void AMovieShowsItsPicturesInStepWithItsSound()
    {
        MakeMovie();
        _player.Loop = true;
        Assert.True(_player.Open(VideoLocation.AbsolutePath, _path, autoPlay: true));
        Expect("FirstFrameReady", "Started");
        Assert.Equal(2000, _player.DurationMs);

        var sound = _player.GetComponent<AudioSource>()!;
        // Counts the rises through zero in the first 48000 samples. About 440 of them means one
        // second of the tone at 48 kHz.
        var waves = Enumerable.Range(1, 47999).Count(i => sound.Clip![i - 1, 0] < 0 && sound.Clip[i, 0] >= 0);
        Assert.InRange(waves, 438, 442);

        for (var moment = 0; moment < 6; moment++)
        {
            // Looks at 0.5, 1.5, 2.5 s and so on, in the middle of each colour. Even moments are
            // red and odd ones blue, and the sound starts over every 2 s with the pictures.
            Host.Run(moment == 0 ? 0.5f : 1);
            var seen = _player.Texture!.GetPixel(30, 20);
            Assert.True(
                moment % 2 == 0 ? seen is { R: > 0.9f, B: < 0.1f } : seen is { R: < 0.1f, B: > 0.9f },
                $"{seen}"
            );
            Assert.Equal(moment % 2 + 0.5f, sound.Position, 0.05f);
        }

        _player.Loop = false;
        Host.Run(1);
        // The laps before this sent no events of their own, or they would be listed here too.
        Expect("FinishedPlaying");
        Assert.False(sound.IsPlaying);
        _player.Play();
        Host.Run(0.5f);
        Expect("Started");
        Assert.True(_player.Texture!.GetPixel(30, 20).R > 0.9f && sound.IsPlaying);
    }

    /// <summary>
    /// With 1 percent of the file nothing can be read. With 60 percent the movie starts, because
    /// faststart puts the index first, and fails when the pictures run out.
    /// </summary>
    [Theory]
    [InlineData(0.01f, "LoadFailed", "There is no movie in it that ffmpeg can read.")]
    [InlineData(0.6f, "FirstFrameReady Started DecodeFailed", "Its pictures end too early.")]
    public void ADamagedMovieFails(float left, string events, string reason)
    {
        MakeMovie();
        var file = File.ReadAllBytes(_path);
        File.WriteAllBytes(_path, file[..(int)(file.Length * left)]);

        // Opening succeeds even for a damaged file; the failure arrives later as an event.
        Assert.True(_player.Open(VideoLocation.AbsolutePath, _path, autoPlay: true));
        Host.Run(3);
        Expect(events.Split(' '));
        Assert.Equal([$"{_path} cannot be played. {reason}"], Warnings);
    }

    [Fact]
    public void WithoutFfmpegAMovieFailsToLoad()
    {
        File.WriteAllText(_path, "a movie");
        var programs = Environment.GetEnvironmentVariable("PATH");
        Environment.SetEnvironmentVariable("PATH", Host.DataFolder);
        _player.Open(VideoLocation.AbsolutePath, _path, autoPlay: true);
        Host.Run(1);
        // The variable belongs to the whole process, so it is put back before the asserts, which
        // may throw.
        Environment.SetEnvironmentVariable("PATH", programs);

        Expect("LoadFailed");
        Assert.Equal([$"{_path} cannot be played. It takes ffmpeg, which is not installed."], Warnings);
    }

    private void Expect(params string[] events)
    {
        // One more step lets pending events arrive before the comparison.
        Host.Step();
        Assert.Equal(events, _events);
        _events.Clear();
    }

    /// <summary>Red for a second and blue for another, with a tone of 440 Hz.</summary>
    private void MakeMovie()
    {
        const string Arguments =
            "-v error -f lavfi -i color=red:s=64x36:r=25:d=1 -f lavfi -i color=blue:s=64x36:r=25:d=1 -f lavfi -i sine=440:d=2"
            + " -filter_complex [0][1]concat[v] -map [v] -map 2 -pix_fmt yuv420p -movflags faststart";
        // The arguments are split at spaces, so none may contain one. The path is added after that
        // and may.
        using var maker = Process.Start("ffmpeg", [.. Arguments.Split(' '), _path]);
        maker.WaitForExit();
        Assert.Equal(0, maker.ExitCode);
    }
}
