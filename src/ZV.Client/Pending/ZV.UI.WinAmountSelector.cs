/*
 * Forwards an amount picker's texts, item, limit and amount to NotBuilt, each through its own
 * setter.
 */
namespace ZV.UI;

public class WinAmountSelector : WindowBase
{
    public void SetTitle(string title, string mainGuide, string subGuide, string selectAmount) => NotBuilt.Call();

    public void SetMaxValue(int max) => NotBuilt.Call();

    public void SetItemInfo(Item item) => NotBuilt.Call();

    public void SetAmount(int amount) => NotBuilt.Call();

    /// <summary>
    /// The chosen amount reaches the caller through this int callback, which is declared non-null.
    /// </summary>
    public void SetCallbackTouchOK(Action<int> callback) => NotBuilt.Call();
}
