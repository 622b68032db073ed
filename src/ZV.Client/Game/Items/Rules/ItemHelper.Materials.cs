namespace ZV;

// Each kind of growth material exists three times: for weapons, for armour and for accessories.
public static partial class ItemHelper
{
    private sealed record MaterialKind(int[] ItemIDs, ItemSubCategory ForWeapons = IC_Sub_None)
    {
        public int IdFor(Item item) => IndexOf(item) is { } index ? ItemIDs[index] : 0;

        public ItemSubCategory SubFor(Item item) => IndexOf(item) is { } index ? ForWeapons + index : IC_Sub_None;

        private static int? IndexOf(Item item) =>
            item.MiddleCategory is >= IC_Middle_Weapon and <= IC_Middle_Accessory
                ? item.MiddleCategory - IC_Middle_Weapon
                : null;
    }

    private static readonly Dictionary<ItemMiddleCategory, MaterialKind> _enchantStones = new()
    {
        [IC_Middle_EnchantStone_Grade1] = new([6636, 6637, 6638], IC_Sub_EnchantStone_Grade1_Wea),
        [IC_Middle_EnchantStone_Grade2] = new([6639, 6640, 6641], IC_Sub_EnchantStone_Grade2_Wea),
        [IC_Middle_EnchantStone_Grade3] = new([6642, 6643, 6644], IC_Sub_EnchantStone_Grade3_Wea),
        [IC_Middle_EnchantStone_Grade4] = new([857462, 857463, 857464], IC_Sub_EnchantStone_Grade4_Wea),
        [IC_Middle_EnchantStone_Grade5] = new([877229, 877230, 877231], IC_Sub_EnchantStone_Grade5_Wea),
        [IC_Middle_EnchantStone_Grade6] = new([906632, 906633, 906634], IC_Sub_EnchantStone_Grade6_Wea),
    };

    private static readonly Dictionary<ItemMiddleCategory, MaterialKind> _plusScrolls = new()
    {
        [IC_Middle_Enchant_Trans] = new([826099, 825999, 826100]),
        [IC_Middle_Enchant_Trans_Grade2] = new([860177, 860178, 860179]),
        [IC_Middle_Enchant_Trans_Grade2_1] = new([892230, 892231, 892232]),
        [IC_Middle_Enchant_Trans_Grade3] = new([906571, 906572, 906573]),
        [IC_Middle_Enchant_Trans_Grade3_1] = new([906620, 906621, 906622]),
    };

    private static readonly Dictionary<ItemMiddleCategory, MaterialKind> _promotionStones = new()
    {
        [IC_Middle_GradeStone] = new([13200, 13201, 13202], IC_Sub_GradeStone_Wea),
        [IC_Middle_GradeStone_Grade2] = new([860174, 860175, 860176], IC_Sub_GradeStone_Grade2_Wea),
        [IC_Middle_GradeStone_Grade3] = new([906568, 906569, 906570], IC_Sub_GradeStone_Grade3_Wea),
    };

    public static int GetMatchEnchantStone(Item item, ItemMiddleCategory kind) =>
        _enchantStones.GetValueOrDefault(kind)?.IdFor(item) ?? 0;

    public static int GetMatchEnchantStoneID(Item item) =>
        GetMatchEnchantStone(item, (ItemMiddleCategory)EnchantSteps.CostOf(item.EnchantLV, item.Data.Grade).StoneKind);

    public static void GetNeedEnchantCost(Item item, out int stones, out int gold) =>
        (gold, stones) = SmithyPrices.ForEnchant(item, levels: 1) is { Materials: [var needed] } price
            ? (price.Money, needed.Count)
            : default;

    public static int GetHaveEnchantStoneCount(int itemID) => Holdings.CountOf(itemID);

    public static int GetMatchEnchantPlusScrollItemID(ItemMiddleCategory kind, Item item) =>
        _plusScrolls.GetValueOrDefault(kind)?.IdFor(item) ?? 0;

    public static ItemSubCategory GetStoneSubByBreakLimit(Item item, ItemMiddleCategory kind) =>
        _enchantStones.GetValueOrDefault(kind)?.SubFor(item) ?? IC_Sub_None;

    public static ItemSubCategory GetStoneSubByPromotion(ItemMiddleCategory kind, Item item) =>
        PromotionStone(kind)?.SubFor(item) ?? IC_Sub_None;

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
}
