/*
 * Carries touches, long presses, refreshes and data updates from a slot to the screen that uses
 * it. Touch, press and update each have two callbacks, one typed for ItemSlot and one for a
 * generic scroll cell, and both run when set. UpdateData stores the record first, and the later
 * touch and press calls hand that record on to the generic callbacks.
 */
namespace ZV.UI;

public partial class ItemSlot
{
    [Runtime]
    private ButtonHandler? _slotButton;
    private Action<ItemSlot>? _callbackWhenTouch;
    private Action<ItemSlot>? _callbackWhenLongPress;
    private Action<ItemSlot>? _callbackWhenRefresh;
    private Action<ItemSlot>? _callbackWhenEmptySlot;
    private Action<ItemSlot, IReuseCellData>? _callbackWhenUpdateData;
    private Action<UIReuseScrollViewCell, IReuseCellData?>? _callbackWhenTouch_CellData;
    private Action<UIReuseScrollViewCell, IReuseCellData?>? _callbackWhenPress_CellData;
    private Action<UIReuseScrollViewCell, IReuseCellData>? _callbackWhenUpdateData_CellData;

    /// <summary>The record last bound, when it is an item's.</summary>
    public ItemCellData? RefItemCellData { get; set; }

    /// <summary>
    /// The first call hooks the tap and the long press; the cached handler keeps later calls from
    /// hooking OnTouch again.
    /// </summary>
    public ButtonHandler GetButtonHandler() => _slotButton ??= HookButton();

    public void SetCallbackWhenTouch(Action<ItemSlot>? callback) => _callbackWhenTouch = callback;

    public override void SetCallbackWhenTouch(Action<UIReuseScrollViewCell, IReuseCellData?>? callback) =>
        _callbackWhenTouch_CellData = callback;

    public void SetCallbackWhenPress(Action<ItemSlot>? callback, float pressTerm = 0.5f)
    {
        _callbackWhenLongPress = callback;
        // Creates the handler if there is none yet. The press time belongs to that handler, so it
        // also applies to the generic press callback.
        GetButtonHandler().SetPressTime(pressTerm);
    }

    public override void SetCallbackWhenPressData(Action<UIReuseScrollViewCell, IReuseCellData?>? callback) =>
        _callbackWhenPress_CellData = callback;

    public void SetCallbackWhenUpdateData(Action<ItemSlot, IReuseCellData>? callback) =>
        _callbackWhenUpdateData = callback;

    public override void SetCallbackWhenUpdateData(Action<UIReuseScrollViewCell, IReuseCellData>? callback) =>
        _callbackWhenUpdateData_CellData = callback;

    public void SetCallbackWhenRefresh(Action<ItemSlot>? callback) => _callbackWhenRefresh = callback;

    public void SetCallbackWhenEmptySlot(Action<ItemSlot>? callback) => _callbackWhenEmptySlot = callback;

    public void Refresh() => _callbackWhenRefresh?.Invoke(this);

    /// <summary>Draws nothing: the screen does, in its callback.</summary>
    public override void UpdateData(IReuseCellData slotData)
    {
        // A record of another kind leaves this null but keeps the last _refItemIdx. Both are set
        // before the callbacks so that these can read them.
        RefItemCellData = slotData as ItemCellData;
        _refItemIdx = RefItemCellData?.refItemIdx ?? _refItemIdx;
        _callbackWhenUpdateData?.Invoke(this, slotData);
        _callbackWhenUpdateData_CellData?.Invoke(this, slotData);
    }

    public void OnTouch()
    {
        _callbackWhenTouch?.Invoke(this);
        _callbackWhenTouch_CellData?.Invoke(this, RefItemCellData);
    }

    private void OnLongPress(ButtonHandler button)
    {
        // The generic callback runs first here, while OnTouch runs it second.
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
