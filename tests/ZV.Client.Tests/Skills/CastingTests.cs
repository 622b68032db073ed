/*
 * Tests the life of a cast skill: whether it may start, when its effects land, whom they reach and
 * when it leaves the caster's list. The constructor supplies the skills, which mostly share one
 * effect default of 10 constant damage, so lost health counts the hits. Some tests drive the skill
 * object directly through update or startEffect, others let the host's clock run. Damage
 * splitting, scripted sequences, stacks and the charge gauge are checked on their own classes.
 */
using ZV.Skill;
using ZV.UI;
using static ZParam3.ZParamData_Ziv;
using static ZV.Skill.Executor;

namespace ZV.Tests;

public sealed class CastingTests : SkillTest
{
    /// <summary>
    /// Rows without AniName_1 cast with no motion, and those with it have one to wait for. Effects
    /// override the defaults only where their shape or chain differs.
    /// </summary>
    public CastingTests() =>
        UseRows(
            """
            Skill:
              - { ID: Jab, Type: ST_Instant, AttackType: AT_NORMAL, Revocable: true, AniName_1: ATTACK1 }
              - { ID: Slam, Type: ST_Instant, Cooltime: 5.0, StackCnt: 2, AniName_1: ATTACK1, Effect_1_1: Ten }
              - { ID: Zap, Type: ST_Instant, Effect_1_1: Ten }
              - { ID: Echo, Type: ST_Instant, AniName_1: ATTACK1, Effect_1_1: Echoing }
              - { ID: Beam, Type: ST_Channeling, ChannelingTime: 1.4, ChannelingInterval: 0.5, AniName_1: ATTACK1, Effect_1_1: Ten }
              - { ID: Draw, Type: ST_Charge, MaxChargeTime: 1.0, AniName_1: ATTACK1 }
              - { ID: Blink, Type: ST_Action }
              - { ID: Sector, Type: ST_Instant, Effect_1_1: SectorHit }
              - { ID: Strip, Type: ST_Instant, Effect_1_1: StripHit }
              - { ID: Ring, Type: ST_Instant, Effect_1_1: RingHit }
              - { ID: Pair, Type: ST_Instant, Effect_1_1: PairHit }
              - { ID: SKILL_Eruption, Type: ST_Instant, AniName_1: ATTACK1, CustomParam_1: 3 }
            SkillEffect:
              - defaults: { ApplyType: SEAT_Enemy, ApplyScope: SEAS_OneTarget, EffectType: SET_DamageHP, EffectParam_1: SDT_Const, EffectParam_2: 10.0 }
              - { ID: Ten }
              - { ID: Echoing, NextEffectID: Ten, NextEffectDelayTime: 1.5 }
              - { ID: SectorHit, ApplyScope: SEAS_CasterPan, ApplyScopeParam_1: 6.0, ApplyScopeParam_2: 60.0, ApplyScopeParam_3: 90.0 }
              - { ID: StripHit, ApplyScope: SEAS_CasterLine, ApplyScopeParam_1: 2.0, ApplyScopeParam_2: 8.0 }
              - { ID: RingHit, ApplyScope: SEAS_CasterDonut, ApplyScopeParam_1: 8.0, ApplyScopeParam_2: 4.5 }
              - { ID: PairHit, ApplyScope: SEAS_CasterCircle, ApplyScopeParam_1: 20.0, ApplyMaxCount: 2 }
            """
        );

    [Fact]
    public void ARunningSkillHoldsOffOthersUntilItsPoints()
    {
        var me = new UnitRef(Hero);
        (CheckResult, CheckResult) Allowed() =>
            (checkValidate(me, PropertyOf("Jab")), checkValidate(me, PropertyOf("Slam")));

        var jab = Cast("Jab");
        Assert.Equal((CheckResult.Skill, CheckResult.Skill), Allowed());
        // After 0.2 s Slam may interrupt Jab, but another Jab has to wait until the combo point is
        // opened.
        Host.Run(0.2f);
        Assert.Equal((CheckResult.Skill, CheckResult.Success), Allowed());
        jab.enableNextSkillCombo();
        Assert.Equal((CheckResult.Success, CheckResult.Success), Allowed());

        var slam = Cast("Slam");
        Assert.Equal((CheckResult.Skill, CheckResult.Skill), Allowed());
        slam.enableNextSkill();
        Assert.Equal((CheckResult.Skill, CheckResult.Success), Allowed());
        // The cooldown sits on the property that was cast, so slam.Property is refused here
        // although PropertyOf("Slam") has just passed. A remaining stack lets it through in spite
        // of the cooldown.
        Assert.Equal(CheckResult.Cooltime, checkValidate(me, slam.Property));
        slam.Property.RemainStackCount = 1;
        Assert.Equal(CheckResult.Success, checkValidate(me, slam.Property));
    }

