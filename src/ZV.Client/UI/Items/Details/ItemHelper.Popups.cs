/*
 * Opens detail popups for things that are shown rather than worked on: owned items, table rows,
 * rewards and the contents of letters. Equipment goes to ItemDetailInfo through
 * CreateEquipmentPopup, other things to PotionDetailInfo through ShowItemPopup. ExplainParcel and
 * the overload for rewards sort out what they are given and pass items on to the overload that
 * takes a row. If a popup cannot be created, the call ends without showing anything.
 */
using ZV.UI;

namespace ZV;

public static partial class ItemHelper
{
    /// <summary>
    /// One id serves two tables: a value defined in _ID_CostTypeInfo is looked up as a currency,
    /// any other as an item. A missing row and a row without an icon name are both logged, and the
    /// lookup goes on with an empty name.
    /// </summary>
    public static Texture? GetCurrencyOrItemIcon(int id)
    {
        var name = Enum.IsDefined((_ID_CostTypeInfo)id)
            ? Design.GetData_CostTypeInfo(id)?.Icon
            : Design.GetData_Item(id)?.IconName;
        if (name is null)
            Logger.error("ZParam에서 해당하는 아이템을 찾을 수 없다, Id:{0} ", id);
        return ResourceManager.Instance.GetIcon(name ?? "");
    }

    /// <summary>
    /// The layout must exist and carry an ItemSlot, since neither is checked before use. The slot
    /// comes back emptied, at the parent's origin, for the caller to fill.
    /// </summary>
    public static ItemSlot CreateItemSlot(Transform parent, float scale)
    {
        var node = parent.SceneObject.LoadLayout(Constants.ITEM_SLOT_PATH)!;
        node.Transform.LocalScale = new(scale, scale, 1);
        node.Transform.LocalPosition = Vector3.Zero;
        var slot = node.GetComponent<ItemSlot>()!;
        slot.EmptySlot();
        return slot;
    }

    /// <summary>Opens the popup of an owned item. The equipped items feed its set display.</summary>
    public static void ShowItemDetailView(Item item, List<Item>? equipped, WinID window, int depth, Action? onClose)
    {
        // Goods need neither the equipped list nor the window, so only the equipment branch uses
        // them.
        if (!item.IsEquipment)
        {
            ShowItemPopup(depth, onClose, GoodsMode.DM_PREVIEW, popup => popup.SetPotionDetailInfo(item));
        }
        else if (CreateEquipmentPopup(depth) is { } popup)
        {
            popup.SetItemDetailInfo(item, equipped, false);
            // Although workableItem is false, the equipment sections stay visible, because SetMode
            // treats a piece as goods only in the bag and result modes.
            popup.SetMode(GearMode.DM_PREVIEW_ITEM, workableItem: false, randomAndPackItem: false);
            popup.SetWindow(window);
            popup.SetCloseCallback(onClose);
        }
    }

    /// <summary>Opens the popup of an item that nobody owns yet.</summary>
    public static void ShowSimpleView(
        Data_Item? row,
        bool quickLink = true,
        WinID window = WinID.NONE,
        int depth = Constants.DEPTH_ITEM_TOOLTIP,
        Action? onClose = null
    )
    {
        // A missing row opens nothing and is not logged here. ShowMaterial has RequireMaterial log
        // it beforehand.
        if (row is null)
            return;

        if (row.Main != IC_Main_Equipment)
        {
            var shown = ShowItemPopup(depth, onClose, GoodsMode.DM_SIMPLE, popup => popup.SetPotionSimpleInfo(row, 0));
            if (row.IsJewel)
                shown?.HideLockButtonObject(false);
        }
        else if (CreateEquipmentPopup(depth) is { } popup)
        {
            // The panel learns its mode before it is filled, and the buttons follow in SetMode. No
            // owned item is set, so the buttons that need one stay without effect.
            popup.SetWigMode(GearMode.DM_SIMPLE);
            popup.SetItemPreviewInfo(row.ID);
            popup.SetMode(GearMode.DM_SIMPLE, workableItem: false, randomAndPackItem: false);
            popup.SetWindow(window);
            popup.EnableQuickLink(quickLink);
            popup.SetCloseCallback(onClose);
        }
    }

