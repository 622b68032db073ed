using Shared;

namespace ZV;

/// <summary>The level that a page's experience amounts to, and how far into it the page is.</summary>
internal sealed record PatternProgress(Data_SpellPatternEXP Row, int Exp, int Span)
{
    private const int DiamondsPerMileage = 20;

    public bool IsMax => Span == 1;

    public static List<Data_SpellPatternEXP> LevelsOf(int page) =>
        [.. Design.GetAllData_SpellPatternEXP().Values.Where(row => row.Page == page)];

    public static PatternProgress? Of(int page, int totalExp)
    {
        var levels = LevelsOf(page);
        if (levels.Count == 0)
            return null;

        var at = Math.Min(levels.Count(row => row.AccEXP <= totalExp), levels.Count - 1);
        var floor = at == 0 ? 0 : levels[at - 1].AccEXP;
        return new(levels[at], totalExp - floor, levels[at].AccEXP - floor);
    }

    /// <summary>What drawing the stones of a page anew costs, the pinned ones apart.</summary>
    public static int SealPrice(Data_SpellPatternPage page, SpellPatternCost kind, int level, int pins)
    {
        var (start, perLevel, perPin, extra) = kind switch
        {
            SpellPatternCost.Dia => (page.Dia, page.Dia_Level, page.Dia_Fixed, page.Dia_Fixed_Add),
            SpellPatternCost.Gold => (page.Gold, page.Gold_Level, page.Gold_Fixed, page.Gold_Fixed_Add),
            SpellPatternCost.Ruby => (page.Ruby, page.Ruby_Level, page.Ruby_Fixed, page.Ruby_Fixed_Add),
            _ => (page.ItemAmount, page.Item_Level, page.Item_Fixed, page.Item_Fixed_Add),
        };
        var manyPins = pins >= Constant(_ID_ShareConstant.SPELLPATTERN_ADD_COST_FIXED_PIN_COUNT);
        return start + perLevel * (level - 1) + perPin * pins + (manyPins ? extra : 0);
    }

    /// <summary>The mileage that a price paid in diamonds earns.</summary>
    public static int MileageFor(CurrencyType currency, int price) =>
        currency == CurrencyType.Dia ? price / DiamondsPerMileage : 0;
}
