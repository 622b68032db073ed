/*
 * Keeps a queue of bag items worth offering and shows them one by one in an ImmediatlyEquipUse
 * popup. CheckItem fills the queue; NextItem takes items from its front, tests them again, as bag
 * and equipment may have changed since, and opens the popup. Accepting or closing an offer leads
 * back to NextItem, for equipment only once the equip request calls back. _currentUIObj and
 * _offered describe the offer on show and are reset together by ReleasePopup, while Postpone first
 * puts the offer back in the queue.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// Offers, one at a time, new equipment that beats what is worn and consumables that would fit a quick slot.
/// </summary>
public sealed class GoodItemRecommander
{
    private const int NoSlot = -1;

    private readonly List<long> _goodItemIdxList = [];
    /// <summary>
    /// Holds item kinds by ZParamID, unlike the queue, which holds the indices of single items. A
    /// kind in here is held back only while the item's index is queued as well.
    /// </summary>
    private readonly HashSet<int> _notUseItemList = [];
    private ImmediatlyEquipUse? _currentUIObj;
    private long _offered;
    private bool _hide;

    public bool IsActiveAutoEquip => Options.IsOn(GameOptionType.Option_Game_AutoEquip);

    public bool IsRemainRecommandItem() => _goodItemIdxList.Count > 0;

    public void CheckItemList(List<ItemData> items) => items.ForEach(CheckItem);

    public void CheckItem(ItemData record)
    {
        if (
            IsActiveAutoEquip
            && record.ItemStack != 0
            && Holdings.Bag.GetItemByIdx(record.ItemIdx) is { } item
            && CheckRecommandGoodItem(item)
        )
            _goodItemIdxList.Add(item.Idx);
    }

    public bool NextItem()
    {
        while (!_hide && _currentUIObj == null && IsRemainRecommandItem())
        {
            var item = Holdings.Bag.GetItemByIdx(_goodItemIdxList[0]);
            // Must come before the check: an index still in the queue can count as waiting there,
            // and the item would be turned down.
            _goodItemIdxList.RemoveAt(0);
            if (item is not null && !item.IsBarredHere && CheckRecommandGoodItem(item))
                return Offer(item);
        }

        return false;
    }

    public void SetNotUseItemLists()
    {
        _notUseItemList.Clear();
        _notUseItemList.UnionWith(
            Holdings.Bag.GetAllItems(item => item.MainCategory == IC_Main_UseItem).Select(item => item.ZParamID)
        );
    }

    public void ResetMap()
    {
        Postpone();
        SetNotUseItemLists();
    }

    /// <summary>Keeps every offer, the shown one too, for later.</summary>
    public void Hide()
    {
        _hide = true;
        Postpone();
    }

    /// <summary>
    /// Opens nothing by itself; offers resume with the next call of NextItem.
    /// </summary>
    public void Show() => _hide = false;

    public void Destroy()
    {
        _goodItemIdxList.Clear();
        _notUseItemList.Clear();
        ReleasePopup();
    }

    public void OnEquipedManual(long index)
    {
        _goodItemIdxList.Remove(index);
        // Putting something on can make the offer on show worthless, so it is judged again.
        Review();
    }

    /// <summary>Takes back an offer that has come too late, and describes one that still stands anew.</summary>
    public void Review()
    {
        if (_currentUIObj is not { IsDestroyed: false } popup)
            return;

        if (Holdings.Bag.GetItemByIdx(_offered) is { } offered && CheckRecommandGoodItem(offered))
        {
            Describe(offered, popup);
            return;
        }

        ReleasePopup();
        NextItem();
    }

    /// <summary>
    /// A paused popup stops its countdown, so an offer is not declined while the connection is
    /// down.
    /// </summary>
    public void OnDisconnectedGameServer() => _currentUIObj?.Pause = true;

    public void OnReConnectedGameServer() => _currentUIObj?.Pause = false;

    /// <summary>
    /// A slot without item data gives a null grade, which makes the comparison false, so the item
    /// beats it. Equal grades do not: 2 against 2 fails, 3 against 2 passes.
    /// </summary>
    private static bool Beats(Item item, int slot) =>
        !(Design.GetData_Item(Holdings.QuickSlots.ElementAtOrDefault(slot))?.Grade >= item.Data.Grade);

    /// <summary>
    /// Scrolls pick among the slots from ScrollSlot on that they beat: empty ones first, as false
    /// sorts before true, then the lowest number. If the first holds a weaker scroll and the second
    /// is empty, the second is chosen. Potions and stones get a fixed slot whatever lies in it, so
    /// the caller still has to test Beats.
    /// </summary>
    private static int SlotFor(Item item) =>
        item.MiddleCategory switch
        {
            IC_Middle_Potion or IC_Middle_OutLawPotion => ItemHelper.PotionSlot,
            IC_Middle_PowerStone => ItemHelper.MagicStoneSlot,
            IC_Middle_Scroll => Enumerable
                .Range(0, Holdings.QuickSlots.Count)
                .Skip(ItemHelper.ScrollSlot)
                .Where(slot => Beats(item, slot))
                .OrderBy(slot => Holdings.QuickSlots[slot] != 0)
                .FirstOrDefault(NoSlot),
            _ => NoSlot,
        };

    private static void Describe(Item item, ImmediatlyEquipUse popup)
    {
        if (item.IsEquipment)
            popup.SetItemInfo(item, item.GainOverWorn());
        else
            popup.SetItemInfo(item);
    }

    private bool CheckRecommandGoodItem(Item item)
    {
        if (MyHero is null)
            return false;
        if (item.IsEquipment)
            return item.SuitsHero && !item.IsEquipped() && item.GainOverWorn() > 0;

        var waiting = _notUseItemList.Contains(item.ZParamID) && _goodItemIdxList.Contains(item.Idx);
        return item.MainCategory == IC_Main_UseItem
            && !waiting
            && !Holdings.QuickSlots.Contains(item.ZParamID)
            && SlotFor(item) is not NoSlot and var slot
            && Beats(item, slot);
    }

    private bool Offer(Item item)
    {
        _currentUIObj = WorldScreen.CreatePopup<ImmediatlyEquipUse>(Constants.DEPTH_IMMEDIATELY_EQUIP_USE);
        if (_currentUIObj is not { } popup)
            return false;

        var idx = _offered = item.Idx;
        popup.SetDisplayMode(
            item.IsEquipment ? ImmediatlyEquipUse.DisplayMode.Equip : ImmediatlyEquipUse.DisplayMode.QuickSlot_Equip
        );
        Describe(item, popup);
        // Accept gets the index and looks the item up anew, since it may have left the bag by
        // then.
        popup.CallbackTouchEquip = popup.CallbackTouchEquip_QuickSlot = () => Accept(idx);
        popup.CallbackTouchUse = () => Use(item);
        // Read now, as a lost connection empties the item under the popup.
        var (isSupply, kind) = (item.MainCategory == IC_Main_UseItem, item.ZParamID);
        popup.CallbackTouchClose = () =>
        {
            if (isSupply)
                _notUseItemList.Add(kind);
            ReleasePopup();
            NextItem();
        };
        if (item.IsEquipment)
            MessageCenter.Instance.Post(popup, new Message_RecommandItem { item = item });
        return true;
    }

    private void Accept(long idx)
    {
        // Comes first, because NextItem opens nothing while a popup is held.
        ReleasePopup();
        var item = Holdings.Bag.GetItemByIdx(idx);
        if (item is { IsEquipment: true })
        {
            Logic.Items.RequestEquipItem(item, () => NextItem());
        }
        else
        {
            if (item is not null && !item.IsBarredHere && CheckRecommandGoodItem(item))
                Logic.Items.EquipQuickSlotItem(item, SlotFor(item));
            NextItem();
        }

        Logic.Items.RefreshBagBadge();
    }

    private void Use(Item item)
    {
        ReleasePopup();
        if (item.IsBox)
        {
            Logic.Items.RequestOpenUnknownBox(0, item.Idx, 1, () => NextItem());
            Logic.Items.RefreshBagBadge();
        }
        else if (
            item.MiddleCategory
            is not (IC_Middle_Potion or IC_Middle_Scroll or IC_Middle_PowerStone or IC_Middle_OutLawPotion)
        )
        {
            Logger.error("소비템/랜덤박스가 아닌 카테고리가 떠서 눌렀다 {0}", item.MiddleCategory);
        }
    }

    // Goes by the item: after a change of map its popup is gone with the old screen.
    private void Postpone()
    {
        // Read before ReleasePopup resets it, and put in front so that it is the first to be
        // tested when offers resume.
        if (_offered != Constants.INVALID_ITEM_IDX)
            _goodItemIdxList.Insert(0, _offered);
        ReleasePopup();
    }

    private void ReleasePopup()
    {
        _offered = Constants.INVALID_ITEM_IDX;
        if (_currentUIObj == null)
            return;

        // Cleared before the popup is destroyed, so that a late touch can no longer reach Accept,
        // Use or the closing code.
        _currentUIObj.CallbackTouchEquip = _currentUIObj.CallbackTouchEquip_QuickSlot = null;
        _currentUIObj.CallbackTouchUse = _currentUIObj.CallbackTouchClose = null;
        _currentUIObj = null;
        WorldScreen.DestroyPopup<ImmediatlyEquipUse>();
    }
}
