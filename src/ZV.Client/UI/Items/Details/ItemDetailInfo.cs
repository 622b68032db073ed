/*
 * Shows one piece of equipment, owned or merely previewed, and arranges the popup around it.
 * SetItemDetailInfo or SetItemPreviewInfo fills the panel and the slot, then SetMode picks the
 * buttons, sections and position. The order matters: SetMode reads _currentItem to count sockets,
 * and ShowLock reads the _currentMode that SetMode stores. In socket mode, SetSocketInfos fills
 * the slots, and a tap on a jewel makes it the target for enchanting.
 */
namespace ZV.UI;

/// <summary>
/// The popup of a piece of equipment. It places itself and offers buttons by its mode; its panel shows the item.
/// </summary>
public sealed partial class ItemDetailInfo : DetailPopup
{
    /// <summary>
    /// Measured from the middle: the worn piece stands to the left, the others to the right.
    /// OFFSET_Y serves the modes in which the popup stands centred.
    /// </summary>
    private const float OFFSET_X_EQUIP = -389;
    private const float OFFSET_X = 112;
    private const float OFFSET_Y = 30;

    private WigItemDetailInfo _content = null!;
    private SceneObject m_objButtonsSide = null!;
    private SceneObject _objSocketSelect = null!;
    private List<SocketSelectSlot> _socketSelectSlots = [];
    /// <summary>
    /// Until SetMode runs this is DM_EQUIPED_ITEM, the first value, which keeps the sell and
    /// decompose buttons greyed.
    /// </summary>
    private DISPLAY_MODE _currentMode;

    /// <summary>
    /// The order carries meaning, because SetMode and GetDisplayInfo compare modes as ranges. A new
    /// value in the middle would join whichever ranges surround it.
    /// </summary>
    public enum DISPLAY_MODE
    {
        DM_EQUIPED_ITEM,
        DM_HAVE_ITEM,
        DM_WORK_ITEM,
        DM_RESULT_ITEM,
        DM_PREVIEW_ITEM,
        DM_SIMPLE,
        DM_WAREHOUSE_LEFT,
        DM_WAREHOUSE_RIGHT,
        DM_SOCKET,
    }

    public void SetItemDetailInfo(
        Item detailViewItem,
        List<Item>? equipedItemListForSetInfo,
        bool btnCollectionForceOff
    )
    {
        var item = detailViewItem;
        // If the panel does not accept the item, nothing else changes, and an item shown before
        // remains the current one.
        if (!_content.SetItemDetailInfo(item, equipedItemListForSetInfo))
            return;

        _currentItem = item;
        _itemInfoSlot.ShowOwned(item);
        OfferCollection(item.ZParamID, !item.IsEquipped() && !btnCollectionForceOff);
        _btnCollection.HideUnless(ContentName.CN_Collection);
        SetSideButtons(item);
        // Covers a piece that had already run out when it was shown. The callback registered in
        // OnCreate covers one that runs out while the popup is open.
        if (item.IsPeriod() && item.IsPeriodEnd())
            OnPeriodTimeEnd();
    }

    /// <summary>
    /// Works from a table row and leaves _currentItem alone. In a new popup that is null, so
    /// buttons bound through Hook do nothing and SetMode shows no socket slots.
    /// </summary>
    public void SetItemPreviewInfo(int itemZparamID)
    {
        if (_content.SetItemPreviewInfo(itemZparamID) is not { } row)
            return;

        _itemInfoSlot.SetInfo(row, 0);
        _itemInfoSlot.SetSockets(row);
        OfferCollection(row.ID, false);
    }

    public void SetWigMode(DISPLAY_MODE eMode) => _content.SetDisplayMode(eMode);

