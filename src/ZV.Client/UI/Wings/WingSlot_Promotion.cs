/*
 * Shows a wing from the level, level colour, grade and icon name it is given; it looks nothing up,
 * so the caller settles them all.
 */
namespace ZV.UI;

/// <summary>The wing that a promotion makes.</summary>
public sealed class WingSlot_Promotion : Component
{
    private Sprite _slot = null!;
    private Label _level = null!;
    private Picture _wingTex = null!;

    public void SetData(int level, Color levelColor, int grade, string iconName)
    {
        _slot.SpriteName = Formats.FrameOf(grade);
        (_level.Text, _level.Color) = (T_LOBBY_LEVEL.Text(level), levelColor);
        _wingTex.ShowIcon(iconName);
    }
}
