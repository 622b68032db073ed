/*
 * Shows one quest on a card and passes touches on. HelperInfoUpdate compares the new record with
 * the stored one to choose the animations, then stores it and redraws title, task, icons and name.
 * A tap goes through Logic.Quest to HelperButtonCallback, perhaps after a delay kept in
 * HelperCardManager; the invasion icon calls its own callback, and a long press opens the list.
 * Init has to set the helper type before the first update, as title, sort order and list tab
 * depend on it.
 */
namespace ZV.UI;

/// <summary>The card of a current quest. A tap hands it to auto play; a long press opens the quest list.</summary>
public sealed class HelperCard_Quest : HelperCard
{
    /// <summary>
    /// Puts events between Main (2) and Sub (4) of the orders in ShowTitle.
    /// </summary>
    private const int EventOrder = 3;

    private readonly InterfaceEffect _focusFx = new("FX_UI_Quest_On");
    private Sprite _stateIcon = null!;
    private Label labelTitle = null!;
    private Label labelDesciption = null!;
    private Sprite invasionIcon = null!;
    private SimpleQuestInfo? _old_simpleInfo;

    // Kept apart, since a quest changes the state of the record that the card holds.
    private QuestState _shownState;
    private HelperType _helperType;
    /// <summary>
    /// The name before any order was added. Keeping it stops suffixes from piling up: ItemE becomes
    /// ItemE_2 and later ItemE_4, not ItemE_2_4.
    /// </summary>
    private string? _name;

    public static Action<SimpleQuestInfo>? HelperButtonCallback { get; set; }
    public static Action<SimpleQuestInfo>? InvasionButtonCallback { get; set; }

    public enum HelperType
    {
        DungeonAuto,
        Main,
        Sub,
        Daily,
        Repeat,
        Event,
        Guild,
    }

    public Sprite StateIcon => _stateIcon;

    /// <summary>
    /// The icon alone does not tell, because ShowState keeps the old sprite when it hides the card.
    /// Cards of type EventQuest do not count.
    /// </summary>
    internal override bool ShowsCompletion =>
        CardType == Type.Quest && this.IsShown() && _stateIcon.SpriteName == CompleteIcon;

    public void Init(HelperType helperType) => _helperType = helperType;

    public SimpleQuestInfo? GetSimpleInfo() => _old_simpleInfo;

    public HelperType GetHelperType() => _helperType;

    public override void ShowProgressFX() => _focusFx.Show(labelTitle, parent: _fxContainer ?? Transform);

    public override void HideProgressFX() => _focusFx.Hide();

    public bool IsActivatedProgressFX() => _focusFx.IsShown;

    public void HelperInfoUpdate(string title, string desc, SimpleQuestInfo info, bool moveByPortal)
    {
        var isNew = !info.IsSame(_old_simpleInfo);
        if (isNew)
            PlayIntroAnimation();
        // The old values are read here, so this has to come before they are overwritten. The flare
        // marks a new quest or the step from Ready to Progress; from Progress to Achieve just the
        // icon changes.
        if (isNew || (_shownState, info.QuestState) is (QuestState.Ready, QuestState.Progress))
            ShowStartFX();

        (_old_simpleInfo, _shownState) = (info, info.QuestState);
        _name ??= Name;
        var quest = Me.QuestContainer.Find(info);
        var isNewEvent = _helperType == HelperType.Event && info.QuestState == QuestState.Ready;
        ShowTask(labelTitle, labelDesciption, isNewEvent ? T_HUD_CARD_EVENT_READY.Text() : desc);
        if (_helperType == HelperType.Event)
            ShowEventTitle(quest, info);
        else
            ShowTitle(title);

        invasionIcon.SetShown(moveByPortal);
        // The exit icon stands for a target on the current map, the portal icon for one elsewhere.
        // Without a quest the last sprite stays.
        if (moveByPortal && quest is not null)
            invasionIcon.SpriteName = quest.GetTargetMapID() == CurrentMapID ? "button_exit" : "icon_portal";
        ShowState();
    }

    protected override void OnCreate()
    {
        SceneObject.OnTap(Tap, offset: false);
        ButtonHandler.LongPress(SceneObject, _ => OpenQuestList());
        invasionIcon.SceneObject.OnTap(() => Tell(InvasionButtonCallback), offset: false);
    }

    private static void OpenGuildQuests()
    {
        if (WorldScreen.Window<WinGuildActive>() is not { } window)
            return;

        window.Open();
        Logic.GuildWar.RefreshUI();
        if (window.CurrTab != WinGuildActive.GuildActiveTabType.Quest)
            window.SetTab(WinGuildActive.GuildActiveTabType.Quest);
    }

