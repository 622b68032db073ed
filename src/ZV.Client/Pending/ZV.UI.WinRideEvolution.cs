/*
 * Repeats WinRideEssenceItem's two composition methods, without its grade-up update.
 */
namespace ZV.UI;

public class WinRideEvolution : WindowBase
{
    public void PlayCompositionFX(int slot) => NotBuilt.Call();

    public void UpdateCompositionUI() => NotBuilt.Call();
}
