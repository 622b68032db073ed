/*
 * A message box that lists items as tickable slots and previews the success rate for the ticked
 * one. The caller fills it with SetItems, then attaches its toggle callback, and reads
 * GetSelectedItem and calls SetRateInfo from there.
 */
namespace ZV.UI;

/// <summary>Offers the items that raise the chance of a succession.</summary>
public sealed class MessageBoxMaterialSelect : MessageBox
{
    private readonly List<MaterialSelectSlot> _slots = [];
    private Grid _grid = null!;
    private Label _label_rate = null!;

    /// <summary>
    /// Adds to the slots already present, so a second call extends the list instead of replacing
    /// it.
    /// </summary>
    public void SetItems(List<Data_Item> items)
    {
        foreach (var item in items)
        {
            var slot = _grid
                .SceneObject.LoadLayout(Constants.MATERIAL_SELECT_SLOT_PATH)!
                .GetComponent<MaterialSelectSlot>()!;
            slot.SetInfo(item);
            _slots.Add(slot);
        }
        _grid.Reposition();
    }

    public List<MaterialSelectSlot> Get_MaterialSelectSlots() => _slots;

    /// <summary>
    /// Returns the first ticked slot's item, or null if none is ticked; ticking one slot does not
    /// untick the others here.
    /// </summary>
    public Data_Item? GetSelectedItem() => _slots.Find(slot => slot.IsChecked)?.GetInfo();

    /// <summary>
    /// upRate is the whole rate with the item, not the increase. With 30 and 45 both are shown with
    /// an arrow, 120 is shown as 100, and 0 or less leaves only prevRate.
    /// </summary>
    public void SetRateInfo(float prevRate, float upRate) =>
        _label_rate.Text =
            upRate <= 0
                ? Formats.Percent(prevRate)
                : $"{Formats.Percent(prevRate)} → {Formats.Percent(Math.Min(upRate, 100)).Tinted(Formats.Chance)}";

    /// <summary>
    /// Reaches only slots that exist by now, so it must follow SetItems.
    /// </summary>
    public void Set_Child_Slot_Toggle_Change_Callback(Action? callback) =>
        _slots.ForEach(slot => slot.SetChangeToggleCallback(callback));
}
