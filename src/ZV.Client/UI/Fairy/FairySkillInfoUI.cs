/*
 * Fills a row for one fairy skill and remembers that skill, so that a later tap on the icon can
 * open its explanation; until a skill is set, a tap does nothing.
 */
namespace ZV.UI;

/// <summary>A fairy skill's icon, name and level. Touching the icon explains the skill.</summary>
public sealed class FairySkillInfoUI : Component
{
    private const float AfterArrow = 70;

    private Picture _icon = null!;
    private Label _skillName = null!;
    private SceneObject _levelArrow = null!;
    private Label _currLevel = null!;
    private Label _prveLevel = null!;
    private FairySkillInfo? _skillInfo;

    public void SetFairySkillInfo(FairySkillInfo skill, float alpha, int? prvLevel = null)
    {
        _skillInfo = skill;
        _icon.ShowIcon(Design.GetData_Skill(skill.SkillID)?.Icon);
        _icon.Alpha = alpha;
        _skillName.Text = Names.Skill(skill.SkillID);
        _currLevel.Text = T_TEXT_LEVEL_TEXT_DEFAULT.Text(skill.Level);
        _prveLevel.Show(prvLevel is { } level ? T_TEXT_LEVEL_TEXT_DEFAULT.Text(level) : null);
        _levelArrow.SetActive(prvLevel is not null);
        // The place is worked out from the old level's label each time, so repeated calls don't
        // add up. Without an earlier level the current one takes that label's place; with one it
        // stands 70 units further right, clear of the arrow.
        _currLevel.Transform.LocalPosition =
            _prveLevel.Transform.LocalPosition + Vector3.UnitX * (prvLevel is null ? 0 : AfterArrow);
    }

    public void ShowToolTip()
    {
        if (_skillInfo is not null)
            Logic.Fairy.ShowFairySkillInfoPopup(_skillInfo, _icon.Transform.Position, _icon.Size / 2);
    }

    protected override void OnCreate() => _icon.SceneObject.OnTap(ShowToolTip, offset: false);
}
