/*
 * Runs the countdown of one offer and passes the player's choice to callbacks that its owner sets.
 * SetDisplayMode picks the button and the visible fields, and a SetItemInfo overload fills in the
 * item. From then on update ticks the clock and closes the offer through CallbackTouchClose when
 * time is up or the item has left the bag. The close button, the back key and _objInputInterrupt
 * end in that same callback, and destroying the popup is left to the owner.
 */
namespace ZV.UI;

/// <summary>A small offer to equip, use or pocket an item, which is declined when its countdown ends.</summary>
public sealed class ImmediatlyEquipUse() : ManagedBehaviour(UpdateType.Update), IEscapeKeyListener
{
    // Indexed by DisplayMode, like the layout's buttons and their captions.
    private static readonly _ID_TextTable[] _captions = [T_WIDGET_AUTOEQUIP, T_WIDGET_AUTOUSE, T_WIDGET_AUTOREGISTER];

    private List<SceneObject> _buttons = [];
    private List<Label> _buttonCaptions = [];
    private Label _labelItemName = null!;
    private Label _labelItemStatDiff = null!;
    private Label _labelSecondsLeft = null!;
    private Label _labelConsumeItemType = null!;
    private ItemSlot _itemSlot = null!;
    private SceneObject _objGroupItemStat = null!;
    private SceneObject _objBtnClose = null!;
    private SceneObject _objInputInterrupt = null!;
    private DisplayMode _mode;
    private SecondsCountdown _timeLeft = new(SharedConstants.AUTO_EQUIP_TIME);
    private EscapeListenerInfo? _escapeInfo;

    public enum DisplayMode
    {
        Equip,
        Use,
        QuickSlot_Equip,
    }

    public bool Pause { get; set; }
    public Action? CallbackTouchEquip { get; set; }
    public Action? CallbackTouchUse { get; set; }
    public Action? CallbackTouchEquip_QuickSlot { get; set; }
    public Action? CallbackTouchClose { get; set; }

    public void SetDisplayMode(DisplayMode mode)
    {
        _mode = mode;
        _buttons.ShowOnly((int)mode);
        _objGroupItemStat.SetActive(mode == DisplayMode.Equip);
        _labelConsumeItemType.Enabled = mode != DisplayMode.Equip;
        // Writes the caption for the new mode at once; update would do so only when the next
        // second begins.
        ShowSecondsLeft();
    }

    public void SetItemInfo(Item item, int powerGain)
    {
        SetItemInfo(item);
        // Comes after the shared overload, whose plain name it replaces.
        _labelItemName.ShowName(item.Data);
        _labelItemStatDiff.Text = $"+{Formats.Grouped(powerGain)}";
    }

    public void SetItemInfo(Item item)
    {
        _itemSlot.ShowPlain(item);
        (_labelItemName.Text, _labelItemName.Color) = (Names.Item(item.ZParamID), Color.White);
        _labelConsumeItemType.Text = item.MiddleCategory switch
        {
            IC_Middle_PackageBox => T_COMMON_ITEM_CATEGORY4.Text(),
            IC_Middle_RandomizeBox => T_COMMON_ITEM_CATEGORY6.Text(),
            _ => "",
        };
    }

    public void OnTouchEscapeKey() => CallbackTouchClose?.Invoke();

    public override void update(float elapsed_time)
    {
        // The bag goes before the display when the world is left.
        if (Pause || Holdings.Bag is null)
            return;

        SetAside(!Stage.IsClear);
        // While something covers the offer Tick is not reached, so the countdown stands still. The
        // test for a missing item below still runs.
        var isNewSecond = Stage.IsClear && _timeLeft.Tick(elapsed_time);
        // Closing may destroy this popup, so the labels are written only on the other branch.
        if (_timeLeft.IsOver || Holdings.Bag.GetItemByIdx(_itemSlot.GetItemIdx()) is null)
            OnTouchEscapeKey();
        else if (isNewSecond)
            ShowSecondsLeft();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttons[(int)DisplayMode.Equip].OnTap(() => CallbackTouchEquip?.Invoke());
        _buttons[(int)DisplayMode.Use].OnTap(() => CallbackTouchUse?.Invoke());
        _buttons[(int)DisplayMode.QuickSlot_Equip].OnTap(() => CallbackTouchEquip_QuickSlot?.Invoke());
        _objBtnClose.OnTap(OnTouchEscapeKey);
        _objInputInterrupt.OnTap(OnTouchEscapeKey, offset: false, sound: false);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }

    /// <summary>Beneath a window or a talk the offer waits, and leaves the back key to what the player sees.</summary>
    private void SetAside(bool aside)
    {
        // Moved out of the camera's sight instead of switched off, so update goes on and can bring
        // it back.
        Transform.SetLocalPositionX(aside ? Constants.UICAMERA_OUTSIDE_VALUE : 0);
        // Called on each update with the present state; _escapeInfo carries the registration
        // between calls, and OnDestroy gives it up.
        BackKey.Hold(ref _escapeInfo, this, !aside);
    }

    private void ShowSecondsLeft()
    {
        _labelSecondsLeft.Text = $"{_timeLeft.Seconds}";
        _buttonCaptions[(int)_mode].Text = _captions[(int)_mode].Text(_timeLeft.Seconds);
    }
}
