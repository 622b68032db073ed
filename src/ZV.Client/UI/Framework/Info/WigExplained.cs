/*
 * Opens and closes an explanation popup from its two buttons, the escape key, the back button or
 * the disabling of the widget. All of them go through ShowPopup, which switches the popup and the
 * key listening together, so that neither is left on without the other.
 */
namespace ZV.UI;

/// <summary>A choice with a button that opens a popup about it.</summary>
public abstract class WigExplained : Widget, IEscapeKeyListener
{
    private SceneObject _infoBtn = null!;
    private SceneObject _popupRoot = null!;
    private SceneObject _closeBtn = null!;
    private EscapeListenerInfo? _escapeInfo;

    public bool IsPopupOpen() => _popupRoot.ActiveSelf;

    public void OnTouchEscapeKey() => ShowPopup(false);

    public override bool OnTouchBackButton()
    {
        ShowPopup(false);
        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _infoBtn.OnTap(() => ShowPopup(true));
        _closeBtn.OnTap(() => ShowPopup(false));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        ShowPopup(false);
    }

    private void ShowPopup(bool shown)
    {
        _popupRoot.SetActive(shown);
        BackKey.Hold(ref _escapeInfo, this, shown);
    }
}
