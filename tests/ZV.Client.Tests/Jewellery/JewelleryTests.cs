/*
 * Checks the rules for enchanting jewels, their sockets and the jewel box. JewelEnchantRules is
 * tested as plain logic on jewels built by Jewel, which never enter the bag. The socket and box
 * tests go through the Jewellery logic instead and read the hero's stats, where a jewel counts
 * only while its gear is worn or its box is switched on.
 */
using Shared;
using Jewellery = ZV.Logic.Jewellery;

namespace ZV.Tests;

/// <summary>In the sample game a jewel may break from level 5, takes no correction from 8 and ends at 10.</summary>
public sealed class JewelleryTests : ItemTest
{
    private const string SmallRuby = "Jewellery_Quadrangle_01";
    private const string Ruby = "Jewellery_Quadrangle_02";
    private const string Emerald = "Jewellery_Circle_02";
    private const string Dust = "Jewellery_Abrasive";

    /// <summary>
    /// From level 2 or 3 each attempt is priced a level higher than the last, even where the level
    /// shown stops at 5: from 3, the gold is 4000 + 5000 + 6000. From 4 or 6 all attempts pay for
    /// the same next level, and the result is one level up.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 5, 3000 + 4000 + 5000)]
    [InlineData(3, 3, 5, 4000 + 5000 + 6000)]
    [InlineData(4, 3, 5, 3 * 5000)]
    [InlineData(6, 4, 7, 4 * 7000)]
    public void SafeAttemptsEachBuyALevelAndRiskyOnesShareAStep(int level, int materials, int after, int gold)
    {
        JewelEnchantRules rules = new(Jewel(Ruby, level), false, materials, 0);

        Assert.Equal((after, gold), (rules.LevelAfter, rules.GoldFor(materials)));
    }

    /// <summary>
    /// A brokenAt of -1 offers a whole jewel. The rows come in pairs around a limit: dust needs one
    /// material first, or eight when the enchant is confirmed, and an emerald is refused for a ruby
    /// unless it is broken at the ruby's own level.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 0, 0, Ruby, -1, null)]
    [InlineData(false, 2, 0, 0, Emerald, -1, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_02)]
    [InlineData(false, 6, 0, 0, Dust, -1, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_08)]
    [InlineData(false, 2, 1, 0, Dust, -1, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_03)]
    [InlineData(false, 6, 1, 0, Dust, -1, null)]
    [InlineData(false, 8, 1, 0, Dust, -1, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_09)]
    [InlineData(false, 6, 2, 1, Emerald, 6, null)]
    [InlineData(false, 6, 2, 1, Emerald, 5, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_05)]
    [InlineData(false, 2, 5, 0, Ruby, -1, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_10)]
    [InlineData(true, 2, 7, 0, Dust, -1, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_08)]
    [InlineData(true, 2, 8, 1, Dust, -1, null)]
    [InlineData(true, 2, 8, 2, Dust, -1, T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_10)]
    [InlineData(true, 2, 8, 0, Ruby, 6, T_MB_MESSAGE_BREAK_JEWELLERY_WARNING_DESC_01)]
    public void AJewelIsTakenOrRefusedWithItsReason(
        bool confirmed,
        int level,
        int materials,
        int corrections,
        string offered,
        int brokenAt,
        _ID_TextTable? refusal
    )
    {
        JewelEnchantRules rules = new(Jewel(Ruby, level), confirmed, materials, corrections);
        var jewel = Jewel(offered, Math.Max(0, brokenAt), brokenAt >= 0);

        Assert.Equal(refusal is null, rules.Accepts(jewel));
        // RefusalOf is asked only after Accepts has said no, so its result for an accepted jewel
        // is not fixed here.
        Assert.Equal(refusal, rules.Accepts(jewel) ? null : rules.RefusalOf(jewel));
    }

    [Fact]
    public void OnlyGearThatTheJewellerListsHasSockets() =>
        Assert.DoesNotContain(
            Design.GetAllData_Item().Values,
            row => row.Grade < Sockets.MinGrade && Sockets.CountOf(row) > 0
        );

