/*
 * Switches a reward button on or off and recolours it to match; without a ButtonHandler, only the
 * colours change.
 */
namespace ZV.UI;

/// <summary>The two looks of a reward's button.</summary>
internal static class ClaimButtons
{
    public static void SetClaimable(this SceneObject button, bool enabled, string sprite = "button_1_3")
    {
        button.GetComponent<ButtonHandler>()?.IsEnabled = enabled;
        Utility.SetColorAtButtonSpriteAndLabel(button, enabled, true, sprite, "button_1_2");
    }
}