    [Fact]
    public void AChannelTicksAtOnceAndThenEveryIntervalAndAChargeWaitsToBeReleased()
    {
        var post = Post(0, 2);
        var beam = Cast("Beam", post);
        var damage = Enumerable
            .Range(0, 7)
            .Select(_ =>
            {
                beam.update(0.25f);
                return Lost(post);
            });
        // The first hit comes at once, then one each 0.5 s: totals change at 0.5, 1.0 and 1.5 s.
        // The update that passes the channel's 1.4 s still gives the fourth hit, and the next
        // gives none.
        Assert.Equal([10, 20, 20, 30, 30, 40, 40], damage.ToArray());

        var draw = Cast("Draw");
        Host.Run(2);
        // Casting time stops at MaxChargeTime, 1 s, but the skill stays open after 2 s until
        // finishCharge releases it.
        Assert.Equal((1, false), (draw.getCastingTime(), draw.isFinished()));
        draw.finishCharge();
        Host.Run(0.1f);
        Assert.Empty(Hero.GetSkillList());
    }

    [Fact]
    public void AChainedEffectOutlivesTheMotionAndAShownCastHitsNothing()
    {
        var post = Post(0, 2);
        // With the None mode the cast is shown without its effects, so the loss of 0 below also
        // covers this one.
        Cast("Zap", post, mode: Skill.Object.EffectProcessType.None);
        Cast("Echo", post).startEffect(0, delay: 0.2f);
        Assert.Equal(0, Lost(post));

        Host.Run(1);
        // The first hit lands at 0.2 s and the chained one 1.5 s later, at 1.7 s. In between the
        // hero is already idle, yet the skill must stay listed or the second hit would be lost.
        Assert.Equal((10, UnitState.Type.Idle, 1), (Lost(post), Hero.getStateType(), Hero.GetSkillList().Count));
        Host.Run(1);
        Assert.Equal((20, 0), (Lost(post), Hero.GetSkillList().Count));
    }

    [Fact]
    public void WhatAPieceOfEquipmentSetsOffIsAsStrongAsItsRoll()
    {
        var (post, me) = (Post(0, 2), new UnitRef(Hero));
        var aim = CastingInfo.createForceTarget(me, new UnitRef(post));
        var zap = execute_NonCast(
            me,
            aim,
            SkillNamed("Zap"),
            startCoolTime: false,
            stop_moving: false,
            Skill.Object.EffectProcessType.Self,
            0,
            null
        )!;
        // The roll has to be set before cast() applies the effect; it makes the hit 25 in place of
        // the row's 10.
        zap.SetStochasticSkil(new() { EffectValues = [250_000] });
        zap.cast();
        Assert.Equal(25, Lost(post));
    }

    [Theory]
    [InlineData("Zap")]
    [InlineData("Echo")]
    [InlineData("SKILL_Eruption")]
    public void ACastThatIsCutShortOrHasNoAnimationLeavesTheRunningSkills(string skill)
    {
        // Echo is the telling case: its chained effect is still pending, which would normally keep
        // the skill listed, and finishSkill must drop it all the same.
        Cast(skill, Post(0, 2)).startEffect(0);
        Hero.finishSkill();
        Host.Step(2);
        Assert.Empty(Hero.GetSkillList());
    }

