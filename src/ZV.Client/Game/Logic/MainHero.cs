namespace ZV;

/// <summary>The player's hero as game logic changes it. Stats always go to the live table and the battle-power table; without a hero nothing happens.</summary>
public static class MainHero
{
    /// <summary>Where the hero comes from; tests of the rules put one here without a world.</summary>
    internal static Func<HeroRef?> Source = () => World.Instance?.getMainHero();

    /// <summary>Null unless the hero is alive.</summary>
    public static HeroRef? Reference => Source() is var hero && Ref.check(hero) ? hero : null;
    public static Hero? Unit => Reference?.get();
    public static int Power => (int)(Unit?._StatForBattlePower?.getStat(STAT_BattlePower) ?? 0);

    public static bool Is(HeroRef? hero) => Ref.check(hero) && hero.get() == Unit;

    public static void Change(IEnumerable<ItemStatInfo> lines, bool add)
    {
        Unit?.getStat().Change(lines, add);
        Unit?._StatForBattlePower?.Change(lines, add);
    }

    public static void Change(Dictionary<_ID_StatInfo, int> stats, bool add) => Change(LinesOf(stats), add);

    public static IEnumerable<ItemStatInfo> LinesOf(Dictionary<_ID_StatInfo, int> stats) =>
        stats.Select(stat => new ItemStatInfo(stat.Key, stat.Value));

    public static void ChangeSetBonuses(bool add)
    {
        if (Unit is { } hero)
            ItemHelper.ChangeStatBySetItem(
                hero.getStat(),
                hero._StatForBattlePower,
                Holdings.Bag.refEquipItemList,
                add
            );
    }

    public static void Recalculate()
    {
        Unit?.getStat().calculate();
        Unit?._StatForBattlePower?.calculate();
    }

    /// <summary>Redraws health and battle power.</summary>
    public static void Redraw()
    {
        Logic.RefreshUI.mainHeroHP();
        Logic.RefreshUI.MainHeroBattlePower();
    }

    public static void ShowPowerRise(int before) => ShowPowerRise(before, Power);

    public static void ShowPowerRise(int before, int after)
    {
        if (before < after)
            Logic.Heroes.BattlePowerFX(before, after, null);
    }
}
