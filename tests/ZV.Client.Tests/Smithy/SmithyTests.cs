/*
 * Checks what the smithy allows, predicts and tells the player about improving equipment. Most
 * tests stock the bag with Own and the purse with Give, then ask ItemHelper or the item itself
 * whether a step is possible. The rest feed plain numbers to the growth prediction, the chance
 * texts, the enchant limit and the succession plan. Give sets a balance instead of adding to it,
 * so a second call can make the player poorer.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class SmithyTests : ItemTest
{
    [Fact]
    public void EnchantingNeedsStonesGoldAndRoomBelowTheCap()
    {
        var sword = Own("Equip_Warrior_set01_weapon03", level: 4);
        ItemHelper.GetNeedEnchantCost(sword, out var stones, out var gold);
        // Gold is exact here and 99 stones are at hand, but of the M_Arm kind, which doesn't pay
        // for a weapon.
        Own("Material_enchant_stone_M_Arm", 99);
        Give(CurrencyType.Gold, gold);
        Assert.False(ItemHelper.EnableEnchant(sword));

        Own("Material_enchant_stone_M_Wea", stones);
        Assert.True(ItemHelper.EnableEnchant(sword));
        // The exact price was enough; one gold less is not.
        Give(CurrencyType.Gold, gold - 1);
        Assert.False(ItemHelper.EnableEnchant(sword));

        sword.DBData.EnchantLevel = 5;
        Assert.True(ItemHelper.IsEnchantMax(sword));
        Assert.False(ItemHelper.IsEnablePromotion(sword, checkCost: false));
        // A limit break raises the cap: level 5 is the maximum with no break, but not with one.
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
        // Two separate stacks, neither large enough alone, don't add up to a payment.
        Own("Material_LimitBreaker_Wea_3");
        var breakers = Own("Material_LimitBreaker_Wea_3");
        var spare = Own("Equip_Warrior_set01_weapon03");
        // A locked piece is not used up as a spare, so nothing can pay until it is unlocked.
        spare.SetLock(true);
        Assert.False(ItemHelper.EnableBreakLimit(sword));

        spare.SetLock(false);
        Assert.True(ItemHelper.EnableBreakLimit(sword));
        Bag.RemoveItem(spare);
        // With the spare gone, this one stack has to cover the price by itself.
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
    [InlineData("Equip_Warrior_set01_weapon06", "Material_DragonBlood_Wea", true)]
    [InlineData("Equip_Warrior_set01_weapon06_Plus", "Material_DragonBlood_Wea", false)]
    public void UniqueCraftingNeedsTheMatchingBlood(string piece, string blood, bool isPossible)
    {
        Give(CurrencyType.Gold, 1_000_000);
        Array.ForEach(
            [blood, "Material_DragonScale", "Material_BloodStone", "Material_Essence_Boss"],
            name => Own(name, 99)
        );
        var ready = Own(piece, level: 10);
        // The sub-grade is copied from the item's own design row, so the piece starts with the
        // value its row names.
        ready.DBData.SubGrade = (byte)ready.Data.EquipmentSubGrade;
        Assert.Equal(isPossible, ready.EnableUniqueCraft);
        Assert.False(Own(piece, level: 9).EnableUniqueCraft);
    }

    /// <summary>
    /// Level 1 takes 200 and level 2 takes 400: 30 + 270 = 300 reaches level 2 with 100 left, which
    /// is 25 percent. Level 5 is the top and reads 100 percent, and the last value is true only if
    /// the item stood there beforehand.
    /// </summary>
    [Theory]
    [InlineData(1, 30, 270, 2, 25, false)]
    [InlineData(1, 0, 200, 2, 0, false)]
    [InlineData(4, 0, 9999, 5, 100, false)]
    [InlineData(5, 0, 0, 5, 100, true)]
    public void GrowthIsPredictedUpTheLadder(short level, int exp, int added, int reached, float percent, bool wasAtTop)
    {
        (int, float, bool) prediction = default;
        // The result is compared right after this call, so the callback has to run before it
        // returns.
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

    /// <summary>
    /// Chances and points count in ten-thousandths: 10000 is certain, and 1500 points are shown as
    /// +15%.
    /// </summary>
    [Theory]
    [InlineData(10000, 0, "Certain")]
    [InlineData(6000, 0, "High")]
    [InlineData(1040, 0, "Slim")]
    [InlineData(1100, 0, "Very low")]
    [InlineData(3000, 1500, "Fair (+15%)")]
    public void PlusChancesArePutIntoWords(int chance, int points, string text) =>
        Assert.Equal(text, WigItemEnchantPlus.ChanceText(chance, points));

    /// <summary>
    /// The scarcest of three things decides. A grade 1 sword stops at level 3, so from level 2 one
    /// step is left; 300 gold pays for two levels, 99 for none; a single stone pays for one.
    /// </summary>
    [Theory]
    [InlineData(0, 9999, 99, 3)]
    [InlineData(2, 9999, 99, 1)]
    [InlineData(0, 300, 99, 2)]
    [InlineData(0, 99, 99, 0)]
    [InlineData(0, 9999, 1, 1)]
    public void AnEnchantStopsAtTheLimitOrThePurse(short level, int gold, int stones, int most)
    {
        Give(CurrencyType.Gold, gold);
        Own("Material_enchant_stone_L_Wea", stones);
        Assert.Equal(most, EnchantSteps.MaxLevels(Sword(1, level)));
    }

    /// <summary>
    /// Without stones a level 5 giver passes on 4, with them the full 5. The heir keeps its own
    /// level if that is higher, and a plan that leaves the heir where it was is pointless.
    /// </summary>
    [Theory]
    [InlineData(5, 0, false, 4, false)]
    [InlineData(5, 4, false, 4, true)]
    [InlineData(5, 4, true, 5, false)]
    [InlineData(3, 5, true, 5, true)]
    public void ASuccessionPassesOnAShareUnlessStonesAreUsed(
        short giver,
        short heir,
        bool stone,
        int after,
        bool pointless
    )
    {
        SuccessionPlan plan = new(Sword(3, giver), Sword(4, heir), stone, false);
        Assert.Equal((after, pointless), (plan.AfterLevel, plan.IsPointless));
    }

    /// <summary>
    /// Builds a sword outside the bag. The grade doubles as item index, so two swords of different
    /// grades are different items.
    /// </summary>
    private Item Sword(int grade, short level) =>
        new(
            new()
            {
                ItemIdx = grade,
                ZParamID = Id($"Equip_Warrior_set01_weapon0{grade}"),
                EnchantLevel = level,
            }
        );
}
