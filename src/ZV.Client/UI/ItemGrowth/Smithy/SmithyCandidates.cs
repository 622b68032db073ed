/*
 * Filters the owned items down to those a smithy tab can take, and pairs dragon blood with
 * equipment. For picks one query from the tab and the item already chosen, then runs it into a new
 * list. BreakerGrades supplies the limit break table's grades to that query, while CanInherit and
 * TakesBlood hold the longer rules for succession and unique craft. For does not apply Suits, so
 * blood that fits another piece stays in the list, and the item grid calls Suits to dim it. No
 * state is kept here.
 */
namespace ZV.UI;

/// <summary>Which owned items each kind of smithy work offers.</summary>
public static class SmithyCandidates
{
    public const int ImmortalGrade = 7;
    public const int CelestialGrade = 8;

    /// <param name="chosen">The item that is registered already; limit break and succession then offer its partners.</param>
    public static List<Item> For(WinItemWork.eTabCategory tab, Item? chosen, IEnumerable<Item> owned)
    {
        // These three filters are nested and lazy: pieces narrows valid, enchantable narrows
        // pieces, and nothing is evaluated until the list is built at the end.
        var valid = owned.Where(item => item.ValidDBData);
        var pieces = valid.Where(item => item.IsEquipment && !item.IsPeriod());
        var enchantable = pieces.Where(item => item.Data.IsEnchant == 1);
        // A null chosen item selects the list for the first slot, a non-null one the list of
        // partners. Limit break partners follow the order of the table rows, spare pieces first
        // and limit breakers after them, so rows with breaker grades 5 and then 6 list the grade 5
        // spares before the grade 6 ones. A tab without an arm offers nothing.
        var found = (tab, chosen) switch
        {
            (WinItemWork.eTabCategory.Enchant, _) => enchantable,
            (WinItemWork.eTabCategory.BreakLimit, null) => enchantable.Where(item => !ItemHelper.IsBreakCountMax(item)),
            (WinItemWork.eTabCategory.BreakLimit, { } target) => BreakerGrades(target, IC_Sub_None)
                .SelectMany(grade =>
                    enchantable.Where(item =>
                        item != target
                        && !item.IsEquipped()
                        && item.Data.Grade == grade
                        && item.SubCategory == target.SubCategory
                    )
                )
                .Concat(
                    BreakerGrades(target, IC_Sub_LimitBreaker)
                        .SelectMany(grade =>
                            valid.Where(item =>
                                item.SubCategory == IC_Sub_LimitBreaker
                                && item.MiddleCategory == target.MiddleCategory
                                && item.Data.Grade == grade
                            )
                        )
                ),
            (WinItemWork.eTabCategory.Promotion, _) => pieces.Where(item => ItemHelper.IsEnablePromotion(item, false)),
            (WinItemWork.eTabCategory.Succession, null) => enchantable.Where(item =>
                item.EnchantLV >= 1 || item.ExtraLevel >= 1
            ),
            (WinItemWork.eTabCategory.Succession, { } giver) => enchantable.Where(item => CanInherit(item, giver)),
            (WinItemWork.eTabCategory.UniqueCraft, _) => pieces
                .Where(TakesBlood)
                .Concat(
                    valid.Where(item =>
                        item.MainCategory == IC_Main_Material && item.IsDragonBlood && !item.IsPeriod() && !item.IsLock
                    )
                ),
            (WinItemWork.eTabCategory.EnchantPlus, _) => pieces.Where(item =>
                item.Data.Grade >= ItemHelper.MythicGrade && item.IsPlusItem && !ItemHelper.IsEnchantPlusMax(item)
            ),
            _ => [],
        };
        // The query runs here, so the caller gets a fixed list that it can count and walk again
        // without filtering twice.
        return [.. found];
    }

