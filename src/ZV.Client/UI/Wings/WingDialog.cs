namespace ZV.UI;

/// <summary>A panel over the wing window, which holds the back key while it is shown.</summary>
public abstract class WingDialog : Widget, IEscapeKeyListener
{
    private EscapeListenerInfo? _escapeInfo;

    public void Hide() => this.SetShown(false);

    public void OnTouchEscapeKey() => Hide();

    public override void OnCloseWindowDone() => Hide();

    protected override void OnEnable()
    {
        base.OnEnable();
        _escapeInfo = BackKey.Listen(this, group: 1);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        BackKey.Release(ref _escapeInfo);
    }
}
