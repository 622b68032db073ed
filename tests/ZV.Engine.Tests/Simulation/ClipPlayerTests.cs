/*
 * Checks ClipPlayer playback, wrapping, cross-fades and events, then clip tracks, clips written in
 * markup and the key parser. Most tests use the two clips from the constructor: X shows the pose,
 * and Seen joins the numbers of the events that reached the Witness on the same object. Playback
 * is driven by Host steps, while Sample applies a pose directly.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class ClipPlayerTests : SimulationTest
{
    private readonly ClipPlayer _player;
    private readonly Witness _witness;

    public ClipPlayerTests()
    {
        _player = Add<ClipPlayer>();
        _witness = _player.SceneObject.AddComponent<Witness>();
        // The first clip sends events 0, 1 and 2 at 0, 0.5 and 1 s. The clips' X ranges do not
        // overlap, so X also tells which one is applied.
        _player.Clips = [Clip("first", "0: 0; 1: 10", 0, 0.5f, 1), Clip("second", "0: 20; 1: 30")];
    }

    private string Seen => string.Concat(_witness.Seen);
    private float X => _player.Transform.LocalPosition.X;

    /// <summary>
    /// Nine steps make 2.25 s. A loop has then finished two laps and sent the third lap's event 0,
    /// with X at 2.5. Once and Hold both rest at 10, but only Hold still counts as playing.
    /// </summary>
    [Theory]
    [InlineData(ClipWrap.Once, "012", false, 10)]
    [InlineData(ClipWrap.Hold, "012", true, 10)]
    [InlineData(ClipWrap.Loop, "0120120", true, 2.5f)]
    public void EachEventIsSentOnceALap(ClipWrap wrap, string events, bool playing, float x)
    {
        Host.FrameTime = 0.25f;
        _player.Wrap = wrap;
        _player.Play();
        Host.Step(9);
        Assert.Equal((events, playing, x), (Seen, _player.IsPlaying, X));
    }

    /// <summary>
    /// An event exactly at the new time is still due, and one just ahead is reached by the next
    /// step. Event 0, which the jump passes over, is not sent.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(0.49f)]
    public void AnEventThatTheTimeIsSetOntoIsSentOnceThePlayerRuns(float time)
    {
        _player.Play();
        _player["first"]!.Time = time;
        _player.Enabled = false;
        Host.Step(5);
        Assert.Equal(("", time), (Seen, _player["first"]!.Time));
        _player.Enabled = true;
        Host.Step();
        Assert.Equal("1", Seen);
    }

    [Fact]
    public void AHandlerSeesItsOwnTimeAndMayStartTheNextClip()
    {
        List<float> times = [];
        // So fast that a single step passes all three events of the clip.
        _player["first"]!.Speed = 100;
        _player
            .GetClip("second")!
            .AddEvent(
                new ClipEvent
                {
                    Time = 1,
                    Call = "Mark",
                    Int = 9,
                }
            );
        _witness.Marked = number =>
        {
            // The state's time during a call is that of the event, not the time at the end of the
            // step.
            times.Add(_player["first"]!.Time);
            if (number == 2)
                _player.Play("second");
        };
        _player.Play();
        Host.Step();
        Assert.Equal([0, 0.5f, 1], times);
        // The clip started by the handler shows its first key and has not used up the rest of the
        // step.
        Assert.Equal(20, X);

        Host.Run(2);
        // Set just short of the event at 1, so one step crosses it again and a second 9 is seen.
        _player["second"]!.Time = 0.99f;
        Host.Step();
        Assert.Equal("01299", Seen);
    }

    [Fact]
    public void SamplingMovesTheObjectAtOnceAndSendsNothing()
    {
        // The weight and the enabled flag are set by hand because nothing has been played, and
        // Sample needs a state that takes part.
        var state = _player["first"]!;
        (state.Weight, state.Enabled, state.Time) = (1, true, 0.75f);
        _player.Sample();
        // Switched off before the step, so that the step neither advances the clip nor sends
        // events.
        state.Enabled = false;
        Host.Step();
        Assert.Equal((7.5f, ""), (X, Seen));
    }

    [Fact]
    public void ACrossFadeMixesBothClipsAndThenStopsTheOldOne()
    {
        Host.FrameTime = 0.25f;
        _player.Play();
        _player.CrossFade("second", 0.5f);
        Host.Step();
        // After half of the fade both clips weigh the same: 2.5 and 22.5 give 12.5.
        Assert.Equal((2.5f + 22.5f) / 2, X);
        Host.Step();
        Assert.Equal((25, false), (X, _player.IsPlayingClip("first")));
    }

    [Fact]
    public void TracksReachChildrenAndMembersOfComponents()
    {
        // The target is a grandchild, found by its bare name.
        var child = new SceneObject("Card", new SceneObject("Frame", _player.Transform).Transform);
        var ball = child.AddComponent<SphereCollider>();
        (string Property, string Keys)[] tracks =
        [
            ("Rotation", "0: 0 0 0; 1: 0 360 0"),
            ("Active", "0: false; 0.3: true"),
            ("SphereCollider.Radius", "0: 0; 1: 8"),
            ("Collider.IsTrigger", "0: true"),
            ("SphereCollider.Missing", "0: 1"),
        ];
        var clip = new AnimationClip
        {
            Tracks =
            [
                .. tracks.Select(t => new ClipTrack
                {
                    Target = "Card",
                    Property = t.Property,
                    Keys = ClipKeys.Parse(t.Keys),
                }),
            ],
        };
        // A quarter of the turn is 90 degrees, so the angles are interpolated; as rotations, 0 and
        // 360 would be equal and nothing would turn. Active holds false until its key at 0.3, and
        // Radius is 8 / 4 = 2.
        clip.Sample(_player.SceneObject, 0.25f);
        AssertNear(Vector3.Right, child.Transform.Forward);
        Assert.Equal((false, 2, true), (child.ActiveSelf, ball.Radius, ball.IsTrigger));
        // An unknown member leaves the other tracks working and logs an error, which is collected
        // here.
        TakeError("SphereCollider.Missing");
    }

    [Fact]
    public void ClipsAndAnimatorsCanBeWrittenInMarkup()
    {
        var template = Markup.Parse(
            """
            <Node with="Witness">
              <ClipPlayer playAutomatically="true">
                <clips>
                  <clip name="WindowOpen" length="1">
                    <tracks><track target="frame" property="Scale" ease="Out" keys="0: 0.5; 0.2: 2" /></tracks>
                    <events><event time="0.3" call="Mark" int="7" /></events>
                  </clip>
                </clips>
              </ClipPlayer>
              <Animator name="frame">
                <controller>
                  <clips>
                    <clip name="Down" />
                    <clip name="Up"><tracks><track keys="0: 0; 0.1: 0 5 0" /></tracks></clip>
                  </clips>
                </controller>
              </Animator>
            </Node>
            """
        );
        // The player scales the node named frame while that node's Animator moves it, so both
        // results must show on one object. A single number in the keys stands for a whole vector
        // where needed.
        var window = template.Instantiate();
        var frame = window.GetComponentInChildren<Animator>()!;
        frame.Play("Up");
        Host.Run(0.5f);
        // The clip's length of 1 s outlasts its last key at 0.2, so it is still playing after 0.5
        // s.
        Assert.True(window.GetComponent<ClipPlayer>()!.IsPlayingClip("WindowOpen"));
        Assert.Equal(["7"], window.GetComponent<Witness>()!.Seen);
        Assert.Equal(
            (new Vector3(2), new Vector3(0, 5, 0)),
            (frame.Transform.LocalScale, frame.Transform.LocalPosition)
        );
    }

    /// <summary>
    /// In turn: no colon after the time, times that go backwards, five values in a key, and a value
    /// that is not a number.
    /// </summary>
    [Theory]
    [InlineData("0 1")]
    [InlineData("1: 0; 0: 1")]
    [InlineData("0: 1 2 3 4 5")]
    [InlineData("0: NaN")]
    public void FaultyKeysAreRefused(string keys) => Assert.Throws<FormatException>(() => ClipKeys.Parse(keys));
}
