/*
 * Matches what the player holds against the entries of the collection book. Bag items and
 * talismans are both turned into ItemCollectionCellData, so that one test, Accepts, can serve for
 * either. Two sources feed the checks: IsSingleOrSubCollectionRegisterPossible reads the live
 * holdings, while IsChildCompletePossible reads the list last made by Build_Collection_HaveItems,
 * which must therefore be rebuilt after the holdings change.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

// Which of the player's items could go into the book.
public sealed partial class CollectionContainer
{
    /// <summary>
    /// A snapshot, empty until Build_Collection_HaveItems runs; GetCollectionHaveItemList hands out
    /// this very list, not a copy.
    /// </summary>
    private readonly List<ItemCollectionCellData> _list_collection_haveitem = [];

    /// <summary>
    /// Locked and equipped items are left out. The query runs anew on each enumeration, so it
    /// follows the bag. The Demand_ fields carry what the item has, not what an entry asks for.
    /// </summary>
    private static IEnumerable<ItemCollectionCellData> SpareItems =>
        Holdings
            .Bag.GetAllItems(item => !item.IsLock && !item.IsEquipped())
            .Select(item => new ItemCollectionCellData
            {
                refItemIdx = item.Idx,
                zParamID = (_ID_Item)item.ZParamID,
                have_count = item.ItemStack,
                Demand_ItemEnchant = item.EnchantLV,
                Demand_ItemBreak = item.BreakLimitCount,
                Demand_ItemPlusEnchant = item.ExtraLevel,
            });

    private static List<TalismanData> Talismans => Me.TalismanContainer.GetInvenList();

    public List<ItemCollectionCellData> GetCollectionHaveItemList() => _list_collection_haveitem;

    public void Build_Collection_HaveItems()
    {
        _list_collection_haveitem.Replace(SpareItems);
        // Talismans follow the bag items and set only the enchant level, leaving the break and
        // plus-enchant fields at their defaults.
        _list_collection_haveitem.AddRange(
            Talismans.Select(talisman => new ItemCollectionCellData
            {
                refItemIdx = talisman.ItemIdx,
                zParamID = (_ID_Item)talisman.ZParamID,
                have_count = talisman.StackCount,
                Demand_ItemEnchant = talisman.EnchantLevel,
            })
        );
    }

    /// <summary>
    /// False for a group head and for an entry that is already complete, whatever the player holds.
    /// </summary>
    public bool IsSingleOrSubCollectionRegisterPossible(Data_CollectionInfo data_collection_info)
    {
        var row = data_collection_info;
        if (!IsEntry(row) || IsSingleOrSubComplete(row.Index))
            return false;

        // Weapon, armour and accessory entries go through Accepts, with its three possible item
        // IDs and its enchant, break and plus-enchant minimums. Other entries match bag items on
        // Demand_ItemID alone.
        var wantsEquipment =
            (SubCategoryType)row.SubCategoryType
            is SubCategoryType.SubCategoryType_Wea
                or SubCategoryType.SubCategoryType_Arm
                or SubCategoryType.SubCategoryType_Acc;
        // Talismans are tried only when no bag item fits, and must also reach the entry's enchant
        // level.
        return SpareItems.Any(item => wantsEquipment ? Accepts(row, item) : (int)item.zParamID == row.Demand_ItemID)
            || Talismans.Exists(talisman =>
                talisman.ZParamID == row.Demand_ItemID && talisman.EnchantLevel >= row.Demand_ItemEnchant
            );
    }

    /// <summary>
    /// True when at least one unfinished Sub row has a fitting item in the snapshot; Main and
    /// Single rows are not considered.
    /// </summary>
    public bool IsChildCompletePossible(int groupIndex) =>
        Group(groupIndex)
            .Exists(row =>
                (GroupType)row.GroupType == GroupType.GroupType_Sub
                && !IsSingleOrSubComplete(row.Index)
                && _list_collection_haveitem.Exists(item => Accepts(row, item))
            );

    public bool IsRegisterPossibleByZParamID(int collection_zparamid) =>
        ItemHelper
            .GetCollectionSingleOrSubIndexList(collection_zparamid)
            .Exists(IsSingleOrSubCollectionRegisterPossible);

    public List<CollectionProgressInfo> GetCollectionProgressInfoByZParamID(int collection_zparamid) =>
        ItemHelper
            .GetCollectionSingleOrSubIndexList(collection_zparamid)
            .ConvertAll(row => new CollectionProgressInfo(
                row,
                GetRegisterdCount(row.Index),
                row.DemandValue,
                ItemHelper.GetStringCollectionTitle((CollectionType)row.CollectionType),
                ItemHelper.GetStringCollectionCategory((SubCategoryType)row.SubCategoryType),
                ConditionTextOf(row)
            ));

    /// <summary>
    /// The values are minimums: a row asking for enchant 5 takes an item at 7 and refuses one at 4.
    /// Every minimum must be met at once.
    /// </summary>
    public static bool Accepts(Data_CollectionInfo row, ItemCollectionCellData item) =>
        AsksFor(row, (int)item.zParamID)
        && item.Demand_ItemEnchant >= row.Demand_ItemEnchant
        && item.Demand_ItemBreak >= row.Demand_ItemBreak
        && item.Demand_ItemPlusEnchant >= row.Demand_ItemPlusEnchant;

    /// <summary>
    /// The three IDs are alternatives; matching one is enough.
    /// </summary>
    public static bool AsksFor(Data_CollectionInfo row, int itemID) =>
        row.Demand_ItemID == itemID || row.Demand_ItemID_02 == itemID || row.Demand_ItemID_03 == itemID;

    private static string ConditionTextOf(Data_CollectionInfo row) =>
        $"{row.Demand_ItemEnchant} {_ID_TextTable.T_WINDOW_ITEM_CONTENTS_ENCHANT.Text()}"
        + $" / {row.Demand_ItemBreak} {_ID_TextTable.T_WINDOW_ITEM_CONTENTS_BREAKLIMIT.Text()}"
        + $" / {row.Demand_ItemPlusEnchant} {_ID_TextTable.T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT.Text()}";
}
