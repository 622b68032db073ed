/*
 * Looks up what enchanting or succession of a talisman costs, and sums the price of further board
 * cells, reading design tables. StepOf and TermsOf find the row, and its caller hands that row to
 * ForEnchant or ForSuccession to get a Price.
 */
using Shared;

namespace ZV;

/// <summary>What work on talismans costs, beside the talisman that it uses up.</summary>
public static class TalismanPrices
{
    private const int FreeCells = 20;
    /// <summary>
    /// Cells past the free ones are priced in blocks of five, rounded up. With 23 open and 4
    /// wanted, cells 4 to 7 read price rows 1, 1, 2 and 2.
    /// </summary>
    private const int CellsPerPrice = 5;

    public static Data_TalismanEnchantInfo? StepOf(TalismanData talisman) =>
        Design
            .GetAllData_TalismanEnchantInfo()
            .Values.FirstOrDefault(row =>
                row.TalismanLvGroup == talisman.TalismanLvGroup && row.EnchantLevel == talisman.EnchantLevel
            );

    public static Price ForEnchant(Data_TalismanEnchantInfo step) =>
        new(step.TalismanEnchantValue_02, (step.TalismanEnchantCostType_01, step.TalismanEnchantValue_01));

    /// <summary>
    /// A missing giver or heir equals no row's group, so the result is then null.
    /// </summary>
    public static Data_TalismanSuccessionInfo? TermsOf(TalismanData? giver, TalismanData? heir) =>
        Design
            .GetAllData_TalismanSuccessionInfo()
            .Values.FirstOrDefault(row =>
                row.TalismanLvGroup == giver?.TalismanLvGroup && row.TargetTalismanLvGroup == heir?.TalismanLvGroup
            );

    public static Price ForSuccession(Data_TalismanSuccessionInfo terms) =>
        new(terms.TalismanSuccessionValue_02, (terms.TalismanSuccessionCostType_01, terms.TalismanSuccessionValue_01));

    /// <summary>Diamonds for the next board cells; the open ones are counted over all pages.</summary>
    public static int ForCells(int open, int count) =>
        Enumerable
            .Range(open + 1 - FreeCells, count)
            .Select(cell => Math.DivRem(cell, CellsPerPrice))
            .Sum(step =>
                Design.GetData_EquipInvenPlusPrice(step.Quotient + (step.Remainder == 0 ? 0 : 1))?.DiaPrice ?? 0
            );
}
