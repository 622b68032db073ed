/*
 * Draws an emoticon's icon and cooldown, and passes a tap to the owning bar, which it reaches
 * through its cell data.
 */
namespace ZV.UI;

/// <summary>The cell of one emoticon.</summary>
public sealed class WigHeroEmoticonItem : RecordCell<WigHeroEmotion.EmoticonItemCellData>
{
    private Sprite _icon = null!;
    private ImageElement _imgCoolTime = null!;

    public void UpdateCoolTime(float factor)
    {
        _imgCoolTime.FillAmount = factor;
        GetComponent<ButtonHandler>()?.UseOffset = factor == 0;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() =>
        {
            // The fill doubles as the lock: a tap counts when no cooldown is left.
            if (_imgCoolTime.FillAmount == 0)
                _currentCellData?.parent.PlayEmoticon(_currentCellData.pparmData.ID);
        });
    }

    protected override void Draw(WigHeroEmotion.EmoticonItemCellData emoticon) =>
        _icon.SpriteName = emoticon.pparmData.IconName;
}
