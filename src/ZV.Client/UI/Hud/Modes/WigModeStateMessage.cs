/*
 * Switches the message and the control block on and off together, at once or after a delay.
 */
namespace ZV.UI;

/// <summary>A message that blocks the controls while a match waits for its players.</summary>
public sealed class WigModeStateMessage : Widget
{
    private SceneObject _messageBoxRoot = null!;
    private Label _stateMessageLabel = null!;
    private SceneObject _blockGO = null!;

    public void Show(string msg, float delayTime)
    {
        _stateMessageLabel.Text = msg;
        if (delayTime > 0)
            Postpone(delayTime, Appear);
        else
            Appear();
    }

    public void Hide() => SetVisible(false);

    private void Appear() => SetVisible(true);

    private void SetVisible(bool visible)
    {
        // Drops an appearance still waiting, so a Hide during the delay is not undone when the
        // delay ends.
        CancelCalls(Appear);
        _messageBoxRoot.SetActive(visible);
        _blockGO.SetActive(visible);
    }
}
