/*
 * Filters the hero's bag into the lists that each kind of smithy work offers. The lists narrow in
 * steps: `Owned` drops items without valid data, `Pieces` keeps the equipment that is not on a
 * period, and the filters for each kind of work build on one of these. Limit break, succession and
 * growth are chosen in two passes: a null argument lists the items to start from, and the chosen
 * item then lists its partners. The queries are lazy, so each enumeration filters the items again.
 */
namespace ZV;

/// <summary>Which owned items each kind of smithy work offers.</summary>
public static class SmithyCandidates
{
    public static IEnumerable<Item> ForEnchant => Pieces.Where(item => item.Data.IsEnchant == 1);

    public static IEnumerable<Item> ForPromotion => Pieces.Where(item => ItemHelper.IsEnablePromotion(item, false));

    public static IEnumerable<Item> ForPlusEnchant =>
        Pieces.Where(item =>
            item.Data.Grade >= ItemHelper.MythicGrade && item.IsPlusItem && !ItemHelper.IsEnchantPlusMax(item)
        );

    /// <summary>Pieces, then dragon blood.</summary>
    public static IEnumerable<Item> ForUniqueCraft =>
        Pieces
            .Where(TakesBlood)
            .Concat(
                Owned.Where(item =>
                    item.MainCategory == IC_Main_Material && item.IsDragonBlood && !item.IsPeriod() && !item.IsLock
                )
            );

    /// <summary>
    /// Starts from `Owned` and not `Pieces`, so equipment on a period is not ruled out here. The
    /// pattern also fails on a null option list, which keeps `HasRerolls` from being asked about a
    /// piece without options.
    /// </summary>
    public static IEnumerable<Item> ForReroll =>
        Owned.Where(item =>
            item is { Data.Grade: >= ItemHelper.MythicGrade, IsEquipment: true, OptionList.Count: > 0, IsLock: false }
            && HasRerolls(item)
        );

    private static IEnumerable<Item> Owned => Holdings.Bag.haveAllItemList.Where(item => item.ValidDBData);

    private static IEnumerable<Item> Pieces => Owned.Where(item => item.IsEquipment && !item.IsPeriod());

    /// <summary>With a target, what can be spent on it.</summary>
    public static IEnumerable<Item> ForLimitBreak(Item? target)
    {
        if (target is null)
            return ForEnchant.Where(item => !ItemHelper.IsBreakCountMax(item));

        // The grades come from the break table, where the rows with `IC_Sub_None` describe
        // breaking with another piece. Spares are listed grade by grade in the order of those
        // rows: if the rows name grade 5 and then 4, the spares of grade 5 come first.
        var spares = BreakerGrades(target, IC_Sub_None)
            .SelectMany(grade =>
                ForEnchant.Where(item =>
                    item != target
                    && !item.IsEquipped()
                    && item.Data.Grade == grade
                    && item.SubCategory == target.SubCategory
                )
            );
        // Breakers are matched by middle category, not by the target's own subcategory, so one
        // breaker can serve several kinds of piece. They come from `Owned` because `ForEnchant`
        // lets only equipment through.
        var breakers = BreakerGrades(target, IC_Sub_LimitBreaker)
            .SelectMany(grade =>
                Owned.Where(item =>
                    item.SubCategory == IC_Sub_LimitBreaker
                    && item.MiddleCategory == target.MiddleCategory
                    && item.Data.Grade == grade
                )
            );
        return spares.Concat(breakers);
    }

    /// <summary>With a giver, its possible heirs.</summary>
    public static IEnumerable<Item> ForSuccession(Item? giver) =>
        ForEnchant.Where(item => giver is null ? item.EnchantLV >= 1 || item.ExtraLevel >= 1 : CanInherit(item, giver));

    /// <summary>With a target, what can be fed to it.</summary>
    public static IEnumerable<Item> ForGrowth(Item? target)
    {
        if (target is null)
            return Owned.Where(item =>
                item is { Data.AddGrowthOption: 1, IsEquipment: true } && !Logic.Items.CheckGrowthAttributeLvMax(item)
            );

        // Without a row for the target, `food` stays null, the comparison below is false for every
        // material, and only the spares are offered.
        var food = Design
            .GetAllData_EnchantMaterialInfo()
            .Values.FirstOrDefault(row => row.MaterialCategory01 == target.Data.SubCategory);
        var spares = Owned.Where(item =>
            item != target
            && !item.IsEquipped()
            && item.Data.Grade == target.Data.Grade
            && item.SubCategory == target.SubCategory
        );
        return spares.Concat(
            Owned.Where(item =>
                item.MainCategory == IC_Main_Material && item.Data.SubCategory == food?.MaterialCategory02
            )
        );
    }

