/*
 * Tests buffs from their casting to their end. The constructor sets up chains of rows, skill to
 * effect to buff, and a monster two units in front of the origin. xUnit builds the class anew for
 * each test, so buffs and resistances do not carry over. Tests cast a skill by name, let the
 * host's clock run and then read position, lost health or the buff itself.
 */
namespace ZV.Tests;

public sealed class BuffTests : SkillTest
{
    private readonly Monster _post;

    public BuffTests()
    {
        // For buff effects EffectParam_1 names the buff and EffectParam_2 its seconds. Parameters
        // 4 and 5 depend on the buff: distance and travel time for Shove and Tug, stat and amount
        // for Doom. The later defaults line turns the rows below it into constant damage.
        UseRows(
            """
            Skill:
              - defaults: { Type: ST_Instant }
              - columns: [ID, Effect_1_1]
              - [Daze, ApplyDaze]
              - [Shove, ApplyShove]
              - [Tug, ApplyTug]
              - [Rot, ApplyRot]
              - [Doom, ApplyDoom]
              - [Ward, ApplyWard]
              - [Leech, LeechHit]
              - [Flash, ApplyFlash]
            Buff:
              - { ID: Dazed, Feature_1: BF_Stun }
              - { ID: Flashing, LoopFX_1: FX_Slash }
              - { ID: Shoved, Feature_1: BF_Knockback }
              - { ID: Tugged, Feature_1: BF_Pull }
              - { ID: Rotting, MaxStack: 2, Interval: 1.0, IntervalEffect_1: Tick }
              - { ID: Doomed, BuffCase: BC_STAT_Increase, EndEffect_1: Finish }
              - { ID: Warded, BuffCase: BC_Toggle, Feature_1: BF_DamageImmune, Feature_2: BF_MezImmune }
            SkillEffect:
              - defaults: { ApplyType: SEAT_Enemy, ApplyScope: SEAS_Owner, EffectType: SET_ActivateBuff }
              - columns: [ID, EffectParam_1, EffectParam_2, EffectParam_4, EffectParam_5]
              - [ApplyDaze, Dazed, 4.0]
              - [ApplyShove, Shoved, 2.0, 3.0, 0.5]
              - [ApplyTug, Tugged, 2.0, 1.0, 0.5]
              - [ApplyRot, Rotting, 2.5]
              - [ApplyDoom, Doomed, 1.0, STAT_DefenceAdd, 500]
              - [ApplyWard, Warded]
              - [ApplyFlash, Flashing, 30.0]
              - defaults: { ApplyType: SEAT_Enemy, ApplyScope: SEAS_Owner, EffectType: SET_DamageHP, EffectParam_1: SDT_Const }
              - { ID: Tick, EffectParam_2: 10.0 }
              - { ID: Finish, EffectParam_2: 100000.0 }
              - { ID: LeechHit, EffectParam_2: 100.0, EffectParam_4: STAT_DrainBloodRateAdd, EffectParam_5: 50%, AmplifierBuffID: Rotting, AmplifierDamageType: SDT_Const, AmplifierValue: 7.0, AdditionBuff_ConditionID: Rotting, AdditionBuff_ApplyID: Dazed }
            """
        );
        _post = Post(0, 2);
    }

    [Fact]
    public void AnEndingBuffLeavesAloneTheEffectThatTookOverItsHelper()
    {
        FXContainer._createSingleton(FXContainer.Folder, nameof(FXContainer));
        var effects = FXContainer.Instance;
        Cast("Flash", _post);
        var helper = Assert.Single(effects.getFXUsingHelpers());
        Host.Run(2);
        // The buff lasts 30 s, but its helper can be given back sooner. Taking effects until that
        // same helper is in use again leaves the buff pointing at something another effect now
        // owns.
        while (helper.isDestroyed())
            Assert.NotNull(effects.getFX("FX_Buff_Power", eFxLodLevel.High, true));
        Host.Step();

        // Ending the buff must not destroy the helper on behalf of its new owner.
        _post.finishAllBuff();
        Host.Run(5);
        Assert.False(helper.isDestroyed());
    }

    [Fact]
    public void AMonsterThatIsMadeUnshakableResistsStuns()
    {
        Monsters._executeMezImmune(new(_post));
        Cast("Daze", _post);
        Assert.Null(BuffOn(_post, "Dazed"));
    }

    [Fact]
    public void TheDamageMeterCountsHitsWhileItIsOn()
    {
        DamageMeterInfo._createSingleton();
        var meter = DamageMeterInfo.Instance;
        Cast("Leech", _post);
        // The first hit falls while the meter is off and must leave no entry.
        Assert.Empty(meter.defenderInfos);

        meter.IsEnable = true;
        // Health is restored so that Lost covers the second hit alone, the one the meter records.
        _post.resetHP();
        Cast("Leech", _post);
        Assert.Equal(Lost(_post), meter.defenderInfos[_post.UnitIdx].attackerInfos[Hero.UnitIdx].totalDamage);
    }

