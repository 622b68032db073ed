/*
 * Looks up collection entries by item or group and turns collection enums into display text. The
 * item queries share CollectionContainer.AsksFor as their test and scan the design table on each
 * call, with nothing cached. The text lookups use the enum's number as a position in a fixed
 * array.
 */
namespace ZV;

// Which entries of the collection ask for an item, and what its pages are called.
public static partial class ItemHelper
{
    /// <summary>
    /// Position n holds the title for enum value n, so the order must follow CollectionType.
    /// </summary>
    private static readonly _ID_TextTable[] _collectionTitles =
    [
        T_COLLECTION_TITLE_EQUIP,
        T_COLLECTION_TITLE_MATERIAL,
        T_COLLECTION_TITLE_ADVENTURE,
        T_COLLECTION_TITLE_SHORTTERM,
    ];

    /// <summary>
    /// Ordered by the number of SubCategoryType. An entry inserted in the middle shifts the names
    /// of all later categories, so the array and the enum have to change together.
    /// </summary>
    private static readonly _ID_TextTable[] _collectionCategories =
    [
        T_COLLECTION_SUBCATEGORY_WEA,
        T_COLLECTION_SUBCATEGORY_ARM,
        T_COLLECTION_SUBCATEGORY_ACC,
        T_COLLECTION_SUBCATEGORY_FIELD_ESSENCE,
        T_COLLECTION_SUBCATEGORY_BOSS_ESSENCE,
        T_COLLECTION_SUBCATEGORY_ENCHANT_STONE,
        T_COLLECTION_SUBCATEGORY_LIMIT_GRADE_STONE,
        T_COLLECTION_SUBCATEGORY_LIMITBREAKER,
        T_COLLECTION_SUBCATEGORY_RIDE_ELEMENT,
        T_COLLECTION_SUBCATEGORY_FAIRY_ELEMENT,
        T_COLLECTION_SUBCATEGORY_COSTUME_ELEMENT,
        T_COLLECTION_SUBCATEGORY_JEWEL,
        T_COLLECTION_SUBCATEGORY_DRAGONBLOOD,
        T_COLLECTION_SUBCATEGORY_SPELLPATTERNSTONE,
        T_COLLECTION_SUBCATEGORY_SKILL_ENCHANT_SCROLL_1,
        T_COLLECTION_SUBCATEGORY_SUCCESSION_STONE,
        T_COLLECTION_SUBCATEGORY_CONSUME,
        T_COLLECTION_SUBCATEGORY_POTION,
        T_COLLECTION_SUBCATEGORY_POWERSTONE,
        T_COLLECTION_SUBCATEGORY_SCROLL,
        T_COLLECTION_SUBCATEGORY_BUFFSCROLL,
        T_COLLECTION_SUBCATEGORY_ENCHANTSCROLL,
        T_COLLECTION_SUBCATEGORY_PUNTIVETICKET,
        T_COLLECTION_SUBCATEGORY_RIDEPIECE,
        T_COLLECTION_SUBCATEGORY_FAIRYPIECE,
        T_COLLECTION_SUBCATEGORY_COSTUMEPIECE,
        T_COLLECTION_SUBCATEGORY_JEWELLERY,
        T_COLLECTION_SUBCATEGORY_BLOODSTONE,
        T_COLLECTION_SUBCATEGORY_ESSENCE,
        T_COLLECTION_SUBCATEGORY_ETC,
        T_COLLECTION_SUBCATEGORY_TALISMAN,
    ];

    public static string GetStringCollectionTitle(ZParamData_Ziv.CollectionType type) =>
        TextAt(_collectionTitles, (int)type);

    public static string GetStringCollectionCategory(ZParamData_Ziv.SubCategoryType category) =>
        TextAt(_collectionCategories, (int)category);

    /// <summary>
    /// Looks at rows of every group type, so it can be true for an item whose
    /// GetCollectionSingleOrSubIndexList is empty.
    /// </summary>
    public static bool IsCollectionItem(int itemID) =>
        Design.GetAllData_CollectionInfo().Values.Any(row => CollectionContainer.AsksFor(row, itemID));

    /// <summary>
    /// Rows of other group types are left out even when they ask for the item. The result is a new
    /// list, empty when nothing matches.
    /// </summary>
    public static List<Data_CollectionInfo> GetCollectionSingleOrSubIndexList(int itemID) =>
        Design
            .GetAllData_CollectionInfo()
            .Values.Where(row =>
                CollectionContainer.AsksFor(row, itemID)
                && (ZParamData_Ziv.GroupType)row.GroupType
                    is ZParamData_Ziv.GroupType.GroupType_Sub
                        or ZParamData_Ziv.GroupType.GroupType_Single
            )
            .ToList();

    /// <summary>
    /// "First" means first in the table's enumeration order, not the lowest Index; a group without
    /// rows gives 0.
    /// </summary>
    public static int GetCollectionGroupFirstIndex(int groupIndex) =>
        Design.GetAllData_CollectionInfo().Values.FirstOrDefault(row => row.GroupIndex == groupIndex)?.Index ?? 0;
}
