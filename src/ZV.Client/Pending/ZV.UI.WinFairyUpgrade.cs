/*
 * Forwards enchant and evolution updates to NotBuilt, here without a previous battle power.
 */
namespace ZV.UI;

public class WinFairyUpgrade : WindowBase
{
    public void UpdateEnchantFairy() => NotBuilt.Call();

    public void UpdateEvolutionFairy() => NotBuilt.Call();
}
