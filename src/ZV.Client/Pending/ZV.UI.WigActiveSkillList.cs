/*
 * Active skill list that refreshes equipped slots and plays level-up effects by skill ID.
 */
namespace ZV.UI;

public class WigActiveSkillList : Widget
{
    public void ShowLevelUpFX(_ID_Skill id) => NotBuilt.Call();

    public void RefreshEquipSlot(List<_ID_Skill> equipped) => NotBuilt.Call();
}
