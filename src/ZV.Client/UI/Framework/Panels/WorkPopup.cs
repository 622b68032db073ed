namespace ZV.UI;

/// <summary>A preview or result that covers its window and holds the back key.</summary>
public abstract class WorkPopup : Popup
{
    protected Action? _closeCallback;

    public void SetCloseCallback(Action? callback) => _closeCallback = callback;

    public override void Close()
    {
        if (!IsOpen())
            return;

        base.Close();
        GetComponentInParent<IWorkWindow>()?.SetShield(false);
        OnClosed();
    }

    protected virtual void OnClosed() => _closeCallback?.Invoke();
}
