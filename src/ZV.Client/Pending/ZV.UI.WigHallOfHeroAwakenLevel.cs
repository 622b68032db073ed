/*
 * Shows the awakening level together with its experience.
 */
namespace ZV.UI;

public class WigHallOfHeroAwakenLevel : Widget
{
    public void UpdateUI(int level, long exp) => NotBuilt.Call();
}
