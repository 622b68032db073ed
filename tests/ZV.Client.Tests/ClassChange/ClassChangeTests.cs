/*
 * Puts a hero through two second classes in turn and checks what happens to a replaced skill: its
 * replacement takes the quick slot, while requests and saved levels stay under the source skill's
 * id. The order matters, since the replacement-to-source table is built and the level-up's slot
 * layout confirmed before the class changes.
 */
using ZV.Logic;

namespace ZV.Tests;

public sealed class ClassChangeTests : ControllerTest
{
    [Fact]
    public void ASecondClassSkillLevelsUnderTheIdOfItsSource()
    {
        var source = Id("SKILL_RuptureBash");
        var replacement = (_ID_Skill)Id("SKILL_SavageFeast");
        ZParam.CreateSecondClassSkillToSrcSkill();
        Reach(10);
        ActiveSkill.ResChangeSkillQuickSlot(Argument<List<int>>("ReqChangeSkillQuickSlot"));
        MyHeroData.SecondClassID = Id("SC_Berserker");
        ChangeClass.ChangeSecondClassSkill();
        Assert.Contains(replacement, Skills.getFirstSkillQuickslotIDList());

        ActiveSkill.SkillInfoID = replacement;
        ActiveSkill.ReqSkillLevelUp();
        Assert.Equal(source, Argument<int>("ReqSkillLevelUp"));
        // Clearing the selection before the reply shows that the level goes to the skill that was
        // requested, not to the one selected when the answer arrives.
        ActiveSkill.SkillInfoID = 0;
        ActiveSkill.ResSkillLevelUp([], []);
        Assert.Equal(2, Skills.getProperty(replacement)!.getLevel());
        Assert.Equal(2, MyHeroData.SkillDataList.Single(skill => skill.ZParamID == source).Level);

        // A slot with a skill of the class before, which the new one does not replace, gets the first class's back.
        List<_ID_Skill> slots =
        [
            .. Skills.getFirstSkillQuickslotIDList(),
            .. Skills.getSecondarySkillQuickslotIDList(),
        ];
        ActiveSkill.ResChangeSkillQuickSlot(slots.ConvertAll(id => (int)id));
        MyHeroData.SecondClassID = Id("SC_Guardian");
        ChangeClass.ChangeSecondClassSkill();
        Assert.Contains((_ID_Skill)Id("SKILL_SubdueBrave"), Skills.getSecondarySkillQuickslotIDList());
    }
}
