/*
 * Keeps the held items in one list, looked up by index, and the worn ones in a second list that
 * points to the same Item objects. Records come in through Prepare, which loads a whole list, or
 * through UpdateItem, which removes, replaces or adds by stack and index. Changes to the items end
 * by raising Changed, while the selection and the magic stone table change silently. The owner
 * calls lateUpdate regularly to run cooldowns, relic slots and time limits.
 */
using Shared;

namespace ZV;

/// <summary>The bag with its jewel box, or the four warehouses together.</summary>
public sealed partial class ItemContainer
{
    public enum ContainerType
    {
        Bag,
        WareHouse,
    }

    private readonly ContainerType _containerType;
    private readonly List<Item> _haveAllItemList = [];
    /// <summary>
    /// A subset by reference: a record swapped inside an Item shows here without any update of this
    /// list.
    /// </summary>
    private readonly List<Item> _refEquipItemList = [];
    private readonly List<long> _listSelectItem = [];
    /// <summary>
    /// Maps a unit index to the ZParamID of its stone, so a unit has at most one.
    /// </summary>
    private readonly Dictionary<int, int> _dicUseMagicStone = [];

    public ItemContainer(ContainerType type)
    {
        _containerType = type;
        // The indexes of popups already shown must be there before the first AddItem, which checks
        // each new item against them.
        if (type == ContainerType.Bag)
            _LoadPeriodEndPopupedIdxList();
    }

    /// <summary>An item has come, gone or changed.</summary>
    public event Action? Changed;

    /// <summary>Whether <see cref="Prepare"/> has loaded the full list.</summary>
    public bool Prepared { get; set; }

    /// <summary>Warehouse records that have arrived ahead of <see cref="Prepare"/>.</summary>
    public List<ItemData>? TemporaryList { get; set; }
    public List<JewellerySlotData> JewelleryBoxSlotDatas { get; set; } = [];
    public int JewelleryBoxEquipCount { get; set; }

    /// <summary>Effect names by hero class, then by magic stone.</summary>
    public Dictionary<int, Dictionary<int, string>> DictMagicStoneFxData { get; set; } = [];

    /// <summary>
    /// These three hand out the live lists, so a caller that edits one bypasses Changed.
    /// </summary>
    public List<Item> haveAllItemList => _haveAllItemList;
    public List<Item> refEquipItemList => _refEquipItemList;
    public List<long> listSelectItem => _listSelectItem;

    public void Prepare(List<ItemData> itemList)
    {
        _haveAllItemList.ForEach(item => item.Clear());
        _haveAllItemList.Clear();
        // Each successful AddItem raises Changed too, so on a first load listeners run while
        // Prepared is still false.
        itemList.ForEach(record => AddItem(new(record)));
        Prepared = true;
        Changed?.Invoke();
    }

    /// <summary>An index that is held already only adds to its stack, and only for use items and materials.</summary>
    public void AddItem(Item newItem)
    {
        // Has to come first, because the category checks below read the design row and would throw
        // without it.
        if (newItem.Data is null)
        {
            Logger.error("Item {0} has no design row.", newItem.DBData.ZParamID);
            return;
        }
        if (GetItemByIdx(newItem.Idx) is { } held)
        {
            // Here the stack is an amount to add: 3 held and 2 new make 5. ReplaceItem instead
            // takes the record's stack as the new total.
            if (newItem.MainCategory is IC_Main_UseItem or IC_Main_Material)
                held.IncreaseCount(newItem.ItemStack);
            Changed?.Invoke();
            return;
        }

        _haveAllItemList.Add(newItem);
        if (newItem.IsEquipment && newItem.IsEquipped())
            _refEquipItemList.Add(newItem);
        HandOverCooldown(newItem);
        // A new Item starts with the flag unset, so it is restored from the saved indexes, or the
        // popup would count as not yet shown.
        if (_periodEndPopupDoneIdxList.Contains(newItem.Idx))
            newItem.GetPeridoInfo()?.DisplayedPopup = true;
        Changed?.Invoke();
    }

    /// <summary>Adds, replaces or removes an item by its record; true when it was added.</summary>
    public bool UpdateItem(ItemData record)
    {
        // The stack is a total, so anything below 1 means the item is gone. With 5 held, a record
        // of 3 leaves 3 and returns false.
        if (record.ItemStack < 1)
        {
            RemoveItem(record.ItemIdx);
        }
        else if (ReplaceItem(record) is null)
        {
            AddItem(new(record));
            return true;
        }
        return false;
    }

    public void UpdateItems(List<ItemData> records) => records.ForEach(record => UpdateItem(record));

    /// <summary>Gives the held item of that index the new record; null when none is held.</summary>
    public Item? ReplaceItem(ItemData record)
    {
        var item = GetItemByIdx(record.ItemIdx);
        // The Item object stays the same, so the worn list and open windows keep a valid
        // reference. Membership of the worn list changes through EquipmentEquip and
        // EquipmentRelease, not here.
        item?.resetDBData(record);
        item?.resetZparamData(record.ZParamID);
        Changed?.Invoke();
        return item;
    }

