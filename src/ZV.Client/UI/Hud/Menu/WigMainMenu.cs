/*
 * Opens, fills and closes the menu, and keeps it in step with the windows. A tap or OpenMainMenu
 * selects a tile and opens its window; the window callbacks lead back here, where Follow shows the
 * matching tile and a closing shuts the menu once none of its windows is left. While open, the
 * menu hides the other parts of the display and limits rendering, and CloseMainMenu undoes both.
 * _subButtonList, filled in OnCreate, is the shared source for finding tiles, and _setectedInfo
 * remembers the chosen one.
 */
namespace ZV.UI;

/// <summary>
/// The menu of all features. It opens and closes with their windows, and parks the rest of the display.
/// </summary>
public sealed partial class WigMainMenu() : Widget(UpdateType.Update)
{
    private const float MENU_OPEN_DELAY_TIME = 0.3f;
    private const float SUBBUTTON_CLICK_DELAY_TIME = 0.15f;

    private static readonly string[] _partsThatStay =
    [
        "UIPrefab_WigSystemMessage",
        "UIPrefab_WigMainMenu",
        "UIPrefab_WigInviteRVR",
    ];

    /// <summary>
    /// Its active state is what CloseMainMenu and OnDestroy take as the sign that the menu is open.
    /// </summary>
    private SceneObject _slideContainer = null!;
    private SceneObject _interruptClickArea = null!;
    private SceneObject _frameBG = null!;

    [Runtime]
    private List<MenuFeature> _subButtonList = [];
    /// <summary>
    /// Outlives the closing of the menu, so that the next opening returns to the same tile.
    /// </summary>
    private MenuFeature? _setectedInfo;
    private SceneObject _buttonExit = null!;
    private double _menuLockedUntil;
    private double _featuresLockedUntil;

    /// <summary>
    /// Static, so the menu created last owns both callbacks.
    /// </summary>
    public static Action<WindowBase>? OnWindowOpenCallback { get; set; }
    public static Action<WindowBase>? OnWindowCloseCallback { get; set; }

    /// <summary>How the present mode is left; without one, the exit button leaves the world.</summary>
    public static Action? ExitClickAction { get; set; }

    /// <summary>
    /// The numbers index _rows, _mainButtonList, _mainBadgeList and _lineHeights, so the order here
    /// must match the layout.
    /// </summary>
    public enum Category
    {
        Character,
        Mode,
        Growth,
        Decoration,
        Community,
        Shop,
        System,
    }

    public static bool IsMenuOpen { get; private set; }

    /// <summary>The windows that the player can open already.</summary>
    public IEnumerable<WinID> OpenWindows =>
        _subButtonList
            .Where(feature => ContentsGate.InfoOf(feature.Lock) is not { IsCheckOpen: false })
            .Select(feature => feature.Window)
            .Distinct();

    public void OpenMainMenu()
    {
        if (_setectedInfo is { Window: not WinID.NONE } last)
            OpenMainMenu(last.Window, last.UniqueID);
        else
            OpenMainMenu(WinID.Bag, 0);
    }

    /// <summary>
    /// Does nothing for 0.3 after a close, or while the quest info window is open. TryOpenMainMenu
    /// skips both checks.
    /// </summary>
    public void OpenMainMenu(WinID winId, int uniqueId)
    {
        if (Time.Real >= _menuLockedUntil && WorldScreen.IfOpen(WinID.QuestInfo) is null)
            TryOpenMainMenu(winId, uniqueId);
    }

    /// <returns>The menu has a button for that window.</returns>
    public bool TryOpenMainMenu(WinID winId, int uniqueId)
    {
        if (FindButton(winId, uniqueId) is not { } feature)
            return false;

        // Opening comes first because it refreshes IsLocked and clears the tap delay; the tile is
        // then handled as if tapped, and would otherwise act on an outdated lock or be ignored.
        _OpenMainMenu(feature.Category);
        _OnClickSubButton(feature);

        // A locked feature opens no window, and only a window's closing brings the display back.
        if (feature.IsLocked)
            CloseWithoutWindow();
        return true;
    }

