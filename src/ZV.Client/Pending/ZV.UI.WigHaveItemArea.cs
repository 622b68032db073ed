/*
 * Owned-item area that can refresh its cooldowns on request.
 */
namespace ZV.UI;

public class WigHaveItemArea : Widget
{
    public void RefreshCoolTime() => NotBuilt.Call();
}
