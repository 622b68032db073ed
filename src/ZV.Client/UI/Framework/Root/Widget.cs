namespace ZV.UI;

/// <summary>
/// A part of a screen or window. It registers with both, and hears when its window has opened or closed.
/// </summary>
public abstract class Widget(UpdateType type = UpdateType.None) : ManagedBehaviour(type)
{
    [Runtime]
    protected WindowBase? _ownerWindow;

    [Runtime]
    protected Base? _ownerBase;

    private bool _isBaseRegister;
    private bool _isWindowRegister;

    public virtual void RegisterWidget() => Register();

    /// <summary>Leaves the updater, the window and the screen for good.</summary>
    public virtual void Remove()
    {
        if (IsDestroyed)
            return;

        Updater.Instance?.Remove(this);
        _ownerWindow.OrNull()?.UnRegisterWidget(this);
        _ownerBase.OrNull()?.UnRegisterWidget(this);
    }

    public virtual bool OnTouchBackButton() => false;

    public virtual WindowBase? GetParentWindow() => _ownerWindow.OrNull();

    public virtual void OnOpenWindowDone() { }

    public virtual void OnCloseWindowDone() { }

    protected override void OnCreate() => Register();

    private void Register()
    {
        _ownerWindow = _ownerWindow.OrNull() ?? GetComponentInParent<WindowBase>();
        _ownerBase = _ownerBase.OrNull() ?? GetComponentInParent<Base>() ?? Ui?.UIBase;
        if (!_isBaseRegister && _ownerBase != null)
        {
            _ownerBase.RegisterWidget(this);
            _isBaseRegister = true;
        }

        if (!_isWindowRegister && _ownerWindow != null)
        {
            _ownerWindow.RegisterWidget(this);
            _isWindowRegister = true;
        }
    }
}