    public void CloseMainMenu()
    {
        // Closing windows and the exit button can both lead here, so a menu that is already closed
        // must not restore the display again or restart the delay.
        if (!_slideContainer.ActiveSelf)
            return;

        WorldScreen.Main?.ShowGameObjAll();
        Options.temporaryLimitRender(this, false);
        _setectedInfo?.ShowSelected(false);
        _slideContainer.SetActive(false);
        _frameBG.SetActive(false);
        _menuLockedUntil = Time.Real + MENU_OPEN_DELAY_TIME;
        Logic.RefreshUI.mainHeroHP();
        AutoPlay?.CheckWhenMenuClose();
        // Cleared last, so IsMenuOpen still reads true during the calls above.
        IsMenuOpen = false;
    }

    /// <summary>
    /// NONE is ruled out because a tile or a window's return target may carry it, and the two would
    /// then match by accident.
    /// </summary>
    public bool IsWindowInMenu(WinID winID) =>
        winID != WinID.NONE && _subButtonList.Exists(feature => feature.Window == winID);

    /// <summary>
    /// A window that leads back to one of the menu's windows on closing counts as part of the menu.
    /// </summary>
    public bool IsWindowInMenu(WindowBase w) => IsWindowInMenu(w.eWindowID) || IsWindowInMenu(w.GetReserveWhenClose());

    /// <summary>
    /// Follow closes these when a menu window opens. When one of them opens itself, _onOpenWindow
    /// asks IsWindowInMenu first, so a window with a tile is followed instead.
    /// </summary>
    public bool IsForceCloseWindowByMenu(WinID winID) =>
        winID
            is WinID.WareHouse
                or WinID.Map
                or WinID.Chatting
                or WinID.OnedayMission
                or WinID.GuildRaidBoss
                or WinID.CityFlight
                or WinID.PopupShop
                or WinID.ContentsNavi
                or WinID.DamageMeter
                or WinID.AdReward;

    public override void update(float elapsed_time)
    {
        if (IsMenuOpen)
            _SetContentHideSubCategory();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (OnWindowOpenCallback, OnWindowCloseCallback) = (_onOpenWindow, _onCloseWindow);
        foreach (var (i, row) in _rows.Index())
        {
            // Inactive tiles are collected too, since they may be shown later. A tile's category
            // is the position of its row, and both must be set before the hooks below go through
            // the list.
            foreach (var feature in row.GetComponentsInChildren<MenuFeature>(includeInactive: true))
            {
                feature.Category = (Category)i;
                _subButtonList.Add(feature);
            }
        }
        HookButtons();
        HookBadges();

        _buttonExit.SetCaption(InOpenZone ? T_MENU_EXIT : T_MENU_LEAVE);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BadgeManager.Action_EventProb_Change -= _Action_EventProbChange;
        BadgeManager.Action_EventProb_Reset -= _Action_EventProbReset;

        // The next map's menu may be here already.
        if (ReferenceEquals(OnWindowOpenCallback?.Target, this))
            (OnWindowOpenCallback, OnWindowCloseCallback) = (null, null);
        // A menu destroyed while open never reaches CloseMainMenu, so the render limit is lifted
        // here.
        if (_slideContainer.ActiveSelf)
            Options.temporaryLimitRender(this, false);
        IsMenuOpen = false;
    }

    /// <summary>
    /// Returns a separate list, so that windows can be closed while a caller goes through it. IDs
    /// without a window are dropped.
    /// </summary>
    private static List<WindowBase> OpenWindowsOf(WindowManager windows) =>
        [.. windows.GetOpenWindowList().ToArray().Select(id => windows.GetWindow(id)).OfType<WindowBase>()];

    private MenuFeature? FindButton(WinID winID, int uniqueID) =>
        _subButtonList.Find(feature => feature.Window == winID && feature.UniqueID == uniqueID);

    private void _OpenMainMenu(Category category)
    {
        _slideContainer.SetActive(true);
        _frameBG.SetActive(true);
        ShowCategory(category);
        // Lets the first tap after an opening through, even within 0.15 of the last one.
        _featuresLockedUntil = 0;
        WorldScreen.Main?.HideGameObj_ExceptObjs(_partsThatStay);
        Options.temporaryLimitRender(this, true);
        IsMenuOpen = true;
    }

