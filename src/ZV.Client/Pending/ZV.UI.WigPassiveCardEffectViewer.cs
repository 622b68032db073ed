/*
 * Forwards initialisation of the passive card effect list to NotBuilt.
 */
namespace ZV.UI;

public class WigPassiveCardEffectViewer : Widget
{
    public void InitPassiveCardEffectList() => NotBuilt.Call();
}
