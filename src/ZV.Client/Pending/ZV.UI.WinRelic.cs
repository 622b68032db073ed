/*
 * Sends the relic window's sale message, inventory refresh and result display to NotBuilt.
 */
namespace ZV.UI;

public class WinRelic : WindowBase
{
    public void CompleteSellMessageBox(int gold, int count) => NotBuilt.Call();

    public void RefreshInvenInfos() => NotBuilt.Call();

    public void ShowRelicResult(List<Shared.ItemData> items, List<Shared.CostData> costs) => NotBuilt.Call();
}
