/*
 * Pins down when the engine calls a behaviour's hooks and what survives copying, destruction and
 * scene changes. The tests build small trees from markup or by hand, drive them with Host.Step or
 * Host.RunUntil, and compare the outcome. The order tests rely on HookProbe, which appends
 * "name.hook" to one static list, and on Take, which returns that text and empties the list.
 * Because the list is shared by all probes, each Take reports only what happened since the one
 * before, so the order of Take calls is part of every expectation.
 */
namespace ZV.Engine.Tests;

public sealed class LifecycleTests : EngineTest
{
    private const string Family = "<HookProbe><HookProbe name='b'/><HookProbe name='off' active='false'/></HookProbe>";

    /// <summary>
    /// The call list is static and outlives a test instance, so entries left by an earlier test are
    /// dropped before this one begins.
    /// </summary>
    public LifecycleTests() => HookProbe.Take();

    /// <summary>
    /// Parsing alone logs nothing. Instantiating runs every create before the first enable, while
    /// start waits for the first frame. The fixed hook is absent from the first of the two frames
    /// and leads the second.
    /// </summary>
    [Fact]
    public void HooksRunInOrderFromCreationToDestruction()
    {
        var template = Markup.Parse(Family, "a");
        Assert.Equal("", HookProbe.Take());

        var root = template.Instantiate();
        Assert.Equal("a.create b.create a.enable b.enable", HookProbe.Take());
        Host.Step(2);
        Assert.Equal(
            "a.start b.start a.update b.update a.late b.late a.fixed b.fixed a.update b.update a.late b.late",
            HookProbe.Take()
        );

        // The frame stepped while inactive adds no entries, and waking again repeats enable but
        // neither create nor start.
        var child = root.Transform.Find("b")!;
        root.SetActive(false);
        Host.Step();
        root.SetActive(true);
        Assert.Equal("a.disable b.disable a.enable b.enable", HookProbe.Take());

        // Destroy only marks the object. It still compares unequal to null until the frame ends,
        // after the late hooks, and then parent hooks run before child hooks.
        root.Destroy();
        Assert.False(root == null);
        Host.Step();
        Assert.EndsWith("b.late a.disable a.destroy b.disable b.destroy", HookProbe.Take());
        Assert.True(root == null && child == null);
        // A destroyed object equals null, yet the reference still points to it and its name can be
        // read.
        Assert.Equal("b", child!.Name);
        Assert.Empty(Scenes.Roots);
    }

    [Fact]
    public void HooksMayDestroySwitchAndFail()
    {
        // A dormant copy has run no hooks yet, so actions can be attached before create is called
        // by Wake.
        var root = Markup.Parse(Family, "a").Root.CopyDormant();
        var probe = root.GetComponent<HookProbe>()!;
        probe.On["create"] = () => root.Transform.Find("b")!.SceneObject.DestroyNow();
        probe.On["start"] = () => root.Transform.Find("off")!.SceneObject.SetActive(true);
        probe.On["update"] = () => throw new InvalidOperationException("broken");
        probe.On["late"] = root.DestroyNow;

        root.Wake();
        Host.Step();

        // b is destroyed before its own create and so leaves no entry. The node that start
        // switches on catches up with create, enable and start before a.update. The exception in
        // a.update does not keep off.update from running, and DestroyNow inside a.late ends the
        // tree at once, so off.late is missing.
        Assert.Equal(
            "a.create a.enable a.start off.create off.enable off.start a.update off.update a.late a.disable a.destroy off.disable off.destroy",
            HookProbe.Take()
        );
        TakeError("broken");
    }

    [Fact]
    public void AChildRescuedByItsDyingParentLivesOn()
    {
        var root = Markup.Parse(Family, "a").Instantiate();
        var child = root.Transform.Find("b")!;
        // The parent's destroy hook runs before its children are torn down, so a child detached
        // there is no longer part of the dying tree.
        root.GetComponent<HookProbe>()!.On["destroy"] = () => child.Parent = null;
        root.DestroyNow();
        Assert.True(child.GetComponent<HookProbe>()!.IsActiveAndEnabled);
    }

