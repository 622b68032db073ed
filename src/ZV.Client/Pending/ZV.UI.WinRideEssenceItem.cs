/*
 * Sends ride essence effects and updates to NotBuilt; only the grade-up takes an earlier battle
 * power.
 */
namespace ZV.UI;

public class WinRideEssenceItem : WindowBase
{
    public void PlayCompositionFX(int slot) => NotBuilt.Call();

    public void UpdateCompositionUI() => NotBuilt.Call();

    public void UpdateGradeUpRideEssence(int prevBattlePower) => NotBuilt.Call();
}
