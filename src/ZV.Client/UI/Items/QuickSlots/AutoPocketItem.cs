/*
 * Edits the auto-use setting of one quick slot, which is kept by WigItemQuickslot. OnCreate loads
 * the switch and the ratio from there, Toggle and SetRatio write changes back, and CheckAutoState
 * refreshes the view for the slot contents its caller reports. ShowCheck treats the switch as on
 * only while the slot is filled.
 */
namespace ZV.UI;

/// <summary>
/// Switches the automatic use of the health potion, and sets the share of health at which it is drunk.
/// </summary>
public sealed class AutoPocketItem : Behaviour
{
    private QuickslotID quickslotID = QuickslotID.None;
    private string titleName = "";
    private SceneObject activeRoot = null!;
    private SceneObject optionSet = null!;
    private SceneObject btnAutoCheck = null!;
    private WigCounter counter = null!;
    private Label lable_ratio = null!;
    private Sprite spriteAutoCheck = null!;
    private ProgressBar progressBar = null!;

    [Runtime]
    private WigItemQuickslot? _wig_itemQuickslot;
    private bool _bAuto;
    private int _curr_autoRatio;
    private bool _isEquip;
    private bool _isHave;

    public void CheckAutoState(bool isEquipped, bool isHave)
    {
        activeRoot.SetActive(true);
        (_isEquip, _isHave) = (isEquipped, isHave);
        // The stored switch wins over the local one, which stays only when there is nothing stored
        // to read.
        _bAuto = _wig_itemQuickslot?.GetAutoInfo(quickslotID)?.IsAuto ?? _bAuto;
        ShowCheck();
    }

    protected override void OnCreate()
    {
        _wig_itemQuickslot = WorldScreen.QuickSlotBar;
        btnAutoCheck.OnTap(Toggle);
        if (_wig_itemQuickslot?.GetAutoInfo(quickslotID) is { } saved)
            (_bAuto, _curr_autoRatio) = (saved.IsAuto, saved.AutoRatio);
        counter.Step = Config.AutoUsePotionRatio;
        counter.SetOnClickBtnCallback(SetRatio);
        // The loaded ratio serves as the starting value, so it has to be read before this call.
        counter.Set_MinMax(Config.AutoUsePotionRatio_Min, Config.AutoUsePotionRatio_Max, _curr_autoRatio);
    }

    private void Toggle()
    {
        if (!_isEquip)
        {
            Prompts.Tell(T_REFUSED_EMPTY_POCKET);
            return;
        }

        _bAuto = !_bAuto;
        ShowCheck();
    }

    private void SetRatio(int percent)
    {
        _curr_autoRatio = percent;
        lable_ratio.Text = $"{titleName} {_curr_autoRatio}%";
        progressBar.Value = _curr_autoRatio * Constants.DIVIDE_VALUE_HUNDRED;
        _wig_itemQuickslot?.SetAutoInfo(quickslotID, _curr_autoRatio);
    }

    private void ShowCheck()
    {
        var isOn = _bAuto && _isEquip;
        spriteAutoCheck.SetShown(isOn);
        optionSet.SetActive(true);
        _wig_itemQuickslot?.SetAutoEffect(quickslotID, isOn);
        // An empty slot shows as off but is not stored as off, so the player's choice is still
        // there when an item is put back.
        if (_isEquip)
            _wig_itemQuickslot?.SetAutoInfo(quickslotID, isOn);
        WorldScreen.Widget<WigPocketItemArea>()?.SetHpPotionSlotBackground(isOn && _isHave);
    }
}
