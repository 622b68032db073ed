/*
 * Combo widget whose critical effect takes its percentage as ready-made text.
 */
namespace ZV.UI;

public class WigCombo : Widget
{
    public void criticalEffect(string percent) => NotBuilt.Call();
}