    [Fact]
    public void CrowdControlHalvesTwiceIsResistedAndRecovers()
    {
        float? Daze()
        {
            // Clearing the old buff first makes the remaining time that of the new stun. The
            // resistance is not cleared with it.
            _post.finishAllBuff();
            Cast("Daze", _post);
            return BuffOn(_post, "Dazed")?.GetRemainTime();
        }

        // The stun falls from 4 s to 2 and 1, and the fourth cast leaves no buff. After 25.1 s the
        // full 4 s are back.
        Assert.Equal([4, 2, 1, null], [Daze(), Daze(), Daze(), Daze()]);
        Host.Run(25.1f);
        Assert.Equal(4, Daze());

        // The stun just applied is still running, and a push that works on a fresh monster leaves
        // no buff here.
        Cast("Shove", _post);
        Assert.Null(BuffOn(_post, "Shoved"));
    }

    [Fact]
    public void AKnockbackPushesAwayFromTheCaster()
    {
        Cast("Shove", _post);
        Host.Run(0.25f);
        // The push covers 3 units in 0.5 s, so halfway through the monster has gone from 2 to 3.5;
        // it ends at 5.
        AssertNear(At(0, 3.5f), _post.getPosition(), 0.25f);
        Host.Run(2);
        AssertNear(At(0, 5), _post.getPosition());
        Assert.Empty(_post.getBuffManager().getAllBuff());
    }

    [Fact]
    public void APullWithoutAPlaceOfItsOwnDrawsTowardTheCaster()
    {
        // With the hero 3 units to the side, a pull of 1 unit brings the monster from x = 0 to x =
        // 1.
        PutHero(3, 2);
        Cast("Tug", _post);
        Host.Run(1);
        AssertNear(At(1, 2), _post.getPosition());
    }

    [Fact]
    public void TicksGrowWithTheStackAndAToggledWardStopsThem()
    {
        for (var i = 0; i < 3; i++)
            Cast("Rot", _post);
        Host.Run(1.5f);
        // Three casts stop at MaxStack 2, so the tick at 1 s deals 2 × 10 and not 30.
        Assert.Equal(20, Lost(_post));

        Cast("Ward", _post);
        Cast("Daze", _post);
        // The buff lasts 2.5 s, so its tick at 2 s falls in this stretch and is stopped by the
        // ward, which also keeps the stun off.
        Host.Run(1.5f);
        Assert.Equal((20, null), (Lost(_post), BuffOn(_post, "Dazed")));
        // Casting a toggled buff again takes it away.
        Cast("Ward", _post);
        Assert.Null(BuffOn(_post, "Warded"));
    }

    [Fact]
    public void AnEndEffectThatKillsItsOwnerRevertsTheStatOnce()
    {
        var defence = _post.getDefence();
        Cast("Doom", _post);
        Assert.Equal(defence + 500, _post.getDefence());

        Host.Run(1.1f);
        // The end effect kills the monster while the buff is being removed. Taking the 500 off
        // twice would leave defence below its starting value.
        Assert.Equal((true, defence), (_post.isCorpse(), _post.getDefence()));
    }

    [Fact]
    public void AHitDrainsAndIsAmplifiedOnAMarkedTarget()
    {
        Tough(Hero).decreaseHP(1000);
        Cast("Rot", _post);
        Cast("Leech", _post);

        // The mark adds 7 to the constant 100. The drain returns half of the 100, not of 107, so
        // the hero's loss goes from 1000 to 950.
        Assert.Equal((107, 950), (Lost(_post), Lost(Hero)));
        Assert.NotNull(BuffOn(_post, "Dazed"));
    }

    [Fact]
    public void TheServersListReplacesTheHerosBuffsAndTheirTicksAreLeftToIt()
    {
        Shared.BuffData Record(string buff, int ms, byte stack) =>
            new()
            {
                BuffZParamID = Id(buff),
                SkillEffectZParamID = Id("ApplyRot"),
                LeftTime = ms,
                StackCount = stack,
                CasterObjIdx = _post.getHandle(),
            };
        Tough(Hero);
        Buff.Manager.AddBuff(new(Hero), Record("Rotting", 9000, 1));
        Buff.Manager.AddBuff(new(Hero), Record("Warded", 9000, 1));

        // The list is taken as the whole truth: Rotting takes the new time and stack, Warded is
        // missing from it and goes, and Doomed is added. LeftTime is in milliseconds, so 2500
        // reads as 2.5 s.
        Hero.getBuffManager().ReconnectionBuffSync([Record("Rotting", 2500, 2), Record("Doomed", 5000, 1)]);

        Assert.Equal((2.5f, 2), (BuffOn(Hero, "Rotting")!.GetRemainTime(), BuffOn(Hero, "Rotting")!.Stack));
        Assert.Equal((false, true), (BuffOn(Hero, "Warded") is not null, BuffOn(Hero, "Doomed") is not null));
        // Six seconds outlast both buffs. Neither the ticks nor Doomed's heavy end effect may hurt
        // the hero locally, and the ward is no longer there to absorb them.
        Host.Run(6);
        Assert.Equal(0, Lost(Hero));
    }
}
