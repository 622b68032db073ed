/*
 * Runs the talisman window as three tabs (equip, enchant, succession) beside one grid of owned
 * talismans, with a bulk decompose or sell selection as an extra mode. _current_widgetState holds
 * the tab and _current_extra_widgetState the mode; a change to either resets the buttons and
 * rebuilds the grid. OnCreate wires the child widgets' callbacks back to this window, while
 * OnOpenWindow and OnCloseWindow reset the passing state around each showing. Event chances come
 * in through BadgeManager and are passed on to the tab badges and to the two work areas.
 */
using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Every owned talisman, beside the board or a panel that works on them.</summary>
public sealed partial class WinTalisman() : WindowBase(ID), IWindow
{
    private WigScrollView _item_area = null!;
    private WigScrollView _statInfo_area = null!;
    private ItemSorting _item_sorting = null!;
    private SceneObject _multi_decompose_btn = null!;
    private SceneObject _multi_sell_btn = null!;
    private WigDropBoard _equip_board_area = null!;
    private WigTalismanEnchant _enchant_area = null!;
    private WigTalismanSuccession _succession_area = null!;
    private WigTalismanDecompose _wig_talisman_decompose = null!;
    private WigTalismanSell _wig_talisman_sell = null!;
    private SceneObject _equip_btn = null!;
    private SceneObject _enchant_btn = null!;
    private SceneObject _succession_btn = null!;
    private BadgeItem _badgeEquip = null!;
    private BadgeItem _badgeEnchant = null!;
    private BadgeItem _badgeSuccession = null!;
    /// <summary>
    /// Sort choices are kept per tab, and the whole object is replaced on a tab change and on
    /// close, so no choice outlives either.
    /// </summary>
    private TabSorts<WigState> _sorts = new();
    private WigState _current_widgetState;
    private ExtraWigState _current_extra_widgetState;

    public static WinID ID => WinID.Talisman;

    public enum WigState
    {
        Equip,
        Enchant,
        Succession,
    }

