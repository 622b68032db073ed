/*
 * Runs the window around the smithy's pages, with _curr_tabCategory choosing the one that receives
 * items, draws costs and shows results. RegisterItem and Unregister pass items to that page and
 * then call Refresh, which rebuilds the grid and badges. For a piece of work, CheckPrevBattlePower
 * comes before the request, and OnReceiveResult plays the effect before showing the result and any
 * rise in power. IsDoingWork holds off new items and redraws in the meantime.
 */
using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>The smithy: six kinds of work on equipment, beside a grid of the items that suit the chosen one.</summary>
public sealed partial class WinItemWork() : WindowBase(ID), IConnectListner, IWorkWindow, IWindow
{
    public eTabCategory _curr_tabCategory;

    // These are indexed by eTabCategory.
    private List<SceneObject> _workTabs = [];
    private List<BadgeItem> _workBadges = [];
    private SceneObject _gobj_backShield = null!;
    /// <summary>
    /// Power before the work, or 0 when there is no rise to look for.
    /// </summary>
    private int _prevBattlePower;

    public static WinID ID => WinID.ItemWork;

    /// <summary>
    /// The values are positions in Pages, which is filled in the order of the child objects, so
    /// both orders have to match: Enchant is 0 and EnchantPlus is 5.
    /// </summary>
    public enum eTabCategory
    {
        Enchant,
        BreakLimit,
        Promotion,
        Succession,
        UniqueCraft,
        EnchantPlus,
        Max,
    }

