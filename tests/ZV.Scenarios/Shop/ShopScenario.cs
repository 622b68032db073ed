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
}
