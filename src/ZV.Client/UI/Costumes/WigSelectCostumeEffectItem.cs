/*
 * Shows one stat of a costume, with either the lock icon or the value icon beside it. SetData sets
 * the tint and the icons for both states, so filling a row again leaves nothing over from the
 * effect before.
 */
namespace ZV.UI;

/// <summary>One effect of a costume, grey while it is locked.</summary>
public sealed class WigSelectCostumeEffectItem : Widget
{
    private const string UNLOCK_STATE_VALUE_ICON_NAME = "icon_up";
    private const string Lock_STATE_FONT_COLOR = Formats.Inactive;

    private Sprite _imgLockStatIcon = null!;
    private Sprite _imgStatValueIcon = null!;
    private StatInfo _StatInfo = null!;

    public void SetData(CostumeEffectData effect)
    {
        _StatInfo.SetInfo((_ID_StatInfo)effect.statZParamID, effect.statValue);
        _StatInfo._nameLabel.Tint = _StatInfo._valueLabel.Tint = effect.isLock ? Lock_STATE_FONT_COLOR : Formats.White;
        _imgStatValueIcon.SpriteName = UNLOCK_STATE_VALUE_ICON_NAME;
        _imgLockStatIcon.ShowInsteadOf(_imgStatValueIcon, effect.isLock);
    }

    /// <summary>
    /// Passed on when the line is tapped, so that the window can open its bubble there.
    /// </summary>
    public Vector3 GetLockIconPosition() => _imgLockStatIcon.Transform.Position;
}
