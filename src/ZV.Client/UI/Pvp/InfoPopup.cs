namespace ZV.UI;

/// <summary>A sheet of explanations within a window, which the back key takes away again.</summary>
public abstract class InfoPopup : Widget, IEscapeKeyListener
{
    private EscapeListenerInfo? _escapeInfo;

    public bool IsPopupOpen() => this.IsShown();

    public void ShowPopup()
    {
        _escapeInfo ??= BackKey.Listen(this);
        this.SetShown(true);
    }

    public virtual void HidePopup()
    {
        BackKey.Release(ref _escapeInfo);
        this.SetShown(false);
    }

    public void OnTouchEscapeKey() => HidePopup();

    public override void OnCloseWindowDone() => HidePopup();

    public override bool OnTouchBackButton()
    {
        HidePopup();
        return false;
    }
}
