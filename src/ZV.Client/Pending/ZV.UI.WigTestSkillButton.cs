/*
 * Holds one static callback taking a skill id, null until set.
 */
namespace ZV.UI;

public class WigTestSkillButton : Widget
{
    public static Action<_ID_Skill>? Pressed { get; set; }
}
