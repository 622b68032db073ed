/*
 * Puts heroes and a monster into states through setState and observes the result as clip names,
 * callback counts or the state type reported afterwards. Host runs the frames in between, since
 * clips, emotes and research finish over time. Some states take a data object that carries their
 * clip, limits and callback.
 */
using State = ZV.UnitState.Type;

namespace ZV.Tests;

public sealed class UnitStateTests : UnitTest
{
    [Theory]
    [InlineData(State.Move, false, "N_IDLE")]
    [InlineData(State.Move, true, "N_CHANGE B_IDLE")]
    [InlineData(State.Jump, false, "N_JUMP_end N_IDLE")]
    [InlineData(State.Jump, true, "N_JUMP_end N_CHANGE B_IDLE")]
    public void AHeroComesToRestThroughTheStanceItSetOffIn(State from, bool provoked, string expected)
    {
        var hero = SpawnHero(At(0, 0));
        hero.setState(from);
        // The stance changes after the first state has begun, so a jump begun in peace still lands
        // with N_JUMP_end and only then passes through N_CHANGE to B_IDLE.
        if (provoked)
            hero.setBattleStance(BattleStance.Battle);
        hero.setState(State.Idle);

        List<string> played = [];
        EachFrame(_ => played.Add(hero.getCurrentAniName()));
        Host.Run(2);
        // Distinct keeps the first sighting of each clip, which turns per-frame samples into the
        // order of play; a return to an earlier clip would not show.
        Assert.Equal(expected, string.Join(' ', played.Distinct()));
    }

    [Fact]
    public void AHeroDoesNotFlinchWhileItChangesStance()
    {
        var hero = SpawnHero(At(0, 0));
        hero.beHit(critical: false);
        // The first hit starts the stance change and its clip wins over the flinch. A second later
        // the change is over, and the next hit plays B_HIT and resets the stance timer.
        Assert.Equal("N_CHANGE", hero.getCurrentAniName());
        Host.Run(1);
        hero.beHit(critical: false);
        Assert.Equal(("B_HIT", 0), (hero.getCurrentAniName(), hero.getBattleStanceTimer()));
        Host.Run(1);
        Assert.Equal("B_IDLE", hero.getCurrentAniName());
    }

    [Theory]
    [InlineData(State.Idle, 1)]
    [InlineData(State.Jump, 0)]
    public void AnEmotePlaysToItsEndUnlessItFollowsAJump(State from, int ends)
    {
        var (hero, ended) = (SpawnHero(At(0, 0)), 0);
        hero.setState(from);
        hero.setState(
            State.Emotion,
            false,
            new UnitStateData_Emotion { EmotionAniName = "SEARCH", EmotionEndCallback = () => ended++ }
        );
        Host.Run(1);
        Assert.Equal(ends, ended);
    }

    [Theory]
    [InlineData(true, 3f, 0, "True")]
    [InlineData(true, 1f, 0, "False")]
    [InlineData(true, 3f, 7, "False")]
    [InlineData(false, 3f, 0, "")]
    public void OnlyThePlayersResearchIsReportedAndOnlyOnce(bool mine, float seconds, int cancelled, string expected)
    {
        var hero = SpawnHero(At(0, 0));
        World._createSingleton();
        // Discards the errors recorded up to here, including those from creating the world.
        TakeErrors();
        World.Instance._main_hero = mine ? new HeroRef(hero) : HeroRef.Null;

        List<bool> results = [];
        hero.setState(
            State.Research,
            true,
            new UnitStateData_Research
            {
                AnimationName = "SEARCH",
                LimitTime = 2.5f,
                GimmickIdx = 7,
                ResultCallback = results.Add,
            }
        );
        // Only an index equal to GimmickIdx cancels: 7 does, 0 is ignored.
        hero.getCurrentState().message(UnitState.Message.ResearchCancel, cancelled);
        Host.Run(seconds);
        // Leaving before the 2.5 seconds are up reports False. After a result has been given,
        // leaving must not report again.
        hero.setState(State.Idle);
        Assert.Equal(expected, string.Join(' ', results));
    }

    [Fact]
    public void AMonsterIgnoresStatesItLacksAndAnActorPassesForFlying()
    {
        var monster = SpawnMonster("Dummy_Meek", At(0, 0));
        // The monster has no Jump state, so the request leaves it in Spawn.
        monster.setState(State.Jump);
        Assert.Equal(State.Spawn, monster.getStateType());
        monster.setState(State.CutScene);
        Assert.Equal(State.Flying, monster.getStateType());
    }
}
