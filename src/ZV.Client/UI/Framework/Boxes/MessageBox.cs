namespace ZV.UI;

/// <summary>A popup with a title, a text and buttons. Whoever shows it fills it before the next frame.</summary>
public partial class MessageBox(UpdateType updateType)
    : ManagedBehaviour(updateType),
        IBackShieldHelper,
        IEscapeKeyListener
{
    private const string MissingText = "empty or null";

    public SceneObject objectWindow = null!;
    public SceneObject? objectTitle;
    public SceneObject objectDesc = null!;

    /// <summary>Runs when the box has closed, whichever way.</summary>
    public Action? callbackCloseFinshed;

    private Action? _callbackOpenFinshed;
    private Action? _callbackTouchEscape;

    private EscapeListenerInfo? _escapeInfo;
    private bool _enableBackKey;
    private bool _isClosed;

    public MessageBox()
        : this(UpdateType.None) { }

    /// <summary>The box has opened, and its buttons work.</summary>
    public bool IsActived { get; set; }

    /// <summary>What the enter key presses.</summary>
    public ButtonType EnterButton { get; set; } = ButtonType._1;

    protected Label? TitleLabel => objectTitle?.GetComponentInChildren<Label>(includeInactive: true);
    protected Label? DescLabel => objectDesc.GetComponentInChildren<Label>(includeInactive: true);

    public void setTitleAndDesc(string? title, string? desc)
    {
        setTitle(title);
        setDesc(desc);
    }

    public void setTitleAndDesc(_ID_TextTable title, _ID_TextTable desc)
    {
        setTitle(title);
        setDesc(desc);
    }

    public void setTitle(string? title) => TitleLabel?.Text = string.IsNullOrEmpty(title) ? MissingText : title;

    public void setTitle(_ID_TextTable title) => setTitle(title.Text());

    public virtual void setDesc(string? desc) => DescLabel?.Text = string.IsNullOrEmpty(desc) ? MissingText : desc;

    public virtual void setDesc(_ID_TextTable desc) => setDesc(desc.Text());

    public void setTitleColor(Color color) => TitleLabel?.Color = color;

    /// <summary>Aligns the text within its box, which stays where it is.</summary>
    public void SetDescPivot(Pivot pivot)
    {
        if (DescLabel is not { } label)
            return;

        var before = label.LocalRect.Min;
        label.Pivot = pivot;
        label.Transform.LocalPosition += new Vector3(before - label.LocalRect.Min, 0);
    }

    public void SetUseBackKey(bool use) => _enableBackKey = use;

    public void SetCallbackOpenFinished(Action? callback) => _callbackOpenFinshed = callback;

    public void SetCallbackCloseFinished(Action? callback) => callbackCloseFinshed = callback;

    public void SetCallbackTouchEscape(Action? callback) => _callbackTouchEscape = callback;

    /// <summary>The first button and the back key both run the action, for a box that can only be closed.</summary>
    public void OnDismissed(Action? action)
    {
        setButtonInfo(ButtonType._1, action);
        SetCallbackTouchEscape(action);
    }

    public void bringOnTop() => RaisePanels(Panel.NextFreeDepth);

    /// <summary>Plays an effect just behind the frame.</summary>
    public void ShowFX(string fxPath) =>
        new InterfaceEffect(fxPath, InterfaceEffect.Behind).Show(
            SceneObject.Part<Sprite>("PopupWindow"),
            parent: Transform
        );

    public virtual UIBackShield.DisplayInfo? GetDisplayInfo() => new() { Depth = this.PanelDepth };

    public virtual void OnTouchEscapeKey() => OnTouchBackButton();

    public virtual bool OnTouchBackButton()
    {
        if (!_enableBackKey || _isClosed)
            return false;

        _callbackTouchEscape?.Invoke();
        _CloseBoxDone();
        return true;
    }

    public void Close() => _CloseBoxDone();

    /// <summary>Closes this box, even while another one covers it.</summary>
    public void _CloseBoxDone()
    {
        if (_isClosed)
            return;

        _isClosed = true;
        MessageBoxManager.Instance?.Close(this);
        _clickedButton?.triggerCallback();
        OneShot.Run(ref callbackCloseFinshed);
    }

    internal void RaisePanels(int depth)
    {
        foreach (var panel in GetComponentsInChildren<Panel>(includeInactive: true))
            panel.Depth += depth;
    }

    protected override void OnCreate()
    {
        HookButtons();
        _escapeInfo ??= BackKey.Listen(this);
    }

    protected override void OnStart()
    {
        if (IsActived)
            return;

        base.OnStart();
        objectWindow.GetComponent<Panel>()?.Depth = this.PanelDepth + 1;
        ListenToButtons(true);
        IsActived = true;
        _callbackOpenFinshed?.Invoke();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _isClosed = true;
        BackKey.Release(ref _escapeInfo);
        OneShot.Run(ref callbackCloseFinshed);
    }
}
