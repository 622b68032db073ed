/*
 * Queries items by zparam id, predicate or long index; the index lookup is the one that may return
 * null.
 */
namespace ZV;

public sealed class ItemContainer
{
    public enum ContainerType
    {
        Bag,
        WareHouse,
    }

    /// <summary>
    /// Does not store type, so the instance itself does not record whether it is a Bag or a
    /// WareHouse.
    /// </summary>
    public ItemContainer(ContainerType type) => NotBuilt.Call();

    public int GetItemTotalCount(int zparamID) => NotBuilt.Value<int>();

    public List<Item> GetAllItems(Predicate<Item> predicate) => NotBuilt.Value<List<Item>>();

    public void Clear() => NotBuilt.Call();

    public Item? GetItemByIdx(long Idx) => NotBuilt.Value<Item?>();
}
