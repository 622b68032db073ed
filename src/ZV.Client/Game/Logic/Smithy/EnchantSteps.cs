/*
 * Looks up enchant costs, chances and stat gains in the design tables, and puts a chance into
 * words. The row of a level describes the step that leaves it, so an item at +5 reads row 5 to
 * reach +6. MaxLevels compares and prices such steps through CostOf and SmithyPrices, while Worded
 * lets BandOf choose the index into either text array.
 */
using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV;

/// <summary>What each enchant level asks for and gives, and how its chance is put into words.</summary>
public static class EnchantSteps
{
    private static readonly _ID_TextTable[] _chances =
    [
        T_ITEM_ENCHANT_PROB_1,
        T_ITEM_ENCHANT_PROB_2,
        T_ITEM_ENCHANT_PROB_3,
        T_ITEM_ENCHANT_PROB_4,
        T_ITEM_ENCHANT_PROB_5,
        T_ITEM_ENCHANT_PROB_6,
        T_ITEM_ENCHANT_PROB_7,
    ];
    /// <summary>
    /// Must match the array above in length and order, since one band number indexes both. These
    /// texts also take the bonus as an argument.
    /// </summary>
    private static readonly _ID_TextTable[] _raisedChances =
    [
        T_ITEM_ENCHANT_PLUS_PROB_1,
        T_ITEM_ENCHANT_PLUS_PROB_2,
        T_ITEM_ENCHANT_PLUS_PROB_3,
        T_ITEM_ENCHANT_PLUS_PROB_4,
        T_ITEM_ENCHANT_PLUS_PROB_5,
        T_ITEM_ENCHANT_PLUS_PROB_6,
        T_ITEM_ENCHANT_PLUS_PROB_7,
    ];

    /// <summary>
    /// Grades count from 1 and the arrays from 0, so grade 3 reads index 2. Only the length of
    /// Golds is checked, so the other arrays must be at least as long. An unknown level or grade
    /// gives a cost of zeros.
    /// </summary>
    public static Cost CostOf(int level, int grade) =>
        Design.GetData_ItemEnchantInfo(level) is { } row && grade >= 1 && grade <= row.Golds.Length
            ? new(
                row.CostTypes[grade - 1],
                row.CostValues[grade - 1],
                row.Golds[grade - 1],
                row.Succession_Stones[grade - 1],
                row.Succession_Golds[grade - 1]
            )
            : default;

    /// <summary>The most levels of one request: within the limit, affordable, and all of one kind of stone.</summary>
    public static int MaxLevels(Item item)
    {
        var kind = CostOf(item.EnchantLV, item.Data.Grade).StoneKind;
        // An item at +5 with a limit of 8 tries counts 1 to 3, which look at rows 5, 6 and 7. The
        // first count that fails ends the search, even if a later row returns to the same stone.
        // Math.Max is needed because Range throws on a negative count.
        return Enumerable
            .Range(1, Math.Max(0, ItemHelper.GetEnchantMaxLevel(item) - item.EnchantLV))
            .TakeWhile(count =>
                CostOf(item.EnchantLV + count - 1, item.Data.Grade).StoneKind == kind
                && SmithyPrices.ForEnchant(item, count).IsAffordable
            )
            .Count();
    }

    public static Data_PlusEnchantInfo? PlusStepTo(Item item, int plusLevel) =>
        Design
            .GetAllData_PlusEnchantInfo()
            .Values.FirstOrDefault(row =>
                row.Grade == item.Data.Grade
                && row.Equipment_ItemMiddleCategory == item.Data.MiddleCategory
                && row.PlusLv == plusLevel
            );

    /// <summary>
    /// A level without a row has chance 0, and a boost other than the two events uses the base
    /// chance.
    /// </summary>
    public static double ChanceAt(int level, ProbControlType boost = ProbControlType_None) =>
        Design.GetData_ItemEnchantInfo(level) is not { } row
            ? 0
            : Constants.DIVIDE_VALUE
                * boost switch
                {
                    ProbControlType_EnchantItem_1 => row.Enchant_Prob_Event1,
                    ProbControlType_EnchantItem_2 => row.Enchant_Prob_Event2,
                    _ => row.Enchant_Prob,
                };

    /// <summary>Players read a chance in words, never as a number.</summary>
    /// <param name="bonus">The percentage points that earlier failures have added.</param>
    public static string Worded(double chance, int digits = 4, int bonus = 0)
    {
        // Rounding comes before the band is chosen: 0.79996 becomes 0.8 at four digits and falls
        // in band 1, but stays in band 2 at five.
        var band = BandOf(chance, digits);
        return bonus == 0 ? _chances[band].Text() : _raisedChances[band].Text(bonus);
    }

    /// <summary>How much the first base stat rises over the next levels.</summary>
    public static int StatGain(Item item, int count)
    {
        var gain = 0;
        // An item at +5 with count 3 and a limit of 7 adds rows 5 and 6 only.
        for (
            var level = item.EnchantLV;
            level < Math.Min(item.EnchantLV + count, ItemHelper.GetEnchantMaxLevel(item));
            level++
        )
        {
            // A gap in the table ends the sum, and the gain so far is still returned.
            if (Design.GetData_ItemEnchantInfo(level) is not { } row)
            {
                Logger.error("강화레벨 : {0}의 테이터 못찾음 / 대상 아이템 {1}", level, item.Name);
                break;
            }

            // The weapon test stands first, so a weapon is settled by its middle category whatever
            // its subcategory.
            gain += item.SubCategory switch
            {
                _ when item.MiddleCategory == IC_Middle_Weapon => row.OptionAdd_Weapon,
                IC_Sub_Boots => row.OptionAdd_Boots,
                IC_Sub_Chest => row.OptionAdd_Chest,
                IC_Sub_Gloves => row.OptionAdd_Gloves,
                IC_Sub_Head => row.OptionAdd_Head,
                IC_Sub_EarRing => row.OptionAdd_Earing,
                IC_Sub_Necklace => row.OptionAdd_Necklace,
                IC_Sub_Ring => row.OptionAdd_Ring,
                IC_Sub_Bracelet => row.OptionAdd_Bracelet,
                IC_Sub_Brooch => row.OptionAdd_Brooch,
                _ => 0,
            };
        }

        return gain;
    }

    /// <summary>From 0 for a certainty to 6 for the slimmest chance.</summary>
    private static int BandOf(double chance, int digits) =>
        Math.Round(chance, digits) switch
        {
            >= 1 => 0,
            >= 0.8 => 1,
            >= 0.6 => 2,
            >= 0.4 => 3,
            >= 0.2 => 4,
            > 0.1 => 5,
            _ => 6,
        };

    public readonly record struct Cost(int StoneKind, int Stones, int Gold, int SuccessionStones, int SuccessionGold);
}