    [Fact]
    public void AJewelComesFromTheSmallestLikeStackAndCountsForTheWearer()
    {
        var helm = Wear("Equip_Warrior_set01_head01");
        var (large, small) = (Own(SmallRuby, 5), Own(SmallRuby, 2));
        Own(SmallRuby, 1, level: 1);
        Own(SmallRuby).SetLock(true);
        // The request names the stack of 5, but the stack of 2 is sent. The two single jewels are
        // smaller still and are passed over, one for its level and one for its lock.
        Jewellery.ReqJewelInsertSocket(helm.Idx, 1, large.Idx, null);
        Assert.Equal(small.Idx, Sent[^1].Arguments[2]);

        Answer(
            "ReqJewelInsertSocket",
            Error_Jewel.SUCCESS,
            ListOf(Changed(helm, record => record.JewelLinkList = [new() { Socket = 1, ItemIdx = small.Idx }]))
        );
        Assert.Equal((3, 8), (Stat(STAT_AttackAdd), Stat(STAT_DefenceAdd)));
        Assert.Same(helm, Jewellery.GetSocketOwner(small));

        Jewellery.ReqConfirmedEnchantJewel(small.Idx, [large.Idx], [], null);
        Answer(
            "ReqConfirmedEnchantJewel",
            Error_Jewel.SUCCESS,
            ListOf(Changed(small, record => record.EnchantLevel = 5)),
            ListOf<CostData>()
        );
        // The jewel is enchanted while it sits in the worn helm, so the wearer's stats must follow
        // without the helm being put on again.
        Assert.True(Stat(STAT_AttackAdd) > 3);
        Logic.Items._receiveUnEquipItem([Changed(helm, record => record.IsEquipped = false)]);
        Assert.Equal((0, 0), (Stat(STAT_AttackAdd), Stat(STAT_DefenceAdd)));
    }

    [Fact]
    public void AJewelEnchantReportsItsSuccessesAndABreak()
    {
        var jewel = Own(SmallRuby, level: 5);
        // Both level 6 records could pass for the result; the broken one must be returned.
        var broken = Record(SmallRuby, level: 6, breaks: 1);
        var outcome = Jewellery._GetEnchatData(
            [0, 9, 10],
            [.. Left(jewel, 0), Record(SmallRuby, level: 6), broken],
            jewel.Idx,
            0,
            0,
            []
        );
        Assert.Equal(
            (5, 6, true, broken),
            (outcome.EnchantLvBefore, outcome.EnchantLvAfter, outcome.IsBroken, outcome.ResultItemData)
        );
        Assert.Equal((false, true), (Jewellery.HasBigFailProb(4), Jewellery.HasBigFailProb(5)));
    }

    /// <summary>
    /// The correction is rounded to a whole percent, halves to the even one, before it is applied
    /// to the jewels' sum of 150. 10550 gives 106% and 159, 10450 gives 104% and 156, and 12345
    /// gives 123%, where 184.5 becomes 184.
    /// </summary>
    [Theory]
    [InlineData(10000, 150)]
    [InlineData(10550, 159)]
    [InlineData(10450, 156)]
    [InlineData(12345, 184)]
    public void BoxedJewelsCountByWholePercents(int correction, int health)
    {
        Jewellery.SetJewelleryBoxEquipData([
            .. Enumerable
                .Range(0, 2)
                .Select(_ => new JewellerySlotData { jewelleryItemData = Record("Jewellery_Circle_03") }),
        ]);
        Jewellery.ChangeStat(true, correction);
        Assert.Equal(health, Stat(STAT_MaxHPAdd));
        // Switching off passes the same correction as switching on, so that exactly what was added
        // is taken away.
        Jewellery.ChangeStat(false, correction);
        Assert.Equal(0, Stat(STAT_MaxHPAdd));
    }

    /// <summary>
    /// The correction counts 10,000 as the whole, so a product below that would come to less than
    /// one point.
    /// </summary>
    [Fact]
    public void TheLeastJewelAloneIsFeltInTheBox() =>
        Assert.All(
            Design.GetAllData_JewelleryStat().Values,
            row => Assert.True(row.Option_Values[0] * Jewellery.GetBoxCorrectionValue() >= 10_000)
        );

    private Item Jewel(string name, int level, bool broken = false) =>
        new(
            new()
            {
                ZParamID = Id(name),
                EnchantLevel = (short)level,
                BreakCount = (byte)(broken ? 1 : 0),
            }
        );
}
