/*
 * Lends an open panel the title screen's back key: OpenOver and OnEnable put Cancel into the
 * TitleUI's single OnTouchEscapeKey, and OnDisable takes it out again.
 */
namespace ZV.UI;

/// <summary>A panel over the title screen. While it is open, the back key cancels it.</summary>
public abstract class TitlePanel : Widget
{
    [Runtime]
    protected TitleUI? _titleUI;

    private SceneObject _closeButton = null!;

    protected virtual void Cancel() => this.SetShown(false);

    protected void OpenOver(TitleUI? titleUI)
    {
        _titleUI = titleUI;
        _titleUI?.OnTouchEscapeKey = Cancel;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(Cancel);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        OpenOver(_titleUI);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Delegates are equal when target and method match, so a hook that another panel has set
        // since is left alone.
        if (_titleUI?.OnTouchEscapeKey == Cancel)
            _titleUI.OnTouchEscapeKey = null;
    }
}
