namespace ZV;

/// <summary>One derived stat set for each monster kind of the map; every monster starts from a copy.</summary>
public static class UnitStatContainer
{
    private static readonly Dictionary<int, UnitStat> _prototypes = [];

    public static UnitStat? get(int unit_zparam_id) => _prototypes.GetValueOrDefault(unit_zparam_id);

    public static void add(int unit_zparam_id, UnitStat stat) => _prototypes.TryAdd(unit_zparam_id, stat);

    public static void clear() => _prototypes.Clear();

    /// <summary>The kind's stats, built on first use and scaled to the floor inside the infinity tower.</summary>
    public static UnitStat Prepare(Data_Monster monster)
    {
        if (get(monster.ID) is { } known)
            return known;

        var stat = new UnitStat();
        stat.setup(monster.Level, (_ID_BaseStat)monster.BaseStatID, with_calc: true);
        if (InInfinityTower)
            stat.CalculateInfinityStat((MonsterType)monster.Type, Me.SelectInfinityTowerFloor);
        add(monster.ID, stat);
        return stat;
    }
}
