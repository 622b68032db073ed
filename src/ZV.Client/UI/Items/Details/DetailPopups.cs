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

    public static void Close()
    {
        Close(Have);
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

    /// <summary>Closes those that belong to no side too.</summary>
    public static void CloseAll()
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

    /// <param name="changed">Runs when the popup has closed or has changed the piece.</param>
    public static ItemDetailInfo? ShowEquipment(string side, Item item, GearMode mode, Action? changed = null)
    {
        var popup = WorldScreen.CreatePopup<ItemDetailInfo>(name: $"ItemDetailInfo_{side}");
        popup?.SetWigMode(mode);
        popup?.SetItemDetailInfo(item, null, false);
        popup?.SetMode(mode, workableItem: true, randomAndPackItem: false);
        popup?.ShowLock(item);
        popup?.SetCloseCallback(changed);
        popup?.SetRefreshCallback(changed);
        return popup;
    }

    /// <summary>Shows a piece alone, on its own side.</summary>
    public static ItemDetailInfo? ShowEquipment(Item item, GearMode mode, Action changed)
    {
        Close();
        return ShowEquipment(item.IsEquipped() ? Worn : Have, item, mode, changed);
    }
}
