namespace ZV.UI;

/// <summary>
/// A window of the world screen: made once, then opened and closed. Overrides of its steps call the base.
/// </summary>
public abstract partial class WindowBase(WinID winID = WinID.NONE, UpdateType type = UpdateType.None)
    : ManagedBehaviour(type),
        IEscapeKeyListener,
        IBackShieldHelper
{
    public readonly WinID eWindowID = winID;

    [Runtime]
    protected WindowManager m_wndManager = null!;

    [Runtime]
    protected WindowFrame? _winFrame;
    protected EscapeListenerInfo? _escapeInfo;

    private readonly WidgetList _widgetListInChildren = new();
    private Action<WindowBase>? _callback_open;
    private Action<WindowBase>? _callback_close;
    private WinID _openReserveWhenClose;
    private int _openReserveUniqueIdWhenClose;
    private bool _bProcessed;

    /// <summary>Tells apart the main menu's entries that open the same window.</summary>
    public int UniqueID { get; set; }

    /// <summary>The close in progress goes back to the window that this one was opened from.</summary>
    public bool IsBackClose { get; set; }

    public void Init(WindowManager wndManager) => m_wndManager = wndManager;

    public WinID GetID() => eWindowID;

    public bool IsActive() => !IsDestroyed && this.IsShown();

    /// <summary>Opens it, unless it belongs to a feature that is still locked.</summary>
    /// <param name="returnWinID">The window that going back opens.</param>
    /// <param name="escapeGroupIndex">0 takes the back key from everything that is open already.</param>
    /// <param name="useEmptyEscape">Swallows the back key instead of closing.</param>
    public void Open(
        WinID returnWinID = WinID.NONE,
        bool recvEscape = true,
        int escapeGroupIndex = 0,
        bool useEmptyEscape = false
    )
    {
        if (!IsActive() && WorldScreen.Menu?.Refuses(this, returnWinID) == true)
        {
            (_callback_open, _callback_close) = (null, null);
            return;
        }

        ReserverOpenWhenClose(returnWinID, UniqueID);
        var returnTitle = m_wndManager.OrNull()?.GetWindow(returnWinID)?.GetWindowTitleName() ?? "";

        // Before it opens, as the key belongs to a notice that it opens with.
        ReleaseBackKey();
        if (recvEscape)
            _escapeInfo = BackKey.Listen(useEmptyEscape ? new EmptyEscapeListener() : this, escapeGroupIndex);

        if (IsActive())
        {
            WigMainMenu.OnWindowOpenCallback?.Invoke(this);
        }
        else
        {
            m_wndManager.OrNull()?.NotifyWindowOpen(this);
            OnOpenWindow();
        }

        var canGoBack = returnWinID is not (WinID.NONE or WinID.MAX);
        if (canGoBack && _winFrame == null)
            Logger.error("WindowBase::Open, _winFrame == NULL, {0}", eWindowID);
        _winFrame?.ActivePreWindowName = returnTitle;
        _winFrame?.SetActiveTitleBackButton(canGoBack);

        // A window may have closed itself again while opening, and must not hold the key then.
        if (!IsActive())
            ReleaseBackKey();

        OneShot.Run(ref _callback_open, this);
        QuickslotButton.Released?.Invoke(QuickslotID._0);
    }

    /// <param name="backClose">Opens the window to return to afterwards.</param>
    public void Close(bool backClose = false)
    {
        if (!IsActive())
            return;

        IsBackClose = backClose;
        m_wndManager.OrNull()?.NotifyWindowClose(this);
        // Before the closing steps, as they may open it again for what comes next.
        ReleaseBackKey();
        OnCloseWindow();
        OneShot.Run(ref _callback_close, this);
    }

    public void addOpenCallback(Action<WindowBase>? callback) => _callback_open += callback;

    public void addCloseCallback(Action<WindowBase>? callback) => _callback_close += callback;

    public void addCallbacks(Action<WindowBase>? callbackOpen, Action<WindowBase>? callbackClose)
    {
        addOpenCallback(callbackOpen);
        addCloseCallback(callbackClose);
    }

    public void ReserverOpenWhenClose(WinID reserveOpenWinID, int reserveOpenUniqueID = 0) =>
        (_openReserveWhenClose, _openReserveUniqueIdWhenClose) = (reserveOpenWinID, reserveOpenUniqueID);

    public WinID GetReserveWhenClose() => _openReserveWhenClose;

    public int GetReserveUniqueWhenClose() => _openReserveUniqueIdWhenClose;

    public void SetWindowTitleName(string name) => _winFrame?.WinName = name;

    public void SetPreWindowTitleName(string? name) => _winFrame?.ActivePreWindowName = name;

    public string GetWindowTitleName() => _winFrame?.WinName ?? "";

    /// <summary>Locks every button of the interface, not only this window's.</summary>
    public void SetClickLock(bool bFlag)
    {
        if (bFlag == _bProcessed)
            return;

        _bProcessed = bFlag;
        if (bFlag)
            ButtonHandler.LockAll();
        else
            ButtonHandler.UnlockAll();
    }

    public void RegisterWidget(Widget widget) => _widgetListInChildren.Add(widget);

    public void UnRegisterWidget(Widget widget) => _widgetListInChildren.Remove(widget);

    public T? FindWidgetInChildren<T>()
        where T : class => _widgetListInChildren.Find<T>();

    public void RefCut_Children_Widget() =>
        Array.ForEach(GetComponentsInChildren<Widget>(includeInactive: true), widget => widget.Remove());

    /// <summary>Gives the inner panels their laid-out depths back.</summary>
    public void ResetDepthInChildrenPanel(bool depthCheck = false)
    {
        Ui?.RestoreRenderQueue(SceneObject);
        foreach (var panel in GetComponentsInChildren<Panel>(includeInactive: true))
        {
            if (panel.SceneObject != SceneObject)
                panel.Depth %= Constants.DEPTH_WINDOW_STEP;
        }
    }

    public UIBackShield.DisplayInfo? GetDisplayInfo() => _GetBackShieldDisplayInfo();

    public void OnTouchEscapeKey() => OnEscapeKeyByListner();

    public override void update(float elapsed_time) => ReportMissingTick();

    public override void lateUpdate(float elapsed_time) => ReportMissingTick();

    public override void fixedUpdate(float elapsed_time) => ReportMissingTick();

    /// <summary>
    /// Closed while merely hidden, the window runs none of its steps, but gives up the key and the shield.
    /// </summary>
    internal void LetGoUnseen()
    {
        ReleaseBackKey();
        Ui?.OnShieldHelperDisappear(this);
    }

    protected override void OnCreate()
    {
        _originalScale = Transform.LocalScale;
        _tweenScale = GetComponent<ScaleTween>();
        _tweenScale?.Enabled = false;
        foreach (var anchor in GetComponentsInChildren<ScreenAnchor>())
            anchor.Camera = Ui?.UICamera;
        Array.ForEach(GetComponentsInChildren<Widget>(), RegisterWidget);
        GetComponent<Canvas>().Destroy();
        Transform.LocalScale = Vector3.One;
        _anim = GetComponent<ClipPlayer>();
        _anim?.PlayAutomatically = false;
        _winFrame = GetComponentInChildren<WindowFrame>();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        StopFollowing();
        ReleaseBackKey();
        SetClickLock(false);
    }

    private void ReleaseBackKey() => BackKey.Release(ref _escapeInfo);

    private void ReportMissingTick() =>
        Logger.error(
            "설정한 UpdateType으로 호출되지 않어야 하는 Update 가 호출되었다, override 해줘야 한다. {0}",
            this
        );
}
