namespace ZV.UI;

/// <summary>The item to enchant, with its level and first stat now and afterwards.</summary>
public sealed class WigSelectItemInfo : Widget
{
    private ItemSlot _enchantItemSlot = null!;
    private Label _lblItemName = null!;
    private SceneObject _figures = null!;
    private Label _lblBeforeLevel = null!;
    private Label _lblBeforeLevelValue = null!;
    private Label _lblBeforeStat = null!;
    private Label _lblBeforeStatValue = null!;
    private Label _lblAfterLevel = null!;
    private Label _lblAfterLevelValue = null!;
    private Label _lblAfterStat = null!;
    private Label _lblAfterStatValue = null!;

    public ItemSlot Slot => _enchantItemSlot;

    public void SetEmptyInfo()
    {
        _enchantItemSlot.ShowNamed(_lblItemName, null);
        _figures.SetActive(false);
    }

    public void setData(Item item, string statType, string beforeStatValue)
    {
        _enchantItemSlot.ShowNamed(_lblItemName, item);
        _figures.SetActive(true);
        _lblBeforeLevel.Text = _lblAfterLevel.Text = T_WINDOW_BAG_LEVEL.Text();
        _lblBeforeStat.Text = _lblAfterStat.Text = statType;
        (_lblBeforeLevelValue.Text, _lblBeforeStatValue.Text) = ($"{item.EnchantLV}", beforeStatValue);
    }

    public void RefreshAfterData(string afterEnchantLevel, string afterStatValue) =>
        (_lblAfterLevelValue.Text, _lblAfterStatValue.Text) = (afterEnchantLevel, afterStatValue);

    public void SetOnTouchSlotCallback(Action<ItemSlot>? callback) =>
        _enchantItemSlot.SetCallbackWhenTouch(callback, T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
}
