/*
 * Runs a panel whose look follows from how many things are chosen. Subclasses hold the choice and
 * supply its count, limit, display and action, while this class wires the buttons and decides
 * which are usable. Each change to the choice has to be followed by Refresh, or by
 * RefreshWithHaveItemArea when the grid must redraw too.
 */
namespace ZV.UI;

/// <summary>A side panel that collects what the player touches in a grid, for one action on it all.</summary>
public abstract class SelectionPanel(_ID_TextTable limitText) : Widget
{
    private SceneObject _buttonGrade = null!;
    private SceneObject _buttonRun = null!;
    private SceneObject _button_close = null!;
    private SceneObject _button_selectCancel = null!;
    private SceneObject _guide = null!;
    private Label _subGuideLabel = null!;
    private Action? _closeCallback;
    private Action? _refreshHaveItemAreaCallback;

    protected abstract int Limit { get; }
    protected abstract int ChosenCount { get; }

    public virtual void Open(Action? closeCallback)
    {
        this.SetShown(true);
        _closeCallback = closeCallback;
        Refresh();
    }

    public virtual void Close()
    {
        this.SetShown(false);
        // Passed by reference so that it runs once for each opening; Open sets the next one.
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
        // One flag drives it all: with nothing chosen the guide and the close button show,
        // otherwise the cancel button takes their place.
        var any = ChosenCount > 0;
        _buttonRun.SetUsable(any, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _button_selectCancel.SetActive(any);
        _guide.SetActive(!any);
        _button_close.SetActive(!any);
        ShowChosen(any);
    }

    protected abstract void Run();

    protected abstract void ShowChosen(bool any);

    protected abstract void ClearChosen();

    protected abstract void SetUp(WinItemGradeSelector selector);

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonGrade.OnTap(SelectByGrade);
        _buttonRun.OnTap(Run);
        _button_close.OnTap(Close);
        _button_selectCancel.OnTap(StartOver);
        _subGuideLabel.Text = limitText.Text(Limit);
    }

    protected void StartOver()
    {
        // Clearing comes first, because the refresh reads ChosenCount to set the buttons.
        ClearChosen();
        RefreshWithHaveItemArea();
    }

    private void SelectByGrade()
    {
        if (WorldScreen.Window<WinItemGradeSelector>() is not { } selector)
            return;

        SetUp(selector);
        selector.SetCloseCallback(RefreshWithHaveItemArea);
        selector.Open();
    }
}
