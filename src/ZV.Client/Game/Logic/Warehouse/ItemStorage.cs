/*
 * Describes each place where items lie: which container holds it, which currency counts its slots,
 * and which texts name it. Of turns an ItemState into its entry, and the properties read Holdings
 * and the text table anew at each call.
 */
using Shared;

namespace ZV;

/// <summary>One of the six places where items are kept.</summary>
public sealed record ItemStorage(bool IsWarehouse, CurrencyType Size, _ID_TextTable Name, _ID_TextTable FullFormat)
{
    /// <summary>
    /// States not listed here have no storage. Of returns null for them, so callers need a
    /// fallback.
    /// </summary>
    private static readonly Dictionary<ItemState, ItemStorage> _all = new()
    {
        [ItemState.Inven] = new(false, CurrencyType.InventorySize, T_COMMON_BAG, T_WINDOW_WAREHOUSE_EXPAND),
        [ItemState.Warehouse] = new(true, CurrencyType.WarehouseSize, T_WAREHOUSE_TITLE, T_WINDOW_WAREHOUSE_EXPAND),
        [ItemState.JewelBox] = new(
            false,
            CurrencyType.JewelBoxSize,
            T_WINDOW_BAG_JEWELLERY,
            T_MB_MESSAGE_LACK_WAREHOUSESLOT
        ),
        [ItemState.JewelWarehouse] = new(
            true,
            CurrencyType.WarehouseJewelBoxSize,
            T_WAREHOUSE_JEWELLERY_TITLE,
            T_MB_MESSAGE_LACK_WAREHOUSESLOT
        ),
        [ItemState.AcountWarehouse] = new(
            true,
            CurrencyType.AccountWarehouseBoxSize,
            T_ACCOUNTWAREHOUSE_TITLE,
            T_WINDOW_WAREHOUSE_EXPAND
        ),
        [ItemState.AcountJewelWarehouse] = new(
            true,
            CurrencyType.AccountJewelBoxSize,
            T_ACCOUNTWAREHOUSE__JEWELLERY_TITLE,
            T_MB_MESSAGE_LACK_WAREHOUSESLOT
        ),
    };

    /// <summary>
    /// Several storages share one container, so the items of one storage must still be picked out
    /// by their state.
    /// </summary>
    public ItemContainer Container => IsWarehouse ? Holdings.Warehouse : Holdings.Bag;
    /// <summary>
    /// Read live, so an extension shows without touching this record.
    /// </summary>
    public int Capacity => Holdings.Of(Size);
    public string FullText => FullFormat.Text(Name.Text());

    public static ItemStorage? Of(ItemState state) => _all.GetValueOrDefault(state);
}
