/*
 * Lets the player tick tabs and grades and adds the matching bag items or talismans to the current
 * selection. Init must come before opening, because it sets the mode, the limit and which boxes
 * show, and the mode also names the file of saved ticks. OnOpenWindowDone restores the ticks from
 * that file, and OnCloseWindowDone writes them back. Confirm collects the matches and adds them,
 * then leaves the same way as the No button.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// Adds the items of the ticked tabs and grades to a selection. The ticks are remembered for each hero.
/// </summary>
public sealed class WinItemGradeSelector() : WindowBase(ID), IWindow
{
    private const string FOLDER_NAME = "itemSelectFillter";
    /// <summary>
    /// Tabs use bits from 20 upwards and grades the bits from 1, so grade numbers must stay below
    /// 20 to keep the two apart in one int.
    /// </summary>
    private const int TAB_BIT_OFFSET = 20;
    /// <summary>
    /// Default when nothing is saved: bit 20 for the first tab plus bit 1 for grade 1, which makes
    /// 1048576 + 2 = 1048578.
    /// </summary>
    private const int WeaponsOfFirstGrade = 1 << TAB_BIT_OFFSET | 1 << 1;
    /// <summary>
    /// In equipment-only mode just the tab boxes with index 0 to 2 are shown.
    /// </summary>
    private const int EquipmentTabs = 3;

    private SceneObject _objButtonYes = null!;
    private SceneObject _objButtonNo = null!;
    private Label _titleLabel = null!;
    private Label _guideLabel = null!;
    private Label _warningLabel = null!;
    private List<Toggle> _tabCheckBoxList = [];
    private List<Toggle> _gradeCheckBoxList = [];
    private List<Label> _gradeNames = [];
    private SceneObject _imgCheck = null!;
    private SceneObject _tabArea = null!;
    private SceneObject _gradeArea = null!;
    /// <summary>
    /// The grade area's first height, read once in OnCreate. Init works from it each time, so
    /// repeated calls do not shift the area further.
    /// </summary>
    private float _gradeY;
    private Action? _yesBtnCallback;
    private Action? _closeCallback;
    private bool _isDecompose;
    private bool _isTalisman;
    private int _maxCount;

    public static WinID ID => WinID.ItemGradeSelector;

    /// <summary>
    /// Pairs each box with its bit in the saved number. Loading and saving both go through here, so
    /// they agree on the layout; changing the order of the boxes changes the meaning of saved
    /// files.
    /// </summary>
    private IEnumerable<(Toggle Box, int Bit)> Bits =>
        _tabCheckBoxList
            .Select((box, i) => (box, TAB_BIT_OFFSET + i))
            .Concat(_gradeCheckBoxList.Select((box, i) => (box, i + 1)));

    private string TicksFile =>
        $"{FOLDER_NAME}/{(_isDecompose ? "decompose" : "sell")}_{Me.AccountIDX}_{MyHeroData.HIDX}";

    protected override bool DimsScreen => true;

    public void Init(bool onlyEquipment, BagTab tab, int limit, bool isTalismanData)
    {
        (_isDecompose, _maxCount, _isTalisman) = (onlyEquipment, limit, isTalismanData);
        foreach (var (i, box) in _tabCheckBoxList.Index())
            box.SetShown(!isTalismanData && (!onlyEquipment || i < EquipmentTabs));

        // Talismans have no tabs, so their grades move into the middle.
        _tabArea.SetActive(!isTalismanData);
        // With the grades at -100 and the tabs at 100, the talisman position is 0.
        var middle = (_gradeY + _tabArea.Transform.LocalPosition.Y) / 2;
        _gradeArea.Transform.SetLocalPositionY(isTalismanData ? middle : _gradeY);
    }

    public void SetLabel(string title, string guide, string warning) =>
        (_titleLabel.Text, _guideLabel.Text, _warningLabel.Text) = (title, guide, warning);

    public void SetYesBtnCallback(Action? callback) => _yesBtnCallback = callback;

    public void SetCloseCallback(Action? callback) => _closeCallback = callback;

    /// <summary>
    /// The mark shows when every visible box is ticked; hidden boxes cannot hold it back.
    /// </summary>
    public void SetCheckToggles() => _imgCheck.SetActive(Bits.All(each => each.Box.Value || !each.Box.IsShown()));

    /// <summary>
    /// Goes through tabs, then grades, then items, so the limit is filled from the first ticked tab
    /// and its lowest grade. Locked, worn, quick-slot and already chosen items are left out, as is
    /// equipment holding jewels and, when dismantling, timed items.
    /// </summary>
    public List<long> GetSelectedItemIDXList()
    {
        var bag = Holdings.Bag;
        var found =
            from tab in Ticked(_tabCheckBoxList)
            from grade in Ticked(_gradeCheckBoxList)
            from item in bag.GetAllItemsByCategory(
                (BagTab)tab,
                grade + 1,
                excludeLock: true,
                _isDecompose,
                excludeEquipedItem: true
            )
            where !Holdings.QuickSlots.Contains(item.ZParamID) && !bag.IsContainSelectItemList(item.Idx)
            where !(_isDecompose && item.IsPeriod()) && !(item.IsEquipment && Logic.Jewellery.IsJewelContain(item))
            select item.Idx;
        return [.. found.Take(_maxCount)];
    }

    /// <summary>
    /// The lowest ticked grade fills the limit first. Locked and already chosen talismans are
    /// skipped, and the box at index 0 stands for level group 1.
    /// </summary>
    public List<TalismanData> GetSelectedTalisman()
    {
        var chosen = Me.TalismanContainer.GetSelectTalismanUIDsList();
        var found =
            from grade in Ticked(_gradeCheckBoxList)
            from talisman in Me.TalismanContainer.GetInvenList()
            where !talisman.IsLock && !chosen.Contains(talisman.ItemIdx)
            where talisman.TalismanLvGroup == grade + 1
            select talisman;
        return [.. found.Take(_maxCount)];
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        var saved = Json.Load<SavedTicks>(TicksFile)?.Bits ?? WeaponsOfFirstGrade;
        // Shifts each box's bit down to the lowest place and tests it. The default 1048578 ticks
        // only the first tab and grade 1.
        foreach (var (box, bit) in Bits)
            box.Value = (saved >> bit & 1) == 1;
        SetCheckToggles();
    }

    /// <summary>
    /// Ticks are saved however the window was closed, so leaving with No keeps them too.
    /// </summary>
    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        // Each box has its own bit, so the sum equals a bitwise OR. Hidden boxes are included and
        // keep their ticks.
        SavedTicks ticks = new(Bits.Sum(each => each.Box.Value ? 1 << each.Bit : 0));
        LocalFiles.TryWrite(TicksFile, Json.Serialize(ticks));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _gradeY = _gradeArea.Transform.LocalPosition.Y;
        _objButtonYes.OnTap(Confirm);
        _objButtonNo.OnTap(Leave);
        foreach (var (box, _) in Bits)
            box.Changed += _ => SetCheckToggles();
        var offersFine = ContentsGate.IsOffered(ContentName.CN_ItemDecompse);
        for (var grade = 1; grade <= ItemHelper.CelestialGrade; grade++)
        {
            // The box for a grade sits at index grade - 1. Grades above the active maximum are
            // hidden, and those from ImmortalGrade up also need the decompose content to be
            // offered.
            _gradeCheckBoxList[grade - 1]
                .SetShown(grade <= Config.Max_Item_Active_Grade && (offersFine || grade < ItemHelper.ImmortalGrade));
            _gradeNames[grade - 1].ShowGrade(grade);
        }
    }

    /// <summary>
    /// Gives the indexes of boxes that are both ticked and active, so a tick restored on a hidden
    /// box selects nothing.
    /// </summary>
    private static IEnumerable<int> Ticked(List<Toggle> boxes) =>
        Enumerable.Range(0, boxes.Count).Where(i => boxes[i] is { Value: true, SceneObject.ActiveSelf: true });

    /// <summary>
    /// The items are added before the callback runs, so the callback already sees the enlarged
    /// selection.
    /// </summary>
    private void Confirm()
    {
        if (_isTalisman)
            Me.TalismanContainer.AddSelectTalisman(GetSelectedTalisman());
        else
            Holdings.Bag.AddSelectItem(GetSelectedItemIDXList());
        _yesBtnCallback?.Invoke();
        Leave();
    }

    private void Leave()
    {
        _closeCallback?.Invoke();
        Close();
    }

    public sealed record SavedTicks(int Bits);
}
