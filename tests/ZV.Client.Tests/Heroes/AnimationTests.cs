/*
 * Checks the animation agent, plus the data that moves a hero during a dodge and the collection of
 * bones on model and weapon. The agent gets an animator with three clips: A and B of half a second
 * and C of two. Its Update is hooked to each frame, so Host.Run plays the clips. Tests call Init
 * themselves, because requests made before it are part of what is checked.
 */
namespace ZV.Tests;

public sealed class AnimationTests : ClientTest
{
    private readonly AnimatorAgent _agent = new();
    private readonly Animator _animator;

    public AnimationTests()
    {
        _animator = Markup
            .Parse(
                """<Animator><controller><clips><clip name="A" length="0.5"/><clip name="B" length="0.5"/><clip name="C" length="2"/></clips></controller></Animator>"""
            )
            .Instantiate()
            .GetComponent<Animator>()!;
        EachFrame(_agent.Update);
    }

    /// <summary>
    /// Before Init a request is merely kept, and a later one replaces it, so C plays and A is
    /// forgotten. The start time 1.7 is cut to 1, which leaves 1 of C's 2 seconds.
    /// </summary>
    [Fact]
    public void TheLastRequestBeforeTheModelIsPlayedFromItsWholeSecond()
    {
        Play("A");
        Play("C", time: 1.7f);
        _agent.Init(_animator);
        _agent.PlayReservedAni();

        Assert.Equal("C", _agent.GetCurrentAniName());
        Assert.Equal(1, _agent.GetRemainAniTime(), 0.01f);
    }

    /// <summary>
    /// A and B take half a second each, then A loops for the remaining 2 seconds. A loop has no
    /// end, so its callback must not run.
    /// </summary>
    [Fact]
    public void QueuedAnimationsFollowOneAnotherAndALoopNeverEnds()
    {
        List<string> log = [];
        _agent.Init(_animator);
        _agent.OnChangedTrack = (name, _) => log.Add(name);
        Play("A", done: () => log.Add("A done"));
        _agent.NextAni("B", false, 1, false, false, null);
        _agent.NextAni("A", true, 1, false, false, () => log.Add("never"));

        Host.Run(3);

        Assert.Equal(["A", "A done", "B", "A"], log);
        // Four rounds of the loop would bring the time near 4 if it were not wrapped. Without a
        // name the question is about the current animation, with one about that clip.
        Assert.True(
            !_agent.IsAnimationFinished()
                && _agent.IsAnimationFinished("B")
                && _animator.CurrentState.NormalizedTime < 1.1f
        );
    }

    /// <summary>
    /// The agent must not clear its callback after calling it, or it would wipe out the one that B
    /// has just set.
    /// </summary>
    [Fact]
    public void ACallbackMayStartTheNextAnimationWithOneOfItsOwn()
    {
        var ended = false;
        _agent.Init(_animator);
        Play("A", done: () => Play("B", done: () => ended = true));
        Host.Run(1.5f);
        Assert.True(ended);
    }

    [Fact]
    public void SpeedsMultiplyAndARepeatChangesNothing()
    {
        _agent.Init(_animator);
        Play("A", speed: 2);
        // A is already playing, so this call and its speed of 9 are ignored. The speed stays 2,
        // and 2 × 0.5 gives 1; later 3 × 0.5 gives 1.5.
        Play("A", speed: 9);
        _agent.SetGlobalAniSpeed(0.5f);
        Assert.Equal(1, _animator.Speed);

        _agent.SetAniSpeed(3);
        Assert.Equal(1.5f, _animator.Speed);
    }

    /// <summary>
    /// A step of 9 goes beyond the clip's end, yet the hero moves 5 in total. Once finished,
    /// further steps add nothing, and an unknown name gives null.
    /// </summary>
    [Fact]
    public void ADodgeCarriesItsHeroForwardAndNoFurtherThanItsClip()
    {
        AniMoveDataHolder._createSingleton(Constants.ANIMOVE_DATA_PATH, nameof(AniMoveDataHolder));
        var dodge = AniMoveDataHolder.Instance.get("Assassin_B_RUN_DODGE")!;

        Assert.True(dodge.CalcRelative(0, 9, Vector3.Right).IsNear(new(5, 0, 0), 0.01f));
        Assert.True(dodge.isFinished());
        Assert.Equal(Vector3.Zero, dodge.CalcRelative(9, 1, Vector3.Right));
        Assert.Null(AniMoveDataHolder.Instance.get("Nobody"));
    }

    /// <summary>
    /// The weapon goes into the right hand, so its Tip is lent and its left-hand Hilt is not. Grip
    /// exists on the model already, and the model's bone wins. Removing the weapon takes Tip away
    /// and must leave Grip in place.
    /// </summary>
    [Fact]
    public void AWeaponLendsItsBonesToItsHandWithoutTakingTheWearersAway()
    {
        var model = Markup.Parse("""<DummyBoneCollection><Node name="Grip"/></DummyBoneCollection>""").Instantiate();
        var weapon = Markup
            .Parse(
                """<Node><DummyWeaponBone name="Tip" weaponBoneType="Right"/><DummyWeaponBone name="Hilt" weaponBoneType="Left"/><DummyWeaponBone name="Grip" weaponBoneType="Right"/></Node>"""
            )
            .Instantiate();
        var bones = model.GetComponent<DummyBoneCollection>()!;
        bones.collect(model);

        bones.collectWeapon(weapon, Hero.WeaponHandType.Right);
        Assert.Equal([weapon, null, model], Owners());

        bones.removeBone(weapon);
        Assert.Equal([null, null, model], Owners());

        // Names the root object that each bone belongs to, or null where the name is unknown.
        IEnumerable<SceneObject?> Owners() =>
            ((string[])["Tip", "Hilt", "Grip"]).Select(name => bones.getBone(name)?.Transform.Root.SceneObject);
    }

    private void Play(string name, float speed = 1, float time = 0, Action? done = null) =>
        _agent.PlayAni(name, false, false, speed, false, false, time, done);
}
