namespace ZV.UI;

// What happens while a window opens and closes, for its class to extend.
public abstract partial class WindowBase
{
    /// <summary>
    /// Whether the screen is dark behind the window, and takes no touches. Without it, the main menu beside the window
    /// can still be used.
    /// </summary>
    protected virtual bool DimsScreen => false;

    /// <summary>Takes the parameters of a jump to this window, just before it opens.</summary>
    public virtual void InitGotoWidow(params object[]? parms) { }

    public virtual void JustShow() => this.SetShown(true);

    public virtual void JustHide() => this.SetShown(false);

    /// <summary>The window's menu entry was pressed while it is open.</summary>
    public virtual void ReOpen() { }

    public virtual void OnOpenWindow()
    {
        StartFollowing();
        if (Animates(ClipNameOpen))
        {
            this.SetShown(true);
            StartRoutine(WindowAnimation(true));
        }
        else
        {
            SetClickLock(true);
            this.SetShown(true);
            OnOpenWindowDone();
        }

        Manager.RecalculatePanelDepth(SceneObject);
    }

    public virtual void OnOpenWindowDone()
    {
        SetClickLock(false);
        _widgetListInChildren.Snapshot().ForEach(widget => widget.OnOpenWindowDone());
        Ui?.OnShieldHelperAppear(this);
    }

    public virtual void OnCloseWindow()
    {
        StopFollowing();
        if (Animates(ClipNameClose))
        {
            StartRoutine(WindowAnimation(false));
            return;
        }

        SetClickLock(true);
        OnCloseWindowDone();
    }

    public virtual void OnCloseWindowDone()
    {
        SetClickLock(false);
        this.SetShown(false);
        _widgetListInChildren.Snapshot().ForEach(widget => widget.OnCloseWindowDone());
        if (IsBackClose && _openReserveWhenClose != WinID.NONE)
        {
            GoBack();
            IsBackClose = false;
        }

        ResetDepthInChildrenPanel();
        GetComponent<Panel>()?.Depth = 0;
        Ui?.OnShieldHelperDisappear(this);
    }

    public virtual void OnLoadedWindow(WindowBase wndBase) { }

    public virtual void OnOpenOtherWindow(WindowBase openOtherWnd) { }

    public virtual void OnCloseOtherWindow(WindowBase closeOtherWnd) { }

    public virtual bool OnTouchBackButton()
    {
        Close();
        return true;
    }

    public virtual void OnEscapeKeyByListner() => Close(_openReserveWhenClose != WinID.NONE);

    /// <summary>The window is about to be destroyed.</summary>
    public virtual void OnDisappear() => Ui?.OnShieldHelperDisappear(this);

    /// <summary>Null for no shield.</summary>
    public virtual UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() =>
        !DimsScreen && WorldScreen.Menu is { } menu && m_wndManager.OrNull()?.GetOpenWindowsCount() > 0
            ? new() { Depth = menu.PanelDepth, AlphaZero = true }
            : new() { Depth = this.PanelDepth };

    private void GoBack()
    {
        var id = _openReserveWhenClose;
        if (WorldScreen.Menu?.TryOpenMainMenu(id, _openReserveUniqueIdWhenClose) == true)
            return;
        if (m_wndManager.OrNull()?.GetWindow(id) is not { } window)
            return;

        window.Open(
            m_wndManager.Exist_ReserveWindowID_ForDestroy(id)
                ? m_wndManager.Get_ReserveWindowID_ForDestroy(id)
                : window._openReserveWhenClose
        );
    }
}
