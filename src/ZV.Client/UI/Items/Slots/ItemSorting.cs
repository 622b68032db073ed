namespace ZV.UI;

/// <summary>The sort box of an item list.</summary>
public sealed class ItemSorting : SortBox<ItemSortType>
{
    protected override string NameOf(ItemSortType type) => TextOf(type) is { } text ? text.Text() : "모르는 타입";

    private static _ID_TextTable? TextOf(ItemSortType type) =>
        type switch
        {
            ItemSortType.Grade => T_WINDOW_BAG_SORT_GRADE,
            ItemSortType.Name => T_WINDOW_BAG_SORT_NAME,
            ItemSortType.Stat => T_WINDOW_BAG_SORT_BATTLEPOWER,
            ItemSortType.Set => T_WINDOW_BAG_SORT_SET,
            ItemSortType.Basic => T_WINDOW_BAG_SORT_BASIC,
            ItemSortType.Jewelry => T_WINDOW_BAG_SORT_Jewelry,
            ItemSortType.Weapon => T_WINDOW_BAG_SORT_EQUIP_WEA,
            ItemSortType.Armor => T_WINDOW_BAG_SORT_EQUIP_ARM,
            ItemSortType.OptionCount => T_WINDOW_TALISMAN_SORT_OPTION_COUNT,
            ItemSortType.TalismanSize => T_WINDOW_TALISMAN_SORT_SIZE,
            _ => null,
        };
}
