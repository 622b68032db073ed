/*
 * Measures four figures on a single thread: parsing a 1000-node template, copying it, the time of
 * an idle frame and the bytes those frames allocate. The copies of the second measurement stay
 * alive and become the 10,000 idle objects of the last two.
 */
using System.Diagnostics;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>
/// What a crowded scene costs when nothing in it moves, and what a big template costs to build and copy.
/// </summary>
internal sealed class SceneBenchmark : IBenchmark
{
    private const int Nodes = 1000;
    private const int Copies = 10;
    private const int Frames = 1000;

    public string Name => "scene";

    public IEnumerable<Measurement> Run()
    {
        using var host = new HeadlessHost();
        var xml = $"<Node><Repeat count='{Nodes}'><Light name='light$i' pos='$i 0' range='2'/></Repeat></Node>";
        // One throwaway build and copy, so that first-use costs stay out of the figures.
        Markup.Parse(xml).Instantiate().DestroyNow();

        var clock = Stopwatch.StartNew();
        var template = Markup.Parse(xml);
        yield return new($"build {Nodes} nodes from markup", clock.Elapsed.TotalMilliseconds, "ms");

        clock.Restart();
        for (var i = 0; i < Copies; i++)
            template.Instantiate();
        yield return new($"copy {Nodes} nodes", clock.Elapsed.TotalMilliseconds / Copies, "ms");

        // One uncounted frame takes in whatever the new copies need at first.
        host.Step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        clock.Restart();
        host.Step(Frames);
        var (elapsed, allocated) = (clock.Elapsed, GC.GetAllocatedBytesForCurrentThread() - before);
        yield return new($"frame of {Nodes * Copies} idle objects", elapsed.TotalMicroseconds / Frames, "µs");
        yield return new("allocated by those frames", allocated, "bytes", Budget: 0);
    }
}