    /// <summary>
    /// The map's bans must come after the content locks, because the lock check makes unlocked
    /// tiles usable again and would lift a ban set before it.
    /// </summary>
    private void ShowCategory(Category category)
    {
        _SelectMainButton(category);
        UpdateContentsVersionUIs();
        UpdateMenuUI();
    }

    private void _OnClickSubButton(MenuFeature feature)
    {
        // Checked ahead of the delay, so a locked tile explains itself on every tap.
        if (feature.IsLocked)
        {
            OnDisableButtonClick(feature.Lock);
            return;
        }
        if (Time.Real < _featuresLockedUntil)
            return;

        _featuresLockedUntil = Time.Real + SUBBUTTON_CLICK_DELAY_TIME;

        // Tapping the chosen tile again while its window is open restarts that window instead of
        // opening it anew. After a tap on another tile, or once the window is closed, the normal
        // path below applies.
        if (feature == _setectedInfo && WorldScreen.IfOpen(feature.Window) is { } window)
        {
            window.ReOpen();
            return;
        }
        _SelectSubButton(feature);
        if (feature.IsNewlyUnlocked)
        {
            // Features that share a lock have opened together.
            foreach (var opened in _subButtonList.Where(each => each.Lock == feature.Lock))
            {
                // The tapped tile loses its mark whatever its state; the others lose it if they
                // still show New.
                if (opened == feature || opened.Badge.State == BadgeState.New)
                    opened.Badge.Ones(false);
            }
            // Saved at once, so that the tiles under this lock no longer count as newly unlocked.
            BadgeManager.RemoveBadge(BadgeType.Contents, (long)feature.Lock);
            BadgeManager.SaveData(BadgeType.Contents);
        }
        if (feature.Open is { } open)
            open();
        else
            WorldScreen.Open(feature.Window);
    }

    /// <summary>
    /// Repaints all tiles, which also clears the former choice. The tile's row must be showing by
    /// now for the scroll to find it.
    /// </summary>
    private void _SelectSubButton(MenuFeature selected)
    {
        _setectedInfo = selected;
        _subButtonList.ForEach(feature => feature.ShowSelected(feature == selected));
        ScrollTo(selected);
    }

    private void _onOpenWindow(WindowBase w)
    {
        if (WorldScreen.Main?.GetWindowManager() is not { } windows)
            Logger.error("메인메뉴 - 윈도우가 열려는데 World에 WindowManger가 없다.");
        else if (IsWindowInMenu(w))
            Follow(w, windows);
        else if (IsForceCloseWindowByMenu(w.eWindowID))
            windows.CloseWindowAll(w.eWindowID);
    }

    private void Follow(WindowBase w, WindowManager windows)
    {
        // IsWindowInMenu does not compare unique IDs, so a window can pass it and still have no
        // tile here; it is then left alone.
        if ((FindButton(w.eWindowID, w.UniqueID) ?? FindButton(w.GetReserveWhenClose(), w.UniqueID)) is not { } feature)
            return;

        // Keeps one menu window at a time by closing the others before the new one's tile is
        // shown.
        foreach (
            var other in OpenWindowsOf(windows)
                .Where(other => other != w && (IsWindowInMenu(other) || IsForceCloseWindowByMenu(other.eWindowID)))
        )
            windows.CloseWindow(other.eWindowID);

        // An open menu just changes category, since the display is parked already.
        if (IsMenuOpen)
            ShowCategory(feature.Category);
        else
            _OpenMainMenu(feature.Category);
        _SelectSubButton(feature);
        Manager.Instance.CloseViewMode();
        Logic.RefreshUI.CloseOtherHeroMenu();
    }

    private void _onCloseWindow(WindowBase w) => CloseWithoutWindow();

    /// <summary>
    /// Looks at the windows still open, not at the one that closed: while one of them belongs to
    /// the menu, the menu stays. That covers both a switch between two features and a locked tile
    /// that opened nothing.
    /// </summary>
    private void CloseWithoutWindow()
    {
        if (WorldScreen.Main?.GetWindowManager() is not { } windows)
            Logger.error("메인메뉴 - 윈도우가 열렸는데 World에 WindowManger가 없다.");
        else if (!OpenWindowsOf(windows).Exists(IsWindowInMenu))
            CloseMainMenu();
    }
}
