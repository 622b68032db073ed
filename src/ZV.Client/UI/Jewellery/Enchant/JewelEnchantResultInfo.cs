/*
 * Turns the result codes of consecutive enchant attempts into display text. Of walks the codes in
 * order and carries the level from one attempt to the next, while the two helpers choose the words
 * for the outcome and the chance. The result popup also calls _GetResultText for its overall
 * outcome.
 */
using Shared;

namespace ZV.UI;

/// <summary>One attempt of a jewel enchant, in words.</summary>
public sealed record JewelEnchantResultInfo(
    bool bSuccess,
    string strEnchantResult,
    string strEnchantProb,
    string strEnchantLevel
) : EnchantResultInfo(bSuccess, strEnchantResult, strEnchantProb, strEnchantLevel)
{
    /// <summary>
    /// Starting at level 3 with success, failure, success, the chances are those for reaching 4, 5
    /// and 5, and the levels shown are 4, 4 and 5.
    /// </summary>
    public static List<JewelEnchantResultInfo> Of(List<byte> results, int level) =>
        results.ConvertAll(code =>
        {
            var result = (Error_Jewel)code;
            // Read before the level is raised, since the chance belongs to the attempt. A level
            // without growth data counts as 0 and lands in the lowest band.
            var chance = _GetProbabilityText(Design.GetData_JewelleryGrowth(level + 1)?.SuccessProb ?? 0);
            var success = result == Error_Jewel.SUCCESS;
            level += success ? 1 : 0;
            return new JewelEnchantResultInfo(
                success,
                _GetResultText(result),
                chance.Text(),
                T_WINDOW_ITEM_CONTENTS_ENCHANT_RESULT.Text(level)
            );
        });

    public static string _GetResultText(Error_Jewel result) =>
        result switch
        {
            Error_Jewel.SUCCESS => T_WINDOW_ITEM_CONTENTS_ENCHANT_SUCCESS.Text(),
            Error_Jewel.FAILED_ENCHANT_JEWEL => T_WINDOW_ITEM_CONTENTS_ENCHANT_FAIL.Text(),
            Error_Jewel.FAILED_BROKEN_ENCHANT_JEWEL => T_WINDOW_ITEM_CONTENTS_ENCHANT_BIG_FAIL.Text(),
            _ => "",
        };

    /// <summary>
    /// The first matching bound wins, so the bounds must stay in falling order: 7500 misses 8000
    /// and takes the band from 6000.
    /// </summary>
    private static _ID_TextTable _GetProbabilityText(int tenThousandths) =>
        tenThousandths switch
        {
            >= 10000 => T_ITEM_ENCHANT_PROB_1,
            >= 8000 => T_ITEM_ENCHANT_PROB_2,
            >= 6000 => T_ITEM_ENCHANT_PROB_3,
            >= 4000 => T_ITEM_ENCHANT_PROB_4,
            >= 2000 => T_ITEM_ENCHANT_PROB_5,
            >= 1000 => T_ITEM_ENCHANT_PROB_6,
            _ => T_ITEM_ENCHANT_PROB_7,
        };
}
