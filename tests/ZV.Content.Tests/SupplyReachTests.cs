/*
 * Checks the rules that ask whether each item can be had and each currency spent. The rows of
 * _village form a complete chain with no faults; tests either leave out one table or add rows, and
 * compare the full ordered list of messages. FaultsOf collects the rows in a DesignSource, groups
 * them by table and hands them to SupplyReach.
 */
using ZV.Content.Design;
using ZV.Content.Reach;

namespace ZV.Content.Tests;

public sealed class SupplyReachTests
{
    /// <summary>Gold buys a stone, which the smith turns into a sword; each row is needed.</summary>
    private static readonly string[] _village =
    [
        "CostTypeInfo: [{ ID: CTI_Gold, MainType: CT_Gold, Default: 10 }]",
        "ShopGroup: [{ Index: 1, Link_1: Stall }]",
        "ShopBase: [{ ID: Stall, TabIDs: '7,8' }]",
        "ShopGoods: [{ Index: 1, IsDisplay: true, TabIndex: 8, GoodsType: CT_Item, GoodsParam: Stone, PriceType: CT_Gold, PriceAmount: 5 }]",
        "ItemShortcutInfo: [{ TargetItemID: Stone, ShortcutID: ToStall }]",
        "ShortcutInfo: [{ ID: ToStall, Param_1: Stall, Param_2: 8 }]",
        "Item: [{ ID: Stone }, { ID: Sword }]",
        "JewelleryCompose: [{ NeedToMaterialValue: 1, RewardGroup: 50 }]",
        "RewardGroupInfo: [{ Group: 50, RewardType: CT_Item, RewardParam: Sword }]",
    ];

    [Fact]
    public void SilentWhenEverythingCanBeHad() => Assert.Empty(FaultsOf(_village));

    /// <summary>
    /// One missing row can break several rules. Without ShopGoods, Stone has no source, gold has no
    /// use and the shortcut leads nowhere, while Sword is not reported.
    /// </summary>
    [Theory]
    [InlineData("ShopGroup", "nothing gives Stone", "ToStall does not lead to Stone")]
    [InlineData("ShopGoods", "nothing gives Stone", "CT_Gold buys nothing", "ToStall does not lead to Stone")]
    [InlineData("ItemShortcutInfo", "Stone is on sale, and no shortcut leads to it")]
    [InlineData("ShortcutInfo", "ToStall does not lead to Stone")]
    [InlineData("JewelleryCompose", "nothing gives Sword")]
    [InlineData("RewardGroupInfo", "nothing gives Sword")]
    public void SpeaksWhenARowIsMissing(string table, params string[] faults) =>
        Assert.Equal(faults, FaultsOf(_village.Where(rows => !rows.StartsWith(table + ':', StringComparison.Ordinal))));

    /// <summary>
    /// The added rows join the village's, even for a table that is already there. An item offered
    /// only as an in-app purchase still counts as given by nothing.
    /// </summary>
    [Theory]
    // Two things that are made only of each other are never had.
    [InlineData(
        "Item: [{ ID: Egg, PromotionResultID: Hen }, { ID: Hen, PromotionResultID: Egg }]",
        "nothing gives Egg, but more.yaml(1) asks for it",
        "nothing gives Hen, but more.yaml(1) asks for it"
    )]
    [InlineData(
        "InAppPurchaseGoods: [{ GoodsType: CT_Item, GoodsParam: Crown }]\nItem: [{ ID: Crown }]",
        "nothing gives Crown"
    )]
    [InlineData("ItemGetContents: [{ MaterialID: Sword, MaterialGetContentID: 8 }]", "8 does not give Sword")]
    [InlineData(
        "CostTypeInfo: [{ ID: CTI_Dia, MainType: CT_Dia, SubType: DT_Dia, ShopBase: Stall, TabNum: 1, Default: 1 }]",
        "DT_Dia buys nothing",
        "Stall does not sell DT_Dia there"
    )]
    public void Speaks(string rows, params string[] faults) => Assert.Equal(faults, FaultsOf([.. _village, rows]));

    /// <summary>
    /// Each string is added as a text of its own under the same name, so its lines count from 1 and
    /// a fault in a one-line table is at more.yaml(1).
    /// </summary>
    private static IEnumerable<string> FaultsOf(IEnumerable<string> rows)
    {
        var source = new DesignSource();
        foreach (var table in rows)
            source.AddRows(table, "more.yaml");
        return SupplyReach.Unmet(source.Rows.ToLookup(row => row.Table.Name)).Select(unmet => unmet.Fault.Message);
    }
}
