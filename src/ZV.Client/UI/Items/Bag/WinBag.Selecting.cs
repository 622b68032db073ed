/*
 * Runs the bag's selection mode, in which touches collect items in a panel for selling or
 * dismantling. StartSelecting sets _selecting and opens the panel; closing it leads back through
 * _ChangeMode, which drops the panel and clears the selection.
 */
using Shared;

namespace ZV.UI;

// Choosing many items, to sell or to dismantle.
public sealed partial class WinBag
{
    private WigItemSell wig_itemSell = null!;
    private WigItemDecompose wig_itemDecompose = null!;

    /// <summary>The panel that collects the touched items; none in the normal mode.</summary>
    [Runtime]
    private ItemSelectionPanel? _selecting;

    public enum Mode
    {
        Normal,
        Select,
    }

    public void ShowDecomposeResult(List<ItemData> list) =>
        Prompts
            .ListItems(
                T_MB_MESSAGE_DISASSEMBLERESULT,
                T_MB_MESSAGE_DISASSEMBLERESULT_TEXT,
                Constants.FX_UI_Gear_Dismantle
            )
            ?.SetData(list);

    public void CompleteSellMessageBox(int gold, int count) => ItemPrompts.AnnounceSale(gold);

    public void CloseItemDecompose() => ClearSelection();

    public void ClearItemSell() => ClearSelection();

    /// <summary>
    /// Keeps the mode as it is: after a finished sale or dismantling the panel stays open, now
    /// empty, for the next choice.
    /// </summary>
    private void ClearSelection()
    {
        Holdings.Bag.ClearSelectItemList();
        _selecting?.Refresh();
        RefreshInvenInfos();
    }

    /// <summary>
    /// _selecting must be set before the last RefreshSlot, since DrawSlot asks it which items to
    /// dim and check.
    /// </summary>
    private void StartSelecting(ItemSelectionPanel panel)
    {
        DetailPopups.Close();
        wig_invenHeroBaseStat.CloseDropInfo();
        _selecting = panel;
        _ChangeMode(Mode.Select);
        panel.SetRefreshHaveItemAreaCallback(BuildHaveItemGrid);
        panel.SetCurrentTab(CurrentCategory);
        if (panel is WigItemDecompose decompose)
            decompose.Open(() => _ChangeMode(Mode.Normal), OnDecomposeAnswered);
        else
            panel.Open(() => _ChangeMode(Mode.Normal));
        wig_haveItemArea.RefreshSlot();
    }

    /// <summary>
    /// An unconfirmed answer leaves the selection untouched.
    /// </summary>
    private void OnDecomposeAnswered(bool confirmed)
    {
        if (confirmed)
            CloseItemDecompose();
    }

    private void ClosePanels()
    {
        _selecting?.Close();
        wig_rewardChoice.Close();
    }

    private void _ChangeMode(Mode mode)
    {
        var normal = mode == Mode.Normal;
        objButtonGroup.ShowInsteadOf(btn_close, normal);
        wig_haveItemArea.IsItemSelectMode = !normal;
        _tabBadgeList.ForEach(badge => badge.SetShown(normal));
        wig_equipItemArea.SetButtonEnale(normal);
        wig_invenHeroBaseStat.SetButtonEnable(normal);
        if (!normal)
            return;

        // Dropped before ClearSelection, so the closed panel is not refreshed and the slots are
        // drawn in the normal way.
        _selecting = null;
        ClearSelection();
    }
}
