/*
 * Forwards the skill id to show to NotBuilt.
 */
namespace ZV.UI;

public class WigSkillInfo : Widget
{
    public void SetSkillInfo(_ID_Skill id) => NotBuilt.Call();
}
