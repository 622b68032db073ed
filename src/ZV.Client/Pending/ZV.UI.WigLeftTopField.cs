/*
 * Forwards two badge updates to NotBuilt, one by BadgeState and one by bool.
 */
namespace ZV.UI;

public class WigLeftTopField : Widget
{
    public void SetEventBadge(BadgeState state) => NotBuilt.Call();

    public void SetOnedayBadge(bool active) => NotBuilt.Call();
}
