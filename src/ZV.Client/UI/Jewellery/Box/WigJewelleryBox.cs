/*
 * Shows one page of the box at a time and sends insertions, removals and purchases of cells to the
 * server. Boxed jewels are read from Holdings.Bag, so a change is first stored there and then
 * drawn by DrawBoard, which rebuilds the whole board. Store handles the answer to an insertion or
 * a removal and also keeps the hero's stats in step. The page and the order are the widget's own
 * state, and changing either one ends in a redraw.
 */
using Shared;

namespace ZV.UI;

/// <summary>The jewellery box: a paged board whose jewels lend the hero a share of their stats.</summary>
public sealed partial class WigJewelleryBox : Widget
{
    private List<SceneObject> _pageBtnList = [];
    private List<JewelEquipSlot> _equipSlotList = [];
    private SceneObject _sortButtonPopup = null!;
    private Label _sortButtonPopupLabel = null!;
    private SceneObject _sortButtonGroup = null!;

    // From JewelleryBoxSortType.Baisc on.
    private List<SceneObject> _sortButtons = [];
    private SceneObject _boardSlotCntChargeBtn = null!;
    private Label _boardSlotCntLabel = null!;
    private SceneObject _rightFrameObj = null!;
    /// <summary>
    /// Counted from 1, while the page buttons are counted from 0.
    /// </summary>
    private int _currentPage = 1;
    private JewelleryBoxSortType _curSortType;
    /// <summary>
    /// Direction handed to the bag's sort; choosing the same order again flips it.
    /// </summary>
    private bool _sortOrder = true;

    private static int PerPage =>
        Constant(_ID_ShareConstant.JEWELLERY_BOX_WIDTH_SIZE_PER_PAGE)
        * Constant(_ID_ShareConstant.JEWELLERY_BOX_HEIGHT_SIZE_PER_PAGE);

    private WinJewellery? Host => GetComponentInParent<WinJewellery>();
    /// <summary>
    /// Clamped to one page. With 30 cells a page and 45 bought, page 1 has 45 and opens 30, page 2
    /// opens 15, and page 3 has -15 and opens 0.
    /// </summary>
    private int OpenHere => Math.Clamp(CellsFrom(_currentPage), 0, PerPage);
    private List<JewellerySlotData> Entries =>
        Holdings.Bag.JewelleryBoxSlotDatas.FindAll(slot => slot.page == _currentPage);

    public void InIt()
    {
        (_curSortType, _sortOrder) = (JewelleryBoxSortType.Baisc, true);
        // Resets the order and the sheets but keeps the current page.
        ShowDrop(null, atOnce: true);
        DrawBoard();
    }

    public int GetCurrentPage() => _currentPage;

    public void SetRightFrameObj(bool enable) => _rightFrameObj.SetActive(enable);

    public void InsertJewel(long itemIdx)
    {
        var held = Entries.Count;
        // Two limits hold together, the cells open here and the jewels allowed on a page, and the
        // lower one counts. With 15 open cells and 10 jewels allowed, the eleventh is refused.
        if (held >= Math.Min(OpenHere, Constant(_ID_ShareConstant.JEWELLERY_BOX_SLOT_COUNT_PER_PAGE)))
        {
            Prompts.Notice(
                T_WINDOW_TITLE_TALISMAN_EQUIP_PAGE_USE_IMPOSSIBLE,
                held > 0 ? T_WINDOW_DESC_JEWELLERY_BOX_EQUIP_SLOT_FULL : T_WINDOW_DESC_JEWELLERY_BOX_EQUIP_IMPOSSIBLE_01
            );
            return;
        }
        if (MyHero is null)
            return;

        // Taken before the request, because the callback runs after the stats have changed and
        // needs the old power to show the rise.
        var before = MainHero.Power;
        Logic.Jewellery.ReqJewelleryInsertBox(
            itemIdx,
            (byte)_currentPage,
            slots =>
            {
                Store(slots);
                MainHero.ShowPowerRise(before);
            }
        );
    }