    public static bool HasRerolls(Item item) =>
        Logic.Items.CheckAllChangeOptionCount(item) || Logic.Items.CheckSelectChangeOptionCount(item);

    /// <summary>Whether the dragon blood is of the piece's kind and grade.</summary>
    public static bool Suits(Item blood, Item piece)
    {
        // Grades must be equal, with one exception: a celestial piece also takes immortal blood.
        // The reverse, celestial blood on an immortal piece, is refused.
        if (
            blood.Data.Grade != piece.Data.Grade
            && (piece.Data.Grade, blood.Data.Grade) != (ItemHelper.CelestialGrade, ItemHelper.ImmortalGrade)
        )
            return false;

        // Weapons and armor are settled by their middle category alone, while accessories need
        // their subcategory too. A piece that falls to the last arm has no plain blood of its own.
        var (immortal, plain) = (piece.MiddleCategory, piece.SubCategory) switch
        {
            (IC_Middle_Weapon, _) => (IC_Middle_Unique_Immortal_Wea, IC_Sub_Unique_DragonBlood),
            (IC_Middle_Armor, _) => (IC_Middle_Unique_Immortal_Arm, IC_Sub_Unique_DragonBlood),
            (_, IC_Sub_Necklace) => (IC_Middle_Unique_Immortal_Acc, IC_Sub_Unique_Neck_DragonBlood),
            (_, IC_Sub_Ring) => (IC_Middle_Unique_Immortal_Acc, IC_Sub_Unique_Ring_DragonBlood),
            (_, IC_Sub_EarRing) => (IC_Middle_Unique_Immortal_Acc, IC_Sub_Unique_EarRing_DragonBlood),
            _ => (IC_Middle_Unique_Immortal_Acc, IC_Sub_None),
        };
        // Both halves must hold. The second looks only at bloods numbered from
        // `IC_Sub_Unique_DragonBlood` to `IC_Sub_Unique_EarRing_DragonBlood`: a ring takes the
        // ring blood and refuses the necklace one, while a subcategory outside that range passes
        // on its middle category alone. The test relies on the order of the enum, so a value
        // inserted between the two ends falls under the equality check.
        return (blood.MiddleCategory == IC_Middle_UniqueMaterial || blood.MiddleCategory == immortal)
            && (
                blood.SubCategory is < IC_Sub_Unique_DragonBlood or > IC_Sub_Unique_EarRing_DragonBlood
                || blood.SubCategory == plain
            );
    }

    private static IEnumerable<int> BreakerGrades(Item target, ItemSubCategory breaker) =>
        Design
            .GetAllData_ItemBreakInfo()
            .Values.Where(row => row.Grade == target.Data.Grade && row.BreakerSubCategory == (int)breaker)
            .Select(row => row.BreakerGrade);

    /// <summary>
    /// The heir must trail the giver in at least one of the two levels. With a giver at enchant 10
    /// and extra 2, an heir at 12 and 1 qualifies through the extra level, but one at 12 and 2 does
    /// not. A giver of a plus rank also needs an heir of a plus rank, and a celestial plus giver a
    /// celestial plus heir.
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
    /// Each grade has its own list of ranks, and a grade that is not named takes no blood. Mythic
    /// excludes one rank, whereas immortal and celestial admit only those listed, so a new rank is
    /// accepted for mythic and refused for the others.
    /// </summary>
    private static bool TakesBlood(Item piece) =>
        piece.SubCategory != IC_Sub_Brooch
        && piece.Data.Grade switch
        {
            ItemHelper.MythicGrade => piece.Rank != ESG_Plus,
            ItemHelper.ImmortalGrade => piece.Rank is ESG_Plus or ESG_Trans or ESG_Trans_Unique,
            ItemHelper.CelestialGrade => piece.Rank is ESG_Celestial or ESG_Celestial_Unique or ESG_Celestial_Plus
                && piece.SubCategory != IC_Sub_Bracelet,
            _ => false,
        };
}
