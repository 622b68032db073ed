/*
 * Runs the guild window's tabs, whose buttons and pages are two lists indexed by GuildTabType. A
 * tap reaches StackToggle, which pairs the switch-off with the switch-on; _OnToggle then holds the
 * player back over unsaved settings, or has the guild read again before _SetTab swaps the pages.
 * If that answer shows that the player has joined or left a guild, StartAfresh picks the first tab
 * that fits. _currTab names the current page, _prevTabType the button last switched off.
 */
using Shared;

namespace ZV.UI;

/// <summary>The guild window: finding or founding a guild, or the tabs of the player's own.</summary>
public sealed class WinGuild() : WindowBase(ID), IWindow
{
    private SceneObject _PageApplicant = null!;
    private SceneObject _PageGuild = null!;
    private BadgeItem? _badgeGuildInfo = null;
    private BadgeItem? _badgeGuildMember = null;
    private BadgeItem? _badgeGuildManager = null;
    private List<SceneObject> _listTabButton = [];
    private List<GuildPage> _listWidget = [];
    private WigGuildCreateSuccess wigGuildCreateSuccess = null!;
    private GuildTabType _currTab = GuildTabType.None;
    private GuildTabType _prevTabType = GuildTabType.None;
    /// <summary>
    /// Set when the guild has just been read, so the next switch-on sets its tab directly instead
    /// of asking the server again. It is used up by that one switch.
    /// </summary>
    private bool _refreshData;
    /// <summary>
    /// While true, a tab change is held back until the player has answered whether to save.
    /// </summary>
    private bool _isChangeGuildSetting;
    private Action? _guildDungeonOpenCallback;

    public static WinID ID => WinID.Guild;

    /// <summary>
    /// The values index the button and page lists, so their order must match. Tabs before GuildInfo
    /// are for players without a guild, the others for members; _CheckChangePage relies on that
    /// boundary.
    /// </summary>
    public enum GuildTabType
    {
        None = -1,
        RecommendGuildList,
        GuildCreate,
        GuildInfo,
        GuildDonate,
        GuildMember,
        GuildLab,
        GuildManager,
        GuildActiveEnchant,
    }

    protected override Followed[] Follows => [CurrencyType.Gold, CurrencyType.Dia];

    /// <summary>
    /// None is -1, for which this gives null instead of throwing.
    /// </summary>
    private GuildPage? CurrentPage => _listWidget.ElementAtOrDefault((int)_currTab);

    /// <summary>
    /// Unlike StartAfresh this does not set _refreshData, so the tab it turns on normally reads the
    /// guild from the server first.
    /// </summary>
    public void InitTab() => _RefreshState();

    public void ShowCreateSuccessFX() => wigGuildCreateSuccess.Init();

    public void SetBadgeGuildInfo(BadgeState state) => _badgeGuildInfo?.SetBadge(state);

    public void SetBadgeGuildMember(BadgeState state) => _badgeGuildMember?.SetBadge(state);

    public void SetBadgeGuildManager(BadgeState state) => _badgeGuildManager?.SetBadge(state);

