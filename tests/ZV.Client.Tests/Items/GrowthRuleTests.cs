/*
 * Checks the rules that limit growth and trade: the wording of chances, how many enchants or
 * exchanges are affordable, and what a succession hands over.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class GrowthRuleTests : ItemTest
{
    [Theory]
    [InlineData(10000, 0, "Certain")]
    [InlineData(6000, 0, "High")]
    [InlineData(1040, 0, "Slim")]
    [InlineData(1100, 0, "Very low")]
    [InlineData(3000, 1500, "Fair (+15%)")]
    public void PlusChancesArePutIntoWords(int chance, int points, string text) =>
        Assert.Equal(text, WigItemEnchantPlus.ChanceText(chance, points));

    /// <summary>
    /// The smallest bound decides: three levels from 0, one from 2. With 300 gold two levels can be
    /// paid, with 99 none, and a single stone allows one.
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
        Assert.Equal(most, EnchantSteps.MostLevels(Sword(1, level)));
    }

    /// <summary>
    /// Without a stone, level 5 arrives as 4. The heir never drops below its own level, and a plan
    /// that does not raise it is pointless.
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
    /// In the first row, money allows 10, seven materials at two each allow 3, and the limit leaves
    /// 8 - 5 = 3. A price of zero puts no bound on money, so the limit of 8 decides.
    /// </summary>
    [Theory]
    [InlineData(100, 7, 5, 3)]
    [InlineData(100, 99, 6, 2)]
    [InlineData(600, 99, 0, 1)]
    [InlineData(0, 99, 0, 8)]
    public void AnExchangeIsBoundByMoneyMaterialAndLimit(int price, int materials, int bought, int most)
    {
        Give(CurrencyType.Gold, 1050);
        Data_ItemExchangeETCInfo offer = new()
        {
            CostType = (int)ZParam3.ZParamData_Ziv.CostType.CT_Gold,
            CostAmount = price,
            PriceParam = Own("Material_enchant_stone_M_Wea", materials).ZParamID,
            PriceAmount = 2,
            BuyLimitValue = 8,
        };
        Assert.Equal(most, MaterialExchange.MostExchanges(offer, bought));
    }

    /// <summary>
    /// Grade also serves as the item index, so swords of different grades are different items.
    /// </summary>
    private Item Sword(int grade, short level) =>
        new(
            new()
            {
                ItemIdx = grade,
                ZParamID = Compiled.Names[$"Equip_Warrior_set01_weapon0{grade}"],
                EnchantLevel = level,
            }
        );
}
