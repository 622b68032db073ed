/*
 * Teleports the player back and forth between two fields and compares the process's memory after a
 * few changes with that after many more. Travel does a number of changes and returns the resident
 * memory and the live heap. Run calls it twice in one session, the first time for the baseline,
 * and reports the growth in percent.
 */
using ZV.Desktop;
using ZV.Engine;
using ZV.Scenarios;

namespace ZV.Dev;

/// <summary>What fifty map changes leave behind.</summary>
internal sealed class TravelBenchmark : IBenchmark
{
    private const int Settling = 10;
    private const int Changes = 50;

    private static readonly _ID_Map[] _fields = [_ID_Map.WM_B_Grass_01, _ID_Map.WM_Grass_01];

    public string Name => "travel";

    public IEnumerable<Measurement> Run()
    {
        var options = new HostOptions();
        using var window = new GameWindow(options.Width, options.Height, WindowMode.Hidden);
        using var player = new Player(options);
        player.StartInField();
        // Both counts are even, so both readings are taken in the second field and compare like
        // with like.
        var before = Travel(Settling);
        var after = Travel(Changes);
        player.ThrowErrors();
        return
        [
            new(
                $"growth of resident memory over {Changes} map changes",
                100.0 * after.Resident / before.Resident - 100,
                "%",
                5
            ),
            new("of the live heap", 100.0 * after.Live / before.Live - 100, "%", 5),
        ];

        (long Resident, long Live) Travel(int changes)
        {
            for (var change = 0; change < changes; change++)
            {
                Logic.Map.prepareChangeTeleport(_fields[change % _fields.Length]);
                // Waits for loading to begin first, as the next condition could otherwise already
                // hold in the old map.
                player.WaitUntil(() => player.IsLoading);
                player.WaitUntil(() => !player.IsLoading && World.Instance.NowPlaying);
                player.Wait(2);
                window.Draw();
            }
            var live = GC.GetTotalMemory(forceFullCollection: true);
            return (Environment.WorkingSet, live);
        }
    }
}
