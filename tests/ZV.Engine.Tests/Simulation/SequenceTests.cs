/*
 * Checks a Sequence frame by frame in one small scene, which the constructor builds anew for each
 * fact, as xunit makes a new instance per test. The scene shows an object, moves an actor and
 * calls it twice; two frames are played at once, so the facts start at 0.5, in the middle of the
 * first items. They then pause, skip or stop the sequence and compare the Now tuple. The last fact
 * leaves the sequence aside and follows a SplineMover.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class SequenceTests : SimulationTest
{
    private readonly Sequence _sequence;
    private readonly Witness _actor;
    private readonly SceneObject _shot;
    private int _finishes;

    public SequenceTests()
    {
        Host.FrameTime = 0.25f;
        (_sequence, _actor, _shot) = (Add<Sequence>(), Add<Witness>(), new SceneObject("Shot"));
        _shot.SetActive(false);
        var group = new SceneObject("Hero", _sequence.Transform);
        group.AddComponent<TrackGroup>().Actor = _actor.Transform;
        Item<ShowItem>(0, 1).Shown = _shot;
        // The keys rise from 0 to 8 over 2, so X is four times the sequence's time: 2 after the
        // two frames of 0.25 below.
        Item<MotionItem>(0, 2).Tracks = Clip("", "0: 0; 2: 8").Tracks;
        Item<CallItem>(1, 0).Call = "Mark";
        var last = Item<CallItem>(2, 0);
        (last.Call, last.Int, last.RunsWhenSkipped) = ("Mark", 1, true);
        _sequence.Finished += () => _finishes++;
        _sequence.Play();
        Host.Step(2);

        T Item<T>(float at, float duration)
            where T : SequenceItem
        {
            var item = group.AddComponent<T>();
            (item.At, item.Duration) = (at, duration);
            return item;
        }
    }

    private (bool Shot, float X, string Calls, int Finishes) Now =>
        (_shot.ActiveSelf, _actor.Transform.Position.X, string.Concat(_actor.Seen), _finishes);

    [Fact]
    public void ItemsRunAtTheirTimesAndOneMayPause()
    {
        Assert.Equal((true, 2, "", 0), Now);
        // The pause comes from inside the call at 1, so X must hold at 1 * 4 = 4 however long the
        // host runs on.
        _actor.Marked = _ => _sequence.Pause();
        Host.Run(5);
        Assert.Equal((false, 4, "0", 0), Now);
        _actor.Marked = null;
        _sequence.Play();
        Host.Run(5);
        Assert.Equal((false, 8, "01", 1), Now);
    }

    [Fact]
    public void SkippingFinishesOnceAndOnlyWhenAllowed()
    {
        _sequence.isSkippable = false;
        _sequence.Skip();
        Assert.Equal(SequenceState.Playing, _sequence.State);
        _sequence.isSkippable = true;
        _sequence.Skip();
        _sequence.Skip();
        // A skip leaves the actor at 2 and omits call 0, which lacks RunsWhenSkipped; the second
        // Skip adds no finish.
        Assert.Equal((false, 2, "1", 1), Now);
    }

    [Fact]
    public void StoppingIsNotFinishing()
    {
        _sequence.Stop();
        Assert.Equal((false, 2, "", 0), Now);
        _sequence.Play();
        Host.Step();
        // Play after Stop begins again at 0, so one frame gives X = 0.25 * 4 = 1.
        Assert.Equal((true, 1, "", 0), Now);
    }

    [Fact]
    public void ASplineMoverPassesEveryWaypointAtAnEvenSpeed()
    {
        Host.FrameTime = 0.01f;
        Vector3[] points = [new(0, 0, 0), new(10, 5, 0), new(12, 5, 2), new(12, 0, 30)];
        var path = Add<SplinePath>();
        foreach (var point in points)
            new SceneObject("Waypoint", path.Transform).Transform.Position = point;
        var mover = Add<SplineMover>();
        (mover.Speed, mover.LookAhead) = (10, 0.01f);
        mover.SetPath(path);
        for (var next = 1; next < points.Length; next++)
        {
            while (mover.CurrentPoint < next)
            {
                var before = mover.Transform.Position;
                Host.Step();
                // A frame covers 10 * 0.01 = 0.1. The frame that ends the journey is exempt, as it
                // may be shorter.
                if (mover.IsMoving)
                    Assert.Equal(0.1, Vector3.Distance(before, mover.Transform.Position), 0.01);
            }
            // The point may be passed within a frame, hence one step of 0.1 plus the tolerance of
            // 0.01.
            AssertNear(points[next], mover.Transform.Position, 0.11f);
        }
        Assert.False(mover.IsMoving);
        Assert.True(mover.Transform.Forward.Z > 0.9f);
    }
}
