/*
 * Forwards pocket slot changes to NotBuilt; equipping takes an Item, releasing only an int id.
 */
namespace ZV.UI;

public class WigPocketItemArea : Widget
{
    public void EquipItem(Item item) => NotBuilt.Call();

    public void ReleaseItem(int itemID) => NotBuilt.Call();

    public void SetHpPotionSlotBackground(bool isAuto) => NotBuilt.Call();
}
