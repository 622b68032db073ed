namespace ZV.UI;

/// <summary>The ways to draw an owned item, or anything that can be bought or won, into a slot.</summary>
public static class ItemSlotLook
{
    /// <summary>The icon, frame, levels and count.</summary>
    public static void ShowPlain(this ItemSlot slot, Item item, bool inWarehouse = false)
    {
        var level = item.MiddleCategory is >= IC_Middle_Unique_Immortal_Wea and <= IC_Middle_Unique_Immortal_Acc
            ? Logic.Items.GetImmortalDBEnchantLv(item)
            : item.EnchantLV;
        var atMax = item.IsEquipment && ItemHelper.IsEnchantMax(item);
        slot.SetInfo(item.Idx, item.SubGrade, item.Data, item.ItemStack, level, item.ExtraLevel, atMax, inWarehouse);
    }

    /// <summary>Adds the lock and, on equipment, the worn mark, another class's mark and the sockets.</summary>
    public static void ShowOwned(this ItemSlot slot, Item item)
    {
        slot.ShowPlain(item);
        slot.SetLock(item.IsLock);
        var owner = (_ID_Hero)item.Data.EquipHero;
        slot.SetClass(item.IsEquipment && owner != Me.CurrentHeroID, owner);
        if (!item.IsEquipment)
            return;

        slot.SetNowEquip(item.IsEquipped());
        slot.SetSockets(item);
    }

    /// <summary>The owned item of a grid's slot.</summary>
    public static Item? CellItem(this ItemSlot slot) =>
        slot.RefItemCellData is { isEmpty: false } cell ? Holdings.Bag.GetItemByIdx(cell.refItemIdx) : null;

    /// <summary>Fills a list of item slots, each drawn from its record.</summary>
    public static void ShowSlots<TRecord>(
        this UIReuseGrid grid,
        IEnumerable<TRecord> records,
        Action<ItemSlot, TRecord> draw
    )
        where TRecord : ItemCellData
    {
        grid.InitData();
        foreach (var slot in grid.CellListData.OfType<ItemSlot>())
            slot.SetCallbackWhenUpdateData((ItemSlot shown, IReuseCellData record) => draw(shown, (TRecord)record));
        grid.SetItems(records);
    }

    /// <summary>Shows any kind of goods. A touch explains them, but for mounts, wings, costumes and fairies.</summary>
    public static void ShowGoods(this ItemSlot slot, CurrencyType type, int id, int amount, WinID window = WinID.NONE)
    {
        slot.EmptySlot();
        var isCompanion = type is CurrencyType.Ride or CurrencyType.Wing or CurrencyType.Costume or CurrencyType.Fairy;
        slot.SetCallbackWhenTouch(
            isCompanion ? null : (ItemSlot _) => ItemHelper.ShowSimpleView(type, id, amount, window: window)
        );
        if (type == CurrencyType.Item)
        {
            slot.SetInfo(Design.GetData_Item(id), amount);
        }
        else if (!isCompanion)
        {
            slot.SetInfo(type, amount);
        }
        else if (GoodsLook.Of(type, id) is { } look)
        {
            slot.SetIcon(look.Icon);
            slot.SetCountLabel(amount);
        }
    }

    /// <summary>Fills a row of slots, and hides those that get nothing.</summary>
    public static void ShowGoods(
        this List<ItemSlot> slots,
        params IReadOnlyList<(int Type, int Param, int Amount)> lots
    )
    {
        for (var i = 0; i < slots.Count; i++)
        {
            var (type, param, amount) = lots.ElementAtOrDefault(i);
            slots[i].SetShown(type != 0);
            if (type != 0)
                slots[i].ShowGoods(CurrencyContainer.ConvertToCurrencyType((CostType)type, param), param, amount);
        }
    }

    /// <summary>
    /// Shows the item or currency that a row of a reward group gives, with an amount where one is passed; a touch
    /// explains it.
    /// </summary>
    public static void ShowReward(this ItemSlot slot, Data_RewardGroupInfo reward, int amount = 0) =>
        slot.ShowReward((CostType)reward.RewardType, reward.RewardParam, amount);

    public static void ShowReward(this ItemSlot slot, Shared.CostSet reward) =>
        slot.ShowReward((CostType)reward.Type, reward.Param, reward.Amount);

    public static void ShowReward(this ItemSlot slot, CostType type, int param, int amount = 0) =>
        Logic.Items.SetReward(slot, type, param, amount);

    /// <summary>Marks equipment that is better than what the hero wears in its place.</summary>
    public static void ShowGainOf(this ItemSlot slot, Item item)
    {
        var gain = item.IsEquipment && !item.IsEquipped() && item.SuitsHero ? item.GainOverWorn() : 0;
        slot.SetStatIncrement(gain > 0, gain);
    }

    public static void ShowBadgeOf(this ItemSlot slot, Item item) =>
        slot.SetBadge(BadgeState.Of(item.IsNewItem(), item.IsActiveBadge));

    /// <summary>A tab's badge for its items, whose new marks may be cleared first.</summary>
    public static void ShowFor(this BadgeItem badge, List<Item> items, bool allOff)
    {
        if (allOff)
            items.ForEach(item => item.SetOldItem());
        badge.SetBadge(items.Exists(item => item.IsNewItem()), items.Exists(item => item.IsActiveBadge));
    }

    /// <summary>An item with its name in its grade's colour; without one, an empty slot and the placeholder.</summary>
    public static void ShowNamed(this ItemSlot slot, Label name, Item? item, string placeholder = "")
    {
        slot.EmptySlot();
        if (item is not null)
            slot.ShowOwned(item);
        name.Text = item is null ? placeholder : Names.Item(item.ZParamID);
        name.Tint = item is null ? Formats.White : Formats.GradeHex(item.Data.Grade);
    }

    /// <summary>Returns whether the player can pay.</summary>
    public static bool ShowGoldCost(this ItemSlot slot, int need) =>
        slot.ShowCost((int)CurrencyType.Gold, Holdings.Gold, need, false);

    public static bool ShowItemCost(this ItemSlot slot, int itemID, int need, bool slash = true) =>
        slot.ShowCost(itemID, Holdings.CountOf(itemID), need, slash);

    public static bool ShowCost(this ItemSlot slot, int id, int have, int need, bool slash)
    {
        slot.EmptySlot();
        if (id == 0)
            return need == 0;

        slot.SetInfo(id, need);
        slot.SetCountCheckLabel(have, need, slash, Formats.White, Formats.Short);
        slot.SetNameLabel($"· {slot.GetName()}");
        return have >= need;
    }
}
