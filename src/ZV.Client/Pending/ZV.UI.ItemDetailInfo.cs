/*
 * Shows item details for an owned item or a preview by item id, with separate switches for mode,
 * position, quick link and sell or decompose buttons.
 */
namespace ZV.UI;

public class ItemDetailInfo : Widget
{
    public enum DISPLAY_MODE
    {
        DM_EQUIPED_ITEM = 0,
        DM_RESULT_ITEM = 3,
        DM_PREVIEW_ITEM = 4,
        /// <summary>
        /// Has no explicit value, so it follows DM_PREVIEW_ITEM and becomes 5; inserting an entry
        /// above would shift it.
        /// </summary>
        DM_SIMPLE,
    }

    public Action? closeCallback;

    /// <summary>
    /// The equipped list may be null.
    /// </summary>
    public void SetItemDetailInfo(Item item, List<Item>? equipped, bool forceCollectionOff) => NotBuilt.Call();

    public void SetItemPreviewInfo(int itemId) => NotBuilt.Call();

    public void SetWigMode(DISPLAY_MODE eMode) => NotBuilt.Call();

    public void SetMode(DISPLAY_MODE mode, bool workableItem, bool randomAndPackItem) => NotBuilt.Call();

    public void SetWindow(WinID winId) => NotBuilt.Call();

    public void EnableQuickLink(bool enable) => NotBuilt.Call();

    public void OnRecvItemLock(Item item) => NotBuilt.Call();

    public void SetForcePosition(DISPLAY_MODE mode) => NotBuilt.Call();

    public void SetSellButtonEnable(bool enable) => NotBuilt.Call();

    public void SetDecomposeButtonEnable(bool enable) => NotBuilt.Call();
}
