/*
 * Finds the growth material that suits an item: its item ID, its sub category or how many the
 * player holds. Three fixed tables map a material's middle category to a MaterialKind, which picks
 * the weapon, armour or accessory variant from the item's own middle category. A kind or item that
 * does not fit gives ID 0 or IC_Sub_None instead of an exception. Promotion lookups go through
 * PromotionStone, which also logs an unknown kind.
 */
using static ZParam3.ZParamData_Ziv._ID_Item;

namespace ZV;

// Each kind of growth material exists three times: for weapons, for armour and for accessories.
public static partial class ItemHelper
{
    /// <summary>
    /// Each array must list weapon, armour, accessory in that order, because MaterialKind picks by
    /// position. The second argument is the weapon sub category, from which the other two are
    /// counted upwards.
    /// </summary>
    private static readonly Dictionary<ItemMiddleCategory, MaterialKind> _enchantStones = new()
    {
        [IC_Middle_EnchantStone_Grade1] = new(
            [Material_enchant_stone_L_Wea, Material_enchant_stone_L_Arm, Material_enchant_stone_L_Acc],
            IC_Sub_EnchantStone_Grade1_Wea
        ),
        [IC_Middle_EnchantStone_Grade2] = new(
            [Material_enchant_stone_M_Wea, Material_enchant_stone_M_Arm, Material_enchant_stone_M_Acc],
            IC_Sub_EnchantStone_Grade2_Wea
        ),
        [IC_Middle_EnchantStone_Grade3] = new(
            [Material_enchant_stone_H_Wea, Material_enchant_stone_H_Arm, Material_enchant_stone_H_Acc],
            IC_Sub_EnchantStone_Grade3_Wea
        ),
        [IC_Middle_EnchantStone_Grade4] = new(
            [Material_enchant_stone_T_Wea, Material_enchant_stone_T_Arm, Material_enchant_stone_T_Acc],
            IC_Sub_EnchantStone_Grade4_Wea
        ),
        [IC_Middle_EnchantStone_Grade5] = new(
            [Material_enchant_stone_T2_Wea, Material_enchant_stone_T2_Arm, Material_enchant_stone_T2_Acc],
            IC_Sub_EnchantStone_Grade5_Wea
        ),
        [IC_Middle_EnchantStone_Grade6] = new(
            [Material_enchant_stone_C_Wea, Material_enchant_stone_C_Arm, Material_enchant_stone_C_Acc],
            IC_Sub_EnchantStone_Grade6_Wea
        ),
    };

    /// <summary>
    /// No sub categories are given, so these entries serve only for item IDs; SubFor would count up
    /// from IC_Sub_None.
    /// </summary>
    private static readonly Dictionary<ItemMiddleCategory, MaterialKind> _plusScrolls = new()
    {
        [IC_Middle_Enchant_Trans] = new([Material_PlusScroll_Wea, Material_PlusScroll_Arm, Material_PlusScroll_Acc]),
        [IC_Middle_Enchant_Trans_Grade2] = new([
            Material_PlusScroll_Grade2_Wea,
            Material_PlusScroll_Grade2_Arm,
            Material_PlusScroll_Grade2_Acc,
        ]),
        [IC_Middle_Enchant_Trans_Grade2_1] = new([
            Material_PlusScroll_Grade2_1_Wea,
            Material_PlusScroll_Grade2_1_Arm,
            Material_PlusScroll_Grade2_1_Acc,
        ]),
        [IC_Middle_Enchant_Trans_Grade3] = new([
            Material_PlusScroll_Grade3_Wea,
            Material_PlusScroll_Grade3_Arm,
            Material_PlusScroll_Grade3_Acc,
        ]),
        [IC_Middle_Enchant_Trans_Grade3_1] = new([
            Material_PlusScroll_Grade3_1_Wea,
            Material_PlusScroll_Grade3_1_Arm,
            Material_PlusScroll_Grade3_1_Acc,
        ]),
    };

