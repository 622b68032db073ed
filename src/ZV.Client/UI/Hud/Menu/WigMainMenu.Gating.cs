/*
 * Decides which tiles and categories are shown, locked or barred, and tells the player why.
 * UpdateContentsVersionUIs applies the content locks and offers, then UpdateMenuUI lays the map's
 * bans over them. Both draw on the tile's own attributes, ContentsGate and the design tables.
 * Refuses answers the same lock question for a window that is reached by another way than its
 * tile.
 */
namespace ZV.UI;

// Entries that the map forbids, or whose feature is still locked.
public sealed partial class WigMainMenu
{
    public void UpdateContentsVersionUIs()
    {
        // The order matters: the open state is refreshed before it is read, the offer check hides
        // tiles that the lock check has just shown, and the rows close up once the visible tiles
        // are known.
        ContentsVersionController.Instance?.UpdateOpenState(false);
        _subButtonList.FindAll(feature => feature.Lock != ContentsType.None).ForEach(_UpdateContentsVersionUI);
        _SetContentHideSubCategory();
        _rows.ForEach(row => row.Reposition());
    }

    /// <summary>Bars the buttons that this map forbids, and marks those whose chances an event raises.</summary>
    public void UpdateMenuUI()
    {
        var mapID = CurrentMapID;
        // Without data for the map the type is null, which equals no row's type, so nothing is
        // barred.
        var mapType = InDungeon ? (int)DesignMapType.MT_SingleDungeon : Design.GetData_Map(mapID)?.Type;

        foreach (
            var row in Design
                .GetAllData_MainMenuUIControll()
                .Values.Where(row => Forbids(row.MapType, row.TargetMapID, row.Enabled))
        )
            DisableButton(
                _mainButtonList.Find(button =>
                    (int?)button.GetComponent<MainMenuType>()?.GetMainMenuType() == row.MainMenuType
                ),
                row.Msg
            );
        foreach (
            var row in Design
                .GetAllData_SubMenuUIControll()
                .Values.Where(row => Forbids(row.MapType, row.TargetMapID, row.Enabled))
        )
            DisableButton(
                _subButtonList
                    .Find(feature => (int?)feature.GetComponent<SubMenuType>()?.GetSubMenuType() == row.SubMenuType)
                    ?.SceneObject,
                row.Msg
            );
        // Sends running events through the handler for live changes, so that the marks do not
        // depend on the menu having seen them begin.
        foreach (var running in RunningProbEvents())
            _Action_EventProbChange(running);

        // A target of 0 bars the button on all maps of the type; another number bars it on that
        // map alone.
        bool Forbids(int type, int targetMapID, int enabled) =>
            type == mapType && enabled == 0 && (targetMapID == 0 || targetMapID == mapID);
    }

    public void OnDisableButtonClick(ContentsType type)
    {
        if (ContentsGate.InfoOf(type) is { } content)
            ContentsGate.ExplainLock(
                content,
                type == ContentsType.ChangeClass ? T_MENU_CLASS_CHANGE_LEVEL : T_REQUIRE_LEVEL
            );
    }

    /// <summary>
    /// Whether a window belongs to a feature that is still locked. If so, the player is told, whatever led there.
    /// </summary>
    public bool Refuses(WindowBase window, WinID returnTo)
    {
        // A window without a tile is judged by the one it returns to, looked up with its own
        // unique ID. With no tile or no content info, it is not refused.
        var feature = FindButton(window.eWindowID, window.UniqueID) ?? FindButton(returnTo, window.UniqueID);
        if (feature is null || ContentsGate.InfoOf(feature.Lock) is not { IsCheckOpen: false } content)
            return false;

        ContentsGate.ExplainLock(content, T_REFUSED_LOCKED);
        return true;
    }

    private static void DisableButton(SceneObject? button, int message)
    {
        // The explanation replaces the button's former action, so a barred button can no longer
        // open its feature. A message of 0 leaves the tap silent.
        button?.OnTap(Explain, replace: true).SetUsable(false, explains: true);

        void Explain()
        {
            if (message != 0)
                Prompts.Tell((_ID_TextTable)message);
        }
    }

    private static void _UpdateContentsVersionUI(MenuFeature feature)
    {
        var content = ContentsGate.InfoOf(feature.Lock);
        // Content that is unknown or closed on the server hides the tile, while content that is
        // merely not open yet leaves it visible but locked.
        feature.SetShown(content is { isServerOpen: true });
        if (content is not { isServerOpen: true })
            return;

        feature.IsLocked = !content.isOpen;
        feature.GetComponent<ButtonHandler>()?.SetUsable(!feature.IsLocked, explains: true);
        if (feature.IsLocked)
        {
            feature.Badge.Hide();
            return;
        }
        feature.Badge.Show();
        if (feature.IsNewlyUnlocked)
            feature.Badge.Ones(true);
    }

    /// <summary>
    /// Hides tiles and shows none, so it must follow the lock check. As update also calls it while
    /// the menu is open, an offer that ends then takes its tile away.
    /// </summary>
    private void _SetContentHideSubCategory()
    {
        foreach (var feature in _subButtonList)
        {
            if (feature.Offer is { } content && feature.IsShown() && !ContentsGate.IsOffered(content))
                feature.SetShown(false);
        }
    }
}
