/*
 * Provides the frame for panels that gather items for one joint action: opening, closing, the
 * buttons and the hints. Subclasses own the selection and supply its size, its drawing and the
 * action. After the selection changes, Refresh must run to update the panel, or
 * RefreshWithHaveItemArea when the grid the items come from has to follow too.
 */
namespace ZV.UI;

/// <summary>A side panel that collects what the player touches in a grid, for one action on it all.</summary>
public abstract class SelectionPanel(_ID_TextTable limitText) : Widget
{
    private SceneObject _button_Grade = null!;
    private SceneObject _button_Run = null!;
    private SceneObject _button_close = null!;
    private SceneObject _button_selectCancel = null!;
    private SceneObject _guide = null!;
    private Label _subGuideLabel = null!;
    private Action? _closeCallback;
    private Action? _refreshHaveItemAreaCallback;

    protected abstract int Limit { get; }
    protected abstract int ChosenCount { get; }

    public void Open(Action? closeCallback)
    {
        SceneObject.SetActive(true);
        _closeCallback = closeCallback;
        Refresh();
    }

    public virtual void Close()
    {
        SceneObject.SetActive(false);
        // Runs after the panel is hidden, so the callback already finds it closed.
        OneShot.Run(ref _closeCallback);
    }

    public void SetRefreshHaveItemAreaCallback(Action? callback) => _refreshHaveItemAreaCallback = callback;

    public void RefreshWithHaveItemArea()
    {
        Refresh();
        _refreshHaveItemAreaCallback?.Invoke();
    }

    public virtual void Refresh()
    {
        var any = ChosenCount > 0;
        _button_Run.SetUsable(any, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED.Text());
        // This button and the close button take turns, so a selection has to be emptied before the
        // close button is offered.
        _button_selectCancel.SetActive(any);
        _guide.SetActive(!any);
        _button_close.SetActive(!any);
        // Called with false as well, so that the subclass can hide what it showed before.
        ShowChosen(any);
    }

    protected abstract void Run();

    protected abstract void ShowChosen(bool any);

    protected abstract void ClearChosen();

    protected abstract void SetUp(WinItemGradeSelector selector);

    protected override void OnCreate()
    {
        base.OnCreate();
        _button_Grade.OnTap(SelectByGrade);
        _button_Run.OnTap(Run);
        _button_close.OnTap(Close);
        _button_selectCancel.OnTap(() =>
        {
            ClearChosen();
            RefreshWithHaveItemArea();
        });
        // Written once, so Limit must be usable by now and a later change to it would not appear.
        _subGuideLabel.Text = limitText.Text(Limit);
    }

    private void SelectByGrade()
    {
        if (WorldScreen.Window<WinItemGradeSelector>(WinID.ItemGradeSelector) is not { } selector)
            return;

        SetUp(selector);
        // The selection may have changed by the time the selector closes, so both the panel and
        // the source grid are redrawn then.
        selector.SetCloseCallback(RefreshWithHaveItemArea);
        selector.Open();
    }
}