    public void SetGuildDungeonOpenCallback(Action? action) => _guildDungeonOpenCallback = action;

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // The answer replaces the record that held any unsaved settings.
        _isChangeGuildSetting = false;
        Logic.Guild.ReqGetMyGuildInfo(_ =>
        {
            // The page of the last visit is reused only if it still suits the player's membership;
            // on the first opening there is none, and the window starts afresh.
            if (CurrentPage is { } page && !_CheckChangePage())
                page.Init();
            else
                StartAfresh();
        });
        Logic.Guild.RefreshGuildBadge();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        CurrentPage?.Leave();
        // Closing also saves the badge data, whereas a mere change of tab only updates the lists
        // of seen entries.
        _setBadgeData(_currTab, save: true);
        if (Me.GuildContainer.IsAdministrator)
            Preferences.SetInt(Constants.PLAYER_PREFS__BADGE_GUILD_TAB_LAB, 0);
        Preferences.SetInt(Constants.PLAYER_PREFS__BADGE_GUILD_TAB_MANAGER, 0);
        Logic.Guild.RefreshGuildBadge();
        OneShot.Run(ref _guildDungeonOpenCallback);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (index, tab) in _listTabButton.Index())
            tab.HookTab(null, on => StackToggle(on, (GuildTabType)index));
        WigGuildManagerView.OnChangeGuildSettingCallback = changed => _isChangeGuildSetting = changed;
    }

    protected override void Redraw() => (CurrentPage as WigGuildDonate)?.RefreshPrices();

    private static void _setBadgeData(GuildTabType tab, bool save)
    {
        if (tab == GuildTabType.GuildManager)
            MarkSeen(BadgeType.GuildRequest, Me.GuildContainer.GetGuildApplicantList());
        else if (tab == GuildTabType.GuildMember)
            MarkSeen(BadgeType.GuildList, Me.GuildContainer.GetGuildMemberList());
        if (save)
        {
            BadgeManager.SaveData(BadgeType.GuildList);
            BadgeManager.SaveData(BadgeType.GuildRequest);
        }
        Logic.Guild.RefreshGuildBadge();
    }

    /// <summary>
    /// Replacing the whole list also drops the ids of heroes who are no longer in the guild or
    /// among its applicants.
    /// </summary>
    private static void MarkSeen(BadgeType type, List<GuildMemberData> heroes) =>
        BadgeManager.GetDataList(type).Replace(heroes.Select(hero => hero.HeroDisplayData.HIDX));

    /// <summary>
    /// True when tab and membership disagree: a member on GuildCreate (1), or a player without a
    /// guild on GuildInfo (2). A member on GuildDonate (3) gives false.
    /// </summary>
    private bool _CheckChangePage() => Me.GuildContainer.HasGuild == (_currTab < GuildTabType.GuildInfo);

    private void StartAfresh()
    {
        _refreshData = true;
        _RefreshState();
    }

    private void _RefreshState()
    {
        // Cleared first, or turning the tab on below would bring up the question about saving.
        _isChangeGuildSetting = false;
        _PageApplicant.ShowInsteadOf(_PageGuild, Me.GuildContainer.IsApplicant);
        _listTabButton.ForEach(tab => tab.TurnOn(false));
        // Turning the button on is what opens the page, by way of the hook set in OnCreate.
        _listTabButton[(int)(Me.GuildContainer.IsApplicant ? GuildTabType.RecommendGuildList : GuildTabType.GuildInfo)]
            .TurnOn();
    }

    // A switch-off waits for its switch-on, so that each change is handled as a pair.
    private void StackToggle(bool on, GuildTabType tab)
    {
        if (!on)
        {
            _prevTabType = tab;
            return;
        }
        // None is left only before the first switch-off, when there is nothing to pair with.
        if (_prevTabType != GuildTabType.None)
            _OnToggle(false, _prevTabType);
        _OnToggle(true, tab);
    }

    private void _OnToggle(bool enable, GuildTabType tab)
    {
        if (_isChangeGuildSetting)
        {
            // The tap is undone in looks: the button switched off is lit again and the one
            // switched on goes dark. Only the switch-on asks, so each pair brings up one question.
            ShowTabAs(tab, !enable);
            if (enable)
                AskToSave(tab);
        }
        else if (!enable)
        {
            // The page is only hidden here, not left, because the server read that follows may
            // fail and bring it back.
            if (tab == _currTab)
                CurrentPage?.SetShown(false);
        }
        else if (_refreshData)
        {
            _refreshData = false;
            _SetTab(tab);
        }
        else
        {
            Logic.Guild.ReqGetMyGuildInfo(result => OnGuildRead(result, tab));
        }
    }

    private void OnGuildRead(Error_Guild result, GuildTabType tab)
    {
        if (result != Error_Guild.SUCCESS)
        {
            // The controller has shown the error.
            ShowTabAs(tab, false);
            // _currTab has not changed yet, so it still names the page that the switch-off hid;
            // its button and page are both restored.
            ShowTabAs(_currTab, true);
            CurrentPage?.SetShown(true);
        }
        else if (!_CheckChangePage())
        {
            _SetTab(tab);
        }
        else
        {
            StartAfresh();
        }
    }

    private void ShowTabAs(GuildTabType tab, bool on) =>
        _listTabButton.ElementAtOrDefault((int)tab)?.GetComponent<ButtonHandler>()?.SetActiveDecoState(on);

    private void AskToSave(GuildTabType wanted) =>
        Prompts.Ask(
            T_WINDOW_GUILD_SETTING,
            T_WINDOW_GUILD_MANAGE_SAVE_CONFIRM,
            ((WigGuildManager)_listWidget[(int)GuildTabType.GuildManager]).SaveGuildSetting,
            () =>
            {
                // Declining to save drops the hold before the wanted tab is turned on, as the
                // toggle would otherwise ask again.
                _isChangeGuildSetting = false;
                _listTabButton[(int)wanted].TurnOn();
            },
            no: T_COMMON_CANCEL
        );

    private void _SetTab(GuildTabType tab)
    {
        if (CurrentPage is { } left)
        {
            left.Leave();
            left.SetShown(false);
            // Leaving a tab marks its entries as seen, so this has to run while _currTab still
            // names the old tab.
            _setBadgeData(_currTab, save: false);
        }
        _currTab = tab;
        // Showing the new page is left to its Init.
        CurrentPage?.Init();
    }
}
