using GearMode = ZV.UI.ItemDetailInfo.DISPLAY_MODE;
using GoodsMode = ZV.UI.PotionDetailInfo.DISPLAY_MODE;

namespace ZV.UI;

/// <summary>Opens and closes the item popups by the side of a window that they belong to.</summary>
internal static class DetailPopups
{
    public const string Have = "Have";
    public const string Worn = "Equip";

    public static void Close(string side)
    {
        CloseEquipment(side);
        CloseGoods(side);
    }

    public static void Close(bool have, bool worn)
    {
        if (have)
            Close(Have);
        if (worn)
            Close(Worn);
    }

    public static void CloseEquipment(string side) =>
        WorldScreen.DestroyPopup<ItemDetailInfo>($"ItemDetailInfo_{side}");

    public static void CloseGoods(string side) =>
        WorldScreen.DestroyPopup<PotionDetailInfo>($"PotionDetailInfo_{side}");

    public static void CloseEquipment()
    {
        CloseEquipment(Have);
        CloseEquipment(Worn);
    }

    public static void CloseBagPopups()
    {
        Close(Have);
        Close(Worn);
    }

    public static void CloseEvery()
    {
        while (WorldScreen.Popup<DetailPopup>() is not null)
            WorldScreen.DestroyPopup<DetailPopup>();
    }

    public static PotionDetailInfo? CreateGoods(string side, int depth = 0) =>
        WorldScreen.CreatePopup<PotionDetailInfo>(depth, $"PotionDetailInfo_{side}");

    public static PotionDetailInfo? ShowGoods(string side, Item item, GoodsMode mode, int depth = 0)
    {
        var popup = CreateGoods(side, depth);
        popup?.SetPotionDetailInfo(item);
        popup?.SetMode(mode);
        return popup;
    }

    public static ItemDetailInfo? ShowEquipment(string side, Item item, GearMode mode)
    {
        var popup = WorldScreen.CreatePopup<ItemDetailInfo>(name: $"ItemDetailInfo_{side}");
        popup?.SetWigMode(mode);
        popup?.SetItemDetailInfo(item, null, false);
        popup?.SetMode(mode, workableItem: true, randomAndPackItem: false);
        popup?.ShowLock(item);
        return popup;
    }

    /// <summary>Shows a piece alone, on its own side.</summary>
    public static ItemDetailInfo? ShowEquipment(Item item, GearMode mode, Action changed)
    {
        CloseBagPopups();
        var popup = ShowEquipment(item.IsEquipped() ? Worn : Have, item, mode);
        popup?.SetCloseCallback(changed);
        popup?.SetRefreshCallback(changed);
        return popup;
    }
}
