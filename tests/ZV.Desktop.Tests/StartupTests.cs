/*
 * Checks how the program starts: first the parsing of its command line, called directly, then the
 * way it ends on a machine that cannot run it, which takes a real process with its exit code and
 * error output.
 */
using System.Diagnostics;

namespace ZV.Desktop.Tests;

public sealed class StartupTests
{
    [Fact]
    public void OptionsReachTheHost()
    {
        var line = CommandLine.Parse("--size 800x600 --fullscreen --ready-heroes --content . --data saves".Split(' '));
        Assert.True(line is { Mode: WindowMode.FullScreen, ReadyHeroes: true, Online: false });
        Assert.True(line.Host is { Width: 800, Height: 600, DataFolder: "saves", ContentFolders: ["."] });
    }

    /// <summary>
    /// The launcher passes bare values by position: width and height come first, and all six words
    /// are kept in Launcher.
    /// </summary>
    [Fact]
    public void ALaunchersLineStartsOnlineAtItsSize() =>
        Assert.True(
            CommandLine.Parse("800 600 false lobby 0 someone".Split(' '))
                is { Online: true, Host.Width: 800, Launcher.Length: 6 }
        );

    [Theory]
    [InlineData("--size 800", "not a size")]
    [InlineData("--size 0x600", "not a size")]
    [InlineData("--data", "needs a value")]
    [InlineData("--content nowhere", "no folder")]
    [InlineData("--fly", "no option")]
    public void AFaultyOptionIsExplained(string args, string complaint) =>
        Assert.Contains(complaint, Assert.Throws<StartupException>(() => CommandLine.Parse(args.Split(' '))).Message);

    /// <summary>
    /// Each variable spoils one need of the start: a video driver without a display, an OpenGL
    /// library that does not exist, and a data home that is no folder.
    /// </summary>
    [Theory]
    [InlineData("SDL_VIDEO_DRIVER", "dummy", "display")]
    [InlineData("SDL_OPENGL_LIBRARY", "no-such-library", "OpenGL 3.3")]
    [InlineData("XDG_DATA_HOME", "/dev/null", "player's files")]
    public void AnUnfitMachineGetsOneSentenceAndAFailingExit(string variable, string value, string complaint)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(CommandLine).Assembly.Location])
        {
            RedirectStandardError = true,
        };
        (start.Environment[variable], start.Environment["TERM"]) = (value, "dumb");
        using var game = Process.Start(start)!;
        // A game that started after all would run on, so the wait is limited and Kill ends what is
        // left before the assertions.
        var ended = game.WaitForExit(TimeSpan.FromMinutes(1));
        game.Kill();

        Assert.True(ended);
        Assert.Equal(1, game.ExitCode);
        // Single fails on a second line, so a stack trace after the sentence would be noticed.
        Assert.Contains(complaint, Assert.Single(game.StandardError.ReadToEnd().Trim().Split('\n')));
    }
}