    /// <summary>
    /// The hero stands at the origin and faces forward. Sector misses the post straight ahead and
    /// takes the one at the side. Strip, 8 long, takes the posts 2 and 7 ahead, the latter 0.9 off
    /// the axis. Ring lies between 4.5 and 8, so of the enemies only the one about 7.06 away is in
    /// it; the others stand within its hole.
    /// </summary>
    [Theory]
    [InlineData("Sector", "right")]
    [InlineData("Strip", "near far")]
    [InlineData("Ring", "far")]
    public void AScopeReachesTheEnemiesInItsShape(string skill, string reached)
    {
        (string Name, Unit Unit)[] posts =
        [
            ("near", Post(0, 2)),
            ("far", Post(0.9f, 7)),
            ("right", Post(4, 0)),
            ("behind", Post(0, -3)),
            ("friend", Post(0, 6)),
        ];
        // This post lies inside both Strip and Ring, so its absence from the results shows that
        // faction is checked as well as shape.
        posts[^1].Unit.setFaction(FactionGroupType.FGT_NPC_2);
        Hero.setDirection(Vector3.Forward, true);

        Cast(skill);
        Assert.Equal(reached, string.Join(' ', posts.Where(post => Lost(post.Unit) > 0).Select(post => post.Name)));

        Array.ForEach(posts, post => Tough(post.Unit));
        Cast("Pair");
        // All four enemies are within the radius of 20, but ApplyMaxCount stops at two.
        Assert.Equal(2, posts.Count(post => Lost(post.Unit) > 0));
    }

    [Fact]
    public void AFriendlyCircleReachesACasterWhomMonstersCannotFind()
    {
        // Hiding the hero from enemy searches must not hide him from a friendly effect centred on
        // himself.
        Hero.excludeSearching(UnitExcludeKey.EnemyInSafeZone, removeTargeting: true);
        var me = new UnitRef(Hero);
        var aim = CastingInfo.createForceTarget(me, me);
        var reached = Target.make(
            me,
            aim,
            SkillEffectApplyType.SEAT_Friendly,
            SkillEffectApplyScope.SEAS_CasterCircle,
            max_count: 5,
            [5],
            [],
            0
        );
        Assert.Equal(Hero, reached.getTargetUnit().InWorld());
    }

    /// <summary>
    /// Parts are rounded down and the last takes the rest: 10 over 4 gives 2, 2, 2 and 4. When
    /// there is less damage than parts, each part takes 1 until nothing is left, so 3 over 5 ends
    /// in zeros and not below.
    /// </summary>
    [Theory]
    [InlineData(100, 3, "33 33 34")]
    [InlineData(10, 4, "2 2 2 4")]
    [InlineData(3, 5, "1 1 1 0 0")]
    public void ASplitHitAddsUpWithoutNegativeParts(int damage, int count, string parts)
    {
        TheWorld.ChangeMainSkillPropertyContainer(PropertyContainer.Create(Me.CurrentHeroID, [], [.. new int[8]]));
        var me = new UnitRef(Hero);
        // The number of parts and their spacing are announced first, under the key 7 that addData
        // and check use as well.
        MultipleDamageDisplay.ready(Hero.UnitIdx, 7, 0, count, 0.1f);
        MultipleDamageDisplay.addData(7, 0, 0, me, me, damage, 0, false, false, false);
        Assert.Equal(parts, string.Join(' ', MultipleDamageDisplay.Waiting.Select(part => part.Damage)));

        // Three seconds is far beyond the 0.1 s spacing, so the parts are all shown and the
        // announcement is forgotten too.
        MultipleDamageDisplay.update(3);
        Assert.Empty(MultipleDamageDisplay.Waiting);
        Assert.False(MultipleDamageDisplay.check(Hero.UnitIdx, 7));
    }

