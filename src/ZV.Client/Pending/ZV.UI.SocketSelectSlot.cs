/*
 * Item slot with two setup forms: a socket type alone, or an item row with state and touch
 * callback.
 */
namespace ZV.UI;

public class SocketSelectSlot : ItemSlot
{
    public void SetSocketInfo(ZParam3.ZParamData_Ziv.SocketType type) => NotBuilt.Call();

    public void SetSocketInfo(
        Data_Item row,
        int level,
        bool broken,
        bool enchantable,
        long idx,
        Action<long> touched
    ) => NotBuilt.Call();
}
