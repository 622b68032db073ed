/*
 * Presents an item read-only: index, stack, enchant level, lock and equip status, and its two data
 * records. Each property makes a new request, so copy a value to a local when several uses must
 * agree.
 */
namespace ZV;

public class Item
{
    public long Idx => NotBuilt.Value<long>();

    public int ZParamID => NotBuilt.Value<int>();

    public int ItemStack => NotBuilt.Value<int>();

    public int EnchantLV => NotBuilt.Value<int>();

    public int BreakLimitCount => NotBuilt.Value<int>();

    public short ExtraLevel => NotBuilt.Value<short>();

    public bool IsLock => NotBuilt.Value<bool>();

    public bool IsEquipped() => NotBuilt.Value<bool>();

    public Shared.ItemData DBData => NotBuilt.Value<Shared.ItemData>();

    public Data_Item Data => NotBuilt.Value<Data_Item>();
}
