/*
 * Fills a stat field with the name and icon of its passive, and adds the level-up effect and the
 * badge to what the base field does.
 */
namespace ZV.UI;

/// <summary>A stat passive on the board.</summary>
public sealed class AbilitySkillListItem_Passive() : AbilitySkillListItem(PassiveType.Stat)
{
    private const string LevelUpFX = "FX_UI_Skill_Passive_LevelUp";

    private BadgeItem? _badge = null;

    public override void Setup(int handle, Action<PassiveType, int>? onTouchCallback)
    {
        base.Setup(handle, onTouchCallback);
        // The base has already stored the handle, so a field without a table row still reports
        // taps with it.
        if (Design.GetData_Passive(handle) is not { } row)
        {
            Logger.error("패시브아이템 UI를 갱신 하려는데 ZParamID: {0}는 테이블에 없는 값이다.", handle);
            return;
        }

        _nameLabel.Text = Names.Passive(row.ID);
        _iconTexture.ShowIcon(row.Icon);
    }

    public override void LevelUp() => Play(LevelUpFX, _iconTexture, _iconTexture, 1);

    public override void SetBadge(bool active) => _badge?.SetBadge(isNew: active);
}
