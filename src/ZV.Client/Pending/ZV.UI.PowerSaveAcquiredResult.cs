/*
 * Widget filled in one call with the items, gold and experience gained.
 */
namespace ZV.UI;

public class PowerSaveAcquiredResult : Widget
{
    public void SetData(List<Shared.ItemData> items, int gold, int exp, long beyondExp) => NotBuilt.Call();
}
