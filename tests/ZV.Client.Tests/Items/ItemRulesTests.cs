/*
 * Checks the rules that turn an item's record and its design rows into stat lines, set bonuses,
 * battle power, a description and an expiry. The rows passed to the base constructor supply an
 * option worth 10 to 20 and two weapons with round numbers, so most sums can be followed by hand.
 * Most tests call ItemHelper directly, while the expiry test lets the bag run through frames.
 */
using Shared;

namespace ZV.Tests;

public sealed class ItemRulesTests()
    : ItemTest(
        """
        ItemOption: [{ ID: TenToTwenty, AdaptStat: STAT_AttackAdd, ValueMin: 10, ValueMax: 20 }]
        Item:
          - defaults: { MainCategory: IC_Main_Equipment, MiddleCategory: IC_Middle_Weapon, SubCategory: IC_Sub_BigSword, EquipHero: H_Warrior, IsEnchant: 1 }
          - { ID: Loaned, Grade: 1, PeriodOfUse: 1 }
          - { ID: Plain, Grade: 6, BasicOption: STAT_AttackAdd, BasicOptionValue: 100, SubOption2: STAT_HitAdd, SubOptionValue2: 10, SubOptionValueAdd2: 4 }
        """
    )
{
    /// <summary>
    /// The ratio counts in ten-thousandths of the way from 10 to 20. Exactly, 3000 would give 10 +
    /// 10 × 0.3 = 13, but single precision lands just below and the floor makes it 12. Doing the
    /// sum in double or in integers would change such values.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(3000, 12)]
    [InlineData(5000, 15)]
    [InlineData(9999, 19)]
    [InlineData(10000, 20)]
    public void ARollIsFlooredInSinglePrecision(int ratio, int value) =>
        Assert.Equal(
            value,
            ItemHelper
                .GetRandomStatInfoList([new() { ZParamID = Id("TenToTwenty"), Ratio = ratio }, new() { ZParamID = -1 }])
                .Single()
                ._value
        );

    /// <summary>
    /// Each break adds SubOptionValueAdd2, so two make 10 + 2 × 4 = 18. The result has four lines
    /// even when fewer are used; the rest are STAT_None with 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 100, 10)]
    [InlineData(6, 0, 0, 128, 10)]
    [InlineData(0, 2, 0, 100, 18)]
    [InlineData(0, 0, 2, 124, 10)]
    public void EnchantsAndPlusLevelsRaiseTheBasicLineAndBreaksTheOthers(
        int level,
        int breaks,
        int plus,
        int basic,
        int sub
    ) =>
        Assert.Equal(
            [(STAT_AttackAdd, basic), (STAT_HitAdd, sub), (STAT_None, 0), (STAT_None, 0)],
            ItemHelper.GetBaseStatInfoList(Id("Plain"), level, breaks, plus).Select(line => (line._type, line._value))
        );

    [Fact]
    public void AllLinesIncludeHeldJewelsAndGrowthAttributes()
    {
        var sword = Own("Plain");
        ItemOptionData roll = new() { ZParamID = Id("TenToTwenty") };
        sword.OptionList.AddRange([roll, roll]);
        sword.UniqueOptionList.Add(roll);
        // Item 999 is not in the bag, so its link must add nothing. The sum is 100 basic, three
        // rolls at their minimum of 10, 3 from the jewel and 20 from the growth attribute.
        sword.DBData.JewelLinkList = [new() { ItemIdx = Own("Jewellery_Quadrangle_01").Idx }, new() { ItemIdx = 999 }];
        sword.GrowthAttributeDataList.Add(new() { AttrZParamID = Id("Growth_Might_2") });

        Assert.Equal(4, sword.GetUniqueStatInfoList().Count);
        Assert.Equal(
            100 + 30 + 3 + 20,
            sword.GetAllStatInfoList().Where(line => line._type == STAT_AttackAdd).Sum(line => line._value)
        );
    }

    [Fact]
    public void ASetGrantsEveryTierAtItsAverageGradeRoundedDown()
    {
        // Four set01 pieces are worn among strays of other sets. Reading the suffixes as grades,
        // (5 + 6 + 6 + 6) / 4 = 5.75 counts as 5, and the lone pieces form no set.
        string[] names = ["head05", "chest06", "weapon06"];
        List<Item> worn =
        [
            Own("Equip_Warrior_set03_head03"),
            .. names.Select(name => Own("Equip_Warrior_set01_" + name)),
            Own("Equip_Warrior_set02_boots02"),
            Own("Equip_Warrior_set01_gloves06"),
        ];

        var set = Assert.Single(ItemHelper.CheckSetItemInfo(worn));
        Assert.Equal(
            [(STAT_DefenceAdd, 44), (STAT_MaxHPAdd, 672)],
            set.Bonuses().Select(line => (line._type, line._value))
        );
    }

    [Fact]
    public void AnOptionSkillCountsByHowWellItRolled()
    {
        OptionSkillData roll = new()
        {
            ZParamID = Id("SKILL_Unique_DragonFire"),
            Prop = 500,
            EffectValues = [900_000],
        };
        // The two chances use different scales: Prop 500 reads as 5.0%, while an effect value of
        // 900_000 reads as 90.0%.
        Assert.Equal(
            500 + 0.5f * 200 + 0.75f * 200 + 100,
            ItemHelper.GetBattlePowerByItemOptionSkill(0, 1, [roll], null)
        );
        Assert.Equal(
            "Hits have a 5.0% chance to burn for 90.0% of your attack, at most every 10 seconds.",
            Logic.Items.GetSkillItemDesc(roll, 6)
        );

        roll.EffectValues = [];
        Assert.Equal("", Logic.Items.GetSkillItemDesc(roll, 6));
        TakeError("EffectValues : 0");
    }

    [Fact]
    public void AnExpiredItemIsAnnouncedOnceAndItsPopupIsRemembered()
    {
        var record = Record("Loaned");
        record.RemainTime = 2;
        Bag.UpdateItem(record);
        List<Item> ended = [];
        Bag.AddCallbackPeriodEnd(ended.Add);
        EachFrame(delta => Bag.lateUpdate(delta));
        Host.Run(1);
        Assert.Empty(ended);

        Host.Run(2);
        Assert.Equal([record.ItemIdx], Bag.GetListPeriodEndItemIdxListForPopup());
        // The popup must be marked as displayed before the save, since the same record expires
        // again after the containers are rebuilt and must not be offered a second time.
        Assert.Single(ended).GetPeridoInfo()!.DisplayedPopup = true;
        Bag.SavePeriodEndPopupedIdxList();

        Me.prepareContainers(reconnectionProcess: false);
        Bag.UpdateItem(record);
        Host.Run(3);
        Assert.Empty(Bag.GetListPeriodEndItemIdxListForPopup());
    }
}