    /// <summary>
    /// Ask this before UpdateItem, since afterwards the index is held and the answer is false.
    /// </summary>
    public bool IsNewItem(ItemData record) => record.ItemStack >= 1 && GetItemByIdx(record.ItemIdx) is null;

    public void ModifyItemCount(long dbIdx, int count)
    {
        GetItemByIdx(dbIdx)?.SetCount(count);
        Changed?.Invoke();
    }

    /// <summary>Locks the held item of that index, or unlocks it; null when none is held.</summary>
    public Item? ToggleLock(long dbIdx)
    {
        var item = GetItemByIdx(dbIdx);
        item?.SetLock(!item.IsLock);
        Changed?.Invoke();
        return item;
    }

    public void RemoveItem(long itemDBIdx)
    {
        if (GetItemByIdx(itemDBIdx) is { } item)
            RemoveItem(item);
        else
            Logger.error("ItemDBIdx : {0}는 _haveAllItemList에 없는 아이템인데 삭제 하려고 했다.", itemDBIdx);
    }

    public void RemoveItem(Item removeDestItem)
    {
        if (removeDestItem.GetPeridoInfo() is { DisplayedPopup: true })
        {
            _periodEndPopupDoneIdxList.Remove(removeDestItem.Idx);
            _periodEndIdxListModified = true;
        }
        // Only marks the record as gone. Idx and the other record properties stay readable for
        // whoever still holds the item.
        removeDestItem.resetDBData(null);
        _refEquipItemList.RemoveAll(item => item == removeDestItem);
        _haveAllItemList.Remove(removeDestItem);
        Changed?.Invoke();
    }

    public void EquipmentEquip(long Idx)
    {
        if (GetItemByIdx(Idx) is { } item)
            _refEquipItemList.Add(item);
        else
            Logger.error("가지고 있는 아이템이 아니다 {0}", Idx);
        Changed?.Invoke();
    }

    public void EquipmentRelease(long Idx)
    {
        if (!_refEquipItemList.RemoveOne(item => item.Idx == Idx))
            Logger.error("장착한 아이템이 아니다 IDX:{0}", Idx);
        Changed?.Invoke();
    }

    public void Clear()
    {
        // Timers are zeroed before the lists are emptied, so an Item still referenced elsewhere
        // does not keep a frozen cooldown.
        _coolingItemList.ForEach(item => item.setReminderCooltime(0));
        _coolingItemList.Clear();
        // Unlike RemoveItem, this drops the design row, so Data is null afterwards. A worn item is
        // cleared twice, which changes nothing more.
        _haveAllItemList.ForEach(item => item.Clear());
        _refEquipItemList.ForEach(item => item.Clear());
        _period_Item_End_Callback_List.Clear();
        _haveAllItemList.Clear();
        _refEquipItemList.Clear();
        Prepared = false;
        _listSelectItem.Clear();
        _dicUseMagicStone.Clear();
        _periodEndItemIdxListForPopup.Clear();
        ResetUseItemResultCallback();
        Changed?.Invoke();
    }

    public void lateUpdate(float elapsed_time)
    {
        UpdateCooldowns(elapsed_time);
        UpdateRelicSlots();
        UpdatePeriodEnds();
    }

    public void AddSelectItem(long itemIDX)
    {
        if (!IsContainSelectItemList(itemIDX))
            _listSelectItem.Add(itemIDX);
    }

    /// <summary>Selects those that lie in the bag, kind by kind.</summary>
    public void AddSelectItem(List<long> itemIDXList)
    {
        // Looks in the bag whichever container this is, and drops indexes it does not find. The
        // sort is stable, so items of one kind keep the order they were given in.
        foreach (
            var item in itemIDXList
                .Select(Holdings.Bag.GetItemByIdx)
                .OfType<Item>()
                .OrderBy(item => item.MiddleCategory)
        )
            AddSelectItem(item.Idx);
    }

    public void RemoveSelectItem(long itemIDX) => _listSelectItem.Remove(itemIDX);

    public List<long> GetSelectItemList() => _listSelectItem;

    public bool IsContainSelectItemList(long itemIDX) => _listSelectItem.Contains(itemIDX);

    public void ClearSelectItemList() => _listSelectItem.Clear();

    public void AddUseMagicStoneUnit(int unitIdx, int magicstoneZParamID) =>
        _dicUseMagicStone[unitIdx] = magicstoneZParamID;

    public void RemoveUseMagicStoneUnit(int unitIdx) => _dicUseMagicStone.Remove(unitIdx);

    public bool ContainsUseMagicStoneUnit(int unitIdx) => _dicUseMagicStone.ContainsKey(unitIdx);

    /// <summary>
    /// Gives 0 for a unit without a stone.
    /// </summary>
    public int GetUseMagicStoneZParamID(int unitIdx) => _dicUseMagicStone.GetValueOrDefault(unitIdx);

    public string GetMagicStoneAttachFXName(int heroID, int magicStoneZParamID) =>
        DictMagicStoneFxData.GetValueOrDefault(heroID)?.GetValueOrDefault(magicStoneZParamID) ?? "";
}
