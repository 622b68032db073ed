/*
 * Walks the design tables row by row instead of scripting cases, so a new row is checked as soon
 * as it is added. Each test follows references from one table to another: items to names and
 * icons, shop goods to the smithy's materials or to dungeons, and equipment to its promotion
 * result. A failure therefore usually calls for a change in the data, not in the code.
 */
using ZV.Toolkit;

namespace ZV.Tests;

/// <summary>The sample rows must carry every window and the offline game.</summary>
public sealed class SampleItemsTests : ItemTest
{
    [Fact]
    public void EveryItemHasANameACategoryAndAnIcon()
    {
        Assert.All(Enum.GetValues<_ID_Item>(), id => Assert.NotNull(Design.GetData_Item(id)));
        Assert.All(
            Design.GetAllData_Item().Values,
            row =>
            {
                Assert.NotEqual("", Names.Item(row.ID));
                Assert.NotEqual("NONE", ItemHelper.GetStringItemSubCategory(row.Sub));
                Assert.NotNull(Theme.Current.FindSprite(row.IconName));
            }
        );
    }

    [Fact]
    public void EveryPlusScrollOnSaleSuitsSomePiece()
    {
        const int PlusShelf = 33;
        // Collects every material that some plus step asks of some piece. Each piece tries each
        // step level, and OfType drops the nulls where no step applies to it. Goods on the shelf
        // that are missing from this set could not be used on anything.
        var used = Design
            .GetAllData_Item()
            .Values.Where(row => row.Main == IC_Main_Equipment)
            .Select(row => new Item(new() { ZParamID = row.ID, SubGrade = (byte)row.EquipmentSubGrade }))
            .Where(item => item.IsPlusItem)
            .SelectMany(item =>
                Design
                    .GetAllData_PlusEnchantInfo()
                    .Values.Select(step => EnchantSteps.PlusStepTo(item, step.PlusLv))
                    .OfType<Data_PlusEnchantInfo>()
                    .SelectMany(step => SmithyPrices.ForPlus(item, step).Materials)
            )
            .Select(material => material.ItemID)
            .ToHashSet();
        Assert.All(
            Design.GetAllData_ShopGoods().Values.Where(goods => goods.TabIndex == PlusShelf),
            goods => Assert.Contains(goods.GoodsParam, used)
        );
    }

    [Fact]
    public void EveryTicketOnSaleOpensADungeonThatHasTakenTheDaysOwn()
    {
        // Daily tickets by ticket type. A type listed twice would make ToDictionary throw, and
        // goods without a row here would fail at the lookup below.
        var perDay = Design
            .GetAllData_CostTypeInfo()
            .Values.Where(row => row.MainType == (int)CostType.CT_ModeTicket)
            .ToDictionary(row => row.SubType, row => row.ChargeCount);
        // Adds the day's tickets to the most that can be bought. With 2 a day and goods of 1 that
        // may be bought 3 times, the total is 5, which passes for a StartParam of 5 and fails for
        // 4.
        Assert.All(
            from goods in Design.GetAllData_ShopGoods().Values
            where goods.GoodsType == (int)CostType.CT_ModeTicket
            from dungeon in Design.GetAllData_DungeonInfo().Values
            where dungeon.EnterCost == goods.GoodsParam && dungeon is { StartParam: > 0, StartCountReset: 0 }
            select (Tickets: perDay[goods.GoodsParam] + goods.GoodsAmount * goods.BuyLimitValue1, Dungeon: dungeon),
            pair => Assert.InRange(pair.Tickets, 1, pair.Dungeon.StartParam)
        );
    }

    [Fact]
    public void EveryPieceCanBeGrownToTheHighestGrade()
    {
        // Plenty of gold and 999 of each material keep a missing price from stopping the growth
        // early. Using the row's ID as ItemIdx gives each stack an index of its own.
        Give(CurrencyType.Gold, int.MaxValue);
        foreach (var row in Design.GetAllData_Item().Values.Where(row => row.Main == IC_Main_Material))
            Bag.AddItem(
                new(
                    new()
                    {
                        ItemIdx = row.ID,
                        ZParamID = row.ID,
                        ItemStack = 999,
                    }
                )
            );

        Assert.All(
            Design.GetAllData_Item().Values.Where(row => row is { Main: IC_Main_Equipment, IsEnchant: 1 }),
            row =>
            {
                Item piece = new(new() { ZParamID = row.ID, SubGrade = (byte)row.EquipmentSubGrade });
                // Levels rise until the limit, then a break lifts the limit, until neither is
                // allowed. The record is changed directly, with no request or payment. The loop
                // ends only because the rules come to refuse both.
                while (ItemHelper.EnableEnchant(piece) || ItemHelper.EnableBreakLimit(piece))
                {
                    if (ItemHelper.EnableEnchant(piece))
                        piece.DBData.EnchantLevel++;
                    else
                        piece.DBData.BreakCount++;
                }
                Assert.InRange(piece.EnchantLV, 1, SharedConstants.MAX_ITEM_ENCHANT_LEVEL);
                Assert.Equal(row.Grade < Config.Item_Grade_Max, piece.EnablePromotion);
                Assert.Equal(piece.IsPlusItem, piece.EnableEnchantPlus);
                if (Design.GetData_Item(row.PromotionResultID) is { } next)
                {
                    Assert.Equal(
                        (row.Grade + 1, row.SubCategory, row.EquipHero),
                        (next.Grade, next.SubCategory, next.EquipHero)
                    );
                    // The promoted item is taken fresh, without breaks, and must still allow a
                    // higher level than this piece reached.
                    Assert.True(ItemHelper.GetEnchantMaxLevel(new(new() { ZParamID = next.ID })) > piece.EnchantLV);
                }
            }
        );
    }
}
