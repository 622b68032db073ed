/*
 * Only holds references to a card's pictures, marks and buttons; it has no behaviour, so its user
 * must fill and bind them.
 */
namespace ZV.UI;

/// <summary>One realm's card on the selection page.</summary>
public sealed class AllianceSelectUIInfo : Component
{
    public ImageElement imgTexture = null!;
    public ImageElement markTexture = null!;
    public SceneObject recommendObject = null!;
    public SceneObject rewardButton = null!;
    public SceneObject nonCreatableObject = null!;
    public SceneObject selectButton = null!;
}
