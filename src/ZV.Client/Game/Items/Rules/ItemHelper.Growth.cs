/*
 * Answers whether an item can be enchanted, plus-enchanted, crafted into a unique, limit-broken or
 * promoted. Each Enable check combines the item's own state, the design row for its grade and a
 * price from SmithyPrices; unique crafting and limit breaks also search the bag for a fitting
 * material. The maximum checks feed the others: promotion requires both the enchant level and the
 * break count to be at their limit. The methods only read, so their answers hold until the item,
 * the bag or the player's means change.
 */
namespace ZV;

// Predicts which smithy work the server would accept now.
public static partial class ItemHelper
{
    public static Data_ItemEnchantBase? EnchantBaseOf(Data_Item item) =>
        Design.GetAllData_ItemEnchantBase().Values.FirstOrDefault(row => row.Grade == item.Grade);

    public static Data_UniqueEnchantBase? UniqueBaseOf(Item item) =>
        Design.GetAllData_UniqueEnchantBase().Values.FirstOrDefault(row => row.Grade == item.Data.Grade);

    /// <summary>
    /// Each limit break raises the cap: MaxLV 10 with 2 breaks of BreakAddLV 5 gives 20. Other
    /// items and grades without a row give 0.
    /// </summary>
    public static int GetEnchantMaxLevel(Item item) =>
        item.IsEquipment && EnchantBaseOf(item.Data) is { } row ? row.MaxLV + item.BreakLimitCount * row.BreakAddLV : 0;

    /// <summary>
    /// An enchantable item whose grade has no row has a cap of 0 and so counts as maxed, which
    /// makes EnableEnchant refuse it.
    /// </summary>
    public static bool IsEnchantMax(Item item) => IsEnchantable(item) && item.EnchantLV >= GetEnchantMaxLevel(item);

    public static bool EnableEnchant(Item item) =>
        IsEnchantable(item)
        && !item.IsPeriod()
        && !IsEnchantMax(item)
        && SmithyPrices.ForEnchant(item, levels: 1).IsAffordable;

    /// <summary>
    /// The cap is the number of plus rows for the item's middle category and grade: with 10 rows,
    /// ExtraLevel 10 is the maximum. The rank is read from the design row, not from the item's own
    /// SubGrade, and a rank outside the list never counts as maxed.
    /// </summary>
    public static bool IsEnchantPlusMax(Item item) =>
        item.IsEquipment
        && (EquipmentSubGrade)item.Data.EquipmentSubGrade
            is ESG_Plus
                or ESG_Trans
                or ESG_Celestial
                or ESG_Celestial_Unique
                or ESG_Celestial_Plus
        && item.ExtraLevel
            >= Design
                .GetAllData_PlusEnchantInfo()
                .Values.Count(row =>
                    row.Equipment_ItemMiddleCategory == item.Data.MiddleCategory && row.Grade == item.Data.Grade
                );

    /// <summary>
    /// Asks for the step to the next level; with checkCost false, a missing budget does not matter
    /// but a missing step still does.
    /// </summary>
    public static bool EnableEnchantPlus(Item item, bool checkCost) =>
        item.IsEquipment
        && !IsEnchantPlusMax(item)
        && EnchantSteps.PlusStepTo(item, item.ExtraLevel + 1) is { } step
        && (!checkCost || SmithyPrices.ForPlus(item, step).IsAffordable);

    public static bool EnableUniqueCraft(Item item)
    {
        if (
            item is not { Data.Grade: >= MythicGrade, IsEquipment: true, IsLock: false }
            || item.IsPeriod()
            || UniqueBaseOf(item) is not { } craft
        )
            return false;
        // Both ranks are tested because a piece can be unique by its design row or by its own
        // SubGrade.
        if (
            IsUnique(item.Data.EquipmentSubGrade)
            || IsUnique(item.SubGrade)
            // The blood would take the place of its Plus rank.
            || item is { Data.Grade: MythicGrade, Rank: ESG_Plus }
            || item.EnchantLV < craft.UniqueConditionLv
        )
            return false;

        return Holdings.Bag.haveAllItemList.Exists(blood => IsDragonBloodFor(item, blood))
            && SmithyPrices.ForUniqueCraft(craft).IsAffordable;
    }

