/*
 * Takes the purchase point figures in Init; GetCost has no parameters.
 */
namespace ZV.UI;

public class MessageBoxPurchasePassivePoint : MessageBox
{
    public void Init(int purchaseAblePoint, int purchasePointSum) => NotBuilt.Call();

    public int GetCost() => NotBuilt.Value<int>();
}
