/*
 * The filter decides which wings become cells, and _selectedWingZParamID ties the marked cell to
 * the buttons below. Button taps leave through the static callbacks with that ID, and the owner
 * reports a selection back through OnSelectWingSlot. Equip and display are locked for a second
 * after a press; update counts the locks down and redraws the buttons when one ends.
 */
namespace ZV.UI;

/// <summary>The list of wings with its filter, and the buttons for the selected wing.</summary>
public sealed class WigWingSlotListInfo() : Widget(UpdateType.Update)
{
    private const float BUTTON_DELAY_TIME = 1;

    private UIReuseGrid _wingSlotGrid = null!;
    private List<SceneObject> _filterBtnList = [];
    private Grid _filterBtnGrid = null!;
    private SceneObject _filterBlock = null!;
    private SceneObject _equipBtn = null!;
    private Label _equipLabel = null!;
    private SceneObject _promotionBtn = null!;
    private SceneObject _AcquisitionBtn = null!;
    private SceneObject _displayWingBtn = null!;
    private Label _displayWingBtnLabel = null!;
    private WigMaterialGetUI _material_get_ui = null!;

    /// <summary>
    /// Each entry holds the seconds left for the BtnType of the same number, so the length must
    /// cover that enum.
    /// </summary>
    private readonly float[] _btnLockDelay = new float[2];
    /// <summary>
    /// None together with an open filter is the state before each opening. The first
    /// _setFilter(All) then sees a change, which fills the list, and flips the filter shut.
    /// </summary>
    private FilterType _currentFilter = FilterType.None;
    private bool _isFilterOpen = true;
    private int _selectedWingZParamID;

    public static Action<int>? OnClickEquipBtn { get; set; }
    public static Action<int>? OnClickPromotionBtn { get; set; }
    public static Action<int>? OnClickAcquisitionBtn { get; set; }
    public static Action<int>? OnClickDisplayWingBtn { get; set; }

    /// <summary>
    /// From All on, the values are positions in _filterBtnList, because OnCreate casts a button's
    /// index to this type. The order of both must agree.
    /// </summary>
    private enum FilterType
    {
        None = -1,
        All,
        Have,
        NotHave,
    }

    private enum BtnType
    {
        Equip,
        Display,
    }

    /// <summary>
    /// A grid that is not set up yet counts as having no cells.
    /// </summary>
    private IEnumerable<WingSlotCellData> Cells =>
        _wingSlotGrid.IsInit() ? _wingSlotGrid.GetAllCellData().Cast<WingSlotCellData>() : [];

    public void RefreshWingSlotList()
    {
        var wings = Me.WingContainer.GetAllWingDataList().FindAll(IsListed);
        wings.Sort(Logic.Wing.WingSlotSort);
        _wingSlotGrid.SetItems(
            wings.Select(wing => new WingSlotCellData
            {
                WingZParamID = wing.ZParamID,
                Selected = wing.ZParamID == _selectedWingZParamID,
            })
        );
    }

    public void OnSelectWingSlot(int wingId)
    {
        _selectedWingZParamID = wingId;
        _wingSlotGrid.Select<WingSlotCellData>(cell => cell.WingZParamID == wingId);
        _refreshButtons();
    }

    /// <summary>
    /// The flags must be set before the redraw, which is what makes the cells look at them.
    /// </summary>
    public void RefreshBattlePower()
    {
        foreach (var cell in Cells)
            cell.BattlePowerUpdateFlag = true;
        RefreshWingSlotCell();
    }

    public void RefreshWingSlotCell() => _wingSlotGrid.UpdateAllCellData();

    public int GetSelectedWingZParamID() => _selectedWingZParamID;

    public void OpenMaterialGetUI(List<MaterialGetNode> nodes) => _material_get_ui.Init(nodes);

    public override void OnOpenWindowDone() => _setFilter(FilterType.All);

    /// <summary>
    /// This restores the starting state, including the locks, so that a press just before closing
    /// does not block the buttons at the next opening.
    /// </summary>
    public override void OnCloseWindowDone()
    {
        _wingSlotGrid.ClearItem();
        _material_get_ui.Close();
        (_currentFilter, _isFilterOpen) = (FilterType.None, true);
        Array.Clear(_btnLockDelay);
    }

