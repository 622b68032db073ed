/*
 * Steps through recommended items from a supplied list, with hooks for manual equipping and for
 * losing and regaining the server connection, and with separate map reset and destroy calls.
 */
namespace ZV.UI;

public class GoodItemRecommander
{
    public void SetNotUseItemLists() => NotBuilt.Call();

    public void CheckItemList(List<Shared.ItemData> items) => NotBuilt.Call();

    public void NextItem() => NotBuilt.Call();

    public void OnEquipedManual(long idx) => NotBuilt.Call();

    public void ResetMap() => NotBuilt.Call();

    public void Destroy() => NotBuilt.Call();

    public void OnDisconnectedGameServer() => NotBuilt.Call();

    public void OnReConnectedGameServer() => NotBuilt.Call();
}
