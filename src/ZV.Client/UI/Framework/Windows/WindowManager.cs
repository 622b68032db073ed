/*
 * Keeps the history of opened windows and announces openings and closings to the other windows and
 * the main menu. NotifyWindowOpen enters a window into the history and puts it above the rest, and
 * NotifyWindowClose takes it out; CloseWindow and SwitchWindow start such changes from the
 * manager's side. Loaded only finds windows that exist already, while GetWindow also loads them.
 * Hiding with JustHideAllWindow leaves the history alone, which is how JustShowAllWindow knows
 * what may come back.
 */
using System.Collections;

namespace ZV.UI;

/// <summary>Loads and keeps the windows of the world screen, and knows in which order they were opened.</summary>
public sealed partial class WindowManager : Behaviour
{
    // Oldest first.
    private readonly List<WinID> _openedWindowList = [];
    private readonly List<WinID> _justHidingWinList = [];

    // For each destroyed window, the one that it goes back to when it opens again.
    private readonly Dictionary<WinID, WinID> _openReserve_WinID_Dict_ForDestroyed = [];

    public static string CombineWindowName(WindowBase preWindow, WindowBase currWindow) =>
        $"{preWindow.GetWindowTitleName()} < {currWindow.GetWindowTitleName()}";

    public bool IsActiveWindow(WinID eID) => Loaded(eID)?.IsActive() == true;

    public WinID GetTopWindowID() => _openedWindowList is [.., var top] ? top : WinID.NONE;

    public WindowBase? GetTopWindow() => Loaded(GetTopWindowID());

    /// <summary>
    /// This is the live list, so a caller that opens or closes windows while walking it must copy
    /// it first.
    /// </summary>
    public List<WinID> GetOpenWindowList() => _openedWindowList;

    public int GetOpenWindowsCount() => _openedWindowList.Count;

    /// <summary>
    /// Counts from the oldest at 0, and gives -1 for a window that is not open.
    /// </summary>
    public int FindHistoryWindow(WinID windowId) => _openedWindowList.IndexOf(windowId);

    public void NotifyWindowOpen(WindowBase openWindow)
    {
        var id = openWindow.eWindowID;
        WindowsOtherThan(id).ForEach(other => other.OnOpenOtherWindow(openWindow));

        // A window that is merely hidden is in the history already.
        _openedWindowList.Remove(id);
        // QuestInfo goes to the bottom, so it is on top only when nothing else is open. With Wing
        // and Ride open, opening Wing again gives Ride, Wing; opening QuestInfo then gives
        // QuestInfo, Ride, Wing.
        _openedWindowList.Insert(id == WinID.QuestInfo ? 0 : _openedWindowList.Count, id);
        WigMainMenu.OnWindowOpenCallback?.Invoke(openWindow);

        // One step above the highest open window, and never less than a step above the criterion.
        // If the criterion were 100, the step 50 and the highest window at 200, the result would
        // be 250. The opening window is in the history by now, so its own old depth counts too.
        var depth =
            Constants.DEPTH_WINDOW_STEP
            + _openedWindowList
                .Select(Loaded)
                .TakeWhile(window => window != null)
                .Aggregate(
                    Constants.DEPTH_WINDOW_CRITERION,
                    (highest, window) => Math.Max(highest, window!.PanelDepth)
                );
        // A window above the criterion still carries the depth of an earlier opening. It is reset
        // only after the new depth has been worked out from it.
        if (openWindow.PanelDepth > Constants.DEPTH_WINDOW_CRITERION)
            openWindow.ResetDepthInChildrenPanel();
        Ui?.SetDepth(openWindow.SceneObject, depth);
        Ui?.SetStartingRenderQueue(openWindow.SceneObject, depth);
    }

    public void NotifyWindowClose(WindowBase closeWindow)
    {
        // Leaves the history before the others are told, so their handlers no longer find it
        // there. Nothing happens here if CloseWindow has removed it already.
        _openedWindowList.Remove(closeWindow.eWindowID);
        WindowsOtherThan(closeWindow.eWindowID).ForEach(other => other.OnCloseOtherWindow(closeWindow));
        WigMainMenu.OnWindowCloseCallback?.Invoke(closeWindow);
    }

    /// <summary>Says whether the window was open.</summary>
    public bool CloseWindow(WinID wndID)
    {
        // Removing the id first makes a nested call for the same window return false instead of
        // closing it twice.
        if (!_openedWindowList.Remove(wndID))
            return false;

        if (IsActiveWindow(wndID))
        {
            Loaded(wndID)!.Close();
        }
        else if (Loaded(wndID) is { } unseen)
        {
            unseen.LetGoUnseen();
            // The menu would stay open over a screen without windows.
            WigMainMenu.OnWindowCloseCallback?.Invoke(unseen);
        }
        return true;
    }

    /// <summary>Closes the newest first.</summary>
    public void CloseWindowAll(WinID exceptionWindowId = WinID.NONE)
    {
        // Reverse buffers the ids before the first one is handed out, so CloseWindow may shorten
        // the history meanwhile.
        foreach (var id in _openedWindowList.Where(id => id != exceptionWindowId).Reverse())
            CloseWindow(id);
    }

    public void SwitchWindow(WinID from, WinID to)
    {
        // Both windows are loaded before either changes; if one cannot be made, the first stays
        // open.
        if ((GetWindow(from), GetWindow(to)) is ({ } closing, { } opening))
            SwitchWindow(closing, opening, immediately: true);
    }

    /// <summary>Unless it is immediate, the second window opens at the end of the frame.</summary>
    public void SwitchWindow(WindowBase? from, WindowBase? to, bool immediately) =>
        StartRoutine(Switch(from, to, immediately));

    public void JustHideAllWindow()
    {
        foreach (var id in _openedWindowList.ToArray())
        {
            _justHidingWinList.Add(id);
            Loaded(id)?.JustHide();
        }
    }

    public void JustShowAllWindow()
    {
        // A window that was closed meanwhile stays away.
        foreach (var id in _justHidingWinList.FindAll(_openedWindowList.Contains))
            GetWindow(id)?.JustShow();
        _justHidingWinList.Clear();
    }

    public void Set_ReserveWindowID_ForDestroy(WinID destroyWinId, WinID reserveWinId)
    {
        // NONE takes an existing entry away. For an id without an entry, NONE itself is stored,
        // and Exist_ReserveWindowID_ForDestroy then answers true.
        if (reserveWinId != WinID.NONE || !_openReserve_WinID_Dict_ForDestroyed.Remove(destroyWinId))
            _openReserve_WinID_Dict_ForDestroyed[destroyWinId] = reserveWinId;
    }

    public bool Exist_ReserveWindowID_ForDestroy(WinID destWinId) =>
        _openReserve_WinID_Dict_ForDestroyed.ContainsKey(destWinId);

    public WinID Get_ReserveWindowID_ForDestroy(WinID openWinId) =>
        _openReserve_WinID_Dict_ForDestroyed.GetValueOrDefault(openWinId);

    private static IEnumerator Switch(WindowBase? from, WindowBase? to, bool immediately)
    {
        from.OrNull()?.Close();
        if (!immediately)
            yield return Wait.EndOfFrame;
        to.OrNull()?.Open();
    }

    /// <summary>
    /// A copy, so that handlers may register or destroy windows while it is walked.
    /// </summary>
    private List<WindowBase> WindowsOtherThan(WinID id) =>
        [.. _registeredWindows.Values.Where(window => window.eWindowID != id)];
}
