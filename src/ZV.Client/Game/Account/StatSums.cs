/*
 * Builds totals in a dictionary that the caller owns and the Add methods change in place; each
 * path ends in AddStat, so repeated stats add up.
 */
namespace ZV;

/// <summary>Adds up stat values by stat.</summary>
public static class StatSums
{
    public static Dictionary<_ID_StatInfo, int> Of(IEnumerable<(int Stat, int Value)> stats)
    {
        Dictionary<_ID_StatInfo, int> sums = [];
        sums.AddStats(stats);
        return sums;
    }

    /// <summary>Adds the stats of a design row, skipping its empty slots.</summary>
    public static void AddStats(this Dictionary<_ID_StatInfo, int> sums, IEnumerable<(int Stat, int Value)> stats)
    {
        foreach (var (stat, value) in stats)
        {
            if (stat is not (0 or (int)STAT_None))
                sums.AddStat((_ID_StatInfo)stat, value);
        }
    }

    /// <summary>
    /// Merges totals that are already keyed by stat, so no empty slots are filtered here.
    /// </summary>
    public static void AddStats(this Dictionary<_ID_StatInfo, int> sums, Dictionary<_ID_StatInfo, int> stats)
    {
        foreach (var (stat, value) in stats)
            sums.AddStat(stat, value);
    }

    /// <summary>
    /// A stat not seen before starts from 0: adding 5 and then 3 stores 5, then 8.
    /// </summary>
    public static void AddStat(this Dictionary<_ID_StatInfo, int> sums, _ID_StatInfo stat, int value) =>
        sums[stat] = sums.GetValueOrDefault(stat) + value;
}