    private void ShowTitle(string title)
    {
        // The order ends the card's name, by which the grid sorts; single digits keep text order
        // and number order the same. Guild is the default case and shares 5 with Daily.
        var (kind, color, order) = _helperType switch
        {
            HelperType.DungeonAuto => (T_HUD_CARD_DUNGEON, Constants.COLOR_QUEST_MAIN, 1),
            HelperType.Main => (T_HUD_CARD_MAIN, Constants.COLOR_QUEST_MAIN, 2),
            HelperType.Sub => (T_HUD_CARD_SUB, Constants.COLOR_QUEST_SUB, 4),
            HelperType.Daily => (T_HUD_CARD_DAILY, Constants.COLOR_QUEST_DAILY, 5),
            HelperType.Repeat => (T_HUD_CARD_REPEAT, Constants.COLOR_QUEST_REPEAT, 6),
            _ => (T_HUD_CARD_GUILD, Constants.COLOR_QUEST_GUILD, 5),
        };
        (labelTitle.Text, labelTitle.Color, Name) = ($"{title} {kind.Text()}", color, $"{_name}_{order}");
    }

    /// <summary>
    /// If the quest or its event row is missing, the title and the name stay as they were.
    /// </summary>
    private void ShowEventTitle(QuestBase? quest, SimpleQuestInfo info)
    {
        if (quest is null)
        {
            Logger.error("헬퍼카드, 이벤트퀘스트를 찾을수없다, QuestZParamID:{0}", info.QuestZParamID);
            return;
        }
        if (
            Design.GetAllData_EventCollabo().Values.FirstOrDefault(row => row.QuestEventID == quest.GetIndex())
            is not { } collabo
        )
        {
            Logger.error("헬퍼카드, 이벤트를 찾을수없다, QuestEventID:{0}", quest.GetIndex());
            return;
        }
        labelTitle.Text = Names.Event(collabo.Index);
        Name = $"{_name}_{EventOrder}";
    }

    private void ShowState()
    {
        var icon = _shownState switch
        {
            QuestState.Ready or QuestState.MainRegister => "Icon_Quest_target",
            QuestState.Progress => "Icon_Quest_proces",
            QuestState.Achieve => CompleteIcon,
            _ => null,
        };
        _stateIcon.SpriteName = icon ?? _stateIcon.SpriteName;
        this.SetShown(icon is not null);
        if (icon == CompleteIcon)
            WorldScreen.Widget<WigMainHelper>()?.AchieveIcon.SetActive(WigMainHelper.IsFolded);
    }

    private void Tell(Action<SimpleQuestInfo>? callback)
    {
        if (_old_simpleInfo is { } quest)
            callback?.Invoke(quest);
    }

    private void Tap()
    {
        // These taps are dropped for good, while the delay below just postpones one.
        if (
            HelperButtonCallback is null
            || MyHero?.getBuffManager().HasMezBuff() == true
            || WorldScreen.HelperCards is not { } cards
        )
            return;
        if (cards.touch_delay)
            cards.healperCardDelayTouchCallback = Submit;
        else
            Submit();

        void Submit() => Logic.Quest.ClickHelperCardButton(React);

        void React()
        {
            // A touch that had to wait may come when the hero has left for another map.
            if (!NowPlaying)
                return;

            // Selected before the callback runs, so that the callback can already ask the manager
            // for this card.
            cards.SelectHelperCardQuest(this);
            Tell(HelperButtonCallback);
        }
    }

    private void OpenQuestList()
    {
        if (_helperType == HelperType.Guild)
        {
            OpenGuildQuests();
            return;
        }
        WorldScreen.Open(WinID.QuestMenu, opened: Logic.Quest.OpenQuestMenuWindow);
        WinQuestMenu.TabType? tab = _helperType switch
        {
            HelperType.Main or HelperType.Sub => WinQuestMenu.TabType.MainAndSub,
            HelperType.Daily => WinQuestMenu.TabType.Daily,
            HelperType.Repeat => WinQuestMenu.TabType.Repeat,
            HelperType.Event => WinQuestMenu.TabType.Event,
            _ => null,
        };
        // Does nothing if the window is not open by now. DungeonAuto has no tab of its own and
        // leaves the window's tab alone.
        if (tab is not null)
            WorldScreen.IfOpen<WinQuestMenu>()?.ChangeTabWithToggle(tab.Value);
    }
}
