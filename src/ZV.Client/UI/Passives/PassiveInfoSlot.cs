/*
 * Shows one picked passive with its icon and, once the set is confirmed, its level. SetPassiveData
 * keeps the passive it is given, and a tap hands that same passive, or null for an empty slot, to
 * the touch callback.
 */
using Shared;

namespace ZV.UI;

/// <summary>One of the passives picked on the board.</summary>
public sealed class PassiveInfoSlot : Behaviour
{
    internal const string EmptyIcon = "Menu/button_skill";
    internal const float EmptyAlpha = 0.4f;

    private Label _level = null!;
    private Picture _icon = null!;
    private SceneObject _selectGO = null!;
    private PassiveData? _passiveData;
    private Action<PassiveData?>? _touchCallback;

    public PassiveData? GetPassiveData() => _passiveData;

    public void SetTouchCallback(Action<PassiveData?>? callback) => _touchCallback = callback;

    public void SetSelect(bool selected) => _selectGO.SetActive(selected);

    public bool IsSelected() => _selectGO.ActiveSelf;

    public void SetPassiveData(PassiveState state, PassiveData? passiveData)
    {
        // Stored before the early returns, so a tap reports the present passive even when the
        // display isn't updated.
        _passiveData = passiveData;
        if (state == PassiveState.NeedLevel || passiveData is null)
        {
            _level.Enabled = false;
            ShowIcon(EmptyIcon, EmptyAlpha);
            return;
        }

        if (Design.GetData_Passive(passiveData.ID) is not { } row)
            return;

        ShowIcon(row.Icon, 1);
        if (state == PassiveState.None)
            return;

        var bonus = passiveData.AddLevel == 0 ? "" : $"+{passiveData.AddLevel}".Tinted(Formats.Added);
        // Only the passive's own level is held within the maximum; the added levels stand beside
        // it. Level 3 with 2 added and a maximum of 10 reads (3+2/10).
        _level.Text = $"({Math.Clamp(passiveData.Level, 0, row.MaxLevelup)}{bonus}/{row.MaxLevelup})";
        // The text is also set while selecting, but it appears only in the Upgrade state.
        _level.Enabled = state == PassiveState.Upgrade;
    }

    protected override void OnCreate() => SceneObject.OnTap(() => _touchCallback?.Invoke(_passiveData), offset: false);

    private void ShowIcon(string name, float alpha)
    {
        _icon.ShowIcon(name);
        _icon.Alpha = alpha;
    }
}
