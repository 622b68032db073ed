/*
 * Looks up collection data and titles, and equips a list of items on a hero.
 */
namespace ZV;

public static class ItemHelper
{
    public static List<Data_CollectionInfo> GetCollectionSingleOrSubIndexList(int itemID) =>
        NotBuilt.Value<List<Data_CollectionInfo>>();

    public static string GetStringCollectionTitle(ZParamData_Ziv.CollectionType type) => NotBuilt.Value<string>();

    public static string GetStringCollectionCategory(ZParamData_Ziv.SubCategoryType type) => NotBuilt.Value<string>();

    public static void equipItems(HeroRef hero, List<EquipElementInfo> elements, bool async, Action? done) =>
        NotBuilt.Call();

    /// <summary>
    /// The list's element type selects between the two equipItems overloads; a bare null list fits
    /// both and would not compile. done may be null.
    /// </summary>
    public static void equipItems(HeroRef hero, List<Shared.ItemData> items, bool async, Action? done) =>
        NotBuilt.Call();
}
