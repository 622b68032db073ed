/*
 * Shows a hero's card with the icon and description of its passive and active expedition skills.
 * SetInfo finds the skill numbers in the hero's design row, and ShowSkill turns each into a
 * picture and a text.
 */
namespace ZV.UI;

/// <summary>The two skills that a hero brings to an expedition.</summary>
public sealed class WigExpeditionInfo : Popup
{
    private SceneObject _objBtnOK = null!;
    private SceneObject _objBtnClose = null!;
    private WigHaveHeroInfo _heroCard = null!;
    private Picture _abilityPassiveIcon = null!;
    private Picture _abilityActiveIcon = null!;
    private Label _abilityPassiveDesc = null!;
    private Label _abilityActiveDesc = null!;

    public void SetInfo(Shared.HeroSimpleData2 hero)
    {
        _heroCard.SetInfo(hero, null);
        // A hero without a design row gets skill number 0 twice.
        var row = Design.GetData_Hero(hero.ZParamID);
        ShowSkill(row?.Expedition_Skill_Passive ?? 0, _abilityPassiveIcon, _abilityPassiveDesc);
        ShowSkill(row?.Expedition_Skill_Active ?? 0, _abilityActiveIcon, _abilityActiveDesc);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objBtnOK.OnTap(Close).AnswerTo(Key.Enter);
        _objBtnClose.OnTap(Close);
    }

    private static void ShowSkill(int skillID, Picture icon, Label description)
    {
        var skill = Design.GetData_Skill(skillID);
        // A skill that is not found passes a null icon and leaves an empty description, so nothing
        // from the previous hero remains.
        icon.ShowOrHide(skill?.Icon);
        description.Text = skill is null ? "" : Names.SkillDescription(skillID);
    }
}
