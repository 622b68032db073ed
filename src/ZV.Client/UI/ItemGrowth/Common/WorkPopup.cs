/*
 * Shows a popup by switching its scene object on, and listens for the back key while it is open.
 * Back key and window closing both end in Close, which lifts the window's shield and runs the
 * callback.
 */
namespace ZV.UI;

/// <summary>A preview or result that covers its window and holds the back key.</summary>
public abstract class WorkPopup : Widget, IEscapeKeyListener
{
    protected Action? _closeCallback;
    private EscapeListenerInfo? _escapeInfo;

    public bool IsOpen() => SceneObject.ActiveSelf;

    public void SetCloseCallback(Action? callback) => _closeCallback = callback;

    public virtual void Open()
    {
        SceneObject.SetActive(true);
        // Opening twice keeps the first registration.
        _escapeInfo ??= BackKey.Listen(this);
    }

    public void Close()
    {
        // Makes a repeated Close harmless to the callback, which runs once per opening.
        if (!IsOpen())
            return;

        SceneObject.SetActive(false);
        BackKey.Release(ref _escapeInfo);
        (_ownerWindow as WinItemWork)?.SetShield(false);
        OnClosed();
    }

    public virtual void OnTouchEscapeKey() => Close();

    public override void OnCloseWindowDone() => Close();

    protected virtual void OnClosed() => _closeCallback?.Invoke();
}
