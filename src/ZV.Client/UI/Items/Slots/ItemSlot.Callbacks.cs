/*
 * Keeps the callbacks through which a slot reports to its screen, and calls them. Setting one
 * replaces the one before, and null removes it. Taps and long presses arrive through the button
 * hooked up by GetButtonHandler, while UpdateData binds a new record and leaves the drawing to the
 * callback.
 */
namespace ZV.UI;

// What the slot's owner is told: touches, long presses and new records.
public partial class ItemSlot
{
    [Runtime]
    private ButtonHandler? _slotButton;
    private Action<ItemSlot>? _callbackWhenTouch;
    private _ID_TextTable _hint;
    private Action<ItemSlot>? _callbackWhenLongPress;
    private Action<ItemSlot>? _callbackWhenRefresh;
    private Action<ItemSlot>? _callbackWhenEmptySlot;
    private Action<ItemSlot, IReuseCellData>? _callbackWhenUpdateData;
    private Action<UIReuseScrollViewCell, IReuseCellData?>? _callbackWhenPress_CellData;

    /// <summary>The record last bound, when it is an item's.</summary>
    public ItemCellData? RefItemCellData { get; set; }

    /// <summary>
    /// The first call hooks up the tap and the long press; later calls return the same handler, so
    /// nothing is hooked twice.
    /// </summary>
    public ButtonHandler GetButtonHandler() => _slotButton ??= HookButton();

    /// <param name="hint">What a touch says instead while the slot is empty.</param>
    public void SetCallbackWhenTouch(Action<ItemSlot>? callback, _ID_TextTable hint = 0) =>
        (_callbackWhenTouch, _hint) = (callback, hint);

    public void SetCallbackWhenPress(Action<ItemSlot>? callback, float pressTerm = 0.5f)
    {
        _callbackWhenLongPress = callback;
        GetButtonHandler().SetPressTime(pressTerm);
    }

    public override void SetCallbackWhenPressData(Action<UIReuseScrollViewCell, IReuseCellData?>? callback) =>
        _callbackWhenPress_CellData = callback;

    public void SetCallbackWhenUpdateData(Action<ItemSlot, IReuseCellData>? callback) =>
        _callbackWhenUpdateData = callback;

    public void SetCallbackWhenRefresh(Action<ItemSlot>? callback) => _callbackWhenRefresh = callback;

    public void SetCallbackWhenEmptySlot(Action<ItemSlot>? callback) => _callbackWhenEmptySlot = callback;

    public void Refresh() => _callbackWhenRefresh?.Invoke(this);

    /// <summary>Draws nothing: the screen does, in its callback.</summary>
    public override void UpdateData(IReuseCellData slotData)
    {
        RefItemCellData = slotData as ItemCellData;
        // A record of another kind keeps the previous item reference, whereas an item record with
        // 0 clears it. This precedes the callback, which can thus read the new item.
        _refItemIdx = RefItemCellData?.refItemIdx ?? _refItemIdx;
        _callbackWhenUpdateData?.Invoke(this, slotData);
        base.UpdateData(slotData);
    }

    public void OnTouch()
    {
        // Without a hint, the callback runs for an empty slot too.
        if (_itemId == 0 && _hint != 0)
        {
            Prompts.Tell(_hint);
            return;
        }

        _callbackWhenTouch?.Invoke(this);
        TellTouch(RefItemCellData);
    }

    private void OnLongPress(ButtonHandler button)
    {
        // Both callbacks run, the one with the record first; that record may be null.
        _callbackWhenPress_CellData?.Invoke(this, RefItemCellData);
        _callbackWhenLongPress?.Invoke(this);
    }

    private ButtonHandler HookButton()
    {
        SceneObject.OnTap(OnTouch);
        var button = ButtonHandler.LongPress(SceneObject, OnLongPress)!;
        button.UseOffset = false;
        return button;
    }
}
