namespace ZV;

// The design tables that limit stats, feed them into each other and raise them in certain modes.
public sealed partial class UnitStat
{
    private const int AnyMap = 0;

    private static Dictionary<int, List<CorrectionData>> _correnction_data_list = [];
    private static Dictionary<(int Group, int Mode, int Map), List<CorrectionPerModeData>> _correction_per_mode_data =
    [];
    private static Dictionary<_ID_StatInfo, int> _minimum_stat = [];
    private static Dictionary<_ID_StatInfo, int> _maximum_stat = [];

    public static void initCorrectionData()
    {
        _correnction_data_list = Design
            .GetAllData_StatCorrection()
            .Values.GroupBy(
                row => row.Group,
                row => new CorrectionData(
                    (_ID_StatInfo)row.TargetStatID,
                    (_ID_StatInfo)row.SourceStatID,
                    row.CorrectionValue.Unscaled()
                )
            )
            .ToDictionary(group => group.Key, group => group.ToList());
        _correction_per_mode_data = Design
            .GetAllData_StatCorrectionPerMode()
            .Values.GroupBy(
                row => (row.Group, row.Mode, row.TargetMapID),
                row => new CorrectionPerModeData((_ID_StatInfo)row.StatID, row.MinValue)
            )
            .ToDictionary(group => group.Key, group => group.ToList());

        var stats = Design.GetAllData_StatInfo().Values;
        _minimum_stat = stats
            .Where(row => row.MinValue > 0)
            .ToDictionary(row => (_ID_StatInfo)row.ID, row => row.MinValue);
        _maximum_stat = stats
            .Where(row => row.LimitValue > 0)
            .ToDictionary(row => (_ID_StatInfo)row.ID, row => row.LimitValue);
    }

    /// <summary>
    /// Replaces a hero's minimum values by those of the map, or of the ancient power while it carries that.
    /// </summary>
    public static void ApplyCorrectionPerModeData(HeroRef? hero, MapType mapType, int mapID)
    {
        if (hero.InWorld() is not { } unit)
            return;

        var stat = unit.getStat();
        if (!stat.IsSetup)
        {
            Logger.error("보정 스탯을 셋팅불가 - GetStat() == null");
            return;
        }

        var group = Design.GetData_BaseStat(unit.getHeroData().BaseStatID)?.CorrentionGroup ?? 0;
        var minimums = unit.HasBuff(_ID_Buff.BUFF_RVR_Occupy_AncientPower)
            ? AncientPowerMinimums(group)
            : ModeMinimums(group, mapType, mapID);
        stat.ClearCorrection();
        foreach (var minimum in minimums.Where(minimum => minimum.StatID != STAT_None))
            stat.Correction(minimum.StatID, minimum.MinValue);
    }

    private static IEnumerable<CorrectionPerModeData> AncientPowerMinimums(int group) =>
        Design
            .GetAllData_StatCorrectionByAncientPower()
            .Values.Where(row => row.Group == group)
            .Select(row => new CorrectionPerModeData((_ID_StatInfo)row.StatID, row.MinValue));

    private static List<CorrectionPerModeData> ModeMinimums(int group, MapType mapType, int mapID)
    {
        var mode =
            mapType == MapType.Field ? Design.GetData_Map(mapID)?.Type ?? 0 : (int)DesignMapType.MT_SingleDungeon;
        return _correction_per_mode_data.GetValueOrDefault((group, mode, mapID))
            ?? _correction_per_mode_data.GetValueOrDefault((group, mode, AnyMap))
            ?? [];
    }

    private static long Limit(_ID_StatInfo stat, long value)
    {
        if (_maximum_stat.TryGetValue(stat, out var maximum) && value > maximum)
            return maximum;

        return _minimum_stat.TryGetValue(stat, out var minimum) ? Math.Max(value, minimum) : value;
    }

    /// <summary>Each point of the source stat adds <paramref name="CorrectionValue"/> to the target.</summary>
    public sealed record CorrectionData(_ID_StatInfo TargetStatID, _ID_StatInfo SourceStatID, float CorrectionValue);

    /// <summary>The least that a stat reads in some mode.</summary>
    public sealed record CorrectionPerModeData(_ID_StatInfo StatID, int MinValue);
}
