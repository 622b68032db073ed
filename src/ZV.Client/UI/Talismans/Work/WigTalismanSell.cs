/*
 * Bulk sale on top of the shared selection panel: it adds the running count and price, asks for
 * confirmation and sends the request.
 */
namespace ZV.UI;

/// <summary>Sells many talismans at once.</summary>
public sealed class WigTalismanSell()
    : TalismanSelectionPanel(
        T_COMMON_TALISMAN_SELECT_GUIDE_02,
        T_WINDOW_DESC_TALISMAN_SELECT_GRADE_SELL,
        T_WINDOW_DESC_TALISMAN_SELL_IMPOSSIBLE_GUIDE
    )
{
    private Label _totalCount = null!;
    private Label _totalPrice = null!;

    /// <summary>
    /// Summed anew on each read, so it follows the selection without being kept in step.
    /// </summary>
    private static int Price => Chosen.Sum(talisman => talisman.SellPrice);

    /// <summary>
    /// The totals depend on the selection, so they are rewritten with each redraw of the panel.
    /// </summary>
    public override void Refresh()
    {
        base.Refresh();
        _totalCount.Text = T_WINDOW_BAG_MESSAGE_SELL_TOTAL_COUNT.Text(Formats.Grouped(Chosen.Count));
        _totalPrice.Text = Formats.Grouped(Price);
    }

    /// <summary>
    /// The question reuses the count label's text, so Refresh must have run for the present
    /// selection. Refresh is also passed on to run when the sale is done.
    /// </summary>
    protected override void Run() =>
        TalismanLook.AskToSell(
            Price,
            (AnyPrecious ? T_WINDOW_DESC_TALISMAN_SELL_02 : T_WINDOW_DESC_TALISMAN_SELL_01).Text(),
            _totalCount.Text,
            () => Logic.Talisman.Req_TalismanSell(Refresh)
        );
}
