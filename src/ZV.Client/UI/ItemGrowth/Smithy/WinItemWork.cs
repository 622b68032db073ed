/*
 * Runs the smithy window, where a row of tabs picks one of six work pages and a shared grid lists
 * the items that suit it. Opening the window, changing the tab and finishing a job all lead to
 * Refresh, which rebuilds the grid, the tab badges and the event marks. A finished job enters
 * through OnReceiveResult, which plays the page's effect, shows the result and then clears the
 * page. _curr_tabCategory decides the page, the grid content and the help text, while
 * _prevBattlePower carries the power from before a request until a gain is shown.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.ProbControlType;
using ProbControlType = ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>The smithy: six kinds of work on equipment, beside a grid of the items that suit the chosen one.</summary>
public sealed partial class WinItemWork() : WindowBase(WinID.ItemWork), IConnectListner
{
    public eTabCategory _curr_tabCategory;

    // Both are indexed by eTabCategory.
    private List<SceneObject> _workTabs = [];
    private List<BadgeItem> _workBadges = [];
    private WigItemEnchant _wig_enchant = null!;
    private WigItemBreakLimit _wig_breakLimit = null!;
    private WigItemPromotion _wig_promotion = null!;
    private WigItemSuccession _wig_succession = null!;
    private WigUniqueCraft _wig_uniqueCraft = null!;
    private WigItemEnchantPlus _wig_itemEnchantPlus = null!;
    private SceneObject _gobj_backShield = null!;
    /// <summary>
    /// Zero means there is nothing to compare: the target was not worn, or the gain has already
    /// been shown.
    /// </summary>
    private int _prevBattlePower;

    /// <summary>
    /// The values double as positions in the tab and badge lists and in ShowPage's array, so a new
    /// kind of work needs the same place in all of them, before Max, which bounds the loop in
    /// OnCloseWindow.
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

    public bool IsDoingWork { get; set; }

    private static int BattlePower => (int)(MyHero?.GetBattlePower() ?? 0);

    /// <summary>
    /// Only stores the tab, so call it before the window opens. On an open window ChangeTab does
    /// the whole switch, and it ignores a tab that is already stored.
    /// </summary>
    public void SetCurrentTab(eTabCategory tab) => _curr_tabCategory = tab;

    public void SetShield(bool enable) => _gobj_backShield.SetActive(enable);

    public void CloseDetailInfo() => DetailPopups.CloseEquipment(DetailPopups.Have);

    public void OnTouchCurrencyAddButton(CurrencyType touchType)
    {
        DetailPopups.CloseEquipment();
        Close();
        Logic.Shop.OpenRelayShop();
    }

    public void Refresh(bool resetScroll)
    {
        BuildHaveItemGrid(_curr_tabCategory, resetScroll);
        // A badge lights when at least one owned item is ready for that tab's work, whichever tab
        // is open.
        foreach (var (i, badge) in _workBadges.Index())
            badge.SetBadge(WorldScreen.BadgeOf(false, Owned.Any(item => IsReadyFor((eTabCategory)i, item))));

        // Null first switches the event marks off on all three boosted tabs. The loop below only
        // reports events that have data, so an event that is gone would otherwise stay marked.
        OnEventChanged(null);
        foreach (var type in Enum.GetValues<ProbControlType>())
        {
            if (Me.EventContainer.GetEventProbData(type) is { } boost)
                OnEventChanged(boost);
        }
    }

    /// <summary>
    /// Call before sending a request. An item that is not worn stores 0, which makes
    /// ShowBattlePowerFX do nothing.
    /// </summary>
    public void CheckPrevBattlePower() => _prevBattlePower = Target?.IsEquipped() == true ? BattlePower : 0;

    public void ShowBattlePowerFX()
    {
        // Returns when nothing was recorded or the power did not rise: 5000 before and 5000 now
        // stops here, 5000 before and 5200 now plays the effect.
        if (_prevBattlePower < 1 || BattlePower <= _prevBattlePower)
            return;

        Logic.Heroes.BattlePowerFX(_prevBattlePower, BattlePower, null);
        _prevBattlePower = 0;
    }

    public void OnReceiveResult(bool result, Action? fxDoneCallback)
    {
        // Remembered because the effect ends later, and the callback must know whether the player
        // has changed the tab meanwhile.
        var tab = _curr_tabCategory;
        Action<Action>? play = tab switch
        {
            eTabCategory.BreakLimit => _wig_breakLimit.ActiveWorkEffect,
            eTabCategory.Promotion => _wig_promotion.ActiveWorkEffect,
            eTabCategory.Succession => _wig_succession.ActiveWorkEffect,
            eTabCategory.UniqueCraft => _wig_uniqueCraft.ActiveWorkEffect,
            eTabCategory.EnchantPlus => _wig_itemEnchantPlus.ActiveWorkEffect,
            _ => null,
        };
        // Enchant has no entry above, so it skips the effect and the result popup: the shield is
        // lowered and the caller told at once.
        if (play is null)
        {
            Refresh(false);
            SetShield(false);
            fxDoneCallback?.Invoke();
            return;
        }

        play(() =>
        {
            // Without a result popup nothing else would lower the shield.
            if (Target is { } target && tab == _curr_tabCategory)
                ShowResult(result, target);
            else
                SetShield(false);
            ShowBattlePowerFX();
            ClearCurrentTab();
            fxDoneCallback?.Invoke();
            // Comes after the caller's callback, so the grid and badges are rebuilt from whatever
            // that callback leaves behind.
            Refresh(false);
        });
    }

    public void OnReconnectedGameServer() { }

    /// <summary>
    /// The answer to a pending request cannot be counted on after a lost connection, so the busy
    /// flag is dropped instead of waiting for it.
    /// </summary>
    public void OnDisconnectedGameServer() => IsDoingWork = false;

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
        // Both grids need their slot callbacks before Refresh builds their content below.
        _wig_haveItemArea.SetSlotCallback(OnTouchSlot, RedrawSlot, FillSlot);
        _wig_haveItemArea_Unique.SetSlotCallback(OnTouchSlot, RedrawSlot, FillSlot);
        SetShield(false);
        Refresh(true);
    }

    public override void OnCloseWindow()
    {
        // Worked out before the base class closes the window; the bag's tab is restored only after
        // that.
        var returnsToBag = IsBackClose && GetReserveWhenClose() == WinID.Bag;
        ClearRegistrations();
        // Clears the hidden tabs too, so that no page carries an item over to the next opening.
        for (var tab = eTabCategory.Enchant; tab < eTabCategory.Max; tab++)
            ClearTab(tab);
        CloseDetailInfo();
        base.OnCloseWindow();
        if (returnsToBag && ItemScreens.BagWindow is { } bag)
            Logic.Items.ShowBagTab(bag.CurrentCategory);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The loop variable is new in each round, so every handler keeps its own index.
        foreach (var (i, tab) in _workTabs.Index())
            tab.OnTab(() => ChangeTab((eTabCategory)i));
        // Takes a function, so the advice follows the tab that is open when help is asked for.
        // Succession uses the default arm.
        _winFrame?.SetHelpAdviceIDSetter(() =>
            _curr_tabCategory switch
            {
                eTabCategory.Enchant => _ID_Advice.ADVICE_BLACKSMITH_ENCHANT,
                eTabCategory.BreakLimit => _ID_Advice.ADVICE_BLACKSMITH_OVER,
                eTabCategory.Promotion => _ID_Advice.ADVICE_BLACKSMITH_UPGRADE,
                eTabCategory.UniqueCraft => _ID_Advice.ADVICE_BLACKSMITH_UNIQUE,
                eTabCategory.EnchantPlus => _ID_Advice.ADVICE_BLACKSMITH_PLUSENCHANT,
                _ => _ID_Advice.ADVICE_BLACKSMITH_SUCCEED,
            }
        );
        // BadgeManager holds these handlers and would go on calling a destroyed window, so
        // OnDestroy has to remove both.
        BadgeManager.Action_EventProb_Reset += OnEventsReset;
        BadgeManager.Action_EventProb_Change += OnEventChanged;
    }

    protected override void OnDestroy()
    {
        BadgeManager.Action_EventProb_Reset -= OnEventsReset;
        BadgeManager.Action_EventProb_Change -= OnEventChanged;
        base.OnDestroy();
    }

    private void ChangeTab(eTabCategory tab)
    {
        if (tab == _curr_tabCategory)
            return;

        _curr_tabCategory = tab;
        ClearRegistrations();
        ShowPage();
        ClearCurrentTab();
        CloseDetailInfo();
        Refresh(true);
    }

    private void ShowPage()
    {
        WorkTab[] pages =
        [
            _wig_enchant,
            _wig_breakLimit,
            _wig_promotion,
            _wig_succession,
            _wig_uniqueCraft,
            _wig_itemEnchantPlus,
        ];
        foreach (var (i, page) in pages.Index())
            page.SceneObject.SetActive(i == (int)_curr_tabCategory);
    }

    private void OnEventsReset() => _workBadges.ForEach(badge => badge.SetActiveEventProbBadge(false));

    /// <summary>
    /// BadgeManager calls this with a single changed event, Refresh also with null to clear all
    /// marks. A boost touches only the tab that lists its type: ProbControlType_EnchantItem_2
    /// changes the Enchant badge and text and leaves BreakLimit and EnchantPlus as they were.
    /// </summary>
    private void OnEventChanged(BadgeManager.EventProbData? boost)
    {
        var (active, type) = (boost?.Active ?? false, boost?.EventType ?? ProbControlType_None);
        void Apply(eTabCategory tab, Action<bool, ProbControlType> tell, ProbControlType first, ProbControlType second)
        {
            if (boost is not null && type != first && type != second)
                return;

            _workBadges[(int)tab].SetActiveEventProbBadge(active);
            tell(active, type);
        }

        Apply(
            eTabCategory.Enchant,
            _wig_enchant.SetActive_Enchant_EventProbText,
            ProbControlType_EnchantItem_1,
            ProbControlType_EnchantItem_2
        );
        Apply(
            eTabCategory.BreakLimit,
            _wig_breakLimit.SetActive_BreakLimit_EventProbText,
            ProbControlType_BreakItem_1,
            ProbControlType_BreakItem_2
        );
        Apply(
            eTabCategory.EnchantPlus,
            _wig_itemEnchantPlus.SetActive_EnchantPlus_EventProbText,
            ProbControlType_PlusEnchant_1,
            ProbControlType_PlusEnchant_2
        );
    }
}
