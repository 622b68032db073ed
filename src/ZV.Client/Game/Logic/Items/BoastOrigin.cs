namespace ZV.Logic;

/// <summary>Where a boasted item came from, by the numbers that chat lines carry.</summary>
internal enum BoastOrigin
{
    ShopBox = 1,
    Promotion = 2,
    ShopBoxUnique = 3,
    UniqueSixStars = 4,
    UniqueSevenStars = 5,
    ShopBoxPlus = 6,
    PlusExchange = 7,
    JewelEnchant = 8,
    UniqueEightStars = 9,
}
