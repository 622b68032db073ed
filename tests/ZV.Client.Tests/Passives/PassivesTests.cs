using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class PassivesTests : ControllerTest
{
    [Fact]
    public void ThePassiveBoardIsComposedConfirmedLevelledAndReset()
    {
        var attack = Stat(STAT_AttackAdd);
        foreach (var cell in (int[])[5, 1, 2, 5, 3, 4, 9, 6])
            PassiveSkill.OnTouchPassiveItemCallback(PassiveType.Stat, Id($"W_PASSIVE_{cell}"));
        var chosen = MyHeroData.PassiveDataList.ConvertAll(passive => passive.ID);
        Assert.Equal(new[] { 1, 2, 3, 4, 9 }.Select(cell => Id($"W_PASSIVE_{cell}")), chosen);

        PassiveSkill.Confirm(chosen);
        Answer("ReqSetPassiveSkills", 2, ListOf(new PassiveData { ID = chosen[0], AddLevel = 2 }));
        Assert.Equal(attack + 4, Stat(STAT_AttackAdd));
        Assert.Equal(Id("SKILL_Rally"), (int)Skills.getPartyskillproperty()!.ID);

        // Another hero's notice must not touch the player's bonus levels.
        PassiveSkill.Send_UpdatePassiveSkills(Me.CurrentUnitIdx + 1, []);
        PassiveSkill.ReqPassiveSkillLevelUp(chosen[0], null);
        Answer("ReqPassiveSkillLevelUp", 1);
        Assert.Equal(attack + 4 * (2 + 2), Stat(STAT_AttackAdd));
        Assert.Equal(10 - 6 - 1, PassiveSkill.CalcPurchaseablePoint());

        PassiveSkill.Reset(null);
        Answer("ReqResetPassiveSkills", 0, 5);
        Assert.Equal(attack, Stat(STAT_AttackAdd));
        Assert.Null(Skills.getPartyskillproperty());
    }
}
