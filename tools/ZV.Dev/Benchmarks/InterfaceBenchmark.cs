/*
 * Measures user interface work without a real window: opening a layout, stepping it unchanged and
 * stepping it while a text changes. The nested Open copies a template, shows it and steps the host
 * once. The order matters, because the first opening also bears the one-time costs and the later
 * figures all use the window opened second.
 */
using ZV.Engine;
using ZV.Toolkit;

namespace ZV.Dev;

/// <summary>What a crowded window costs to open, to keep on screen and to change.</summary>
internal sealed class InterfaceBenchmark : IBenchmark
{
    private const int Frames = 500;

    public string Name => "interface";

    public IEnumerable<Measurement> Run()
    {
        using var host = new HeadlessHost();
        Layouts.LoadTexts();
        var first = Timing.Milliseconds(() => Open("ui/gallery/Window").DestroyNow());
        SceneObject window = null!;
        var open = Timing.Milliseconds(() => window = Open("ui/gallery/Parts"));
        // These frames are not timed, so that the work which follows an opening stays out of the
        // idle figure.
        host.Step(Frames);
        var idle = Timing.Milliseconds(() => host.Step(Frames)) / Frames;
        var changing = Timing.Milliseconds(CountInATitle) / Frames;
        return
        [
            new("first window, with fonts and theme", first, "ms"),
            new("load, lay out and draw a window", open, "ms", 200),
            new("unchanged frame", idle, "ms", 1),
            new("frame with a changing text", changing, "ms", 2),
            new("draw calls", Compositor.DrawCalls, "calls", 30),
        ];

        SceneObject Open(string path)
        {
            var layout = Resources.Load<Template>(path)!.Root.CopyDormant();
            Layouts.Show(layout);
            host.Step();
            return layout;
        }

        void CountInATitle()
        {
            var title = window.GetComponentInChildren<Label>()!;
            // The number differs in each frame, so the label never gets the text it already has.
            for (var i = 0; i < Frames; i++, host.Step())
                title.Text = $"{i}";
        }
    }
}
