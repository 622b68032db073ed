/*
 * Shows the bonus of one line of the board, greyed and half faded until the line is complete.
 * Setup finds the bonus by group number, and ShowBingofx plays the effects for a line just
 * completed.
 */
namespace ZV.UI;

/// <summary>The bonus skill of a row, column or diagonal of the board, with the line that leads to it.</summary>
public sealed class AbilitySkillListItem_Skill() : AbilitySkillListItem(PassiveType.Skill)
{
    private const string FXPath_BingoOn = "FX_UI_PassiveBingo_On";
    private const float InactiveAlpha = 0.5f;

    private Sprite _bingoLine = null!;
    private FXDirection _fxDirection = FXDirection.None;

    public enum FXDirection
    {
        None,
        Horizontal,
        Diagonal,
        Vertical,
    }

    public override void Setup(int handle, Action<PassiveType, int>? onTouchCallback)
    {
        base.Setup(handle, onTouchCallback);
        if (PassiveTexts.Group(handle) is not { } row)
        {
            Logger.error(
                "패시브아이템(스킬) UI를 갱신 하려는데 보너스 스킬 ZParamID: {0}는 패시브 보너스그룹 테이블에 없는 값이다.",
                handle
            );
            return;
        }

        _nameLabel.Text = StringTable.GetString(row.SlotName);
        // A bonus skill without a table row gives a null icon name, while the slot name is still
        // shown.
        _iconTexture.ShowIcon(Design.GetData_Skill(row.BonusSkill)?.Icon);
    }

    public override void Activate(bool activate)
    {
        base.Activate(activate);
        _nameLabel.Alpha = activate ? 1 : InactiveAlpha;
        _bingoLine.SpriteName = activate ? "window_line_4" : "window_line_3";
    }

    public void ShowBingofx()
    {
        // A field without a direction plays neither the line effect nor the one with the icon.
        if (_fxDirection == FXDirection.None)
            return;

        // None has already returned, so the last arm stands for Vertical.
        var line = _fxDirection switch
        {
            FXDirection.Horizontal => "FX_UI_PassiveBingo_Line",
            FXDirection.Diagonal => "FX_UI_PassiveBingo_Line_02",
            _ => "FX_UI_PassiveBingo_Line_03",
        };
        Play(line, _bingoLine, _bingoLine, -1);
        // Placed at the line like the effect before it, but drawn with the icon and one step above
        // it.
        Play(FXPath_BingoOn, _bingoLine, _iconTexture, 1);
    }
}
