/*
 * Answers from the hero list and the design tables, and caches the experience range of one
 * awakening level. CalculateAwakenExp must have run for the current level before AwakenSpan,
 * GetAwakenStartExp or GetAwakenEndExp is read, or they give the previous range, at first zero.
 * RangeOfAwakening and AwakenLevelOf convert between levels and total experience without touching
 * that range.
 */
namespace ZV.Logic;

/// <summary>
/// Questions about all the account's heroes: the level cap, the leading hero and awakening experience.
/// </summary>
public static class Account
{
    /// <summary>
    /// AwakenLevelOf counts a full round as this many levels while RangeOfAwakening counts the
    /// table's rows, so the two agree only when the table has 100 rows.
    /// </summary>
    private const int LevelsPerRound = 100;

    private static int _oldAwakenLevel;
    private static long _startExp;
    private static long _endExp;
    private static long _roundExp;

    /// <summary>The experience that leads through the awakening level last worked out.</summary>
    public static long AwakenSpan => _endExp - _startExp;

    public static void prepare() { }

    /// <summary>
    /// One beyond-level row adds no level: a top of 60 with 11 rows would give 70.
    /// </summary>
    public static int GetHeroMaxLevel() => Heroes.TopOrdinaryLevel + Design.GetAllData_BeyondLevel().Count - 1;

    public static Shared.HeroSimpleData2? GetMainAccountHero() =>
        Me
            .CurrentHeroList.OrderByDescending(hero => hero.Level + hero.BeyondLevel)
            .ThenByDescending(hero => hero.BattlePower)
            .ThenBy(hero => hero.ZParamID)
            .FirstOrDefault();

    /// <summary>Works out the range of that awakening level; the table repeats after its last row.</summary>
    public static void CalculateAwakenExp(int awakenLevel)
    {
        if (awakenLevel < 1 || awakenLevel == _oldAwakenLevel)
            return;

        _oldAwakenLevel = awakenLevel;
        (_startExp, _endExp) = RangeOfAwakening(awakenLevel);
    }

    public static (long Start, long End) RangeOfAwakening(int level)
    {
        var steps = Design.GetAllData_AwakenExp().Values.Select(row => (long)row.Exp).ToList();
        if (steps.Count == 0)
            return default;

        // With rows of 100, 200 and 300, level 5 gives DivRem(4, 3), round 1 and position 1, so
        // the range is 600 + 100 = 700 to 900.
        var (rounds, position) = Math.DivRem(level - 1, steps.Count);
        var start = GetAwakenRoundExp() * rounds + steps.Take(position).Sum();
        return (start, start + steps[position]);
    }

    /// <summary>The awakening level that a total of experience amounts to.</summary>
    public static long AwakenLevelOf(long experience)
    {
        var round = GetAwakenRoundExp();
        if (round <= 0)
            return 0;

        var (rounds, left) = Math.DivRem(experience, round);
        var level = rounds * LevelsPerRound;
        foreach (var row in Design.GetAllData_AwakenExp().Values)
        {
            level++;
            // Reaching a threshold exactly counts as the next level: with rows of 100 and 200, a
            // total of 100 gives level 2.
            if ((left -= row.Exp) < 0)
                break;
        }

        return level;
    }

    public static long GetAwakenStartExp() => _startExp;

    public static long GetAwakenEndExp() => _endExp;

    public static long GetAwakenRoundExp()
    {
        // Zero marks a sum not worked out yet.
        if (_roundExp == 0)
            _roundExp = Design.GetAllData_AwakenExp().Values.Sum(row => (long)row.Exp);
        return _roundExp;
    }

    public static int GetAwakenMaxBonusExp() => Constant(_ID_ShareConstant.BonusExp_Max_Value);

    public static int GetStartExp(int heroZparamID) =>
        HeroEntryOf(heroZparamID) is { } hero ? Heroes.GetHeroExp(hero.Level - 1) : Heroes.NoExp;

    public static int GetEndExp(int heroZparamID) =>
        HeroEntryOf(heroZparamID) is { } hero ? Design.GetData_ExpTable(hero.Level)?.Exp ?? Heroes.NoExp : Heroes.NoExp;
}
