/*
 * Feeds small timelines, as text or binary, to a timeline system and checks the events it creates
 * and fires. Read turns bars into line breaks and has the system add the frame of each fired event
 * to _fired. Play builds on it: it loads three events, starts an animator clip and then tells the
 * system which track is running. From there a test moves time on and calls update, either by hand
 * or on each frame.
 */
using ZV.Timeline;

namespace ZV.Tests;

/// <summary>Timeline files, and their playback on an animator.</summary>
public sealed class TimelineTests : ClientTest
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so the system and the list of
    /// fired frames start empty each time.
    /// </summary>
    private readonly Timeline.System _system = new();
    private readonly List<int> _fired = [];

    [Theory]
    [InlineData("Timeline Data|Version:1.0.0|TimelineEnd", true)]
    [InlineData("Timeline Data|Version:1.0|TimelineEnd", false)]
    [InlineData("Timeline|Version:1.0.0|TimelineEnd", false)]
    public void OnlyOurHeaderAndVersionAreRead(string lines, bool read) => Assert.Equal(read, Read(lines));

    [Fact]
    public void ParametersAreSetByNameAndTypeAndOnlyEventsAreMade()
    {
        // The MemoryStream entry names a type that is not an event and must be dropped. For the
        // other, two Value lines fill the array, the hash comes from BoneName and not from the 5
        // given, Scaled stays false because its type is declared as Int32, and the Frame parameter
        // cannot replace the event's own 7.
        Assert.True(
            Read(
                File(
                    "Event:System.IO.MemoryStream|Frame:1|EventEnd|Event:ZV.ChangeFXByItem|Frame:7"
                        + Param("PrefabNames", "String[]", "a|Value:b")
                        + Param("BoneName", "String", "Head")
                        + Param("Hash_BoneName", "Int32", "5")
                        + Param("Offset", "Numerics.Vector3", "(1, 2.5, -3)")
                        + Param("Attached", "Boolean", "True")
                        + Param("Scaled", "Int32", "1")
                        + Param("Frame", "Int32", "99")
                        + "|EventEnd"
                )
            )
        );

        var evt = Assert.IsType<ChangeFXByItem>(Assert.Single(_system.getTrack("A")!.getAllEvents()));
        Assert.Equal(["a", "b"], evt.PrefabNames);
        Assert.Equal(
            (7, DummyBoneCollection.HashOf("Head"), new Vector3(1, 2.5f, -3), true, false),
            (evt.Frame, evt.Hash_BoneName, evt.Offset, evt.Attached, evt.Scaled)
        );
    }

    [Fact]
    public void TheBinaryFormHoldsWhatAnEventDescribes()
    {
        new SkillCustomPoint
        {
            Index = -4,
            Param_1 = 1.5f,
            StringParam_1 = "é",
        }.getAllParams(out var parameters);
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream);
        Write("Timeline", "1.0.0", 1, "A", 30, 1, 77, 12, "ZV.SkillCustomPoint", parameters.Count);
        // Each parameter is written as name, type, a 1, the length of its first value and then
        // that value. The reader depends on this order.
        parameters.ForEach(each => Write(each.Name, each.Type, 1, each.Values[0].Length, each.Values[0]));
        stream.Position = 0;

        Assert.True(_system.initialize(stream, null, null));

        var evt = Assert.IsType<SkillCustomPoint>(Assert.Single(_system.getTrack("A")!.getAllEvents()));
        Assert.Equal((0, -4, 1.5f, "é"), (evt.Handle, evt.Index, evt.Param_1, evt.StringParam_1));
        // An encoded float must be refused when read as an int, not reinterpreted as one.
        Assert.Throws<InvalidDataException>(() => ValueConverter.Decode(typeof(int), ValueConverter.Encode(1f)));

        // Integers go out as raw bytes and byte arrays unchanged; other values pass through
        // ValueConverter.Encode first.
        void Write(params object[] values) =>
            Array.ForEach(
                values,
                value =>
                    writer.Write(
                        value switch
                        {
                            int number => BitConverter.GetBytes(number),
                            byte[] bytes => bytes,
                            _ => ValueConverter.Encode(value),
                        }
                    )
            );
    }

    [Theory]
    [InlineData(false, new[] { 0, 15, 30 })]
    [InlineData(true, new[] { 0, 15, 30, 0 })]
    public void ARestartFiresTheRestOfThePassAndALoopGoesOnAtOnce(bool loop, int[] expected)
    {
        var animator = Play(loop);
        Host.Run(0.3f);
        _system.update();
        // The first update fires nothing even though 0.3 seconds have passed; the second catches
        // up. With frame 30 at the end of the 0.5 second clip, that is about frame 18, so 0 and 15
        // are due.
        Assert.Empty(_fired);
        _system.update();
        Assert.Equal([0, 15], _fired);

        animator.Play("A", 0.1f);
        _system.update();

        // Restarting the clip must not lose frame 30 of the pass that was cut short. With loop
        // set, frame 0 of the new pass fires in the same update.
        Assert.Equal(expected, _fired);
    }

    [Fact]
    public void EveryEventFiresOnceUpToTheLastFrame()
    {
        Play(loop: false);
        EachFrame(_ => _system.update());
        // This is three times the clip's length, yet nothing fires twice because the track does
        // not loop.
        Host.Run(1.5f);
        Assert.Equal([0, 15, 30], _fired);
    }

    [Fact]
    public void TheCacheKeepsTheHeroesAndNothingThatIsDamaged()
    {
        // The file stops after its Track line, with no TrackEnd or TimelineEnd, so loading gives
        // null and logs an error naming it.
        AddContent($"{Constants.TIMELINE_PATH}/Cut.txt", "Timeline Data\nVersion:1.0.0\nTrack:A");
        var (hero, wolf) = (TimeLineContainer.GetTimeline("Warrior"), TimeLineContainer.GetTimeline("Wolf"));
        TimeLineContainer.Clear();

        // Clear keeps the Warrior timeline, so the same object comes back, while Wolf is loaded
        // anew.
        Assert.Same(hero, TimeLineContainer.GetTimeline("Warrior"));
        Assert.NotSame(wolf, TimeLineContainer.GetTimeline("Wolf"));
        Assert.Null(TimeLineContainer.GetTimeline("Cut"));
        TakeError("Cut");
    }

    private static string File(string events) => $"Timeline Data|Version:1.0.0|Track:A|{events}|TrackEnd|TimelineEnd";

    private static string Param(string name, string type, string value) =>
        $"|Param:{name}|ValueType:System.{type}|Value:{value}|ParamEnd";

    private bool Read(string lines, Animator? animator = null) =>
        _system.initializeFromText(new StringReader(lines.Replace('|', '\n')), evt => _fired.Add(evt.Frame), animator);

    private Animator Play(bool loop)
    {
        var animator = Markup
            .Parse("<Animator><controller><clips><clip name='A' length='0.5'/></clips></controller></Animator>")
            .Instantiate()
            .GetComponent<Animator>()!;
        // The events are listed as 30, 0, 15 on purpose: the tests expect them in ascending order,
        // so the order in the file must not matter.
        Read(
            File(
                string.Join('|', new[] { 30, 0, 15 }.Select(frame => $"Event:ZV.NextSkillPoint|Frame:{frame}|EventEnd"))
            ),
            animator
        );
        animator.Play("A");
        _system.changedTrack("A", loop, null);
        return animator;
    }
}
