namespace ZV.UI;

/// <summary>How the growth windows draw items, costs and their run buttons.</summary>
internal static class SmithyLook
{
    public const string Rising = "shape_01";
    public const string Falling = "shape_02";
    public const string Level = "shape_03";

    extension(ItemSlot slot)
    {
        public bool IsEmpty => slot.GetItemID() == 0;
    }

    /// <summary>An item with its name in its grade's colour; without one, an empty slot and the placeholder.</summary>
    public static void ShowNamed(this ItemSlot slot, Label name, Item? item, string placeholder = "")
    {
        slot.EmptySlot();
        if (item is not null)
            slot.ShowOwned(item);
        name.Text = item is null ? placeholder : Names.Item(item.ZParamID);
        name.Color = item is null ? Color.White : Formats.GradeColor(item.Data.Grade);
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

    public static void LeadToSourceOf(this SceneObject button, int itemID) =>
        button.OnTap(() => Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, [itemID]), replace: true);

    /// <summary>Tells the player what is short. True when nothing is.</summary>
    public static bool CheckCosts(bool enoughGold, bool enoughMaterial)
    {
        if (!enoughGold)
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD);
        if (!enoughMaterial)
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL);
        return enoughGold && enoughMaterial;
    }

    /// <summary>The popup through which a piece of equipment is registered.</summary>
    public static void OfferEquipment(ItemSlot slot, Item item)
    {
        DetailPopups.Close(DetailPopups.Have);
        var popup = DetailPopups.ShowEquipment(DetailPopups.Have, item, ItemDetailInfo.DISPLAY_MODE.DM_WORK_ITEM);
        if (item.IsEquipped())
        {
            popup?.SetWigMode(ItemDetailInfo.DISPLAY_MODE.DM_EQUIPED_ITEM);
            popup?.SetItemDetailInfo(item, null, false);
            popup?.SetMode(ItemDetailInfo.DISPLAY_MODE.DM_WORK_ITEM, workableItem: true, randomAndPackItem: false);
        }

        popup?.SetSellButtonEnable(!item.IsLock);
        popup?.SetDecomposeButtonEnable(!item.IsLock);
        popup?.SetCloseCallback(slot.Refresh);
    }

    public static PotionDetailInfo? OfferMaterial(Item item)
    {
        DetailPopups.Close(DetailPopups.Have);
        return DetailPopups.ShowGoods(
            DetailPopups.Have,
            item,
            item.IsDragonBlood
                ? PotionDetailInfo.DISPLAY_MODE.DM_UNIQUECRAFT_MATERIAL
                : PotionDetailInfo.DISPLAY_MODE.DM_ITEMWORK_BREAKLIMIT
        );
    }
}