    public void ReleaseJewel(long itemIdx) => Logic.Jewellery.ReqJewelleryExtractBox(itemIdx, Store);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, button) in _pageBtnList.Index())
            button.HookTab(() => _SetPage(i + 1));
        foreach (var (i, button) in _sortButtons.Index())
            button.OnTap(() => Sort(JewelleryBoxSortType.Baisc + i));
        _sortButtonPopup.OnTap(() => _sortButtonGroup.SetActive(!_sortButtonGroup.ActiveSelf));
        _boardSlotCntChargeBtn.OnTap(_OnTouchChargeBoardSlot);
        HookDrops();
    }

    /// <summary>
    /// How many cells have been bought from the start of a page on; negative while an earlier page is unfinished.
    /// </summary>
    private static int CellsFrom(int page) => Holdings.Bag.JewelleryBoxEquipCount - PerPage * (page - 1);

    private void Store(List<JewellerySlotData> slots)
    {
        // The order matters. The old jewels' stats are taken off at the old share, then the slots
        // are replaced, then the new stats are added at the new share. Replacing the slots first
        // would take off stats that were never added.
        Logic.Jewellery.ChangeStat(false, Logic.Jewellery.GetBoxCorrectionValue());
        Logic.Jewellery.SetJewelleryBoxEquipData(slots);
        Logic.Jewellery.ChangeStat(true, Logic.Jewellery.GetBoxCorrectionValue());
        DrawBoard();
        Host?.RefreshInvenInfos();
    }

    private void _SetPage(int page)
    {
        if (page == _currentPage)
            return;
        // Only a negative count refuses the page. With 30 cells a page and exactly 30 bought, page
        // 2 counts 0 and can be opened, though all its cells are locked.
        if (CellsFrom(page) < 0)
        {
            SlotPurchase.RefusePage();
            // The page has not changed, so the mark goes back to the tab of the current one.
            _pageBtnList.TurnOn(_currentPage - 1);
            return;
        }
        _currentPage = page;
        DrawBoard();
        Host?.RefreshInvenInfos();
    }

    private void Sort(JewelleryBoxSortType type)
    {
        (_sortOrder, _curSortType) = (type != _curSortType || !_sortOrder, type);
        DrawBoard();
    }

    private void DrawBoard()
    {
        var (order, name) = _curSortType switch
        {
            JewelleryBoxSortType.Shape => (ItemSortType.JewelryShape, T_WINDOW_BAG_SORT_SHAPE),
            JewelleryBoxSortType.Stat => (ItemSortType.JewelryStat, T_WINDOW_BAG_SORT_BATTLEPOWER_02),
            _ => (ItemSortType.JewelryEnchant, T_WINDOW_BAG_SORT_BASIC),
        };
        // Items are built anew from the page's entries at each redraw, and the sorted list decides
        // the places. Where a jewel stands on the board therefore says nothing about its place in
        // the stored data.
        var jewels = Entries.ConvertAll(entry => new Item(entry.jewelleryItemData));
        Holdings.Bag.GetSortBySortType(order, _sortOrder, ref jewels);
        foreach (var (i, slot) in _equipSlotList.Index())
        {
            // Each place is cleared before it is filled, so those past the last jewel do not keep
            // an old one.
            slot.Clear();
            slot.SetLockState(i >= OpenHere);
            if (i < jewels.Count)
                slot.SetTargetItem(jewels[i]);
        }
        _sortButtonGroup.SetActive(false);
        _sortButtonPopupLabel.Text = name.Text();
        _boardSlotCntLabel.ShowFilled(jewels.Count, OpenHere);
    }

    /// <summary>
    /// Passes the unclamped count, which can exceed a page or be negative, unlike OpenHere.
    /// </summary>
    private void _OnTouchChargeBoardSlot() =>
        SlotPurchase.OfferForBoard(
            MessageBoxChargeSlotType.JewelleryBox,
            _currentPage,
            CellsFrom(_currentPage),
            PerPage,
            Buy
        );

    private void Buy(int count) =>
        Logic.Jewellery.ReqJewelleryBoxSizeUp(
            count,
            () =>
            {
                DrawBoard();
                // OpenHere is worked out when the answer arrives, so the notice gives the count
                // held then and not the one before the purchase.
                Prompts.Notice(
                    T_WINDOW_TITLE_TALISMAN_EQUIP_INVENTORY_EXTEND_01,
                    T_WINDOW_DESC_TALISMAN_EQUIP_INVENTORY_EXTEND_02.Text(_currentPage, OpenHere)
                );
            }
        );
}
