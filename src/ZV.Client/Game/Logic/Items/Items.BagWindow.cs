/*
 * Fills the hero summary when the bag window opens and chooses the tab to show. OnOpenBagWindow
 * also registers _updateBagBattlePower as the battle power callback, which keeps the summary
 * current later on.
 */
using ZV.UI;

namespace ZV.Logic;

public static partial class Items
{
    private static WigInvenHeroBaseStat? HeroSummary => WorldScreen.Widget<WigInvenHeroBaseStat>();

    public static void OnOpenBagWindow(WindowBase openWindow)
    {
        // Without the summary widget or a hero in the world, nothing is filled and the callback is
        // not registered.
        if (HeroSummary is not { } summary || MyHero is not { } hero)
            return;

        summary.SetStats(hero.getStat());
        summary.SetHeroInfo(new(hero));
        summary.SetCurrency();
        summary.SetBattlePower(hero.GetBattlePowerSync());
        RefreshUI.BattlePowerCallback = _updateBagBattlePower;
    }

    public static void OnOpenBagWindowForWeapon(WindowBase openWindow) =>
        (openWindow as WinBag)?.ShowTabCategory(BagTab.Weapon);

    public static void OnOpenBagWindowTab(WindowBase openWindow)
    {
        // The tutorial's steps point at equipment, which is on this tab.
        if (TutorialManager.Instance?.IsStartTutorial == true)
            OnOpenBagWindowForWeapon(openWindow);
        else if (openWindow is WinBag bag)
            bag.ShowTabCategory(bag.CurrentCategory);
    }

    public static void ShowBagTab(BagTab tab) => WorldScreen.Window<WinBag>()?.ShowTabCategory(tab);

    /// <summary>
    /// The callback stays registered after the bag closes, so it checks again that the window is
    /// open and the hero is present.
    /// </summary>
    private static void _updateBagBattlePower()
    {
        if (WorldScreen.IfOpen<WinBag>() is not null && MyHero is { } hero)
            HeroSummary?.SetBattlePower(hero.GetBattlePowerSync());
    }
}
