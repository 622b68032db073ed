/*
 * Message box for a spending prompt, set up in one init call with currency, amount and texts.
 */
namespace ZV.UI;

public class MessageBoxUseCost : MessageBox
{
    public void init(CurrencyType currencyType, int amount, string desc, bool costCheck, string subText) =>
        NotBuilt.Call();
}
