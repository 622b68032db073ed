/*
 * Orders item lists for display. KeysOf turns a sort type into comparisons, Comparisons.Chain runs
 * them with GetSortByItemType as the last tie-break, and TakeOut then lifts out the groups that
 * belong at the front or the end. The jewellery order gets its keys from SortTypeJewel by way of
 * SocketsOf. Comparisons are built anew for each sort, because they cache the keys they work out.
 */
using Shared;
using ZV.UI;

namespace ZV;

public sealed partial class ItemContainer
{
    /// <summary>
    /// Sorts in place, then moves new items to the end, equipped ones to the front, and those whose limit was raised
    /// just once to the end.
    /// </summary>
    public void GetSortBySortType(
        ItemSortType sortType,
        bool descending,
        ref List<Item> list,
        bool newItemSort = false,
        bool equipItemSort = false,
        bool breakCount = false
    )
    {
        // A sort type that KeysOf does not know gives null and leaves the order as it was, while
        // Basic gives no keys and so sorts by the tie-break alone. The tie-break keeps its
        // direction even when descending.
        if (KeysOf(sortType, descending ? -1 : 1) is { } keys)
            list.Sort(Comparisons.Chain([.. keys, GetSortByItemType]));
        if (newItemSort)
            list.AddRange(TakeOut(list, item => item.IsNewItem(), (a, b) => a.Idx.CompareTo(b.Idx)));
        // The three moves run in turn, so the later one wins: an equipped new item ends up at the
        // front, and an equipped item with BreakLimitCount 1 at the end.
        if (equipItemSort)
            list.InsertRange(0, TakeOut(list, item => item.IsEquipped(), GetSortByItemType));
        if (breakCount)
            list.AddRange(TakeOut(list, item => item.BreakLimitCount == 1, GetSortByItemType));
    }

    /// <summary>The tie-break of every order: by slot, then the better item first.</summary>
    public int GetSortByItemType(Item a, Item b) =>
        Math.Sign(
            (a.Data.SubCategory, b.Data.Grade, b.Data.EquipmentSubGrade, b.EnchantLV, a.ZParamID, a.Idx).CompareTo(
                (b.Data.SubCategory, a.Data.Grade, a.Data.EquipmentSubGrade, a.EnchantLV, b.ZParamID, b.Idx)
            )
        );

    /// <summary>
    /// A jewel that cannot be found still counts in jewelCnt but adds no grade: two filled sockets
    /// with only a grade 5 jewel found give 2 and 5. firstJewel and secondJewel receive
    /// subcategories, not ids, and stay 0 when unset.
    /// </summary>
    public void SortTypeJewel(Item? target, out int jewelCnt, out int gradeSum, out int firstJewel, out int secondJewel)
    {
        jewelCnt = gradeSum = firstJewel = secondJewel = 0;
        if (target is null)
            return;

        // Jewels are looked up in the container that goes with the target's own state, which need
        // not be this one.
        var container = target.State is ItemState.Inven or ItemState.JewelBox ? Holdings.Bag : Holdings.Warehouse;
        foreach (var link in target.FilledSockets)
        {
            jewelCnt++;
            if (container.GetItemByIdx(link.ItemIdx) is not { } jewel)
                continue;

            gradeSum += jewel.Data.Grade;
            (link.Socket == 1 ? ref firstJewel : ref secondJewel) = jewel.Data.SubCategory;
        }
    }

    private static float JewelPower(Item jewel) =>
        ItemHelper.GetBattlePowerByItemStat(
            Me.CurrentHeroID,
            ItemHelper.GetJewelStatInfoList(jewel.ZParamID, jewel.EnchantLV)
        );

    /// <summary>
    /// The matches are collected before they are removed. The caller's list is already without them
    /// when this returns, so adding the result back creates no duplicates.
    /// </summary>
    private static List<Item> TakeOut(List<Item> list, Predicate<Item> match, Comparison<Item> order)
    {
        var taken = list.FindAll(match);
        list.RemoveAll(match);
        taken.Sort(order);
        return taken;
    }

    /// <summary>
    /// An order of 1 is ascending, but Stat negates it, so ascending puts the strongest first. Set,
    /// Weapon and Armor ignore the direction; true ranks above false, so their -1 brings the
    /// matching items to the front. A minus sign inside a key reverses that part alone.
    /// </summary>
    private Comparison<Item>[]? KeysOf(ItemSortType sortType, int order)
    {
        return sortType switch
        {
            ItemSortType.Grade => [By(item => (item.Data.Grade, item.SubGrade), order)],
            ItemSortType.Name => [By(item => Names.Item(item.ZParamID), order)],
            ItemSortType.Stat => [By(ItemHelper.GetBattlePowerByItem, -order)],
            ItemSortType.Set =>
            [
                By(
                    item =>
                        (
                            item.Data.EquipmentSubGrade,
                            ItemHelper.GetSetId(item.Data.EquipHero, item.ZParamID),
                            item.Data.Grade
                        ),
                    -1
                ),
            ],
            ItemSortType.Basic => [],
            ItemSortType.Jewelry => [By(SocketsOf, order), (a, b) => GetSortByItemType(a, b) * order],
            ItemSortType.JewelryEnchant =>
            [
                By(item => (item.EnchantLV, -item.Data.SubCategory, JewelPower(item)), order),
            ],
            ItemSortType.JewelryShape =>
            [
                By(item => (-item.Data.SubCategory, item.EnchantLV, JewelPower(item)), order),
            ],
            ItemSortType.JewelryStat => [By(item => (JewelPower(item), item.EnchantLV), order)],
            ItemSortType.Weapon => [By(item => item.MiddleCategory == IC_Middle_Weapon, -1)],
            ItemSortType.Armor => [By(item => item.MiddleCategory == IC_Middle_Armor, -1)],
            _ => null,
        };

        static Comparison<Item> By<TKey>(Func<Item, TKey> key, int order) => Comparisons.ByCostly(key, order);
    }

    /// <summary>
    /// Tuples compare from the left, so two jewels with a grade sum of 6 rank above one jewel of
    /// grade 9. The subcategories are negated to rank the smaller one higher.
    /// </summary>
    private (int, int, int, int, int, int) SocketsOf(Item item)
    {
        SortTypeJewel(item, out var jewels, out var gradeSum, out var first, out var second);
        return (jewels, gradeSum, item.Data.Grade, item.Data.EquipmentSubGrade, -second, -first);
    }
}
