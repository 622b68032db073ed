/*
 * Drives WorldSync, combat and targeting directly and checks what comes out of them. Outgoing and
 * incoming synchronizer traffic is recorded on a Tape, which stands in for a unit's synchronizer
 * and keeps the kind of each message in order. The hero's tape is attached in the constructor,
 * whereas other units get theirs inside a test, after they are spawned. The targeting tests use no
 * tape and read the hero's main target or the portrait slots instead.
 */
using Shared;
using ZV.Logic;
using static ZParam3.ZParamData_Ziv;
using DataType = ZV.Network.Synchronizer.DataType;

namespace ZV.Tests;

public sealed class SyncAndCombatTests : ModeTest
{
    private readonly Tape _sent = new();

    /// <summary>
    /// The test framework makes a new instance for each test, so every test starts with an empty
    /// tape.
    /// </summary>
    public SyncAndCombatTests() => Hero.setSynchronizer(_sent);

    [Fact]
    public void AMovedHeroReportsOnceAndThenStops()
    {
        WorldSync.sendPrepare();
        // This update comes before the move and reports nothing, as the hero has not left its
        // place.
        WorldSync.update(1);
        PutHero(3, 0);
        WorldSync.update(0.15f);
        // The first update after the move is still silent. The five that follow, 0.75 seconds
        // together, bring one move and one stop, not a move for each frame.
        Assert.Equal([DataType.Hero_Prepare], _sent);

        for (var frame = 0; frame < 5; frame++)
            WorldSync.update(0.15f);
        Assert.Equal([DataType.Hero_Prepare, DataType.Hero_Move, DataType.Hero_MoveStop], _sent);

        TheWorld.StopPlaying();
        WorldSync.sendJumpStart();
        // Once play has stopped, a jump adds nothing to the three messages.
        Assert.Equal(3, _sent.Count);
    }

    /// <summary>
    /// An animation index of 0 and an x of 0 are both left out of the message. Having either one or
    /// both picks one of the three longer forms.
    /// </summary>
    [Theory]
    [InlineData(0, 0, DataType.Skill_Start_Simple)]
    [InlineData(0, 2, DataType.Skill_Start_AniIndex)]
    [InlineData(1, 0, DataType.Skill_Start_Direction)]
    [InlineData(1, 1, DataType.Skill_Start_AniIndex_Direction)]
    public void ASkillStartTakesItsShortestForm(float x, int animation, DataType form)
    {
        WorldSync.sendHeroSkillStart(null, SkillNamed("Dummy_Roar"), animation, Vector3.Zero, At(x, 0));
        Assert.Equal([form], _sent);
    }

    [Fact]
    public void AHitListLeavesOutTargetsThatAreGone()
    {
        WorldSync.requestHeroSkillDamage(1, new(Hero), 0, 0, 0, true, [], Vector3.Zero);
        WorldSync.requestHeroSkillDamage(
            1,
            new(Hero),
            0,
            0,
            0,
            true,
            [UnitRef.Null, new(Post(2, 2, "Dummy_Meek"))],
            Vector3.Zero
        );
        // The two calls yield a single entry: the empty list sends nothing, and the null reference
        // is dropped from the second list, which leaves one target of two.
        Assert.Equal(["hits 1"], Sent);
    }

    /// <summary>
    /// The lock needs both conditions, all stacks used and time remaining: 1 of 2 stays free, and
    /// so does 1 of 1 with 0 left.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 4000, true)]
    [InlineData(1, 2, 4000, false)]
    [InlineData(2, 2, 4000, true)]
    [InlineData(1, 1, 0, false)]
    public void TheServerLocksASkillOnlyWhenItsStacksAreSpent(int used, int most, int remaining, bool locked)
    {
        var skill = TheWorld.getSkillPropertyContainer()!.UpdateSkillProperty(SkillNamed("Dummy_Roar"), 1)!;
        WorldSync.receivedHeroSkillCoolTime(0, skill.ID, used, most, remaining);
        // The server counts in milliseconds, so 4000 becomes 4 seconds.
        Assert.Equal((remaining / 1000f, locked), (skill.getRemainCooltime(), skill.IsServerLock));

        // A refused start lifts the lock, whatever the cooldown said.
        WorldSync.Receive_HeroSkillStart_Failed(skill.ID, FAILED_Skill.FAILED_SKILL_ZONE);
        Assert.False(skill.IsServerLock);
    }

    [Fact]
    public void AMonsterIsPutInTheStateThatItsRecordNeeds()
    {
        var monster = WorldSync
            .spawnedMonster(
                new()
                {
                    ZParamID = Id("Dummy_Melee"),
                    UnitIdx = 500,
                    Position = new(4, 99, 4),
                    FactionGroupType = (byte)FactionGroupType.FGT_MOB_1,
                },
                false
            )
            .get();
        // The height of 99 in the record must not survive in the monster's position.
        AssertNear(At(4, 4), monster.getPosition());
        var received = new Tape();
        monster.setSynchronizer(received);

        WorldSync.receivedMonsterStateChanged(500, UnitAIState.Corpse);
        // No unit with index 12345 is made here, so this message must not reach the monster's
        // synchronizer, while those before and after it do.
        WorldSync.receivedMonsterTargetChanged(500, 12345);
        WorldSync.receivedMonsterEscapePosition(500, At(8, 8), 1000);
        Assert.Equal([DataType.Monster_StateChanged, DataType.Monster_EscapePoint], received);
    }

