namespace ZV.UI;

/// <summary>
/// For a touch box that lies over a cell's own buttons and inputs: drags go to the view, and taps to what is beneath.
/// A cell whose buttons lie on top needs none.
/// </summary>
public sealed class UIReuseDragScrollView : Behaviour
{
    /// <summary>Without one, the view around the object.</summary>
    public UIReuseScrollView? scrollView;

    [Runtime]
    private PressOffset? _pressedLook;

    public UIReuseScrollView? FindScrollView() => scrollView.OrNull() ?? GetComponentInParent<UIReuseScrollView>();

    public void SetScrollView(UIReuseScrollView? scroll)
    {
        if (scroll == null)
            Logger.warn("scroll == null");
        else
            scrollView = scroll;
    }

    public void OnPress(bool pressed)
    {
        FindScrollView()?.Press(pressed);
        ReleaseChild();
        if (!pressed)
            return;

        _pressedLook = GetChildButton()?.GetComponent<PressOffset>();
        _pressedLook?.OnPress(true);
    }

    public void OnDrag(Vector2 delta)
    {
        FindScrollView()?.Drag();
        ReleaseChild();
    }

    public void OnScroll(float delta) => FindScrollView()?.Scroll(delta);

    public void OnClick()
    {
        GetChildButton()?.OnClick();
        if (GetUIInput() is { } input)
            Pointer.Selected = input.SceneObject;
    }

    public ButtonHandler? GetChildButton() => UnderPointer<ButtonHandler>();

    public TextInput? GetUIInput() => UnderPointer<TextInput>();

    private T? UnderPointer<T>()
        where T : Component =>
        Pointer
            .HitsAt(Pointer.Current.Position)
            .Where(hit => hit != SceneObject && hit.Transform.IsChildOf(Transform))
            .Select(hit => hit.GetComponent<T>())
            .FirstOrDefault(found => found is { IsActiveAndEnabled: true });

    private void ReleaseChild()
    {
        _pressedLook.OrNull()?.OnPress(false);
        _pressedLook = null;
    }
}
