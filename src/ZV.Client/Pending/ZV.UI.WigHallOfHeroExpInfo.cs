/*
 * Experience panel that separates the start of a press from its repeated interval through two
 * static callbacks.
 */
namespace ZV.UI;

public class WigHallOfHeroExpInfo : Widget
{
    public static Action? OnPressExpBtn_Start { get; set; }

    public static Action? OnPressExpBtn_Interval { get; set; }

    public void UpdateUI(_ID_Hero selectedHeroID, long bonusExp) => NotBuilt.Call();
}
