/*
 * Names the plates for SetUsable, which swaps in Grayed for an unusable button and whitens a
 * usable one's label unless its face is Accent or Plain.
 */
namespace ZV.UI;

/// <summary>The theme's button sprites, by what they mean.</summary>
internal static class ButtonFace
{
    public const string Plain = Constants.ENABLE_BUTTONNAME_BUTTON_1_1;
    public const string Grayed = Constants.DISABLE_BUTTONNAME_BUTTON_1_2;
    public const string Accent = Constants.ENABLE_BUTTONNAME_BUTTON_1_3;
    public const string Spent = "button_1_4";
    public const string Blue = "button_1_5";
    public const string Danger = "button_1_6";
}
