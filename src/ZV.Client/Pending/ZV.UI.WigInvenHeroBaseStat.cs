/*
 * Inventory panel for a hero's stats, battle power and currency; SetCurrency takes no amounts from
 * the caller.
 */
namespace ZV.UI;

public class WigInvenHeroBaseStat : Widget
{
    public void SetStats(UnitStat stat) => NotBuilt.Call();

    public void SetHeroInfo(HeroRef heroRef) => NotBuilt.Call();

    public void SetCurrency() => NotBuilt.Call();

    public void SetBattlePower(long value) => NotBuilt.Call();
}
