/*
 * Draws one quick slot and turns presses into actions. OnPress starts a timer that update
 * advances: a release before Config.SlotPressTime_QuickSlot is a tap, a longer hold raises
 * LongPressed. Slot _1 is the one for the magic stone, which _useMagicStone switches together with
 * its effect and stored setting. StartCoolTime and update feed ShowCoolTime, and a running
 * cooldown blocks taps but not long presses. Once _isEquip is false, update clears the cooldown
 * and the effect.
 */
namespace ZV.UI;

/// <summary>
/// One item quick slot: a tap uses its item, or switches the magic stone, and a long press opens the bag.
/// </summary>
public sealed class ItemQuickslotButton() : ManagedBehaviour(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private QuickslotID quickslotID = QuickslotID.None;
    private Picture iconTexture = null!;
    private Sprite coolTimeTexture = null!;
    private Label coolTimeLabel = null!;
    private SceneObject _loopFX = null!;
    private Label labelItemStack = null!;
    private SceneObject dismountTextrue = null!;
    private SceneObject _keyHint = null!;
    private bool _usingMagicStone;
    private bool _isEquip;
    private float _remainCoolTime;
    private float _coolTime;
    private bool _press;
    private float _pressTime;

    public static Action<QuickslotID, bool>? Pressed { get; set; }
    public static Action<QuickslotID>? LongPressed { get; set; }

    /// <summary>
    /// Gives 0 when the slot number lies outside the list, which MSAutoCheck takes as no item.
    /// </summary>
    private int ItemID => Holdings.QuickSlots.ElementAtOrDefault((int)quickslotID);

    public void StartCoolTime(float reminder, float cooltime)
    {
        _coolTime = _isEquip ? cooltime : 0;
        // A cooldown the manager already tracks for this item wins over the value passed in.
        if (_coolTime > 0 && CooltimeManager.Instance.HasCoolTime(ItemID))
            reminder = CooltimeManager.Instance.GetCoolTime(ItemID);
        ShowCoolTime(_coolTime > 0 ? reminder : 0);
    }

    public void SetAutoEffect(bool isActive)
    {
        if (quickslotID == QuickslotID._0 && _isEquip)
            _loopFX.SetActive(isActive);
    }

    public void SetItemStack(int count) =>
        labelItemStack.Text =
            count > Config.ItemSlotDisplayMaxCount ? $"{Config.ItemSlotDisplayMaxCount}+" : $"{count}";

    public void SetActiveItemStack(bool isActive) => labelItemStack.SetShown(isActive);

    public void SetIcon(Texture? texture, bool gray) =>
        (iconTexture.Texture, iconTexture.Enabled, iconTexture.Gray) = (texture, texture is not null, gray);

    public void Equip(bool isEquip)
    {
        _isEquip = isEquip;
        _keyHint.SetActive(isEquip);
    }

    public bool IsUsingMagicStone() => _usingMagicStone && _isEquip;

    public void SetDismountTexture(bool active) => dismountTextrue.SetActive(active);

    public void _useMagicStone(bool use)
    {
        _loopFX.SetActive(use && _isEquip);
        // An empty slot leaves the stored setting alone, so MSAutoCheck can switch the stone on
        // again later.
        if (_isEquip)
            WorldScreen.QuickSlotBar?.SetAutoInfo(quickslotID, use);
        WorldScreen.Widget<WigPocketItemArea>()?.UseMagicStone(use);
        _usingMagicStone = use;
    }

    public void MSAutoCheck()
    {
        if (quickslotID == QuickslotID._1 && WorldScreen.QuickSlotBar?.GetAutoInfo(quickslotID) is { } setting)
            _useMagicStone(setting.IsAuto && ItemID != 0 && Holdings.Bag.IsHaveItem(ItemID));
    }

    public void DismountItem(_ID_Item zparamItemID, Action? callBack)
    {
        SetDismountTexture(true);
        // Set before ReleasePocketItem is called, so that it is in place when the slot change is
        // answered.
        Logic.Items._callbackRequestChangeSlotItem = () =>
        {
            callBack?.Invoke();
            SetDismountTexture(false);
        };
        WorldScreen.Window<WinBag>()?.ReleasePocketItem((int)zparamItemID);
    }

    public override void update(float elapsed_time)
    {
        if (_remainCoolTime > 0)
            ShowCoolTime(_isEquip ? _remainCoolTime - elapsed_time : 0);
        if (!_isEquip && _usingMagicStone)
            _useMagicStone(false);
        else if (!_isEquip)
            _loopFX.SetActive(false);

        if (_press && (_pressTime += elapsed_time) >= Config.SlotPressTime_QuickSlot)
        {
            // Ends the press, so that LongPressed is raised once and the later release does not
            // count as a tap.
            _press = false;
            LongPressed?.Invoke(quickslotID);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(null, sound: false);
    }

    private void OnPress(bool pressed)
    {
        // Has to be read before _press is overwritten on the next line.
        var tapped = _press && !pressed;
        (_press, _pressTime) = (pressed, 0);
        if (!tapped || _remainCoolTime > 0)
            return;

        if (quickslotID == QuickslotID._1 && _isEquip && Holdings.Bag.IsHaveItem(ItemID))
        {
            var use = !_usingMagicStone;
            // Zero in place of the item asks for the stone to be switched off.
            Logic.Items.ReqUseItem_MagicStone(use ? ItemID : 0);
            _useMagicStone(use);
            StartCoolTime(Constants.MAGICSTONE_ON_OFF_COOLTIME, Constants.MAGICSTONE_ON_OFF_COOLTIME);
        }

        Pressed?.Invoke(quickslotID, true);
    }

    private void ShowCoolTime(float left)
    {
        _remainCoolTime = Math.Max(0, left);
        // With 5 seconds left of 20 the fill is 0.25. Testing left first also avoids dividing by a
        // _coolTime of 0, which StartCoolTime sets for an empty slot.
        coolTimeTexture.FillAmount = left > 0 ? left / _coolTime : 0;
        coolTimeLabel.SetShown(left > 0);
        // 7.9 shows as 7, and below one second a decimal appears, such as 0.4.
        coolTimeLabel.Text = left < 1 ? left.ToString("N1", Utility.GetCultureInfo()) : $"{(int)left}";
    }
}
