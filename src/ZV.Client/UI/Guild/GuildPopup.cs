/*
 * Ties the back key to the sheet's visibility: Appear shows it and starts listening, while
 * HidePopup, reached by the escape key, the back button and the window's closing, releases the key
 * and hides it.
 */
namespace ZV.UI;

/// <summary>A sheet over a guild window that holds the back key while it is shown.</summary>
public abstract class GuildPopup(UpdateType type = UpdateType.None) : Widget(type), IEscapeKeyListener
{
    private EscapeListenerInfo? _escapeInfo;

    public bool IsPopupOpen() => this.IsShown();

    public virtual void HidePopup()
    {
        BackKey.Release(ref _escapeInfo);
        this.SetShown(false);
    }

    public void OnTouchEscapeKey() => HidePopup();

    public override bool OnTouchBackButton()
    {
        HidePopup();
        return false;
    }

    public override void OnCloseWindowDone() => HidePopup();

    protected void Appear()
    {
        this.SetShown(true);
        // An existing registration is kept, so appearing twice does not listen twice.
        _escapeInfo ??= BackKey.Listen(this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }
}