    public void SetMode(DISPLAY_MODE mode, bool workableItem, bool randomAndPackItem)
    {
        _currentMode = mode;
        var inBag = mode == DISPLAY_MODE.DM_HAVE_ITEM;
        var acts = inBag || mode == DISPLAY_MODE.DM_EQUIPED_ITEM;
        // A piece that cannot be worked on is presented like goods, but only in the bag or as a
        // result. In the bag with randomAndPackItem true, Use replaces Equip, and the description
        // replaces the equipment sections.
        var asGoods = !workableItem && (inBag || mode == DISPLAY_MODE.DM_RESULT_ITEM);
        foreach (var node in new[] { m_objButtonsSide, _buttonSell, _buttonDecompose, _btnLock.SceneObject })
            node.SetActive(acts);
        _buttonRelease.SetActive(acts && !inBag);
        _buttonEquip.SetActive(inBag && !asGoods);
        _buttonItemUse.SetActive(inBag && asGoods && randomAndPackItem);
        _buttonRegister.SetActive(mode == DISPLAY_MODE.DM_WORK_ITEM);
        // The range runs from result to the right warehouse. Result and preview also fall under
        // the next test, so they show both OK and the close button.
        _buttonOK.SetActive(mode is >= DISPLAY_MODE.DM_RESULT_ITEM and <= DISPLAY_MODE.DM_WAREHOUSE_RIGHT);
        _objButtonClose.SetActive(mode is < DISPLAY_MODE.DM_SIMPLE or DISPLAY_MODE.DM_SOCKET);
        _objSocketSelect.SetActive(mode == DISPLAY_MODE.DM_SOCKET);
        // Slots past the item's socket count are hidden: with 2 sockets, only slots 0 and 1 show.
        foreach (var (i, slot) in _socketSelectSlots.Index())
            slot.SetShown(_currentItem is { } item && i < Sockets.CountOf(item.Data));
        _content.ShowSections(equipment: !asGoods && mode != DISPLAY_MODE.DM_SOCKET, description: asGoods);
        SetForcePosition(mode);
        Manager.Instance.RefreshShieldHelper(this);
    }

    /// <summary>
    /// A centred mode passes x = 0, which MoveTo neither shifts nor scales. On a narrow screen with
    /// a canvas 900 wide, the worn popup goes to -225 instead of -389, and shrinks to 450 / 492,
    /// about 0.91.
    /// </summary>
    public void SetForcePosition(DISPLAY_MODE mode)
    {
        if (mode is DISPLAY_MODE.DM_RESULT_ITEM or DISPLAY_MODE.DM_PREVIEW_ITEM or DISPLAY_MODE.DM_SIMPLE)
            MoveTo(0, OFFSET_Y);
        else
            MoveTo(
                mode is DISPLAY_MODE.DM_EQUIPED_ITEM or DISPLAY_MODE.DM_WAREHOUSE_LEFT ? OFFSET_X_EQUIP : OFFSET_X,
                0
            );
    }

    /// <summary>The popup behaves the same over every window.</summary>
    public void SetWindow(WinID winId) { }

    public void EnableQuickLink(bool enable) => bhGradeInfo.SetUsable(enable);

    /// <summary>
    /// A worn piece stays greyed whatever the caller passes. The same holds for decomposing.
    /// </summary>
    public void SetSellButtonEnable(bool isTouchOK) =>
        _buttonSell.SetUsable(isTouchOK && _currentMode != DISPLAY_MODE.DM_EQUIPED_ITEM, why: T_REFUSED_KEPT);

    public void SetDecomposeButtonEnable(bool isTouchOK) =>
        _buttonDecompose.SetUsable(isTouchOK && _currentMode != DISPLAY_MODE.DM_EQUIPED_ITEM, why: T_REFUSED_KEPT);

    /// <summary>
    /// Overrides what SetSideButtons decided, for the link button too. The next SetItemDetailInfo
    /// decides again for all but the link.
    /// </summary>
    public void EnableItemWorkBtn(bool enable) =>
        _sideButtons.ForEach(button => button.SetUsable(enable, why: T_REFUSED_NOT_THIS_ITEM));

