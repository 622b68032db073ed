/*
 * Drives the loading queue through complete, cancelled and failing runs. The constructor swaps the
 * sample content for a bare loading screen, creates the singleton and shows the screen. Tests then
 * add items, give LoadStart the limit of the bar and a callback, and step the host. Work reports
 * its progress to _log, so the order of steps and the state of the bar can be compared together.
 */
using System.Collections;

namespace ZV.Tests;

public sealed class LoadingTests : ClientTest
{
    private readonly List<string> _log = [];

    public LoadingTests()
    {
        DropSampleContent();
        AddContent("UI/Prefabs/UIPrefab_NormalLoading.xml", "<Node/>");
        Loading._createSingleton();
        Queue.Init();
        Queue.Show(Loading.Type.Normal);
    }

    private static Loading Queue => Loading.Instance;

    [Fact]
    public void StepsRunInTurnAndFillTheirStretchOfTheBar()
    {
        AddContent("Scenes/Field.xml", "<Scene/>");
        AddContent("Models/Wolf.xml", "<Node/>");
        // The shares are relative to each other: two items of 10% split the stretch up to 60
        // evenly. The two units of work therefore log 15 and 30, and the scene ends at 60.
        Queue.AddItem_Method("10%", Work(2));
        Queue.AddItem_Scene("10%", "Field");
        Queue.LoadStart("60%", SecondStep);

        Assert.True(Host.RunUntil(() => !Queue.NowLoading()));
        Assert.Equal(["15", "30", "Field 60", "Wolf", "missing", "end"], _log);
        // A resource that cannot be found logs an error, yet its callback still runs with null, so
        // the queue does not hang.
        TakeError("Models/Nothing");
        // Reaching the end does not close the screen; it goes after Hide and one more step.
        Assert.True(Queue.IsShow());
        Queue.Hide();
        Host.Step();
        Assert.Null(Scenes.Find("UIPrefab_NormalLoading"));

        void SecondStep()
        {
            _log.Add($"{Scenes.Current.Name} {Queue.GetTotalPrograss()}");
            Queue.AddItem_Resources(
                "5%",
                () =>
                    Array.ForEach(
                        ["Wolf", "Nothing"],
                        name => Queue.ResourceLoad("Models", name, model => _log.Add(model?.Name ?? "missing"))
                    )
            );
            // The bar already stands at 60, so a limit of 50 is turned down and its callback never
            // runs. The limit of 120 is accepted and finishes the queued resources.
            Queue.LoadStart("50%", () => _log.Add("not above the last limit"));
            Queue.LoadStart("120%", () => _log.Add("end"));
        }
    }

    [Fact]
    public void ACancelAtAnyMomentLeavesNothingForTheNextScreen()
    {
        // Cancelling after 0 to 7 frames hits the queue in different phases of its work.
        for (var frames = 0; frames < 8; frames++)
        {
            Queue.AddItem_Method("100%", Work(2));
            Queue.LoadStart("100%", () => _log.Add("end"));
            Host.Step(frames);
            Queue.LoadCancel();
            // Drops what was logged before the cancel, so anything found after the next ten frames
            // was left over from the cancelled run.
            _log.Clear();

            Queue.Show(Loading.Type.Normal);
            Host.Step(10);
            Assert.Empty(_log);
        }
    }

    [Fact]
    public void WorkThatThrowsClosesTheScreen()
    {
        // The failure happens one frame later and inside a nested routine. It still has to reach
        // the queue, which closes the screen and never calls the end.
        Queue.AddItem_Method("100%", Outer());
        Queue.LoadStart("100%", () => _log.Add("end"));
        Host.Step(20);

        TakeError("broken");
        Assert.False(Queue.IsShow());
        Assert.Empty(_log);

        static IEnumerator Outer()
        {
            yield return Inner();
        }

        static IEnumerator Inner()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
    }

    /// <summary>
    /// One queued job of equal units. The count must be set before the first progress call, as it
    /// decides how far each call moves the bar, and the job closes with MethodUpdateComplete after
    /// the last unit.
    /// </summary>
    private IEnumerator Work(int units)
    {
        Queue.SetMethodUpdateCount(units);
        for (var i = 0; i < units; i++)
        {
            Queue.MethodUpdateProgress();
            _log.Add($"{Queue.GetTotalPrograss()}");
            yield return null;
        }
        Queue.MethodUpdateComplete();
    }
}
