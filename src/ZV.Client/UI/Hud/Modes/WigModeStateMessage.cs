namespace ZV.UI;

/// <summary>A message that blocks the controls while a match waits for its players.</summary>
public sealed class WigModeStateMessage() : Widget(UpdateType.Update)
{
    private SceneObject _messageBoxRoot = null!;
    private Label _stateMessageLabel = null!;
    private SceneObject _blockGO = null!;
    private float _delayTime;

    public void Show(string msg, float delayTime)
    {
        _stateMessageLabel.Text = msg;
        if (delayTime > 0)
            _delayTime = delayTime;
        else
            SetVisible(true);
    }

    public void Hide() => SetVisible(false);

    public override void update(float elapsed_time)
    {
        if (_delayTime > 0 && (_delayTime -= elapsed_time) <= 0)
            SetVisible(true);
    }

    private void SetVisible(bool visible)
    {
        _delayTime = 0;
        _messageBoxRoot.SetActive(visible);
        _blockGO.SetActive(visible);
    }
}
