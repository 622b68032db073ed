using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Steps that the shop and reward scenarios share.</summary>
public abstract class ShopScenario : Scenario
{
    protected static int Funds(CurrencyType currency) => Me.getCurrency(currency);

    protected static void SetFunds(CurrencyType currency, int amount) =>
        Me.CurrencyContainer.SetCurrency(currency, amount, 0, 0);

    protected static int CountOf(int goods) =>
        Holdings.Bag.GetItemTotalCount(Design.GetData_ShopGoods(goods)!.GoodsParam);

    protected static void Look(Player player, string shot)
    {
        player.Wait(0.6f);
        player.Shot(shot);
    }

    protected static void Confirm(Player player, string? shot = null)
    {
        player.Wait(0.5f);
        if (shot is not null)
            player.Shot(shot);
        player.Click("Button_1");
        player.Wait(0.5f);
    }
}
