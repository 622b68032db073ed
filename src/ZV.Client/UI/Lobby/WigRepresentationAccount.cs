namespace ZV.UI;

/// <summary>Says that this is the player's main account, or offers to make it so.</summary>
public sealed class WigRepresentationAccount : Widget
{
    private SceneObject _actionButton = null!;
    private Label _actionLabel = null!;

    public void Setup(bool isRepresentation)
    {
        _actionLabel.Text = (isRepresentation ? T_WINDOW_OPTIONS_MAIN_SLOT : T_WINDOW_OPTIONS_MAIN_SLOT_SET).Text();
        _actionButton
            .OnTap(() => CharacterSelectUI.OnClickRepresentationAccountButtonCallback?.Invoke(), replace: true)
            .IsEnabled = !isRepresentation;
    }
}
