using ZV.UI;

namespace ZV.Scenarios;

/// <summary>The way to a shelf and what stands on it, by pointer.</summary>
internal static class ShopSteps
{
    private const float RowHeight = 260;

    /// <summary>Goes to the shelf that sells this, for gold if there are several, and buys it so many times.</summary>
    public static void Buy(this Player player, string goods, int times = 1)
    {
        var row = Design
            .GetAllData_ShopGoods()
            .Values.Where(row => TextInfo.ShopGoods.Desc.Of(row.Index) == goods)
            .MinBy(row => row.PriceType != (int)CostType.CT_Gold)!;
        var tab = row.TabIndex;
        var shop = Design.GetAllData_ShopBase().Keys.First(id => Logic.Shop.TabsOf(id).Contains(tab));
        var group = Logic.Shop.GroupOf(shop)!.Index;
        player.OpenFromMenu(group == Logic.Shop.CashShopIndex ? "buttonCashShop" : "buttonRelayShop");
        player.ClickText(Names.Shop(shop));
        player.WaitUntil(() => Me.ShopDataContainer.GetShopTabInfo(tab) is not null);
        player.Wait(0.6f);
        player.ClickTab(Logic.Shop.TabsOf(shop).IndexOf(tab));
        player.WaitUntil(() => WorldScreen.IfOpen<WinShop>()!.SelectedTabIndex == Logic.Shop.TabsOf(shop).IndexOf(tab));

        var place = Me
            .ShopDataContainer.GetShopTabInfo(tab)!
            .goodsInfoList.FindIndex(info => info.ShopGoods.Index == row.Index);
        for (; times > 0; times--)
        {
            player.ClickGoods(place);
            player.Confirm();
            player.Confirm();
        }
    }

    public static void ClickTab(this Player player, int place)
    {
        player.Wait(0.4f);
        player.Tap($"reuseGridTabList/{CellAt<ShopTabSlot>(player, "reuseGridTabList", tab => tab.Index == place)}");
    }

    /// <summary>Clicks a button of the shelf's cell that has this place, after scrolling to it.</summary>
    public static void ClickGoods(this Player player, int place, string button = "buyButtonObject")
    {
        player.Wait(0.4f);
        for (var drags = 0; drags < 10; drags++)
        {
            var path =
                $"reuseGridGoodsList/{CellAt<ShopGoodsSlot>(player, "reuseGridGoodsList", slot => slot.Index == place)}/{button}";
            if (player.CanClick(path))
            {
                player.Tap(path);
                return;
            }
            player.ScrollShelf();
        }
        Assert.Fail($"Place {place} is not on the shelf.");
    }

    public static void ScrollShelf(this Player player)
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        player.Drag(middle, middle + new Vector2(0, RowHeight));
        player.Wait(0.8f);
    }

    private static string? CellAt<T>(Player player, string grid, Func<T, bool> isIt)
        where T : Component => player.Find(grid)!.GetComponentsInChildren<T>().FirstOrDefault(isIt)?.SceneObject.Name;
}
