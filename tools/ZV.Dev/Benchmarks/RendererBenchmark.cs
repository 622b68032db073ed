/*
 * Renders the scene that Meadow builds in a desktop window and reports the median frame time and
 * the bytes allocated per frame.
 */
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
        // The result is dropped: these frames only take the first-time costs out of the
        // measurement below.
        Timing.Frames(WarmUpFrames, host.Step);
        var frame = Timing.Frames(Frames, host.Step);
        return
        [
            new($"median frame of {Meadow.Units} units on {Device.GraphicsName}", frame.Median, "ms", 33.3),
            new("allocated in a frame", frame.Bytes, "bytes", 0),
        ];
    }
}
