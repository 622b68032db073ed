namespace ZV.UI;

/// <summary>The marks, links and item popups that the growth windows share.</summary>
internal static class SmithyLook
{
    public const string Rising = "shape_01";
    public const string Falling = "shape_02";
    public const string Level = "shape_03";

    extension(ItemSlot slot)
    {
        public bool IsEmpty => slot.GetItemID() == 0;
    }

    public static void LeadToSourceOf(this SceneObject button, int itemID) =>
        button.OnTap(() => Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, [itemID]), replace: true);

    /// <summary>The popup through which a piece of equipment is registered.</summary>
    public static void OfferEquipment(ItemSlot slot, Item item)
    {
        DetailPopups.Close(DetailPopups.Have);
        var popup = DetailPopups.ShowEquipment(DetailPopups.Have, item, GearMode.DM_WORK_ITEM);
        if (item.IsEquipped())
        {
            popup?.SetWigMode(GearMode.DM_EQUIPED_ITEM);
            popup?.SetItemDetailInfo(item, null, false);
            popup?.SetMode(GearMode.DM_WORK_ITEM, workableItem: true, randomAndPackItem: false);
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
            item.IsDragonBlood ? GoodsMode.DM_UNIQUECRAFT_MATERIAL : GoodsMode.DM_ITEMWORK_BREAKLIMIT
        );
    }
}
