using System.Globalization;
using System.Text;
using ZV.Content.Design;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace ZV.Tests;

/// <summary>
/// Gives each test a fresh client without game states: a headless engine on the sample content, a stepped clock, the
/// design data in English, the configuration and the core singletons. Every static of the client starts anew, and a
/// logged error that the test did not take fails it.
/// </summary>
public abstract class ClientTest : IDisposable
{
    private static readonly Type[] _engineSettings = [typeof(Device), typeof(Screen)];
    private static StaticState? _statics;

    private readonly ErrorLog _errors = new();
    private readonly Ticker _ticker;

    /// <param name="design">Rows to add to the sample's, or to replace.</param>
    protected ClientTest(string? design = null, HostOptions? options = null)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Log.ConsoleLevel = null;
        Host = new HeadlessHost(options);
        (_statics ??= new StaticState([.. typeof(Main).Assembly.GetTypes(), .. _engineSettings])).Restore();
        Screen.Resize(Host.Options.Width, Host.Options.Height);

        Device.Language = CultureInfo.GetCultureInfo("en-US");
        Main.EnableSound = Main.EnableQuest = true;
        Config.LanguageType = (int)LanguageType.LT_English;
        Config.SetResolution(Config.BASE_SCREEN_HEIGHT);

        Updater._createSingleton();
        CoroutineDelegate._createSingleton();
        TimeoutPool._createSingleton();
        ResourceManager._createSingleton();
        VeskarUtilPlugin._createSingleton();
        TimeIntervalEventCheck._createSingleton();
        MessageCenter._createSingleton();
        _ticker = new SceneObject(nameof(Ticker)) { SurvivesSceneChange = true }.AddComponent<Ticker>();

        Compiled = UseDesign(design);
        Config.load();
    }

    /// <summary>Steps the clock: <c>Step(frames)</c>, <c>Run(seconds)</c>, <c>RunUntil(condition)</c>.</summary>
    protected HeadlessHost Host { get; }

    protected CompiledDesign Compiled { get; set; }

    /// <summary>
    /// The updater and the message bus are ticked as the game does it; off for a test whose game does it itself.
    /// </summary>
    protected bool TicksCore
    {
        set => _ticker.Enabled = value;
    }

    /// <summary>The id of a named row.</summary>
    protected int Id(string name) => Compiled.Names[name];

    public virtual void Dispose()
    {
        Host.Dispose();
        _errors.Dispose();
    }

    /// <summary>Adds a content file, such as "UI/Prefabs/Box.xml". It cannot replace one of the sample's.</summary>
    protected static void AddContent(string path, string text) =>
        Resources.Add(new AssetFile(path, () => Encoding.UTF8.GetBytes(text)));

    /// <summary>Leaves the test with no content but what it adds. The design data stays loaded.</summary>
    protected static void DropSampleContent() => Resources.Mount();

    /// <summary>Reloads the sample's design data with these rows added or replaced.</summary>
    protected CompiledDesign UseDesign(string? yaml)
    {
        Compiled = TestDesign.UseSample(yaml);
        SharedConstants.init();
        return Compiled;
    }

    /// <summary>Runs in every frame from now on, with the frame time.</summary>
    protected void EachFrame(Action<float> update) => _ticker.Updated += update;

    /// <summary>The errors logged so far, which then no longer fail the test.</summary>
    protected List<string> TakeErrors() => _errors.Take();

    /// <inheritdoc cref="ErrorLog.Take(string)"/>
    protected void TakeError(string text) => _errors.Take(text);

    private sealed class Ticker : Behaviour
    {
        public event Action<float>? Updated;

        protected override void OnUpdate()
        {
            Updated?.Invoke(Time.SmoothDelta);
            MessageCenter.Instance?.update(Time.SmoothDelta);
            Updater.Instance.update(Time.UnscaledDelta);
        }

        protected override void OnLateUpdate()
        {
            MessageCenter.Instance?.lateUpdate(Time.SmoothDelta);
            Updater.Instance.lateUpdate(Time.UnscaledDelta);
        }

        protected override void OnFixedUpdate() => Updater.Instance.fixedUpdate(Time.UnscaledDelta);
    }
}
