/*
 * Shows the attackers of one chosen unit from the shared DamageMeterInfo, as totals or as damage
 * per second. Buttons change the meter or the view and then call Redraw, which refreshes the
 * labels, the marks and the attacker rows. Between taps, update rebuilds the rows when the data is
 * dirty and the interval has passed. A tapped DamageMeterDefenderSlot calls SelectedDefender to
 * change the unit.
 */
namespace ZV.UI;

/// <summary>Lists who dealt how much damage to one unit.</summary>
public sealed class WinDamageMeter() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const float RefreshInterval = 1;

    private SceneObject _enableButton = null!;
    private SceneObject _disableButton = null!;
    private SceneObject _clearButton = null!;
    private SceneObject _showDefenderListButton = null!;
    private SceneObject _damageCheckButton = null!;
    private SceneObject _dpsCheckButton = null!;
    private SceneObject _sortButton = null!;
    private SceneObject _buttonClose = null!;
    private SceneObject _buttonCloseDefenderList = null!;
    private UIReuseGrid _reuseGridAttackerList = null!;
    private UIReuseGrid _reuseGridDefenderList = null!;
    private SceneObject _defenderList = null!;
    private Label _name = null!;
    private Label _valueLabel = null!;
    private SceneObject _damageCheckImg = null!;
    private SceneObject _dpsCheckImg = null!;
    private SceneObject _ascendingImg = null!;
    private SceneObject _descendingImg = null!;
    /// <summary>
    /// The key into Meter.defenderInfos; clearing the meter sets it to 0.
    /// </summary>
    private int _selectedDefenderUnitIdx;
    private SortType _currentSortType;
    /// <summary>
    /// The Time.Real from which update may rebuild the rows again.
    /// </summary>
    private double _nextUpdateTime;

    public static WinID ID => WinID.DamageMeter;

    /// <summary>
    /// The order matters: the sort button adds 1 and returns from Descending to None, so taps run
    /// None, Ascending, Descending, None. A new member needs a change there too.
    /// </summary>
    public enum SortType
    {
        None,
        Ascending,
        Descending,
    }

    public enum ValueType
    {
        Damage,
        DPS,
    }

    public ValueType CurrentValueType { get; private set; }

    /// <summary>
    /// Null when the meter has no entry for the chosen number, as after a clear; the callers then
    /// show a prompt and an empty list.
    /// </summary>
    public DamageMeterInfo.DefenderInfo? SelectedDefenderInfo =>
        Meter.defenderInfos.GetValueOrDefault(_selectedDefenderUnitIdx);

    private static DamageMeterInfo Meter => DamageMeterInfo.Instance;

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        DefenderListClose();
        Redraw();
    }

    public override void update(float elapsed_time)
    {
        // Rebuilds at most once per interval and not at all without new data. Redraw calls the
        // same method directly and does not wait.
        if (Time.Real >= _nextUpdateTime && Meter.IsDirty)
            _UpdateAttackterList();
    }

    public override UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() => null;

    /// <returns>The choice has changed.</returns>
    public bool SelectedDefender(int unitIdx)
    {
        if (unitIdx == _selectedDefenderUnitIdx)
            return false;

        // Set before the two rebuilds, which read it for the mark in the list and for the attacker
        // rows.
        _selectedDefenderUnitIdx = unitIdx;
        _UpdateDefenderList();
        Redraw();
        return true;
    }

    public void DefenderListClose() => _defenderList.SetActive(false);

    /// <summary>
    /// Divides the damage counted for the rate by the seconds between first and last time: 9000
    /// over 4.5 seconds gives 2000. A span of zero or less gives 0, which avoids a division by
    /// zero.
    /// </summary>
    internal static float RateOf(DamageMeterInfo.AttackerInfo attacker) =>
        (attacker.endTime - attacker.startTime).TotalSeconds is > 0 and var seconds
            ? (float)(attacker.totalDamageDPS / seconds)
            : 0;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Must precede any use of Meter, which reads the instance created here.
        DamageMeterInfo._createSingleton();
        _buttonClose.OnTap(() => Close());
        _buttonCloseDefenderList.OnTap(DefenderListClose);
        _showDefenderListButton.OnTap(_ClickedShowDefenderListButton);
        // Redraw ties _enableButton to the enabled state, so a tap on it switches the meter off,
        // and a tap on _disableButton switches it on.
        OnChange(_enableButton, () => Meter.IsEnable = false);
        OnChange(_disableButton, () => Meter.IsEnable = true);
        OnChange(_clearButton, _ClickedClearButton);
        OnChange(_damageCheckButton, () => CurrentValueType = ValueType.Damage);
        OnChange(_dpsCheckButton, () => CurrentValueType = ValueType.DPS);
        OnChange(
            _sortButton,
            () => _currentSortType = _currentSortType == SortType.Descending ? SortType.None : _currentSortType + 1
        ).UseOffset = false;

        // The combined delegate runs the change first and Redraw second, so the window is drawn
        // from the new state.
        ButtonHandler OnChange(SceneObject button, Action change) => button.OnTap(change + Redraw);
    }

    protected override void Redraw()
    {
        _name.Text = SelectedDefenderInfo is { } defender
            ? $"{_selectedDefenderUnitIdx} {defender.name}"
            : "클릭하여 피격 유닛 선택";
        _enableButton.ShowInsteadOf(_disableButton, Meter.IsEnable);
        _valueLabel.Text = $"{CurrentValueType}";
        _damageCheckImg.SetActive(CurrentValueType == ValueType.Damage);
        _dpsCheckImg.SetActive(CurrentValueType == ValueType.DPS);
        _ascendingImg.SetActive(_currentSortType == SortType.Ascending);
        _descendingImg.SetActive(_currentSortType == SortType.Descending);
        _UpdateAttackterList();
    }

    private void _ClickedShowDefenderListButton()
    {
        _defenderList.SetActive(true);
        // The unit list is built here and when the choice changes; update does not refresh it
        // while it is open.
        _UpdateDefenderList();
    }

    private void _ClickedClearButton()
    {
        Meter.Clear();
        // The old number would point to an entry that is gone. Redraw follows through OnChange and
        // shows the empty state.
        _selectedDefenderUnitIdx = 0;
    }

    /// <summary>
    /// Also restarts the interval and clears the dirty flag, whoever calls it, so a redraw from a
    /// button puts off the next timed one by a second.
    /// </summary>
    private void _UpdateAttackterList()
    {
        var isRate = CurrentValueType == ValueType.DPS;
        var rows = (SelectedDefenderInfo?.attackerInfos ?? []).Select(pair => new AttackerSlotCellData(
            pair.Key,
            pair.Value.name,
            isRate ? RateOf(pair.Value) : pair.Value.totalDamage
        ));
        // Without a sort type the rows keep the order in which the dictionary yields them.
        _reuseGridAttackerList.SetItems(
            _currentSortType switch
            {
                SortType.Ascending => rows.OrderBy(row => row.value),
                SortType.Descending => rows.OrderByDescending(row => row.value),
                _ => rows,
            }
        );
        (_nextUpdateTime, Meter.IsDirty) = (Time.Real + RefreshInterval, false);
    }

    /// <summary>
    /// The mark is worked out while the list is built, so a new choice needs a new list to become
    /// visible.
    /// </summary>
    private void _UpdateDefenderList() =>
        _reuseGridDefenderList.SetItems(
            Meter.defenderInfos.Select(pair => new DefenderSlotCellData(pair.Key, pair.Value.name)
            {
                Selected = pair.Key == _selectedDefenderUnitIdx,
            })
        );

    /// <summary>A unit that dealt damage, and its total or its rate.</summary>
    public sealed class AttackerSlotCellData(int unitIdx, string name, float value) : IReuseCellData
    {
        public int unitIdx { get; } = unitIdx;
        public string name { get; } = name;
        /// <summary>
        /// A total or a rate, depending on CurrentValueType when the row was built; the slot
        /// formats it by the same property.
        /// </summary>
        public float value { get; } = value;
    }

    /// <summary>A unit that took damage.</summary>
    public sealed class DefenderSlotCellData(int unitIdx, string name) : IReuseCellData
    {
        public int unitIdx { get; } = unitIdx;
        public string name { get; } = name;
    }
}
