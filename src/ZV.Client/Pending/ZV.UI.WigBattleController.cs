namespace ZV.UI;

public class WigBattleController : Widget
{
    public void SetTargetLock(UnitRef mainHero, UnitRef? target) => NotBuilt.Call();

    public void SetStackIncreaseSkill(Dictionary<_ID_Skill, int> stacks) => NotBuilt.Call();

    public void HideAllStackNumber() => NotBuilt.Call();

    public void ResetStackMaxCount() => NotBuilt.Call();

    public void SetInfinityTowerSkillQuickslotIcon(int index, _ID_Skill skillID, float remainCooltime) =>
        NotBuilt.Call();

    public List<QuickslotButton> infinityTowerQuickSlots = [];
}
