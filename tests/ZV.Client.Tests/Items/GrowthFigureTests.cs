/*
 * Checks two figures shown while items grow: the wording for a talisman's chance of success, and
 * the level that a pattern's total experience amounts to.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class GrowthFigureTests : ClientTest
{
    /// <summary>
    /// The chances 1001 and 1000 lie on either side of a bound, so they are worded differently.
    /// </summary>
    [Theory]
    [InlineData(10000, 0, _ID_TextTable.T_ITEM_ENCHANT_PROB_1)]
    [InlineData(8000, 0, _ID_TextTable.T_ITEM_ENCHANT_PROB_2)]
    [InlineData(1950, 50, _ID_TextTable.T_ITEM_ENCHANT_PROB_5)]
    [InlineData(1001, 0, _ID_TextTable.T_ITEM_ENCHANT_PROB_6)]
    [InlineData(1000, 0, _ID_TextTable.T_ITEM_ENCHANT_PROB_7)]
    [InlineData(9900, 150, _ID_TextTable.T_ITEM_ENCHANT_PLUS_PROB_1)]
    public void ATalismansChanceIsToldInWords(int chance, int points, _ID_TextTable wording) =>
        Assert.Equal(StringTable.GetString(wording, 2), WigTalismanEnchant._GetProbabilityText(chance, points));

    /// <summary>
    /// On page 2, 65 reaches level 3 with 5 left over. At the top level the surplus is kept.
    /// </summary>
    [Theory]
    [InlineData(1, 19, 1, 19, false)]
    [InlineData(1, 20, 2, 0, false)]
    [InlineData(2, 65, 3, 5, false)]
    [InlineData(3, 5000, 10, 4100, true)]
    public void APatternsExperienceMakesItsLevel(int page, int total, int level, int within, bool isMax)
    {
        var progress = PatternProgress.Of(page, total)!;
        Assert.Equal((level, within, isMax), (progress.Row.Level, progress.Exp, progress.IsMax));
    }
}
