/*
 * Fronts the main menu: one badge setter per content area, plus calls to open, close and query
 * menu windows, all going to NotBuilt. Window and exit callbacks are static, so they are shared by
 * all instances and outlive any one of them.
 */
namespace ZV.UI;

public sealed class WigMainMenu : Widget
{
    public void SetDungeonBadge(BadgeState state) => NotBuilt.Call();

    public void SetBagBadge(BadgeState state) => NotBuilt.Call();

    public void SetItemWorkBadge(BadgeState state) => NotBuilt.Call();

    public void SetRelicBadge(BadgeState state) => NotBuilt.Call();

    public void SetRideBadge(BadgeState state) => NotBuilt.Call();

    public void SetFairyBadge(BadgeState state) => NotBuilt.Call();

    public void SetTitleBadge(BadgeState state) => NotBuilt.Call();

    public void SetWingBadge(BadgeState state) => NotBuilt.Call();

    public void SetTalismanBadge(BadgeState state) => NotBuilt.Call();

    public void SetCostumeBadge(BadgeState state) => NotBuilt.Call();

    public void SetWareHouseBadge(BadgeState state) => NotBuilt.Call();

    public void CloseMainMenu() => NotBuilt.Call();

    public void UpdateContentsVersionUIs() => NotBuilt.Call();

    /// <summary>
    /// Static field: assigning with = drops other listeners, so add with += and remove with -= when
    /// the listener goes away. It is null while nobody listens.
    /// </summary>
    public static Action<WindowBase>? OnWindowOpenCallback;

    public static Action<WindowBase>? OnWindowCloseCallback;

    /// <summary>
    /// Reports a bool, unlike OpenMainMenu, which takes the same arguments but gives the caller no
    /// outcome.
    /// </summary>
    public bool TryOpenMainMenu(WinID winId, int uniqueId) => NotBuilt.Value<bool>();

    public bool IsForceCloseWindowByMenu(WinID winID) => NotBuilt.Value<bool>();

    public void OpenMainMenu(WinID winId, int uniqueId) => NotBuilt.Call();

    /// <summary>
    /// Gets its value from NotBuilt and does not read _isMenuOpen, so setting that property leaves
    /// this one unaffected.
    /// </summary>
    public static bool IsMenuOpen => NotBuilt.Value<bool>();

    /// <summary>
    /// Null until set, and static, so the delegate stays referenced until it is replaced or
    /// cleared.
    /// </summary>
    public static Action? ExitClickAction { get; set; }

    public void SetQuestBadge(BadgeState state) => NotBuilt.Call();

    public void SetSkilBadge(BadgeState state) => NotBuilt.Call();

    public void SetHallOfHeroBadge(BadgeState state) => NotBuilt.Call();

    /// <summary>
    /// Separate static storage that starts false and can be written from anywhere.
    /// </summary>
    public static bool _isMenuOpen { get; set; }

    public void SetCashShopBadge(BadgeState state) => NotBuilt.Call();

    public void SetPremiumShopBadge(BadgeState state) => NotBuilt.Call();

    public void SetEventBadge(BadgeState state) => NotBuilt.Call();

    public void SetAchievementBadge(BadgeState state) => NotBuilt.Call();

    public void SetAgentBadge(BadgeState state) => NotBuilt.Call();
}
