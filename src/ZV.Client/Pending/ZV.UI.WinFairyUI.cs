/*
 * Forwards fairy window updates to NotBuilt, one call per kind of change.
 */
namespace ZV.UI;

public class WinFairyUI : WindowBase
{
    public void Init() => NotBuilt.Call();

    public void UpdateObtainFairy(Action alarmCallback) => NotBuilt.Call();

    public void UpdateEquipFairy() => NotBuilt.Call();

    public void UpdateUnEquipFairy() => NotBuilt.Call();

    /// <summary>
    /// Takes the battle power from before the change, so callers must capture it before the enchant
    /// is applied; UpdateEvolutionFairy needs the same.
    /// </summary>
    public void UpdateEnchantFairy(int prevBattlePower) => NotBuilt.Call();

    public void UpdateEvolutionFairy(int prevBattlePower) => NotBuilt.Call();

    public void UpdateFeedFairy() => NotBuilt.Call();
}
