namespace ZV.UI;

/// <summary>A popup that lies inside its window's layout, and closes on the back key or with the window.</summary>
public abstract class BenchPopup : Widget, IEscapeKeyListener
{
    private EscapeListenerInfo? _escapeInfo;

    public virtual void Open()
    {
        this.SetShown(true);
        _escapeInfo ??= BackKey.Listen(this);
    }

    public virtual void Close()
    {
        this.SetShown(false);
        BackKey.Release(ref _escapeInfo);
    }

    public virtual void OnTouchEscapeKey() => Close();

    public override void OnCloseWindowDone() => Close();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }
}
