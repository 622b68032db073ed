namespace ZV.UI;

/// <summary>A box about one item or currency.</summary>
public sealed class MessageBoxItemConfirm : MessageBox
{
    private Transform _itemSlotTrans = null!;
    private Label _costName = null!;

    private ItemSlot Slot => field ??= ItemHelper.CreateItemSlot(_itemSlotTrans, 1);

    /// <param name="itemName">Replaces the name.</param>
    public void SetInfo(CurrencyType costType, int zparamId, int amount, string? itemName = null)
    {
        if (GoodsLook.Of(costType, zparamId) is { } look)
            SetSlot(look.Name, look.Icon, look.Grade, amount);
        if (itemName is not null)
            _costName.Text = itemName;
    }

    public void SetInfo(Data_Item itemData, int amount, int enchantLv, int extraLevel, bool enchantMax = false)
    {
        Slot.SetInfo(0, 0, itemData, amount, enchantLv, extraLevel, enchantMax);
        _costName.ShowName(itemData);
    }

    public void SetSlot(string name, string icon_name, int grade, int amount)
    {
        Slot.SetIcon(icon_name);
        Slot.SetGrade(grade);
        Slot.SetCountLabel(amount);
        _costName.ShowName(name, grade);
    }
}
