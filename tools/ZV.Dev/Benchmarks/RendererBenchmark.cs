using System.Diagnostics;
using ZV.Desktop;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>Fifty animated units on terrain, in a real window.</summary>
internal sealed class RendererBenchmark : IBenchmark
{
    private const int WarmUpFrames = 90;
    private const int Frames = 180;

    public string Name => "renderer";

    public IEnumerable<Measurement> Run()
    {
        var options = new HostOptions();
        using var window = new GameWindow(options.Width, options.Height, WindowMode.Windowed);
        using var host = new DesktopHost(options, window);
        Quality.VSyncCount = 0;
        Meadow.Build();
        for (int i = 0; i < WarmUpFrames; i++)
            host.Step();

        var times = new double[Frames];
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            host.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;

        Array.Sort(times);
        return
        [
            new($"median frame of {Meadow.Units} units on {Device.GraphicsName}", times[Frames / 2], "ms", 33.3),
            new("fastest frame", times[0], "ms"),
            new("allocated in a frame", (double)allocated / Frames, "bytes", 0),
        ];
    }
}
