/*
 * Loads one map in a real window and reports the loading time and the median and fastest frame
 * from a fixed camera. Run does it all in order, with Milliseconds as its stopwatch.
 */
using System.Diagnostics;
using System.Numerics;
using ZV.Desktop;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>The first field from the village square, where nearly all of it is in view.</summary>
internal sealed class MapBenchmark : IBenchmark
{
    private const string Field = "WM_Grass_01";
    private const int WarmUpFrames = 30;
    private const int Frames = 90;

    public string Name => "map";

    public IEnumerable<Measurement> Run()
    {
        var options = new HostOptions();
        using var window = new GameWindow(options.Width, options.Height, WindowMode.Windowed);
        using var host = new DesktopHost(options, window);
        // With vertical sync on, a frame would also count the wait for the display.
        Quality.VSyncCount = 0;
        double load = Milliseconds(() => Scenes.Load(Field));
        Studio.AddCamera(new Vector3(0, 5.5f, -8), new Vector3(0, 1.8f, 2));
        // ToList makes the warm-up frames really run: Skip straight after Select may pass over
        // elements without calling the selector. The sorting lets the median and the fastest be
        // read by index.
        double[] times =
        [
            .. Enumerable
                .Range(0, WarmUpFrames + Frames)
                .Select(_ => Milliseconds(() => host.Step()))
                .ToList()
                .Skip(WarmUpFrames)
                .Order(),
        ];
        return
        [
            new($"loading {Field}", load, "ms", 2000),
            new($"median frame on {Device.GraphicsName}", times[Frames / 2], "ms", 33.3),
            new("fastest frame", times[0], "ms"),
        ];
    }

    private static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
