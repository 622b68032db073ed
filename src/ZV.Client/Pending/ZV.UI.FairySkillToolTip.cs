/*
 * Fills a skill tooltip, taking a 3D position with a 2D offset.
 */
namespace ZV.UI;

public class FairySkillToolTip : Widget
{
    public void SetSkillInfo(FairySkillInfo fairySkillInfo, Vector3 position, Vector2 offset) => NotBuilt.Call();
}
