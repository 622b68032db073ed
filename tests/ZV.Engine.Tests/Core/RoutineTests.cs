/*
 * Checks when routines resume after their waits and what ends them. Start runs After on a shared
 * owner; After yields one wait and then notes its name with the frame number, so the joined notes
 * show both order and timing. Tests queue routines first, then advance the host and compare.
 */
using System.Collections;

namespace ZV.Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private readonly List<string> _notes = [];
    private readonly Owner _owner;

    /// <summary>
    /// Created here and not in a field initializer, because those run before the base constructor
    /// has set up the engine.
    /// </summary>
    public RoutineTests() => _owner = new SceneObject().AddComponent<Owner>();

    [Fact]
    public void EachWaitResumesAtItsTime()
    {
        Time.Scale = 0.5f;
        var second = Wait.Seconds(1);
        Start("scaled", second);
        Start("same", second);
        Start("real", Wait.RealSeconds(1));
        Start("end", Wait.EndOfFrame);
        Start("waiter", Start("frame", null));
        Start("nested", After("inner", Wait.FixedStep));
        Start("until", Wait.Until(() => Time.FrameCount == 10));
        Start("load", Resources.LoadAsync("missing"));
        Start("now", Wait.Until(() => true));

        Host.Run(3);

        // At 60 frames a second, one real second ends at frame 60, and one scaled second at half
        // speed at frame 120. A condition that already holds finishes inside StartRoutine, at
        // frame 0. One wait object can serve two routines.
        Assert.Equal(
            "now@0 frame@1 waiter@1 load@1 end@1 inner@3 nested@3 until@10 real@60 scaled@120 same@120",
            Notes()
        );
    }

    [Fact]
    public void AWaitBegunInAnUpdateLastsIntoTheNextFrame()
    {
        _owner.Once = () => Start("next", null);
        Host.Step(2);
        Assert.Equal("next@2", Notes());
    }

    [Fact]
    public void StoppingFailingAndDeactivatingEndOnlyTheirOwn()
    {
        var stopped = Start("stopped", null);
        Start("waiter", stopped);
        Start("failed", Wait.Until(() => Time.FrameCount > 0 ? throw new InvalidOperationException("broken") : false));
        Start("deactivated", Wait.Seconds(1));
        // Both calls are due together. Had the second not been cancelled, it would have emptied
        // the notes.
        _owner.CallLater(1, () => _notes.Add("called"));
        _owner.CallLater(1, _notes.Clear);
        _owner.CancelCalls(_notes.Clear);
        _owner.StopRoutine(stopped);
        _owner.Enabled = false;

        Host.Step();
        _owner.SceneObject.SetActive(false);
        Assert.True(Start("inactive", null).IsDone);
        Host.Run(2);

        // Waiting on a stopped routine ends as if it had finished. Disabling the owner halts
        // nothing, while deactivating its object ends routines but not delayed calls.
        Assert.Equal("waiter@1 called", Notes());
        TakeError("broken");
    }

    private string Notes() => string.Join(' ', _notes);

    private Routine Start(string note, object? wait) => _owner.StartRoutine(After(note, wait));

    private IEnumerator After(string note, object? wait)
    {
        yield return wait;
        _notes.Add($"{note}@{Time.FrameCount}");
    }

    private sealed class Owner : Behaviour
    {
        public Action? Once { get; set; }

        protected override void OnUpdate()
        {
            Once?.Invoke();
            Once = null;
        }
    }
}
