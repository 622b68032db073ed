/*
 * Fronts the bag window. Inventory refreshes, sell and decompose steps, and item updates from the
 * lobby go to NotBuilt; only the current tab is stored here.
 */
namespace ZV.UI;

public class WinBag : WindowBase
{
    /// <summary>
    /// Weapon is 0, so the tab field starts there. WinJewellery has its own enum of this name, with
    /// different members after Accessory.
    /// </summary>
    public enum eTabCategory
    {
        Weapon,
        Equip,
        Accessory,
        Rest,
        Potion,
        Jewelry,
    }

    /// <summary>
    /// Public field: writing it runs no code, so it does not itself call ShowTabCategory.
    /// </summary>
    public eTabCategory _curr_tabCategory;

    public void CompleteSellMessageBox(int gold, int count) => NotBuilt.Call();

    public void RefreshInvenInfos() => NotBuilt.Call();

    public void RefreshConsumeEquipment() => NotBuilt.Call();

    public void RefreshHeroEquipment() => NotBuilt.Call();

    public void OnUseItemFromLobby(Shared.ItemData item) => NotBuilt.Call();

    public void OnEquipItemsFromLobby(List<Shared.ItemData> items) => NotBuilt.Call();

    public void OnReleaseItemsFromLobby(List<Shared.ItemData> items) => NotBuilt.Call();

    public void ClearItemSell() => NotBuilt.Call();

    public void ShowTabCategory(eTabCategory tab) => NotBuilt.Call();

    public void AttemptExtendItemSlot() => NotBuilt.Call();

    public void ShowDecomposeResult(List<Shared.ItemData> list) => NotBuilt.Call();

    public void CloseItemDecompose() => NotBuilt.Call();
}
