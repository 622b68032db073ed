namespace ZV.UI;

/// <summary>A small drop-down of filters.</summary>
public sealed class ControllerFilterButton : Behaviour
{
    private readonly List<Info> _buttonInfoList = [];
    private SceneObject _objGroupFilterButton = null!;
    private SceneObject _objFilterButton_ProtoType = null!;
    private SceneObject _objFilterSelect_Button = null!;
    private Label _labelFilterSelect_Button = null!;
    private Grid _Grid_Buttons = null!;
    private SceneObject? _backGroundCollider = null;

    public enum Direction
    {
        UP,
        DOWN,
    }

    public bool IsActive_FilterButtons() => _objGroupFilterButton.ActiveSelf;

    public void AddFilterButton(int filterID, _ID_TextTable buttonTextID, Action<int>? touchAction)
    {
        if (_buttonInfoList.Exists(info => info.id == filterID))
            return;

        _buttonInfoList.Add(new(filterID, buttonTextID));
        var button = _Grid_Buttons.AddRow(_objFilterButton_ProtoType);
        button.SetCaption(buttonTextID);
        button.OnTap(() =>
        {
            touchAction?.Invoke(filterID);
            SetDisplayFilter(filterID);
            Toggle();
        });
        _Grid_Buttons.Reposition();
    }

    public void SetDisplayFilter(int filterID)
    {
        if ((_buttonInfoList.Find(info => info.id == filterID) ?? _buttonInfoList.FirstOrDefault()) is { } shown)
            _labelFilterSelect_Button.Text = shown.buttonTextID.Text();
    }

    public void SetFilterDirection(Direction filterDirection)
    {
        var select = _objFilterSelect_Button.GetComponent<Element>()!.LocalRect;
        var isUp = filterDirection == Direction.UP;
        _Grid_Buttons.Pivot = isUp ? Pivot.BottomLeft : Pivot.TopLeft;
        _Grid_Buttons.Transform.Position = _objFilterSelect_Button.Transform.TransformPoint(
            new(select.Min.X, isUp ? select.Max.Y : select.Min.Y, 0)
        );
        _Grid_Buttons.Reposition();
    }

    public void SetActive_FilterButtons(bool active)
    {
        _objGroupFilterButton.SetActive(active);
        _backGroundCollider?.GetComponent<ButtonHandler>()?.IsEnabled = active;
    }

    protected override void OnCreate()
    {
        _objFilterSelect_Button.OnTap(Toggle);
        _backGroundCollider?.OnTap(() => SetActive_FilterButtons(false), offset: false);
        SetActive_FilterButtons(false);
    }

    private void Toggle() => SetActive_FilterButtons(!IsActive_FilterButtons());

    private sealed record Info(int id, _ID_TextTable buttonTextID);
}
