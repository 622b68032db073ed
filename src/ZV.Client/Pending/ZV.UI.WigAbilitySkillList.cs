/*
 * Passes passive item touches to one static handler as a PassiveType and an int.
 */
namespace ZV.UI;

public class WigAbilitySkillList : Widget
{
    public static Action<PassiveType, int>? OnTouchPassiveItemCallback { get; set; }
}
