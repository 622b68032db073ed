using Shared;

namespace ZV.Tests;

public sealed class ItemRulesTests()
    : ItemTest(
        """
        ItemOption: [{ ID: TenToTwenty, AdaptStat: STAT_AttackAdd, ValueMin: 10, ValueMax: 20 }]
        RelicOpenInfo: [{ ItemID: Random_Relic_01, OpenAmount: 100, OpenHour: 10 }]
        Item:
          - defaults: { MainCategory: IC_Main_Equipment, MiddleCategory: IC_Middle_Weapon, SubCategory: IC_Sub_BigSword, EquipHero: H_Warrior, IsEnchant: 1 }
          - { ID: Loaned, Grade: 1, PeriodOfUse: 1 }
          - { ID: Plain, Grade: 6, BasicOption: STAT_AttackAdd, BasicOptionValue: 100, SubOption2: STAT_HitAdd, SubOptionValue2: 10, SubOptionValueAdd2: 4 }
        """
    )
{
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

    [Theory]
    [InlineData(0, 0, 0, 100, 10)]
    [InlineData(6, 0, 0, 114, 10)]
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
        sword.DBData.JewelLinkList = [new() { ItemIdx = Own("Jewellery_Quadrangle_01").Idx }, new() { ItemIdx = 999 }];
        sword.GrowthAttributeDataList.Add(new() { AttrZParamID = Id("Growth_Might_2") });

        Assert.Equal(4, sword.GetUniqueStatInfoList().Count);
        Assert.Equal(
            100 + 30 + 3 + 20,
            sword.GetAllStatInfoList().Where(line => line._type == STAT_AttackAdd).Sum(line => line._value)
        );
    }

    [Fact]
    public void EnchantingNeedsStonesGoldAndRoomBelowTheCap()
    {
        var sword = Own("Equip_Warrior_set01_weapon03", level: 4);
        ItemHelper.GetNeedEnchantCost(sword, out var stones, out var gold);
        Own("Material_enchant_stone_M_Arm", 99);
        Give(CurrencyType.Gold, gold);
        Assert.False(ItemHelper.EnableEnchant(sword));

        Own("Material_enchant_stone_M_Wea", stones);
        Assert.True(ItemHelper.EnableEnchant(sword));
        Give(CurrencyType.Gold, gold - 1);
        Assert.False(ItemHelper.EnableEnchant(sword));

        sword.DBData.EnchantLevel = 5;
        Assert.True(ItemHelper.IsEnchantMax(sword));
        Assert.False(ItemHelper.IsEnablePromotion(sword, checkCost: false));
        sword.DBData.BreakCount = 1;
        Assert.False(ItemHelper.IsEnchantMax(sword));
        sword.DBData.EnchantLevel = 7;
        Assert.True(ItemHelper.IsEnablePromotion(sword, checkCost: false));
        Assert.False(sword.EnablePromotion);
    }

    [Fact]
    public void ALimitBreakTakesAFreeSparePieceOrOneFullStackOfBreakers()
    {
        var sword = Own("Equip_Warrior_set01_weapon03");
        Give(CurrencyType.Gold, 1_000_000);
        Own("Material_enchant_stone_M_Wea", 99);
        Own("Material_LimitBreaker_Wea_3");
        var breakers = Own("Material_LimitBreaker_Wea_3");
        var spare = Own("Equip_Warrior_set01_weapon03");
        spare.SetLock(true);
        Assert.False(ItemHelper.EnableBreakLimit(sword));

        spare.SetLock(false);
        Assert.True(ItemHelper.EnableBreakLimit(sword));
        Bag.RemoveItem(spare);
        breakers.SetCount(2);
        Assert.True(ItemHelper.EnableBreakLimit(sword));
    }

    [Theory]
    [InlineData("Equip_ring06", "Material_DragonBlood_Ring", true)]
    [InlineData("Equip_ring06", "Material_DragonBlood_Neck", false)]
    [InlineData("Equip_ring05", "Material_DragonBlood_Ring", false)]
    [InlineData("Equip_ring07", "Material_DragonBlood_Ring", false)]
    [InlineData("Equip_ring07", "Material_Immortal_Acc_1", true)]
    [InlineData("Equip_brooch07", "Material_Immortal_Acc_1", false)]
    [InlineData("Equip_Warrior_set01_head06", "Material_Immortal_Arm_1", false)]
    [InlineData("Equip_Warrior_set01_head07", "Material_Immortal_Arm_1", true)]
    public void UniqueCraftingNeedsTheMatchingBlood(string piece, string blood, bool isPossible)
    {
        Give(CurrencyType.Gold, 1_000_000);
        Array.ForEach(
            [blood, "Material_DragonScale", "Material_BloodStone", "Material_Essence_Boss"],
            name => Own(name, 99)
        );
        Assert.Equal(isPossible, Own(piece, level: 10).EnableUniqueCraft);
        Assert.False(Own(piece, level: 9).EnableUniqueCraft);
    }

    [Fact]
    public void ASetGrantsEveryTierAtItsAverageGradeRoundedDown()
    {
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
            [(STAT_DefenceAdd, 22), (STAT_MaxHPAdd, 336)],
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

    [Theory]
    [InlineData(36000, 101)]
    [InlineData(18000, 51)]
    [InlineData(1, 1)]
    public void ARelicGetsCheaperAsItWaits(int secondsLeft, int price) =>
        Assert.Equal(price, ItemHelper.GetCurrentNeedCost(Id("Random_Relic_01"), secondsLeft));

    [Theory]
    [InlineData(1, 30, 270, 2, 25, false)]
    [InlineData(1, 0, 200, 2, 0, false)]
    [InlineData(4, 0, 9999, 5, 100, false)]
    [InlineData(5, 0, 0, 5, 100, true)]
    public void GrowthIsPredictedUpTheLadder(short level, int exp, int added, int reached, float percent, bool wasAtTop)
    {
        (int, float, bool) prediction = default;
        Logic.Items.PredictGrowthItemForExp(
            new()
            {
                AttrZParamID = Id($"Growth_Might_{level}"),
                GrowthLevel = level,
                GrowthExp = exp,
            },
            added,
            (a, b, c) => prediction = (a, b, c)
        );
        Assert.Equal((reached, percent, wasAtTop), prediction);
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
        Assert.Single(ended).GetPeridoInfo()!.DisplayedPopup = true;
        Bag.SavePeriodEndPopupedIdxList();

        Me.prepareContainers(reconnectionProcess: false);
        Bag.UpdateItem(record);
        Host.Run(3);
        Assert.Empty(Bag.GetListPeriodEndItemIdxListForPopup());
    }
}
