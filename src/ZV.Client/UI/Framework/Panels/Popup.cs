namespace ZV.UI;

/// <summary>
/// A part that lies over its window or the screen. From its opening until it closes, it holds the back key.
/// </summary>
public abstract class Popup(UpdateType type = UpdateType.None) : Widget(type), IEscapeKeyListener
{
    private EscapeListenerInfo? _escapeInfo;

    public bool IsOpen() => this.IsShown();

    public virtual void Open()
    {
        this.SetShown(true);
        _escapeInfo ??= BackKey.Listen(this);
    }

    public virtual void Close()
    {
        this.SetShown(false);
        ReleaseBackKey();
    }

    public virtual void OnTouchEscapeKey() => Close();

    public override void OnCloseWindowDone() => Close();

    protected void ReleaseBackKey() => BackKey.Release(ref _escapeInfo);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        ReleaseBackKey();
    }
}
