/*
 * Shows the player what outlaw field points were turned into and how far each exchange has been
 * used. ShowSettlement and ShowLimits both filter the entries with IsListed, name them with NameOf
 * and hand the lines to ShowLines, which fills a scrolling message box.
 */
using Shared;
using ZV.UI;
using Line = ZV.UI.MessageBoxExchangeItemScroll.MessageExchangeItemSlotData;

namespace ZV.Logic;

// The exchange between the field's points and gold or items.
public static partial class OutLawField
{
    /// <summary>Lists what was exchanged after the last stay.</summary>
    internal static void ShowSettlement(List<OutlawFieldExchangeItem> exchanges)
    {
        if (exchanges.Count == 0)
            return;

        // Entries that yielded no item are dropped here, so their points are missing from the sum
        // too: 100 points with a count of 2 and 50 points with a count of 0 show as 100.
        var paid = exchanges.FindAll(entry => entry.ItemCount >= 1 && IsListed(entry.CostType));
        if (paid.Count == 0)
            Prompts
                .Notice(T_WINDOW_TITLE_OUTLAW_CACULATE, T_WINDOW_TITLE_OUTLAW_POINT_EXCHANGE_FAIL)
                ?.setButtonInfo(MessageBox.ButtonType._1, T_COMMON_CONFIRM);
        else
            ShowLines(
                T_WINDOW_TITLE_OUTLAW_CACULATE,
                T_WINDOW_DESC_OUTLAW_CACULATE_02.Text(paid.Sum(entry => entry.outlawFieldPoint)),
                paid.ConvertAll(entry => new Line(NameOf(entry.CostType, entry.ItemZParamID), $"{entry.ItemCount}"))
            );
    }

    /// <summary>Lists how much of each has been exchanged, and how much can be.</summary>
    internal static void ShowLimits(List<OutlawFieldPointExchangeItemInfo> exchanges)
    {
        // Unlike the settlement, this keeps entries with a count of 0, which read as "0 / 5" for a
        // maximum of 5.
        var listed = exchanges.FindAll(entry => IsListed(entry.CostType));
        if (listed.Count > 0)
            ShowLines(
                T_HUD_OUTLAW_EXCHANGE_TITLE,
                T_HUD_OUTLAW_EXCHANGE_DESC.Text(),
                listed.ConvertAll(entry => new Line(
                    NameOf(entry.CostType, entry.ItemZParamID),
                    $"{entry.ItemCount} / {entry.ItemMaxChangeCount}"
                ))
            );
    }

    private static bool IsListed(int costType) => (CostType)costType is CostType.CT_Gold or CostType.CT_Item;

    /// <summary>
    /// Treats whatever is not gold as an item, which holds because callers pass only entries that
    /// IsListed let through.
    /// </summary>
    private static string NameOf(int costType, int item) =>
        (CostType)costType == CostType.CT_Gold ? T_COMMON_GOLD.Text() : Names.Item(item);

    private static void ShowLines(_ID_TextTable title, string text, List<Line> lines) =>
        Prompts.Show<MessageBoxExchangeItemScroll>(eMessageBox.ExchangeItemScrollList, title, text)?.Input_Datas(lines);
}