    /// <summary>Shows the item's lock, and greys what it forbids.</summary>
    public void ShowLock(Item item)
    {
        SetSellButtonEnable(!item.IsLock);
        SetDecomposeButtonEnable(!item.IsLock && item.Data.IsDecompose == 1);
        SetLockButtonState(item.IsLock);
    }

    public override void OnRecvItemLock(Item updatedItem)
    {
        // Comes before the base call, which ends by running the refresh callback, so the buttons
        // already match the new lock by then.
        ShowLock(updatedItem);
        base.OnRecvItemLock(updatedItem);
    }

    public override void OnPeriodTimeEnd()
    {
        // SetMode shows at most one of the two, so both are greyed without asking for the mode.
        // The works at the side already refuse items with a time limit.
        _buttonEquip.SetUsable(false, why: T_REFUSED_EXPIRED);
        _buttonRelease.SetUsable(false, why: T_REFUSED_EXPIRED);
    }

    public override UIBackShield.DisplayInfo? GetDisplayInfo() =>
        _currentMode switch
        {
            <= DISPLAY_MODE.DM_WORK_ITEM or DISPLAY_MODE.DM_SOCKET => new(),
            DISPLAY_MODE.DM_PREVIEW_ITEM => new() { Depth = SceneObject.PanelDepth },
            _ => base.GetDisplayInfo(),
        };

    /// <summary>Offers the item's jewels to the jewellery window, to choose one for enchanting.</summary>
    public void SetSocketInfos()
    {
        if (_currentItem is not { } item)
            return;

        foreach (var (i, slot) in _socketSelectSlots.Index())
        {
            // Sockets count from 1 and slots from 0, so slot 0 looks for socket 1. Without a link,
            // or without its jewel in the bag, the slot shows just a socket type, 0 if there is no
            // link.
            var link = item.DBData.JewelLinkList.Find(each => each.Socket == i + 1);
            if (Holdings.Bag.GetItemByIdx(link?.ItemIdx ?? 0) is not { } jewel)
            {
                slot.SetSocketInfo((SocketType)(link?.SocketType ?? 0));
                continue;
            }

            slot.SetSocketInfo(
                jewel.Data,
                jewel.EnchantLV,
                Logic.Jewellery.IsBroken(jewel),
                Logic.Jewellery.IsEnchantable(jewel),
                jewel.Idx,
                _OnTouchSocketRegister
            );
            slot.SetNowEquip(true);
        }

        var enchanting = WorldScreen.IfOpen<WinJewellery>() is not null;
        MarkSocket(enchanting ? WorldScreen.Widget<WigJewelleryEnchant>()?.GetTargetIdx() ?? 0 : 0);
    }

    public void ClearSocketSelect() => MarkSocket(Constants.INVALID_ITEM_IDX);

    private void MarkSocket(long jewelIdx)
    {
        foreach (var slot in _socketSelectSlots)
        {
            // The invalid index is ruled out first, so ClearSocketSelect unmarks every slot, even
            // one that carries that very index.
            var chosen = jewelIdx != Constants.INVALID_ITEM_IDX && slot.ItemIdx == jewelIdx;
            slot.SetChecked(chosen);
            slot.SetDimmed(chosen);
        }
    }

    private void _OnTouchSocketRegister(long idx)
    {
        if (Holdings.Bag.GetItemByIdx(idx) is { } jewel)
        {
            // The old target is cleared before the new one is set. If the jewel is no longer in
            // the bag the target is left as it was, but the mark, the closing and the tab change
            // still follow.
            Logic.Jewellery.ClearEnchantSocketInfo();
            Logic.Jewellery.SetEnchantTargetSocketInfo(jewel);
        }

        MarkSocket(idx);
        Logic.Jewellery.CloseDetailInfo();
        Logic.Jewellery.ChangeTabCategory(WinJewellery.eTabCategory.Jewel);
    }
}
