/*
 * Shows the outcome of an exchange as one item ID and count.
 */
namespace ZV.UI;

public class WigExchangeEtcResult : Widget
{
    public void SetData(int itemID, int count) => NotBuilt.Call();
}