    [Fact]
    public void AHeroHiddenByATeleportCastsWhenItIsSeenAgain()
    {
        var (other, received) = (SpawnHero(At(3, 3)), new Tape());
        other.setSynchronizer(received);
        foreach (var key in new[] { UnitVisibleKey.Event_Action, UnitVisibleKey.SpecialMove_Teleport })
        {
            other.hide(key);
            Host.Step();
            WorldSync.receivedHeroSkillStartData(other.getHandle(), DataType.Skill_Start_Simple, key);
            // In the second round this also proves that the cast made under Event_Action was
            // dropped, even after the hero was shown again. The single message at the end
            // therefore belongs to the teleport.
            Assert.Empty(received);
            other.show(key);
            Host.Step();
        }
        Assert.Single(received);
    }

    [Fact]
    public void AHitGivesTheHeroATargetAndTheLastOneAName()
    {
        var foe = Post(2, 0, "Dummy_Meek");
        foe.Name = "Gnasher";
        Hit(evaded: true);
        // An evaded hit does not make its source the hero's target.
        Assert.False(Ref.check(Hero.getMainTargetUnit()));
        Hit(evaded: false);
        Assert.Equal((foe, ""), (Hero.getMainTargetUnit().get(), Combat.WhoKilledMe));

        // The name is taken only from a hit that finds the hero without health. Before this the
        // same hit left it empty.
        Hero.setHP(0);
        Hit(evaded: false);
        Assert.Equal("Gnasher", Combat.WhoKilledMe);

        void Hit(bool evaded) =>
            Combat.occurDamage(new(foe), new(Hero), new(10, BoneEffectStrength.BES_Low) { IsEvaded = evaded });
    }

    [Fact]
    public void ATappedTargetIsPinnedUntilItIsClearedOrOutOfReach()
    {
        var (near, far) = (
            new UnitRef(Post(2, 0, "Dummy_Meek")),
            new UnitRef(Post(-Config.TargetKeepDist - 1, 0, "Dummy_Meek"))
        );
        Targeting.SetTouchTarget(new(Hero), near);
        Targeting.SetMenualTarget(new(Hero), far);
        // The tapped target holds against the manual one that was set after it.
        Assert.Same(near.get(), Hero.getMainTargetUnit().get());

        Targeting.SetOption_Game_TouchTarget(GameOptionType.Option_Game_ClearTargetByScreen, 0);
        Targeting.SetTouchTarget_Null(new(Hero), force: false, 0.3f);
        // With this option at 0, clearing without force has no effect, so no delay starts. With
        // force it does.
        Assert.False(Targeting.IsTargetNullDelay());
        Targeting.SetTouchTarget_Null(new(Hero), force: true, 0.3f);
        Assert.True(Targeting.IsTargetNullDelay());

        Targeting.SetMenualTarget(new(Hero), far);
        Targeting.CheckTargetNullByDistance(Hero, far);
        Assert.False(Ref.check(Hero.getMainTargetUnit()));
    }

    [Fact]
    public void ThePortraitsAreTheNearestEnemiesAndTheTarget()
    {
        var enemies = new float[] { -9, -3, -40, -6, -12 }
            .Select(x => SpawnHero(At(x, 0)))
            .ToList();
        enemies.ForEach(enemy => enemy.setFaction(FactionGroupType.FGT_PC_2));
        TargetAutoDisplay.Init();
        // Three slots, nearest first: -12 and -40 are left out.
        Assert.Equal([-3, -6, -9], Shown());

        TargetAutoDisplay.OnTargetChanged(new(enemies[2]));
        // The target at -40 takes the last slot from -9 although it is the farthest. When it
        // becomes a corpse, -9 returns and the target index falls to 0.
        Assert.Equal([-3, -6, -40], Shown());
        Assert.Equal(enemies[2].UnitIdx, TargetAutoDisplay.GetTargetHeroIdx());

        enemies[2].makeCorpse();
        Assert.Equal([-3, -6, -9], Shown());
        Assert.Equal(0, TargetAutoDisplay.GetTargetHeroIdx());

        static int[] Shown()
        {
            // Passing the whole display time makes the slots refresh on this very call.
            TargetAutoDisplay.Update(Config.TargetAutoDisplayTime);
            return [.. TargetAutoDisplay.Slots.Select(slot => (int)MathF.Round(slot.Hero.get().getPosition().X))];
        }
    }

    /// <summary>
    /// Sends and receipts land on the same list and the arguments are dropped, so a tape shows
    /// kinds and order but not the direction.
    /// </summary>
    private sealed class Tape : List<DataType>, Network.Synchronizer.Object
    {
        public void send(DataType data_type, params object?[] args) => Add(data_type);

        public void receive(DataType data_type, params object?[] args) => Add(data_type);

        public void update(float elapsed_time) { }

        public void dead() { }

        public void clear() { }
    }
}
