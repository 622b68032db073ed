namespace ZV.UI;

/// <summary>The orders in which item and talisman lists can be sorted.</summary>
public enum ItemSortType
{
    Grade,
    Name,
    Stat,
    Set,
    Basic,
    Jewelry,
    JewelryEnchant,
    JewelryShape,
    JewelryStat,
    Weapon,
    Armor,
    OptionCount,
    TalismanSize,
}
