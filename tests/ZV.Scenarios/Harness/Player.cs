using System.Globalization;
using System.Runtime.CompilerServices;
using ZV.Tests;

namespace ZV.Scenarios;

/// <summary>
/// Plays the real game on a stepped clock, with a fresh engine, fresh statics and an empty player's folder.
/// </summary>
public sealed partial class Player : IDisposable
{
    private const float Patience = 20;
    private const float FrameSeconds = 1f / 30;

    private static StaticState? _statics;

    private readonly List<string> _errors = [];

    public Player(HostOptions? options = null)
        : this(options ?? new(), new LoopbackOnly()) { }

    private Player(HostOptions options, LoopbackOnly network)
        : this(new HeadlessHost(options with { HttpHandler = network })) => _network = network;

    /// <param name="host">One in which nothing has run yet.</param>
    public Player(HeadlessHost host)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Device.Language = CultureInfo.GetCultureInfo("en-US");
        FreshenStatics();
        (Host, host.FrameTime, Log.ConsoleLevel) = (host, FrameSeconds, null);
        Log.Written += Collect;
        ResourceManager.Missed += NoteMissing;
    }

    public HeadlessHost Host { get; }

    /// <summary>What the game asked for and did not find.</summary>
    public SortedSet<string> MissingAssets { get; } = [];

    /// <summary>Runs after every frame, for whoever watches.</summary>
    public Action? FrameEnded { get; init; }

    /// <summary>Saves the present frame under a name. Without it no pictures are taken.</summary>
    public Action<string>? Camera { get; init; }

    /// <summary>How many errors were logged and not yet taken.</summary>
    public int ErrorCount => _errors.Count;

    public GameState.Type State => GameStateManager.Instance?.current?.getType() ?? GameState.Type.None;

    /// <summary>Puts the game's statics back as they were at the first call.</summary>
    public static void FreshenStatics() => (_statics ??= new StaticState(typeof(Main).Assembly.GetTypes())).Restore();

    public void Dispose()
    {
        Host.Dispose();
        _server?.Dispose();
        _network?.Dispose();
        Log.Written -= Collect;
    }

    public void Shot(string name) => Camera?.Invoke(name);

    public void Step(int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            AwaitNetwork();
            Host.Step();
            FrameEnded?.Invoke();
        }
    }

    public void Wait(float seconds) => Step((int)MathF.Ceiling(seconds / Host.FrameTime));

    /// <param name="seconds">Of the game's time, after which the scenario fails.</param>
    public void WaitUntil(
        Func<bool> condition,
        float seconds = Patience,
        [CallerArgumentExpression(nameof(condition))] string what = ""
    )
    {
        for (float waited = 0; !condition(); waited += Host.FrameTime)
        {
            if (waited > seconds)
                throw new TimeoutException(
                    $"Waited {seconds} s for {what}. The state is {State}, and the screen says: {string.Join(" | ", Texts())}"
                );
            Step();
        }
    }

    /// <summary>The errors logged so far, which then no longer fail the scenario.</summary>
    public List<string> TakeErrors()
    {
        lock (_errors)
        {
            List<string> errors = [.. _errors.Distinct()];
            _errors.Clear();
            return errors;
        }
    }

    public void ThrowErrors()
    {
        if (TakeErrors() is [_, ..] errors)
            throw new InvalidOperationException(string.Join("\n\n", ["Errors were logged:", .. errors]));
    }

    // A low-detail twin is optional: the full asset stands in for it.
    private void NoteMissing(string path)
    {
        if (!path.EndsWith(FXContainer.LowDetailSuffix))
            MissingAssets.Add(path);
    }

    private void Collect(LogEntry entry)
    {
        if (entry.Severity != LogSeverity.Error)
            return;

        lock (_errors)
            _errors.Add(entry.ToString());
    }
}
