/*
 * Passes the chosen slot to the callback given to Init, then closes; closing without a choice
 * calls nothing here.
 */
namespace ZV.UI;

/// <summary>Asks which of the four special pocket slots an item goes into.</summary>
public sealed class WigSlotSelect : Popup
{
    private List<SceneObject> _slotList = [];
    private Action<WigPocketItemArea.SlotType>? _selectSlotCallback;

    public void Init(Action<WigPocketItemArea.SlotType> selectSlotCallback)
    {
        _selectSlotCallback = selectSlotCallback;
        Open();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The order of _slotList decides the result: button 0 gives Special_1 and button 3 gives
        // Special_4.
        foreach (var (i, button) in _slotList.Index())
            button.OnTap(() => Choose(WigPocketItemArea.SlotType.Special_1 + i), offset: false);
    }

    private void Choose(WigPocketItemArea.SlotType slot)
    {
        _selectSlotCallback?.Invoke(slot);
        Close();
    }
}
