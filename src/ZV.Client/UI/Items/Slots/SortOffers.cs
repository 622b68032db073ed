namespace ZV.UI;

/// <summary>The choices that sort boxes offer for each kind of item.</summary>
internal static class SortOffers
{
    public static readonly List<ItemSortType> Goods = [ItemSortType.Grade, ItemSortType.Name, ItemSortType.Basic];
    public static readonly List<ItemSortType> Accessories =
    [
        ItemSortType.Grade,
        ItemSortType.Name,
        ItemSortType.Stat,
        ItemSortType.Basic,
    ];
    public static readonly List<ItemSortType> SetPieces = [.. Accessories[..^1], ItemSortType.Set, ItemSortType.Basic];
    public static readonly List<ItemSortType> Weapons = [ItemSortType.Jewelry, .. Accessories];
    public static readonly List<ItemSortType> Armor = [ItemSortType.Jewelry, .. SetPieces];

    public static List<ItemSortType> For(BagTab tab, List<ItemSortType> accessories) =>
        tab switch
        {
            BagTab.Weapon => Weapons,
            BagTab.Equip => Armor,
            BagTab.Accessory => accessories,
            _ => Goods,
        };
}