    /// <summary>Whether the dragon blood is of the piece's kind and grade.</summary>
    public static bool Suits(Item blood, Item piece)
    {
        // Grades must be equal, with one exception: a celestial piece (8) also takes immortal
        // blood (7). The reverse, an immortal piece with celestial blood, is refused.
        if (
            blood.Data.Grade != piece.Data.Grade
            && (piece.Data.Grade, blood.Data.Grade) != (CelestialGrade, ImmortalGrade)
        )
            return false;

        // The piece's kind decides both the middle category of its immortal blood and the blood
        // sub-category it needs. Weapon and armour are matched first, by middle category; the rest
        // are told apart by sub-category.
        var (immortal, plain) = (piece.MiddleCategory, piece.SubCategory) switch
        {
            (IC_Middle_Weapon, _) => (IC_Middle_Unique_Immortal_Wea, IC_Sub_Unique_DragonBlood),
            (IC_Middle_Armor, _) => (IC_Middle_Unique_Immortal_Arm, IC_Sub_Unique_DragonBlood),
            (_, IC_Sub_Necklace) => (IC_Middle_Unique_Immortal_Acc, IC_Sub_Unique_Neck_DragonBlood),
            (_, IC_Sub_Ring) => (IC_Middle_Unique_Immortal_Acc, IC_Sub_Unique_Ring_DragonBlood),
            (_, IC_Sub_EarRing) => (IC_Middle_Unique_Immortal_Acc, IC_Sub_Unique_EarRing_DragonBlood),
            _ => (IC_Middle_Unique_Immortal_Acc, IC_Sub_None),
        };
        // Blood in the general unique material category passes this half for any kind of piece.
        // The sub-category is compared only when it lies in the dragon blood range, so a necklace
        // blood fails for a ring, while a sub-category outside the range passes.
        return (blood.MiddleCategory == IC_Middle_UniqueMaterial || blood.MiddleCategory == immortal)
            && (
                blood.SubCategory is < IC_Sub_Unique_DragonBlood or > IC_Sub_Unique_EarRing_DragonBlood
                || blood.SubCategory == plain
            );
    }

    /// <summary>
    /// Gives one grade per matching table row without removing repeats, so two rows with the same
    /// breaker grade would list the same items twice.
    /// </summary>
    private static IEnumerable<int> BreakerGrades(Item target, ItemSubCategory breaker) =>
        Design
            .data_ItemBreakInfo.Values.Where(row =>
                row.Grade == target.Data.Grade && row.BreakerSubCategory == (int)breaker
            )
            .Select(row => row.BreakerGrade);

    /// <summary>
    /// One lower level is enough: with a giver at +8 and extra level 0, an heir at +5 and extra
    /// level 2 passes because 5 &lt; 8. A giver of a plus rank also restricts the heir's rank, so
    /// that a plus item cannot pass its levels to an ordinary one.
    /// </summary>
    private static bool CanInherit(Item heir, Item giver) =>
        heir != giver
        && heir.Data.Grade >= giver.Data.Grade
        && heir.SubCategory == giver.SubCategory
        && (heir.EnchantLV < giver.EnchantLV || heir.ExtraLevel < giver.ExtraLevel)
        && giver.Rank switch
        {
            ESG_Plus => heir.Rank is ESG_Plus or ESG_Celestial_Plus,
            ESG_Celestial_Plus => heir.Rank == ESG_Celestial_Plus,
            _ => true,
        };

    /// <summary>
    /// The ranks that can take blood differ by grade: mythic accepts all but ESG_Plus, immortal and
    /// celestial accept just the listed ranks, and other grades are refused. Bracelets are excluded
    /// at celestial grade, brooches at every grade.
    /// </summary>
    private static bool TakesBlood(Item piece) =>
        piece.SubCategory != IC_Sub_Brooch
        && piece.Data.Grade switch
        {
            ItemHelper.MythicGrade => piece.Rank != ESG_Plus,
            ImmortalGrade => piece.Rank is ESG_Plus or ESG_Trans or ESG_Trans_Unique,
            CelestialGrade => piece.Rank is ESG_Celestial or ESG_Celestial_Unique or ESG_Celestial_Plus
                && piece.SubCategory != IC_Sub_Bracelet,
            _ => false,
        };
}
