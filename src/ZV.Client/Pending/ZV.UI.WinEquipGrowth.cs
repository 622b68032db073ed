/*
 * Forwards equipment growth calls to NotBuilt: choosing a tab and item, then receiving enchant or
 * option-change results.
 */
namespace ZV.UI;

public class WinEquipGrowth : WindowBase
{
    /// <summary>
    /// May be null, as may OptionChangeItem, so check before using either.
    /// </summary>
    public Item? GrowthTargetItem => NotBuilt.Value<Item?>();

    public Item? OptionChangeItem => NotBuilt.Value<Item?>();

    public void OnEnchantReceiveResult(Shared.ItemData itemData) => NotBuilt.Call();

    /// <summary>
    /// The changed option may be null, while the item data may not.
    /// </summary>
    public void OnChangeReceiveResult(Shared.ItemData itemData, Shared.ItemOptionData? changedOption) =>
        NotBuilt.Call();

    public enum eTabCategory
    {
        GrowthAttributeEnchant,
    }

    public void SetTab(eTabCategory tab) => NotBuilt.Call();

    public void SetItemCategoryTab(ItemMiddleCategory category) => NotBuilt.Call();

    public void RegisterItem(Item item) => NotBuilt.Call();
}
