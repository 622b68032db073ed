/*
 * Item and currency update hooks; the lists are neither stored nor forwarded here.
 */
namespace ZV.Logic;

public static class Items
{
    public static void updateCurrency(List<Shared.CostData> cost_data_list, _ID_XRL_Action_ID action_id, int item_id) =>
        NotBuilt.Call();

    public static void ReceiveItemList(List<Shared.ItemData> receiveItemList) => NotBuilt.Call();
}
