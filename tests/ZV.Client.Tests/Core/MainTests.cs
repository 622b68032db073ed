/*
 * Boots the client through its first scene and steps the host to check the start-up switches, the
 * order of work within a frame and the life of singletons. Launch options and TicksCore are set
 * before the scene is loaded, and the effects are read only after at least one step.
 */
using static ZParam3.ZParamData_Ziv.LanguageType;

namespace ZV.Tests;

public sealed class MainTests : ClientTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheBootSceneSetsTheSwitchesAndCreatesTheServices(bool online)
    {
        (LaunchOptions.Online, TicksCore) = (online, false);
        // The sixth argument comes back as LoginAuthKey; without arguments the key stays empty.
        LaunchOptions.Launcher = online ? ["800", "600", "false", "lobby", "0", "someone"] : [];
        Scenes.Load(Scenes.BootScene);
        Host.Step();

        Assert.Equal(
            (!online, false, online ? "someone" : ""),
            (Main.PlayWithoutServer, Config.USE_ASSET_BUNDLE, Main.LoginAuthKey)
        );
        Assert.True(GameStateManager.Exists && CooltimeManager.Exists && AdManager.Exists);
        Assert.False(
            Application.FullScreen || Application.QuitRequested || ContentsFilter.IsBlock_Language(LT_English)
        );
    }

    [Fact]
    public void AFrameRunsListenersThenTimersThenTheLateStepOnUnscaledTime()
    {
        TicksCore = false;
        Scenes.Load(Scenes.BootScene);
        // The probe outlives a scene change, so one that happens during the warm-up steps does not
        // take it away.
        var probe = new SceneObject { SurvivesSceneChange = true }.AddComponent<Probe>();
        Time.Scale = 0.1f;
        Host.Step(2);

        // Drops the calls of the warm-up frames, so the list holds exactly the one frame that
        // follows.
        probe.Calls.Clear();
        CoroutineDelegate.Instance.nextFrame(() => probe.Calls.Add("timer"));
        Host.Step();

        Assert.Equal(["update", "timer", "late"], probe.Calls);
        // With a scale of 0.1, scaled time would give a tenth of FrameTime here.
        Assert.Equal(Host.FrameTime, probe.Elapsed);
    }

    [Fact]
    public void ASingletonMadeAgainInTheFrameOfItsEndIsANewOne()
    {
        // A component that is already in a scene is adopted as the singleton and its object
        // renamed, instead of a second one being made.
        var placed = new SceneObject("Placed").AddComponent<Loading>();
        Loading._createSingleton();
        Assert.Equal((placed, "Placed[Singleton]"), (Loading.Instance, placed.Name));

        // The old object is still waiting for its end when the new one is asked for. The name
        // built from the type shows that it was not adopted again.
        Loading._destroySingleton();
        Loading._createSingleton();
        Host.Step();

        Assert.Equal("ZV.Loading[Singleton]", Loading.Instance.Name);
        Assert.True(placed.IsDestroyed);
    }

    private sealed class Probe() : ManagedBehaviour(UpdateType.Update | UpdateType.LateUpdate)
    {
        public List<string> Calls { get; } = [];

        public float Elapsed { get; private set; }

        public override void update(float elapsed_time) => Calls.Add("update");

        public override void lateUpdate(float elapsed_time)
        {
            Calls.Add("late");
            Elapsed = elapsed_time;
        }
    }
}
