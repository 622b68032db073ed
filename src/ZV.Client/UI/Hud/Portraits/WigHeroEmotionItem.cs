/*
 * Shows one emotion's icon and remaining cooldown share, both set by WigHeroEmotion, which also
 * handles the taps.
 */
namespace ZV.UI;

/// <summary>The button of one emotion.</summary>
public sealed class WigHeroEmotionItem : Widget
{
    private Sprite _icon = null!;
    private ImageElement _imgCoolTime = null!;

    public void SetData(string spriteName) => _icon.SpriteName = spriteName;

    public void SetCoolTime(float factor) => _imgCoolTime.FillAmount = factor;
}
