/*
 * Publishes the desktop game into a temporary folder, starts it from there and waits until it asks
 * for the terms. The only sign watched from outside is the preferences file in the data folder,
 * which AsksForTheTerms polls. Both the publishing and the start are bounded by _longest, and the
 * folder is deleted at the end.
 */
using System.Diagnostics;

namespace ZV.Desktop.Tests;

public sealed class PublishedGameTests : IDisposable
{
    private static readonly TimeSpan _longest = TimeSpan.FromMinutes(5);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("zv-published");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public async Task AFolderThatWasPublishedTwicePlaysUpToTheTitleByItself()
    {
        await Publish();
        // The second run publishes over the first one's output, which must neither fail nor spoil
        // the game.
        await Publish();

        using var game = Start(Path.Combine(PathOf("game"), "ZV.Desktop"), "--data", PathOf("data"));
        try
        {
            var started = Stopwatch.StartNew();
            while (!AsksForTheTerms() && !game.HasExited && started.Elapsed < _longest)
                await Task.Delay(100);
            // Having asked once is not enough: the game must still be running three seconds later.
            await Task.Delay(TimeSpan.FromSeconds(3));

            Assert.True(AsksForTheTerms() && !game.HasExited);
        }
        finally
        {
            game.Kill();
        }
        // Reading to the end finishes only once the game has ended, so this comes after Kill.
        Assert.DoesNotContain("cannot be loaded", await game.StandardError.ReadToEndAsync());
    }

    /// <summary>
    /// The working directory is the temporary folder, so relative paths cannot lead into the source
    /// tree.
    /// </summary>
    private static Process Start(string program, params string[] arguments) =>
        Process.Start(
            new ProcessStartInfo(program, arguments)
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                WorkingDirectory = Path.GetTempPath(),
            }
        )!;

    private static string ProjectFile()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs from the test's own folder to the one that holds ZV.slnx; outside such a tree
        // this ends in a null reference.
        while (!File.Exists(Path.Combine(folder.FullName, "ZV.slnx")))
            folder = folder.Parent!;
        return Path.Combine(folder.FullName, "src", "ZV.Desktop");
    }

    private async Task Publish()
    {
        using var publishing = Start(
            "dotnet",
            "publish",
            ProjectFile(),
            "--output",
            PathOf("game"),
            "--verbosity",
            "quiet"
        );
        // With quiet verbosity a good run prints nothing, so any output at all fails the test and
        // is shown by it.
        Assert.Equal("", await publishing.StandardOutput.ReadToEndAsync().WaitAsync(_longest));
    }

    /// <summary>The title does so first of all.</summary>
    private bool AsksForTheTerms() =>
        Path.Combine(PathOf("data"), "preferences.json") is var file
        && File.Exists(file)
        && File.ReadAllText(file).Contains(Constants.PLAYER_PREFS__ACCEPT_TERMS);

    private string PathOf(string name) => Path.Combine(_folder.FullName, name);
}