    /// <summary>Describes a material, which must exist.</summary>
    public static void ShowMaterial(int itemID, bool quickLink = true) =>
        ShowSimpleView(RequireMaterial(itemID), quickLink);

    /// <summary>Opens the popup of an item as if the hero held it.</summary>
    /// <param name="depth">0 puts it over the top window.</param>
    public static void ShowSample(Shared.ItemData item, int depth = 0)
    {
        // An unknown id is logged and opens nothing. There is no branch for equipment, so a piece
        // of it would also appear in the goods popup. The Item is built inside the callback, so
        // only once a popup exists.
        if (RequireMaterial(item.ZParamID) is not null)
            ShowItemPopup(
                depth,
                onClose: null,
                GoodsMode.DM_SIMPLE,
                popup => popup.SetPotionDetailInfo(new Item(item))
            );
    }

    /// <summary>Opens the popup of a reward. A reward of no currency is a title.</summary>
    public static void ShowSimpleView(
        CurrencyType type,
        int id,
        int amount,
        bool quickLink = true,
        WinID window = WinID.NONE,
        int depth = Constants.DEPTH_ITEM_TOOLTIP,
        Action? onClose = null
    )
    {
        switch (type)
        {
            // These kinds open no popup, and onClose is not run for them.
            case CurrencyType.Ride or CurrencyType.Wing or CurrencyType.Costume or CurrencyType.Fairy:
                break;
            case CurrencyType.Item:
                ShowSimpleView(Design.GetData_Item(id), quickLink, window, depth, onClose);
                break;
            case CurrencyType.None:
                // The id is that of the title here, while in the default case it is ignored and
                // the currency type alone says what to show.
                ShowItemPopup(depth, onClose, GoodsMode.DM_SIMPLE, popup => popup.SetTitleInfo(id));
                break;
            default:
                ShowItemPopup(depth, onClose, GoodsMode.DM_SIMPLE, popup => popup.SetCostInfo(type));
                break;
        }
    }

    /// <summary>Explains what a letter brings: a single thing by itself, several in a list.</summary>
    public static void ExplainParcel(IReadOnlyList<Shared.CostSet> rewards, string icon, string title)
    {
        // Matches a list of exactly one, which needs neither icon nor title. Three rewards fill
        // one package popup with three entries, and an empty list opens nothing.
        if (rewards is [var only])
        {
            ShowSimpleView(CurrencyContainer.ConvertToCurrencyType(only), only.Param, only.Amount, window: WinID.Mail);
        }
        else if (rewards.Count > 1 && WorldScreen.CreatePopup<ShopPreviewPackage>() is { } popup)
        {
            popup.Init(icon, title, T_WINDOW_MAIL_TOOLTIP_NOTICE.Text());
            foreach (var reward in rewards)
                popup.AddContentsProduct(
                    CurrencyContainer.ConvertToCurrencyType(reward),
                    reward.Type,
                    reward.Param,
                    reward.Amount
                );
        }
    }

    /// <summary>
    /// Logs an unknown id and returns null instead of throwing, so callers must cope with null.
    /// </summary>
    private static Data_Item? RequireMaterial(int itemID)
    {
        var row = Design.GetData_Item(itemID);
        if (row is null)
            Logger.error("재료 아이템 ID가 유효하지 않습니다. ID : {0}", itemID);
        return row;
    }

    /// <summary>
    /// Gets no side name, so DetailPopups.Close does not address it by side, while
    /// DetailPopups.CloseAll finds it by type.
    /// </summary>
    private static ItemDetailInfo? CreateEquipmentPopup(int depth) => WorldScreen.CreatePopup<ItemDetailInfo>(depth);

    /// <summary>
    /// Fills the popup before its mode is set, and returns it so that the caller can adjust it
    /// further. On null, fill has not run and onClose is not registered, so it will not be called.
    /// </summary>
    private static PotionDetailInfo? ShowItemPopup(
        int depth,
        Action? onClose,
        GoodsMode mode,
        Action<PotionDetailInfo> fill
    )
    {
        if (WorldScreen.CreatePopup<PotionDetailInfo>(depth) is not { } popup)
            return null;

        fill(popup);
        popup.SetMode(mode);
        popup.SetCloseCallback(onClose);
        return popup;
    }
}