    public override void update(float elapsed_time)
    {
        // The reference lets the loop write into the array itself.
        foreach (ref var delay in _btnLockDelay.AsSpan())
        {
            if (delay <= 0)
                continue;

            // Stopping at 0 makes the end exact: 0.01 left minus 0.03 elapsed gives 0, the buttons
            // are redrawn once, and later frames skip the entry.
            delay = Math.Max(0, delay - elapsed_time);
            if (delay == 0)
                _refreshButtons();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _equipBtn.OnTap(() => PressOnce(BtnType.Equip, OnClickEquipBtn));
        _displayWingBtn.OnTap(() => PressOnce(BtnType.Display, OnClickDisplayWingBtn));
        _promotionBtn.OnTap(() => OnClickPromotionBtn?.Invoke(_selectedWingZParamID));
        _AcquisitionBtn.OnTap(() => OnClickAcquisitionBtn?.Invoke(_selectedWingZParamID));
        _filterBlock.OnTap(() => OpenFilter(false), offset: false);
        foreach (var (i, button) in _filterBtnList.Index())
            button.OnTap(() => _setFilter((FilterType)i));
    }

    /// <summary>
    /// A hidden wing is left out under every filter. Otherwise an owned wing passes All and Have,
    /// an unowned one All and NotHave, and None lets nothing through.
    /// </summary>
    private bool IsListed(WingData wing) =>
        wing.WingZParamData.Hide != 1
        && (
            _currentFilter == FilterType.All || _currentFilter == (wing.HasItem ? FilterType.Have : FilterType.NotHave)
        );

    private bool IsLocked(BtnType button) => _btnLockDelay[(int)button] > 0;

    private void PressOnce(BtnType button, Action<int>? callback)
    {
        if (IsLocked(button))
            return;

        // The lock is set before the callback, so a press that arrives while it runs is refused.
        // The redraw comes last, to show both the lock and what the callback has changed.
        _btnLockDelay[(int)button] = BUTTON_DELAY_TIME;
        callback?.Invoke(_selectedWingZParamID);
        _refreshButtons();
    }

    /// <summary>
    /// Each choice also flips the filter: with it shut, tapping the current choice opens it; with
    /// it open, any choice shuts it. The list is rebuilt only if the choice differs.
    /// </summary>
    private void _setFilter(FilterType type)
    {
        var changed = type != _currentFilter;
        _currentFilter = type;
        OpenFilter(!_isFilterOpen);
        if (changed)
            RefreshWingSlotList();
    }

    private void OpenFilter(bool open)
    {
        _isFilterOpen = open;
        WigCostumeCardFilter.Draw(_filterBtnGrid, _filterBtnList, _filterBlock, (int)_currentFilter, open);
    }

    /// <summary>
    /// An owned wing gets equip, display and promotion, an unowned one acquisition. This reads the
    /// selection, the container and the locks, so it must run again after any of them changes.
    /// </summary>
    private void _refreshButtons()
    {
        var wing = Me.WingContainer.GetWingDataByZparamID(_selectedWingZParamID);
        var owned = wing is { HasItem: true };
        _equipBtn.SetActive(owned);
        _displayWingBtn.SetActive(owned);
        _promotionBtn.ShowInsteadOf(_AcquisitionBtn, owned, wing is not null);
        if (wing is null)
            return;

        _equipLabel.Text = (wing.IsEquipped ? T_BUTTON_WING_UNEQUIP : T_BUTTON_WING_EQUIP).Text();
        // Worn and displayed are separate: this label compares with the wing chosen for
        // appearance, the one above with the wing that is equipped.
        _displayWingBtnLabel.Text = (
            (int)Me.WingContainer.DISPLAY_WING_ID == wing.ZParamID ? T_COMMON_UNFORM : T_COMMON_FORM
        ).Text();
        if (owned)
        {
            _equipBtn.SetReady(!IsLocked(BtnType.Equip));
            _displayWingBtn.SetReady(!IsLocked(BtnType.Display));
            _promotionBtn.SetUsable(!wing.IsMaxGrade, why: T_REFUSED_AT_BEST);
            return;
        }

        var sold = Logic.Wing.UpdateAcquisitionBtnState(wing.ZParamID) > 0;
        _AcquisitionBtn.SetUsable(sold, ButtonFace.Accent, why: T_REFUSED_NOT_SOLD);
    }
}
