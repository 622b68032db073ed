/*
 * Checks how the result screen's controller cuts its animation clips into steps and reports the
 * end of each. Events inside a clip mark step ends, and the end of the clip closes its last step.
 */
namespace ZV.Tests;

public sealed class ResultStepTests : ClientTest
{
    [Fact]
    public void StepsRunAcrossClipsAndEachClipEndsOneEvenWhenPreparedTwice()
    {
        var screen = new SceneObject("Result");
        var clips = screen.AddComponent<ClipPlayer>();
        clips.Clips.AddRange([Clip("A", 1.5f, 0.5f, 1), Clip("B", 2, 0.8f)]);
        var player = screen.AddComponent<DungeonResult_AnimationController>();
        // Preparing twice must not double the steps: five are expected below, not ten.
        player.InitAniData(clips);
        player.InitAniData(clips);

        var steps = Enumerable.Range(0, player.GetMaxAniStep()).ToList();
        // Clip A, 1.5 long with events at 0.5 and 1, gives three steps of 0.5. Clip B, 2 long with
        // one event at 0.8, gives 0.8 and 1.2.
        Assert.Equal(
            [0.5f, 0.5f, 0.5f, 0.8f, 1.2f],
            steps.Select(step => MathF.Round(player.GetCurAniStepRangeSecond(step), 2))
        );

        List<int> ended = [];
        steps.ForEach(step => player.AddAniStepEndCallback(step, () => ended.Add(step)));
        // Skipping to step 1 ends step 0 once. The remaining 3 seconds fit into the 4 that follow,
        // and no step may end twice.
        player.SkipAni(1);
        Host.Step(1);
        Assert.Equal([0], ended);
        Host.Step((int)(4 / Host.FrameTime));
        Assert.Equal(steps, ended);
    }

    private static AnimationClip Clip(string name, float length, params float[] events)
    {
        var clip = new AnimationClip { Name = name, Length = length };
        foreach (var time in events)
            clip.AddEvent(new ClipEvent { Time = time, Call = "CallbackAniStepEnd" });
        return clip;
    }
}
