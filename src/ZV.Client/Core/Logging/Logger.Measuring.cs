/*
 * Makes Logger a component that measures: init or profilerInit puts one on a scene object that
 * survives scene changes, and its OnUpdate averages the frame rate into Fps.
 */
namespace ZV;

// The frame rate, memory and build that go with a report.
public sealed partial class Logger
{
    private const float UpdateInterval = 1;

    private static bool _init;

    private float _accum;
    private int _frames;
    private Ticker _timeleft;

    /// <summary>The build that is running; known after <see cref="init"/>.</summary>
    public static int Revision { get; private set; }

    /// <summary>Averaged over the last whole second.</summary>
    public int Fps { get; private set; }

    public static void init()
    {
        if (_init)
            return;

        Create("Logger");
        _init = true;
        Revision = Utility.IntParse(GetLatestSVNRevision());
    }

    public static void profilerInit()
    {
        if (!_init)
            Create("ProfilerFPS");
    }

    public static string GetLatestSVNRevision() => $"{AppVersion.bundleBuildNo}";

    public string GetMemoryInfo() =>
        $"{Utility.bytesToMegaBytes(Environment.WorkingSet):N0} MB / "
        + $"{Utility.bytesToMegaBytes(GC.GetGCMemoryInfo().TotalCommittedBytes):N0} MB : "
        + $"mono {Utility.bytesToMegaBytes(GC.GetTotalMemory(false)):N0} MB";

    protected override void OnUpdate()
    {
        var delta = Time.SmoothDelta;
        // Dividing by a delta of 0 would spoil the sum, so such frames are not counted.
        if (delta <= 0)
            return;

        // Sums the rates of single frames: at scale 1, deltas of 0.01 and 0.03 add 100 and 33.3,
        // whose mean is shown as 67, although two frames in 0.04 seconds make 50.
        _accum += Time.Scale / delta;
        _frames++;
        if (!_timeleft.Ticks(delta, UpdateInterval))
            return;

        Fps = (int)MathF.Ceiling(_accum / _frames);
        (_accum, _frames) = (0, 0);
    }

    private static void Create(string name) =>
        new SceneObject(name) { SurvivesSceneChange = true }.AddComponent<Logger>();
}
