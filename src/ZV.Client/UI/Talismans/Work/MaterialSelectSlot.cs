/*
 * Shows one item with its held count and a tick box, and reports a change of the tick through a
 * single replaceable callback. SetInfo fills the row, and GetInfo hands the same item back to
 * whoever reads the ticked slots.
 */
namespace ZV.UI;

/// <summary>An item that can be ticked, with how many are held.</summary>
public sealed class MaterialSelectSlot : Behaviour
{
    private ItemSlot _itemSlot = null!;
    private Label _name_label = null!;
    private Toggle _toggle = null!;
    private Data_Item? _item;
    private Action? _toggle_switch_callback;

    public bool IsChecked => _toggle.Value;

    public bool CheckBoxUse
    {
        get => _toggle.IsShown();
        set
        {
            // Hiding the box also unticks it (true & false gives false), so a hidden box cannot
            // count as checked; showing it leaves the tick as it was.
            _toggle.Value &= value;
            _toggle.SetShown(value);
        }
    }

    public static void OpenShop(int itemID) => Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, itemID);

    public void SetInfo(Data_Item itemData)
    {
        _item = itemData;
        _itemSlot.SetInfo(itemData, 0);
        // The count is set apart from the icon so that an item of which none are held still shows
        // a 0.
        _itemSlot.SetCountLabelZeroDisplay(Holdings.CountOf(itemData.ID));
        _name_label.Text = Names.Item(itemData.ID);
    }

    public Data_Item? GetInfo() => _item;

    /// <summary>
    /// Notifies on purpose, so the listener can redraw after the tick is taken away.
    /// </summary>
    public void InitToggle() => _toggle.Set(on: false, notify: true);

    public void SetChangeToggleCallback(Action? callback) => _toggle_switch_callback = callback;

    public void OnShopBuyBtn(Data_Item dataItem) => OpenShop(dataItem.ID);

    /// <summary>
    /// The field is read at each change, so the callback may be set, replaced or set to null after
    /// creation.
    /// </summary>
    protected override void OnCreate() => _toggle.Changed += _ => _toggle_switch_callback?.Invoke();
}
