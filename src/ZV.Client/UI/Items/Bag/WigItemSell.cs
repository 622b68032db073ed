/*
 * Selling variant of the multi-select panel: Refresh keeps the count and price labels in step with
 * the chosen items, and Run asks for confirmation before the sale is requested.
 */
namespace ZV.UI;

/// <summary>Collects items to sell at once.</summary>
public sealed class WigItemSell()
    : ItemSelectionPanel(rowsInView: 3, T_WINDOW_BAG_MESSAGE_SELL_LIMIT, T_WINDOW_BAG_MESSAGE_GRADESELECT_SELL_INFO)
{
    private Label _totalCount = null!;
    private Label _totalPrice = null!;

    private static int Price => Chosen.Sum(item => ItemHelper.SaleValueOf(item.Data, item.ItemStack));

    public override void Refresh()
    {
        base.Refresh();
        _totalCount.Text = T_WINDOW_BAG_MESSAGE_SELL_TOTAL_COUNT.Text(Formats.Grouped(Chosen.Count));
        _totalPrice.Text = Formats.Grouped(Price);
    }

    /// <summary>
    /// One precious item is enough to switch to the warning text. The count line is read from the
    /// label, so it shows what the last Refresh wrote.
    /// </summary>
    protected override void Run()
    {
        var precious = Chosen.Exists(item => item.IsPrecious);
        var question = precious ? T_WINDOW_BAG_MESSAGE_SELL_GRADE_WARNING : T_WINDOW_BAG_MESSAGE_SELL_QUESTION;
        ItemPrompts.AskToSell(
            T_WINDOW_AUCTION_TAB_SELL,
            Price,
            question.Text(),
            () => Logic.Items.RequestMultiSellItem([.. Holdings.Bag.listSelectItem], 0),
            _totalCount.Text
        );
    }
}