    [Fact]
    public void ASceneLoadEndsLaterAndSparesSurvivors()
    {
        Resources.Add(FileOf("Scenes/Maps/Town.xml", "<Scene><HookProbe name='x'/><HookProbe name='y'/></Scene>"));
        var (kept, old) = (new SceneObject("kept") { SurvivesSceneChange = true }, new SceneObject("old"));
        var seen = "";
        // Taking the calls inside the handler fixes the moment of the event: after create and
        // enable of the new objects, before their first start.
        Scenes.Loaded += scene => seen = $"{scene.Name} {scene.Index != 0} {HookProbe.Take()}";

        var load = Scenes.LoadAsync("Town");
        Assert.False(load.IsDone);
        Assert.True(Host.RunUntil(() => load.IsDone));
        Assert.Equal("Town True x.create y.create x.enable y.enable", seen);
        Assert.True(old == null && kept != null);

        // A load that finds no scene still finishes, logs one error and leaves the present roots
        // in place.
        load = Scenes.LoadAsync("Nowhere");
        Assert.True(Host.RunUntil(() => load.IsDone));
        Assert.Single(TakeErrors());
        Assert.Equal(["kept", "x", "y"], Scenes.Roots.Select(root => root.Name));
    }

    /// <summary>
    /// Kept is copied because it is marked, Targets and Data because they are public fields. State
    /// is an unmarked property and Counter is marked Runtime, so both fall back to 0. References
    /// into the copied tree point to the new tree, the outside one stays, and the original's list
    /// and Layout keep their own references.
    /// </summary>
    [Fact]
    public void CopiesTakeLayoutMembersOnlyAndRemapInnerReferences()
    {
        var outside = new SceneObject("outside");
        var original = new SceneObject("box").AddComponent<Copied>();
        var inner = new SceneObject("inner", original.Transform);
        original.Targets = [inner, outside];
        original.Data = new Copied.Layout { At = inner.Transform };
        (original.Kept, original.State, original.Counter) = (1, 2, 3);

        var copy = original.Instantiate();

        Assert.Equal(("box", 1, 0, 0), (copy.Name, copy.Kept, copy.State, copy.Counter));
        Assert.Equal([copy.Transform.GetChild(0).SceneObject, outside], copy.Targets);
        Assert.Same(copy.Transform.GetChild(0), copy.Data.At);
        Assert.Same(inner, original.Targets[0]);
        Assert.Same(inner.Transform, original.Data.At);
    }

    [Fact]
    public void AFrameOfIdleObjectsAllocatesNothing()
    {
        for (var i = 0; i < 10_000; i++)
            new SceneObject().AddComponent<Ticker>().StartRoutine(Forever());
        // These frames let first-time work, such as starting the behaviours and compiling methods,
        // happen before the measurement.
        Host.Step(5);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.Step(10);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static System.Collections.IEnumerator Forever()
        {
            while (true)
                yield return null;
        }
    }

    private sealed class Ticker : Behaviour
    {
        protected override void OnUpdate() { }
    }

    private sealed class Copied : Component
    {
        public List<SceneObject> Targets = [];
        public Layout Data = new();

        [Runtime]
        public int Counter;

        [Authored]
        public int Kept { get; set; }

        public int State { get; set; }

        [Authored]
        public sealed class Layout
        {
            public Transform? At { get; init; }
        }
    }

    private sealed class HookProbe : Behaviour
    {
        private static readonly List<string> _calls = [];

        public Dictionary<string, Action> On { get; } = [];

        public static string Take()
        {
            var calls = string.Join(' ', _calls);
            _calls.Clear();
            return calls;
        }

        protected override void OnCreate() => Note("create");

        protected override void OnEnable() => Note("enable");

        protected override void OnStart() => Note("start");

        protected override void OnFixedUpdate() => Note("fixed");

        protected override void OnUpdate() => Note("update");

        protected override void OnLateUpdate() => Note("late");

        protected override void OnDisable() => Note("disable");

        protected override void OnDestroy() => Note("destroy");

        private void Note(string hook)
        {
            // Recording comes before the action, so a hook that throws or destroys its object
            // still shows in the list.
            _calls.Add($"{Name}.{hook}");
            On.GetValueOrDefault(hook)?.Invoke();
        }
    }
}