    public enum ExtraWigState
    {
        Normal,
        Decompose,
        Sell,
    }

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.Gold];

    /// <summary>
    /// Derived from the extra state, so it is null in Normal and the state has to be set before a
    /// panel can be reached through it.
    /// </summary>
    private TalismanSelectionPanel? OpenSelection =>
        _current_extra_widgetState switch
        {
            ExtraWigState.Decompose => _wig_talisman_decompose,
            ExtraWigState.Sell => _wig_talisman_sell,
            _ => null,
        };

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Closing a panel also empties the shared selection, so the window starts with nothing
        // chosen.
        _wig_talisman_decompose.Close();
        _wig_talisman_sell.Close();
        StartDragging();
        _Set_ExtraWidget_State(ExtraWigState.Normal);
        _SetPage(_currentPage, true);
        // The null call turns every badge and notice off first; the loop then applies the events
        // that have data. In the other order the reset would wipe them.
        _Action_EventProbChange(null);
        foreach (var running in RunningEvents())
            _Action_EventProbChange(running);
    }

    public override void OnCloseWindow()
    {
        _Set_ExtraWidget_State(ExtraWigState.Normal);
        StopDragging();
        // Works on the tab still named by _current_widgetState, so it has to run before anything
        // changes that.
        ClearWork();
        // The selection lives in the player's container, not in this window, and would otherwise
        // survive the close.
        Me.TalismanContainer.ClearSelectTalisman();
        _sorts = new();
        Logic.Talisman.SetTalismanBadge(BadgeState.Hide);
        base.OnCloseWindow();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _equip_btn.HookTab(() => _SetWigArea(WigState.Equip));
        _enchant_btn.HookTab(() => _SetWigArea(WigState.Enchant));
        _succession_btn.HookTab(() => _SetWigArea(WigState.Succession));
        _multi_decompose_btn.OnTap(() => BeginSelection(ExtraWigState.Decompose));
        _multi_sell_btn.OnTap(() => BeginSelection(ExtraWigState.Sell));
        _sorts.Offer(
            _item_sorting,
            _current_widgetState,
            [
                ItemSortType.TalismanSize,
                ItemSortType.OptionCount,
                ItemSortType.Grade,
                ItemSortType.Name,
                ItemSortType.Stat,
                ItemSortType.Basic,
            ]
        );
        _item_sorting.SetCallback(_SortCallback);
        HookBoard();
        _enchant_area.SetAfter_Clear_Callback(DropEnchantTarget);
        _enchant_area.SetAfter_Enchant_Callback(_Refresh_Enchant_Material_Talisman);
        _wig_talisman_decompose.SetRefreshHaveItemAreaCallback(BuildHaveItemGrid);
        _wig_talisman_sell.SetRefreshHaveItemAreaCallback(BuildHaveItemGrid);
        // The lambda reads _currentPage when the callback runs, so the board is redrawn for the
        // page shown then, not the one at creation.
        _succession_area.Set_Succession_Equip_DropBoard_Refresh_Callback(() => SetEquipBoard(_currentPage));
        // These events are static and would keep a destroyed window reachable; OnDestroy must
        // remove the same handlers.
        BadgeManager.Action_EventProb_Reset += _Action_EventProbReset;
        BadgeManager.Action_EventProb_Change += _Action_EventProbChange;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BadgeManager.Action_EventProb_Reset -= _Action_EventProbReset;
        BadgeManager.Action_EventProb_Change -= _Action_EventProbChange;
        DragUIObject.Inst?.Hidden -= ResumeScrolling;
    }

    protected override void Redraw()
    {
        // Only the tab in front is priced again. Equip has no price, so nothing happens there.
        if (_current_widgetState == WigState.Enchant)
            _enchant_area.RefreshPrice();
        else if (_current_widgetState == WigState.Succession)
            _succession_area.RefreshPrice();
    }

    /// <summary>
    /// OfType drops the types for which no data exists. What remains may still be inactive, so
    /// callers have to look at Active themselves.
    /// </summary>
    private static IEnumerable<BadgeManager.EventProbData> RunningEvents() =>
        Enum.GetValues<ProbControlType>()
            .Select(Me.EventContainer.GetEventProbData)
            .OfType<BadgeManager.EventProbData>();

    private void _SortCallback(ItemSortType type, int order)
    {
        _sorts.Choose(_current_widgetState, type, order);
        BuildHaveItemGrid();
    }

    private void BeginSelection(ExtraWigState state)
    {
        // The state goes first because OpenSelection is read from it; reversed, it would be null
        // and the panel would silently stay shut. The callback brings the window back to Normal
        // when the panel closes.
        _Set_ExtraWidget_State(state);
        OpenSelection?.Open(() => _Set_ExtraWidget_State(ExtraWigState.Normal));
    }

    private void _Set_ExtraWidget_State(ExtraWigState state)
    {
        // Stored before the calls below, since _Set_Widget_Button asks OpenSelection whether a
        // panel is open.
        _current_extra_widgetState = state;
        _item_sorting.SetShown(state == ExtraWigState.Normal);
        _Set_Widget_Button(_current_widgetState);
        BuildHaveItemGrid();
    }

    private void _Set_Widget_Button(WigState state)
    {
        // Bulk actions are offered only on the equip tab with no selection running: Equip with
        // Normal shows both buttons, while Equip with Sell or Enchant with Normal hides them.
        var offered = state == WigState.Equip && OpenSelection is null;
        _multi_decompose_btn.SetActive(offered);
        _multi_sell_btn.SetActive(offered);
    }

    private void ClearWork()
    {
        if (_current_widgetState == WigState.Enchant)
            EnchantData_Clear();
        else if (_current_widgetState == WigState.Succession)
            SuccessionData_Clear();
    }

    private void _SetWigArea(WigState state)
    {
        // Tapping the current tab again must not throw away the work in progress.
        if (state == _current_widgetState)
            return;

        // Clears the tab being left, so it has to come before the new state is stored.
        ClearWork();
        (_sorts, _current_widgetState) = (new(), state);
        _equip_board_area.SetShown(state == WigState.Equip);
        _enchant_area.SetShown(state == WigState.Enchant);
        _succession_area.SetShown(state == WigState.Succession);
        if (state == WigState.Enchant)
            ShowEvent(
                _enchant_area.SetActive_Enchant_EventProbText,
                ProbControlType_TalismanEnchant_1,
                ProbControlType_TalismanEnchant_2
            );
        else if (state == WigState.Succession)
            ShowEvent(
                _succession_area.SetActive_Succession_EventProbText,
                ProbControlType_TalismanSuccession_1,
                ProbControlType_TalismanSuccession_2
            );
        else
            _SetPage(_currentPage, true);
        _Set_Widget_Button(state);
        BuildHaveItemGrid();

        static void ShowEvent(Action<bool, ProbControlType> show, params ProbControlType[] types)
        {
            // Takes the first active event out of the pair that belongs to the tab. With none
            // active the area is told false and ProbControlType_None, which brings back the
            // ordinary chance.
            var running = RunningEvents().FirstOrDefault(data => data.Active && types.Contains(data.EventType));
            show(running is not null, running?.EventType ?? ProbControlType_None);
        }
    }

    /// <summary>
    /// Puts out the badges only; the notices inside the work areas are turned off by the null case
    /// of _Action_EventProbChange.
    /// </summary>
    private void _Action_EventProbReset()
    {
        foreach (var badge in new[] { _badgeEquip, _badgeEnchant, _badgeSuccession })
            badge.SetActiveEventProbBadge(false);
    }

    private void _Action_EventProbChange(BadgeManager.EventProbData? data)
    {
        // Null data means no event at all and clears everything. Otherwise the badge and the
        // notice of the matching tab follow data.Active, so an event that ends comes through the
        // same branch with false. Types of other features match no case and are ignored.
        switch (data?.EventType)
        {
            case null:
                _Action_EventProbReset();
                _enchant_area.SetActive_Enchant_EventProbText(false, ProbControlType_None);
                _succession_area.SetActive_Succession_EventProbText(false, ProbControlType_None);
                break;
            case ProbControlType_TalismanEnchant_1 or ProbControlType_TalismanEnchant_2:
                _badgeEnchant.SetActiveEventProbBadge(data.Active);
                _enchant_area.SetActive_Enchant_EventProbText(data.Active, data.EventType);
                break;
            case ProbControlType_TalismanSuccession_1 or ProbControlType_TalismanSuccession_2:
                _badgeSuccession.SetActiveEventProbBadge(data.Active);
                _succession_area.SetActive_Succession_EventProbText(data.Active, data.EventType);
                break;
        }
    }
}
