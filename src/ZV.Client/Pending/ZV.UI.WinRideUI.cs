/*
 * Splits the ride window's updates by cause, so a caller picks the one matching what changed; all
 * go to NotBuilt.
 */
namespace ZV.UI;

public class WinRideUI : WindowBase
{
    public void Init() => NotBuilt.Call();

    public void UpdateSummonRide(Action alarmCallback) => NotBuilt.Call();

    /// <summary>
    /// The caller must read the battle power before the change, since it arrives as an argument.
    /// </summary>
    public void UpdateEvolutionRide(int prevBattlePower) => NotBuilt.Call();

    public void UpdateGradeUpRideEssence() => NotBuilt.Call();

    public void UpdateGradeUpRideElement() => NotBuilt.Call();

    public void UpdateEquip(int prevBattlePower) => NotBuilt.Call();

    public void UpdateDisplay() => NotBuilt.Call();
}
