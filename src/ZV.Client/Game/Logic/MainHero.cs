namespace ZV;

/// <summary>
/// The player's hero as game logic changes it. Stats always go to the live table and the battle-power table; without a
/// hero nothing happens.
/// </summary>
public static class MainHero
{
    /// <summary>Where the hero comes from; tests of the rules put one here without a world.</summary>
    internal static Func<HeroRef?> Source { get; set; } = () => Here?.getMainHero();

    public static int Power => (int)(MyHero?._StatForBattlePower?.getStat(STAT_BattlePower) ?? 0);

    /// <summary>The hero as rankings and lists of people show it.</summary>
    public static Shared.HeroDisplayData Display =>
        new()
        {
            HIDX = MyHeroData.HIDX,
            HeroZParamID = MyHeroData.ZParamID,
            HeroLevel = (short)Me.CurrentHeroTotalLevel,
            HeroName = MyHeroData.HeroName,
            SecondClassID = MyHeroData.SecondClassID,
        };

    public static void Change(IEnumerable<ItemStatInfo> lines, bool add)
    {
        // The hero lives through a reconnection with its stats; what is sent again is only recorded.
        if (Here is { AutoReconnEnterZone: true })
            return;

        MyHero?.getStat().Change(lines, add);
        MyHero?._StatForBattlePower?.Change(lines, add);
    }

    public static void Change(Dictionary<_ID_StatInfo, int> stats, bool add) => Change(LinesOf(stats), add);

    public static IEnumerable<ItemStatInfo> LinesOf(Dictionary<_ID_StatInfo, int> stats) =>
        stats.Select(stat => new ItemStatInfo(stat.Key, stat.Value));

    /// <summary>The lines of a row's stat columns, without those that name no stat.</summary>
    public static IEnumerable<ItemStatInfo> LinesOf(params IEnumerable<(int Stat, int Value)> columns) =>
        columns
            .Where(column => column.Stat > 0 && column.Stat != (int)STAT_None)
            .Select(column => new ItemStatInfo(column.Stat, column.Value));

    public static void ChangeSetBonuses(bool add)
    {
        if (MyHero is { } hero)
            ItemHelper.ChangeStatBySetItem(
                hero.getStat(),
                hero._StatForBattlePower,
                Holdings.Bag.refEquipItemList,
                add
            );
    }

    public static void Recalculate()
    {
        MyHero?.getStat().calculate();
        MyHero?._StatForBattlePower?.calculate();
    }

    public static void RecalculatePower() => MyHero?._StatForBattlePower?.CalculateBattlePower();

    /// <summary>Redraws health and battle power.</summary>
    public static void Redraw()
    {
        Logic.RefreshUI.mainHeroHP();
        Logic.RefreshUI.MainHeroBattlePower();
    }

    public static void ShowPowerRise(int before) => ShowPowerRise(before, Power);

    public static void ShowPowerRise(int before, int after) => Logic.Heroes.BattlePowerFX(before, after, null);
}
