namespace ZV.UI;

/// <summary>One of a chat line's two looks: the player's own, or anyone else's.</summary>
public sealed class ChatDisplayUI : Behaviour
{
    public Label nameLabel = null!;
    public Label sendTimeLabel = null!;
    public Label messageLabel = null!;
    public Sprite backgroundSprite = null!;
}