    /// <summary>
    /// A new promotion stone kind needs an entry here, or PromotionStone logs an error and the
    /// lookups fall back to their empty values.
    /// </summary>
    private static readonly Dictionary<ItemMiddleCategory, MaterialKind> _promotionStones = new()
    {
        [IC_Middle_GradeStone] = new(
            [Material_GradeStone_1_Wea, Material_GradeStone_1_Arm, Material_GradeStone_1_Acc],
            IC_Sub_GradeStone_Wea
        ),
        [IC_Middle_GradeStone_Grade2] = new(
            [Material_GradeStone_2_Wea, Material_GradeStone_2_Arm, Material_GradeStone_2_Acc],
            IC_Sub_GradeStone_Grade2_Wea
        ),
        [IC_Middle_GradeStone_Grade3] = new(
            [Material_GradeStone_3_Wea, Material_GradeStone_3_Arm, Material_GradeStone_3_Acc],
            IC_Sub_GradeStone_Grade3_Wea
        ),
    };

    public static int GetMatchEnchantStone(Item item, ItemMiddleCategory kind) =>
        _enchantStones.GetValueOrDefault(kind)?.IdFor(item) ?? 0;

    /// <summary>
    /// The kind of stone depends on the item's present enchant level and grade, so the ID can
    /// change after an enchant.
    /// </summary>
    public static int GetMatchEnchantStoneID(Item item) =>
        GetMatchEnchantStone(item, (ItemMiddleCategory)EnchantSteps.CostOf(item.EnchantLV, item.Data.Grade).StoneKind);

    /// <summary>
    /// Both values are filled only when the price lists exactly one material. With none or several,
    /// gold becomes 0 as well, so zero gold does not prove that the enchant is free.
    /// </summary>
    public static void GetNeedEnchantCost(Item item, out int stones, out int gold) =>
        (gold, stones) = SmithyPrices.ForEnchant(item, levels: 1) is { Materials: [var needed] } price
            ? (price.Money, needed.Count)
            : default;

    public static int GetHaveEnchantStoneCount(int itemID) => Holdings.CountOf(itemID);

    public static int GetMatchEnchantPlusScrollItemID(ItemMiddleCategory kind, Item item) =>
        _plusScrolls.GetValueOrDefault(kind)?.IdFor(item) ?? 0;

    /// <summary>
    /// An unknown kind is silent here, unlike in GetStoneSubByPromotion.
    /// </summary>
    public static ItemSubCategory GetStoneSubByBreakLimit(Item item, ItemMiddleCategory kind) =>
        _enchantStones.GetValueOrDefault(kind)?.SubFor(item) ?? IC_Sub_None;

    public static ItemSubCategory GetStoneSubByPromotion(ItemMiddleCategory kind, Item item) =>
        PromotionStone(kind)?.SubFor(item) ?? IC_Sub_None;

    /// <summary>
    /// When nothing fits, the count is asked for item ID 0.
    /// </summary>
    public static int GetHavePromotionStoneCount(ItemMiddleCategory kind, Item item) =>
        Holdings.CountOf(PromotionStone(kind)?.IdFor(item) ?? 0);

    /// <summary>The first material of those categories.</summary>
    public static Data_Item? FindMaterial(ItemMiddleCategory kind, ItemSubCategory sub) =>
        Design
            .GetAllData_Item()
            .Values.FirstOrDefault(row => row.Main == IC_Main_Material && row.Middle == kind && row.Sub == sub);

    private static MaterialKind? PromotionStone(ItemMiddleCategory kind)
    {
        if (!_promotionStones.TryGetValue(kind, out var stone))
            Logger.error("{0}의 MiddleCategory 가 추가 되었을 것입니다. 위에 추가해야 합니다.", kind);
        return stone;
    }

    /// <summary>
    /// For armour the index is 1, so IdFor returns ItemIDs[1] and SubFor returns ForWeapons + 1.
    /// This relies on the three sub categories having consecutive enum values.
    /// </summary>
    private sealed record MaterialKind(_ID_Item[] ItemIDs, ItemSubCategory ForWeapons = IC_Sub_None)
    {
        public int IdFor(Item item) => IndexOf(item) is { } index ? (int)ItemIDs[index] : 0;

        public ItemSubCategory SubFor(Item item) => IndexOf(item) is { } index ? ForWeapons + index : IC_Sub_None;

        /// <summary>
        /// The middle categories from weapon to accessory must be exactly three consecutive values,
        /// with armour in between; a further value in that range would point past the arrays or at
        /// the wrong variant. Items outside the range have no index.
        /// </summary>
        private static int? IndexOf(Item item) =>
            item.MiddleCategory is >= IC_Middle_Weapon and <= IC_Middle_Accessory
                ? item.MiddleCategory - IC_Middle_Weapon
                : null;
    }
}
