/*
 * Forwards a skill slot change to NotBuilt.
 */
namespace ZV.UI;

public class WigSkillSlotEditor : Widget
{
    /// <summary>
    /// Both ids share one type; the selected id comes before the last one.
    /// </summary>
    public void ChangeSkillSlot(ZParamData_Ziv.SkillLearnType type, _ID_Skill select_id, _ID_Skill last_id) =>
        NotBuilt.Call();
}
