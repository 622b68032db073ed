/*
 * One row showing a talisman option's name and its value at a given level, with an optional tick
 * box. Show resets the row and fills it from an option; SetInfo fills in a bare stat and value
 * without touching the stored option. Ticks are reported through one callback.
 */
using Shared;

namespace ZV.UI;

/// <summary>One option of a talisman, which may be ticked.</summary>
public sealed class TalismanSuccessionStatInfo : Behaviour
{
    private Label _name = null!;
    private Label _value = null!;
    private Toggle _toggle = null!;
    private SceneObject _tickBox = null!;
    private TalismanOptionData? _talismanDataOptionData;
    private _ID_StatInfo _statType = STAT_None;
    private int _statValue;
    private Action? _change_toggle_callback;

    public bool IsSelected => _toggle.Value;

    public bool CheckBoxUse
    {
        get => _tickBox.ActiveSelf;
        set
        {
            // The touch area goes along with the box, so a row without a box cannot be ticked by
            // touch. The TouchBox must sit on this same object.
            GetComponent<TouchBox>()!.Enabled = value;
            _tickBox.SetActive(value);
        }
    }

    /// <summary>Shows an option as it is at a level; without one the row hides.</summary>
    public void Show(TalismanOptionData? option, int level, bool tickable = false)
    {
        Clear();
        Active(option is not null);
        // Resets the tick with notification before the new option is stored: a listener run from
        // here reads the previous option, while the stat is already STAT_None and the value 0.
        InitToggle();
        (_talismanDataOptionData, CheckBoxUse) = (option, tickable);
        // Without an option the row stays cleared and hidden. Otherwise ZParamID gives the stat,
        // and OptionIndex with the level gives the value.
        if (option is not null)
            SetInfo((_ID_StatInfo)option.ZParamID, ItemHelper.GetTalismanStatValue(option.OptionIndex, level));
    }

    public void SetInfo(_ID_StatInfo stat_type, int stat_value)
    {
        (_statType, _statValue) = (stat_type, stat_value);
        (_name.Text, _value.Text) = (Names.Stat(stat_type), Utility.GetStatValueToString(stat_type, stat_value));
    }

    /// <summary>
    /// Resets the stat and its texts only; the stored option and the tick keep their values.
    /// </summary>
    public void Clear() => (_statType, _statValue, _name.Text, _value.Text) = (STAT_None, 0, "", "");

    public void Active(bool enable) => this.SetShown(enable);

    public TalismanOptionData? Get_TalismanOptionData() => _talismanDataOptionData;

    public _ID_StatInfo GetStatType() => _statType;

    public int GetStatValue() => _statValue;

    public void InitToggle() => _toggle.Set(on: false, notify: true);

    public void Set_Change_Toggle_Callback(Action? callback) => _change_toggle_callback = callback;

    /// <summary>
    /// Reads the field at each change, so a callback set later still takes effect.
    /// </summary>
    protected override void OnCreate() => _toggle.Changed += _ => _change_toggle_callback?.Invoke();
}
