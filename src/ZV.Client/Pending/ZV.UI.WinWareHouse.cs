/*
 * Reads the warehouse state, CHARACTER or ACCOUNT, from NotBuilt, and routes refresh and unlock
 * there too.
 */
namespace ZV.UI;

public class WinWareHouse : WindowBase
{
    public enum WAREHOUSE_STATE
    {
        CHARACTER,
        ACCOUNT,
    }

    public WAREHOUSE_STATE WarehouseState => NotBuilt.Value<WAREHOUSE_STATE>();

    public void Refresh(bool isFocused_Inven, bool isFocused_WareHouse) => NotBuilt.Call();

    public void UnLock() => NotBuilt.Call();
}