    /// <summary>From a request until its effect has played. The shield stays until the result is closed.</summary>
    public bool IsDoingWork { get; set; }

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.Gold];

    /// <summary>Indexed by eTabCategory, and asked even before the window is first shown.</summary>
    private List<SmithyPage> Pages => field ??= [.. GetComponentsInChildren<SmithyPage>(includeInactive: true)];

    private SmithyPage Page => Pages[(int)_curr_tabCategory];

    /// <summary>
    /// Gives null for a position without a page, where Page would throw.
    /// </summary>
    public SmithyPage? PageOf(eTabCategory tab) => Pages.ElementAtOrDefault((int)tab);

    /// <summary>
    /// Stores the choice without redrawing; OnOpenWindow then shows the page. ChangeTab is the way
    /// to switch while the window is open.
    /// </summary>
    public void SetCurrentTab(eTabCategory tab) => _curr_tabCategory = tab;

    public void SetShield(bool enable) => _gobj_backShield.SetActive(enable);

    public void CloseDetailInfo() => DetailPopups.CloseEquipment(DetailPopups.Have);

    public void OnTouchCurrencyAddButton(CurrencyType touchType)
    {
        DetailPopups.CloseEquipment();
        Logic.Shop.OpenRelayShop();
    }

    public void RegisterItem(Item item)
    {
        // Items are turned away during work, so that the target stays the one the request was made
        // for.
        if (IsDoingWork || !item.ValidDBData)
            return;

        Page.Register(item);
        // Once equipment is in place the next choice is its blood, so the tab changes before
        // Refresh fills the grid.
        if (Page is WigUniqueCraft && item.IsEquipment)
            _wig_haveItemArea_Unique.SelectTab(WigHaveItemArea_Unique.Tab.UniqueMaterial);
        Refresh(Page.TakesTwoItems);
    }

    public void Unregister(Item? item)
    {
        Page.Unregister(item);
        Refresh(Page.TakesTwoItems);
    }

    public void Refresh(bool resetScroll)
    {
        BuildHaveItemGrid(resetScroll);
        // A tab's badge lights if any item in the whole bag is ready for its page, not just the
        // items in the grid.
        foreach (var (badge, page) in _workBadges.Zip(Pages))
            badge.SetBadge(awaits: Holdings.Bag.haveAllItemList.Exists(page.IsReady));

        // The null call puts out every event mark first, since a boost that no longer has data
        // would not be visited by the loop below.
        OnEventChanged(null);
        foreach (var type in Enum.GetValues<ProbControlType>())
        {
            if (Me.EventContainer.GetEventProbData(type) is { } boost)
                OnEventChanged(boost);
        }
    }

    /// <summary>
    /// Gives 0 unless the target is worn, as work on other equipment does not alter the hero's
    /// power.
    /// </summary>
    public void CheckPrevBattlePower() => _prevBattlePower = Page.Target?.IsEquipped() == true ? MainHero.Power : 0;

    public void ShowBattlePowerFX()
    {
        // From 1000 to 1050 the rise is shown; from 1000 to 1000, or with nothing recorded, it is
        // not.
        if (_prevBattlePower < 1 || MainHero.Power <= _prevBattlePower)
            return;

        MainHero.ShowPowerRise(_prevBattlePower);
        _prevBattlePower = 0;
    }

    /// <summary>Plays the page's effect, then shows its result.</summary>
    public void OnReceiveResult(bool result, Action? fxDoneCallback)
    {
        // Kept because the effect ends later, when another tab may be open. The result is shown
        // only if the page is still the same and still has a target.
        var page = Page;
        page.ActiveWorkEffect(() =>
        {
            // Without a result popup nothing else would lower the shield.
            if (page == Page && page.Target is { } target)
                page.ShowResult(result, target);
            else
                SetShield(false);
            ShowBattlePowerFX();
            fxDoneCallback?.Invoke();
            Refresh(false);
        });
    }

    public void OnReconnectedGameServer() { }

    public void OnDisconnectedGameServer()
    {
        // The answer to a pending request may not come after a lost connection, and a flag left on
        // would keep RegisterItem and Redraw blocked.
        IsDoingWork = false;
        SetShield(false);
    }

    public override void OnOpenWindow()
    {
        ShowPage();
        base.OnOpenWindow();
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        _workTabs.TurnOn((int)_curr_tabCategory);
        ShowPage();
        // Both areas need their callbacks before the Refresh at the end, which fills the grid.
        _wig_haveItemArea.SetSlotCallback(OnTouchSlot, DrawSlot);
        _wig_haveItemArea_Unique.SetSlotCallback(OnTouchSlot, DrawSlot);
        SetShield(false);
        Refresh(true);
    }

    public override void OnCloseWindow()
    {
        // Read before the base class closes the window, then used afterwards to put the bag back
        // on its former tab.
        var returnsToBag = IsBackClose && GetReserveWhenClose() == WinID.Bag;
        Pages.ForEach(page => page.Clear());
        CloseDetailInfo();
        base.OnCloseWindow();
        if (returnsToBag && WorldScreen.Window<WinBag>() is { } bag)
            Logic.Items.ShowBagTab(bag.CurrentCategory);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _workTabs.Index())
            tab.HookTab(() => ChangeTab((eTabCategory)i));
        _winFrame?.SetHelpAdviceIDSetter(() => Page.Advice);
        // These events are static and would go on calling a destroyed window, so OnDestroy takes
        // off the same two handlers.
        BadgeManager.Action_EventProb_Reset += OnEventsReset;
        BadgeManager.Action_EventProb_Change += OnEventChanged;
    }

    protected override void OnDestroy()
    {
        BadgeManager.Action_EventProb_Reset -= OnEventsReset;
        BadgeManager.Action_EventProb_Change -= OnEventChanged;
        base.OnDestroy();
    }

    protected override void Redraw()
    {
        // The end of the work shows what it has changed.
        if (IsDoingWork)
            return;

        Page.RefreshCosts();
        Refresh(false);
    }

    private void ChangeTab(eTabCategory tab)
    {
        if (tab == _curr_tabCategory)
            return;

        // Clears the page being left, then, with the index moved, the page being entered, so both
        // start without items or a running effect.
        Page.Clear();
        _curr_tabCategory = tab;
        Page.Clear();
        ShowPage();
        CloseDetailInfo();
        Refresh(true);
    }

    private void ShowPage() => Pages.ForEach(page => page.SetShown(page == Page));

    private void OnEventsReset() => _workBadges.ForEach(badge => badge.SetActiveEventProbBadge(false));

    /// <summary>
    /// Null reaches every page and turns its mark off. Otherwise only pages whose Boosts list the
    /// type change, and a boost that is not active turns their mark off.
    /// </summary>
    private void OnEventChanged(BadgeManager.EventProbData? boost)
    {
        foreach (var (badge, page) in _workBadges.Zip(Pages))
        {
            if (boost is not null && !page.Boosts.Contains(boost.EventType))
                continue;

            badge.SetActiveEventProbBadge(boost?.Active == true);
            page.SetEvent(boost?.Active == true, boost?.EventType ?? ProbControlType_None);
        }
    }
}
