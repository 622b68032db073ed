using ZV.Scenarios;
using ZV.UI;

namespace ZV.Dev;

/// <summary>The longest frame while a window of the main menu opens, the first time and again.</summary>
internal sealed class WindowsBenchmark : IBenchmark
{
    private const int OpeningFrames = 15;
    private const double Budget = 50;

    private static readonly TimeSpan _buildingTime = TimeSpan.FromSeconds(3);

    public string Name => "windows";

    public IEnumerable<Measurement> Run()
    {
        using var player = new Player();
        player.StartInField();
        player.Wait(5);
        // The stepped clock outruns the thread that builds the windows meanwhile.
        Thread.Sleep(_buildingTime);
        foreach (var time in (string[])["first", "second"])
        {
            var costs = Enum.GetValues<WinID>()
                .Select(window => (Window: window, Cost: Open(player, window)))
                .Where(opening => opening.Cost > 0)
                .OrderBy(opening => opening.Cost)
                .ToList();
            yield return new(
                $"{time} opening, median of {costs.Count} windows",
                costs[costs.Count / 2].Cost,
                "ms",
                Budget
            );
            yield return new($"{time} opening of the slowest, {costs[^1].Window}", costs[^1].Cost, "ms", Budget);
        }
    }

    /// <returns>0 when the menu has no button for it.</returns>
    private static double Open(Player player, WinID window)
    {
        var opened = false;
        var longest = Timing.Milliseconds(() =>
        {
            opened = WorldScreen.Menu!.TryOpenMainMenu(window, 0);
            player.Step();
        });
        if (!opened)
            return 0;

        longest = Math.Max(longest, Timing.Frames(OpeningFrames, () => player.Step()).Percentile99);
        WorldScreen.Main!.GetWindow(window)?.Close();
        player.Wait(2);
        return longest;
    }
}
