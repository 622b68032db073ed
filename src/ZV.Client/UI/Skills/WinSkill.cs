/*
 * Runs the skill window: three tabs, their badges, and the purses shown for each. Setup stores the
 * hero, hands the skill container to the active skill widgets, then shows the current tab. A tab
 * change marks the old tab's content as seen, switches page, purses and badges, and refreshes the
 * new page. Closing sends both rows of quick slots, drops the hero and saves the seen marks.
 * _currentTab steers nearly all of this and is not reset on closing, so a reused window comes back
 * on its last tab.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// The hero's active skills, passive board and passive cards. The edited quick slots are sent when it closes.
/// </summary>
public sealed class WinSkill() : WindowBase(ID), IWindow
{
    /// <summary>
    /// Paired by position with the currency widgets of the display. None hides the widget at that
    /// place, so the active and passive tabs show three purses and the card tab four.
    /// </summary>
    private static readonly (CurrencyType Type, _ID_Item Item)[] _skillPurses =
    [
        (CurrencyType.None, 0),
        (CurrencyType.Item, _ID_Item.Material_Skill_Enchant_Scroll_1),
        (CurrencyType.Dia, 0),
        (CurrencyType.Gold, 0),
    ];

    private static readonly (CurrencyType Type, _ID_Item Item)[] _cardPurses =
    [
        (CurrencyType.Item, _ID_Item.Material_PassiveMagicCard),
        (CurrencyType.Dia, 0),
        (CurrencyType.Ruby, 0),
        (CurrencyType.Gold, 0),
    ];

    private SceneObject _tabActive = null!;
    private SceneObject _tabPassive = null!;
    private SceneObject _tabPassiveCards = null!;
    private BadgeItem _badgeActive = null!;
    private BadgeItem _badgePassive = null!;
    private SceneObject _objActiveSkill = null!;
    private SceneObject _objAbilitySkill = null!;
    private SceneObject _objPassiveCards = null!;
    private WigActiveSkillList _wigActiveSkillList = null!;
    private WigSkillInfo _wigActiveSkillInfo = null!;
    private WigSkillSlotEditor _wigSkillSlotEditor = null!;
    private WigAbilitySkillList _wigPassiveSkillList = null!;
    private WigAbilityInfo _wigPassiveSkillInfo = null!;
    private WigPassiveCardEffectViewer _wigPassiveCardEffectViewer = null!;

    private HeroRef? _hero;
    private Skill.PropertyContainer? _skill_property_container;
    private Tab _currentTab;
    private bool _active_new;
    private bool _active_enchant;

    /// <summary>
    /// UpdateBadge fills this list by reference, and MarkSeen empties it once its ids are recorded.
    /// </summary>
    [Runtime]
    private List<long> _active_new_badge_list = [];

    [Runtime]
    private List<long> _active_enchant_badge_list = [];

    public static WinID ID => WinID.Skill;

    /// <summary>
    /// The values are indexes into Pages: Passive is 1 and shows _objAbilitySkill. Reorder both
    /// together, or a tab will open the wrong page.
    /// </summary>
    public enum Tab
    {
        Active,
        Passive,
        PassiveCards,
    }

    protected override Followed[] Follows =>
        [
            Holdings.Bag,
            CurrencyType.Gold,
            CurrencyType.Dia,
            CurrencyType.Ruby,
            CurrencyType.FirstSkillPoint,
            CurrencyType.SecondSkillPoint,
            CurrencyType.PassiveSkillPoint,
        ];

    private static List<PassiveData> Passives => MyHeroData.PassiveDataList;
    private List<SceneObject> Pages => [_objActiveSkill, _objAbilitySkill, _objPassiveCards];

    public void Setup(HeroRef hero, Skill.PropertyContainer skillContainer)
    {
        // Must be set first, because RefreshToSecondSkillID does nothing without a hero in the
        // world.
        _hero = hero;
        RefreshToSecondSkillID(skillContainer);
        _changeTab();
        Refresh();
    }

    /// <summary>
    /// Replaces the container and sets up the skill list and the slot editor from it. Quick slots
    /// rearranged but not yet sent are overwritten by the container's saved ones.
    /// </summary>
    public void RefreshToSecondSkillID(Skill.PropertyContainer skillContainer)
    {
        if (_hero.InWorld() is not { } hero)
            return;

        _skill_property_container = skillContainer;
        _wigActiveSkillList.Setup(hero.getLevel(), skillContainer);
        _wigSkillSlotEditor.Setup(skillContainer, _wigActiveSkillList.Selected);
    }

    public void Refresh()
    {
        switch (_currentTab)
        {
            // Before a container has arrived the active tab matches no case, and its widgets are
            // left alone.
            case Tab.Active when _skill_property_container is { } skills:
                _wigActiveSkillList.Refresh(skills);
                _wigActiveSkillInfo.Refresh();
                _wigSkillSlotEditor.Refresh(skills);
                break;
            case Tab.Passive:
                RefreshBoard();
                break;
            case Tab.PassiveCards:
                _wigPassiveCardEffectViewer.InitPassiveCardEffectList();
                break;
        }
    }

    /// <summary>
    /// Recomputes the badges of the active and passive tabs. The ids that UpdateBadge leaves in the
    /// two lists are the ones SetBadgeData later marks, so this has to run before a tab is left.
    /// </summary>
    public void RefreshTabBadge()
    {
        _wigActiveSkillList.UpdateBadge(
            ref _active_new,
            ref _active_enchant,
            ref _active_new_badge_list,
            ref _active_enchant_badge_list
        );
        _wigActiveSkillInfo.SetBadge(_active_enchant);
        _badgeActive.SetBadge(isNew: _active_new || _active_enchant);
        _badgePassive.SetBadge(
            Logic.ActiveSkill.HasUnseenPassive,
            Logic.PassiveSkill.IsBoardOpen && Passives.Count != SharedConstants.PASSIVE_SET_COUNT
        );
    }

    /// <summary>Marks what the tab showed as seen.</summary>
    public void SetBadgeData(Tab prev_tab, bool save)
    {
        if (prev_tab == Tab.Active)
        {
            MarkSeen(BadgeType.NewSkill, _active_new_badge_list);
            MarkSeen(BadgeType.EnchantSkill, _active_enchant_badge_list);
        }
        else
        {
            // Reached from the passive tab and from the card tab alike, as both fall outside
            // Active.
            Passives.ForEach(passive => BadgeManager.AddBadge(BadgeType.PassiveSkill, passive.ID));
        }

        // Saves all three types and not just the one for prev_tab, since tab changes record their
        // marks with save false and leave the saving to the close.
        if (save)
            Array.ForEach([BadgeType.NewSkill, BadgeType.EnchantSkill, BadgeType.PassiveSkill], BadgeManager.SaveData);
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        // A townsperson's menu opens the window without handing it the hero.
        if (_hero is null)
            Logic.ActiveSkill.OpenedSkillWindow(this);
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        Logic.ActiveSkill.SelectedSkillID = Logic.ActiveSkill.SkillInfoID = 0;
        // Without a hero Setup has not run for this opening, so the slots hold no arrangement of
        // this visit to send. The first row's ids come before the second's, with 0 for each locked
        // slot.
        if (_hero is not null)
            Logic.ActiveSkill.ReqChangeSkillQuickSlot([
                .. _wigSkillSlotEditor.GetFirstSlotEditorSkillID(),
                .. _wigSkillSlotEditor.GetSecondSlotEditorSkillID(),
            ]);
        // Cleared after the check above. A null hero is also what makes the next opening ask
        // Logic.ActiveSkill for one, unless Setup comes first.
        _hero = null;
        // Has to come before Passives.Clear below: off the active tab it marks the ids found in
        // that list, and an emptied list would leave nothing to mark.
        SetBadgeData(_currentTab, save: true);
        Logic.ActiveSkill.RefreshSkillBadge();
        Me.PassiveContainer.PassiveSelectInfo = null;
        if (!Me.PassiveContainer.PassiveApplyComplete)
            Passives.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _tabActive.HookTab(() => _selectTab(Tab.Active));
        _tabPassive.HookTab(() => _selectTab(Tab.Passive));
        _tabPassiveCards.HookTab(() => _selectTab(Tab.PassiveCards));
        _tabPassiveCards.HideUnless(ContentName.CN_PassiveCard);
        // The lambda reads _currentTab each time it is called, so the advice follows tab changes
        // without being set again.
        _winFrame?.SetHelpAdviceIDSetter(() =>
            _currentTab switch
            {
                Tab.Active => _ID_Advice.ADVICE_SKILL_BATTLE,
                Tab.Passive => _ID_Advice.ADVICE_SKILL_PASSIVE,
                _ => _ID_Advice.ADVICE_SKILL_PASSIVECARD,
            }
        );
    }

    /// <summary>
    /// Updates prices and the passive info panel but not the skill lists or quick slots, so an
    /// arrangement in progress is left as it is.
    /// </summary>
    protected override void Redraw()
    {
        if (_currentTab == Tab.Active)
            _wigActiveSkillInfo.RefreshPrice();
        else if (_currentTab == Tab.Passive)
            RefreshPassiveInfo();
        else
            Array.ForEach(_objPassiveCards.GetComponentsInChildren<PassiveCardView>(), view => view.RefreshPrice());
    }

    private static void MarkSeen(BadgeType type, List<long> ids)
    {
        ids.ForEach(id => BadgeManager.AddBadge(type, id));
        ids.Clear();
    }

    private void _selectTab(Tab tab)
    {
        if (tab == _currentTab)
            return;

        // The old tab is marked before _changeTab recomputes the badges, so that they take the new
        // marks into account. Nothing is saved yet.
        SetBadgeData(_currentTab, save: false);
        _currentTab = tab;
        _changeTab();
        Refresh();
        Logic.ActiveSkill.RefreshSkillBadge();
    }

    private void _changeTab()
    {
        Pages.ShowOnly((int)_currentTab);
        _UpdateCurrencyUI();
        RefreshTabBadge();
    }

    private void RefreshBoard()
    {
        _wigPassiveSkillList.RefreshUI(
            Passives,
            Me.PassiveContainer.PassiveSelectInfo,
            Me.PassiveContainer.PassiveApplyComplete
        );
        RefreshPassiveInfo();
    }

    private void RefreshPassiveInfo() =>
        _wigPassiveSkillInfo.RefreshUI(
            Passives,
            Me.PassiveContainer.PassiveSelectInfo,
            Me.PassiveContainer.PassiveApplyComplete
        );

    private void _UpdateCurrencyUI()
    {
        if (GetComponentInChildren<UIHaveCurrencyDisplay>() is not { } display)
        {
            Logger.error(
                "스킬윈도우에 UIHaveCurrencyDisplay 스크립트가 달려있지 않다. PrefabName : {0}",
                SceneObject.Name
            );
            return;
        }

        var shown = _currentTab == Tab.PassiveCards ? _cardPurses : _skillPurses;
        // Zip pairs by position and stops at the shorter side, so widgets beyond the fourth are
        // left unchanged. A purse with item 0 is a plain currency and gets an empty item name.
        foreach (var (purse, (type, item)) in display.GetWigNewCurrencyUIs().Zip(shown))
        {
            purse.SetShown(type != CurrencyType.None);
            if (type != CurrencyType.None)
                purse.SetCurrencyType(type, item == 0 ? "" : item.ToString());
        }
    }
}