    /// <summary>
    /// Whether the blood lets the piece be marked as ready; the bench, in SmithyCandidates.Suits, also looks at its
    /// grade.
    /// </summary>
    public static bool IsDragonBloodFor(Item piece, Item blood)
    {
        // Above mythic, the immortal materials apply and are matched by middle category, with
        // bracelets and brooches excluded.
        if (piece.Data.Grade > MythicGrade)
            return (piece.MiddleCategory, blood.MiddleCategory) switch
            {
                (IC_Middle_Weapon, IC_Middle_Unique_Immortal_Wea) or (IC_Middle_Armor, IC_Middle_Unique_Immortal_Arm) =>
                    true,
                (IC_Middle_Accessory, IC_Middle_Unique_Immortal_Acc) => piece.SubCategory
                    is not (IC_Sub_Bracelet or IC_Sub_Brooch),
                _ => false,
            };

        // Up to mythic, one blood serves all weapons while accessories need the one for their sub
        // category. Armour matches none of them, so EnableUniqueCraft is false for mythic armour.
        return blood.MiddleCategory == IC_Middle_UniqueMaterial
            && blood.SubCategory switch
            {
                IC_Sub_Unique_DragonBlood => piece.MiddleCategory == IC_Middle_Weapon,
                IC_Sub_Unique_EarRing_DragonBlood => piece.SubCategory == IC_Sub_EarRing,
                IC_Sub_Unique_Ring_DragonBlood => piece.SubCategory == IC_Sub_Ring,
                IC_Sub_Unique_Neck_DragonBlood => piece.SubCategory == IC_Sub_Necklace,
                _ => false,
            };
    }

    /// <summary>
    /// A grade without a row allows 0 breaks, so its items count as maxed.
    /// </summary>
    public static bool IsBreakCountMax(Item item) =>
        IsEnchantable(item) && item.BreakLimitCount >= (EnchantBaseOf(item.Data)?.BreakCount ?? 0);

    /// <summary>Any one of the grade's ways to break the limit will do.</summary>
    public static bool EnableBreakLimit(Item item) =>
        IsEnchantable(item)
        && !item.IsPeriod()
        && !IsBreakCountMax(item)
        && Design
            .GetAllData_ItemBreakInfo()
            .Values.Any(way =>
                way.Grade == item.Data.Grade
                && Holdings.Bag.haveAllItemList.Exists(breaker => IsBreakerFor(item, breaker, way))
                && SmithyPrices.ForLimitBreak(item, way).IsAffordable
            );

    /// <summary>
    /// Whether a stack of limit breakers, or a spare piece for the same slot, can be spent on the item that way.
    /// </summary>
    public static bool IsBreakerFor(Item item, Item breaker, Data_ItemBreakInfo way)
    {
        if (breaker.Data.Grade != way.BreakerGrade)
            return false;
        // The amount must be in a single stack: if 3 are needed, two stacks of 2 do not qualify.
        if (way.BreakerSubCategory == (int)IC_Sub_LimitBreaker)
            return breaker.SubCategory == IC_Sub_LimitBreaker
                && breaker.MiddleCategory == item.MiddleCategory
                && breaker.ItemStack >= SmithyPrices.BreakersFor(way);

        // A spare piece must be a different item, compared by Idx, or the target could be spent on
        // itself; worn, locked and period pieces are kept out of the choice.
        return IsEnchantable(breaker)
            && breaker.SubCategory == item.SubCategory
            && breaker.Idx != item.Idx
            && breaker.EnchantLV >= way.BreakerEquipLV
            && !breaker.IsEquipped()
            && !breaker.IsLock
            && !breaker.IsPeriod();
    }

    public static bool IsGradeMax(Item item) => item.IsEquipment && item.Data.Grade >= Config.Item_Grade_Max;

    /// <summary>
    /// A PromotionResultID of 0 means there is nothing to promote to. ForPromotion can return null,
    /// and the comparison with true makes that count as not affordable.
    /// </summary>
    public static bool IsEnablePromotion(Item item, bool checkCost) =>
        IsEnchantMax(item)
        && !item.IsPeriod()
        && IsBreakCountMax(item)
        && !IsGradeMax(item)
        && item.Data.PromotionResultID != 0
        && (!checkCost || SmithyPrices.ForPromotion(item)?.IsAffordable == true);

    /// <summary>The rank that a piece has once it is promoted.</summary>
    public static EquipmentSubGrade RankAfterPromotion(Item item, Data_Item promoted) =>
        (item.MiddleCategory, promoted.Grade == CelestialGrade, item.Data.Grade >= MythicGrade) switch
        {
            (IC_Middle_Weapon or IC_Middle_Accessory, true, _) => ESG_Celestial,
            (IC_Middle_Armor, true, _) => ESG_Celestial_Plus,
            (IC_Middle_Weapon or IC_Middle_Accessory, _, true) => ESG_Trans,
            (IC_Middle_Armor, _, true) => ESG_Plus,
            _ => (EquipmentSubGrade)promoted.EquipmentSubGrade,
        };

    public static bool IsEnableGrowth(Item item) => item.IsEquipment && item.Data.Grade >= MythicGrade;

    private static bool IsEnchantable(Item item) => item.IsEquipment && item.Data.IsEnchant == 1;
}