    [Fact]
    public void ASequenceMovesItsCasterOnTheClockAndAFaultyEntryIsLeftOut()
    {
        // The first entry's RunningTime of 1.5 is rejected with an error, and the entry after it
        // must still load. Times are in milliseconds. The doubled dollar sign lets single JSON
        // braces stand as text, with doubled ones for the skill id.
        AddContent(
            "GameData/SkillActionData/Post.json",
            $$"""
            [ { "SkillID": 5, "SkillIDText": null, "RunningTime": 1.5 },
              { "SkillID": {{(int)SkillNamed("Blink")}}, "SkillIDText": null, "RunningTime": 1000,
                "Positions": [ { "PositionType": 1, "Count": 1, "PositionID": [1], "Positions": [[2, 3]] },
                  { "PositionType": 3, "Count": 1, "PositionID": [2], "TargetingType": 2, "Center": [0, 0], "Radius": 30 } ],
                "Actions": [ { "Time": 0 },
                  { "ActionType": 1, "Time": 0, "Animation": ["ATTACK1", "false"], "NextAnimation": [] },
                  { "ActionType": 8, "Time": 300, "PositionID": 1, "TimeMS": 0, "RotateToPosition": "1" },
                  { "ActionType": 8, "Time": 1000, "PositionID": 2, "TimeMS": 0 } ] } ]
            """
        );
        var post = Post(5, 5);
        post.getMonsterData().SkillActionFile = "Post";
        // The file name has to be on the monster data before this call, which loads the sequences
        // from it.
        ActionDataContainer.Instance.buildData(post.getMonsterData());
        TakeError("RunningTime");

        Cast("Blink", caster: post);
        Host.Run(0.2f);
        AssertNear(At(5, 5), post.getPosition());
        Host.Run(1);
        // The move at 300 ms adds the offset (2, 3) to the start at (5, 5). The second move falls
        // at 1000 ms, exactly the running time, and must not shift the monster further.
        AssertNear(At(7, 8), post.getPosition());
        Assert.Empty(post.GetSkillList());
    }

    [Fact]
    public void StacksComeBackOneAtATime()
    {
        var (slam, display) = (PropertyOf("Slam"), new StackSkill_PropertyController.DisplayObjects());
        StackSkill_PropertyController.ResetStack(slam, display);
        // The third use finds no stack left and must not push the count below zero, or the
        // recovery below would lag.
        for (var use = 0; use < 3; use++)
            StackSkill_PropertyController.UseStack(slam, display);

        var left = Enumerable
            .Range(0, 5)
            .Select(_ =>
            {
                StackSkill_PropertyController.UpdateStack(slam, 2.5f, display);
                return slam.RemainStackCount;
            });
        // One stack returns per 5 s, so steps of 2.5 s raise the count at the second and fourth,
        // and the fifth stays at the limit of 2.
        Assert.Equal([0, 1, 1, 2, 2], left.ToArray());
    }

    [Fact]
    public void FirstSkillsAndAttacksFillAGaugeAsLongAsTheSlottedSecondarySkillsAsk()
    {
        SkillLearnData.setup(0, true);
        var (first, secondary) = (_ID_Skill.SKILL_Smash, _ID_Skill.SKILL_SubdueBrave);
        // Skills are given with their levels, then the eight slots by skill id. The first four
        // slots are the ones getFirstSkillQuickslotIDList returns, and the secondary skill sits in
        // the fifth.
        var set = PropertyContainer.Create(
            _ID_Hero.H_Warrior,
            [new() { ZParamID = (int)first, Level = 2 }, new() { ZParamID = (int)secondary, Level = 1 }],
            [0, (int)first, 0, 0, (int)secondary, 0, 0, 0]
        );
        // A later normal attack of the chain is found in slot 0, although that slot holds 0 in the
        // list.
        Assert.Equal(QuickslotID._0, set.getQuickslotID(_ID_Skill.SKILL_WarriorNormalAttack_2));
        Assert.Equal([0, first, 0, 0], set.getFirstSkillQuickslotIDList());

        set.ChargingSkill(secondary, 5);
        set.ChargingSkill(first, 5);
        set.ChargingSkill(_ID_Skill.SKILL_WarriorNormalAttack_1, 5);
        // Three calls with 5 give 6 and not 15, so the amounts are not simply summed; who charges
        // matters. A further call stops at the maximum of 8.
        Assert.Equal((6, 8), (set.GetCurrentChargeCount(), set.GetMaxChargeCount()));
        set.ChargingSkill(first, 5);
        Assert.Equal(8, set.GetCurrentChargeCount());
    }
}
