namespace ZV;

/// <summary>The level that a page's experience amounts to, and how far into it the page is.</summary>
internal sealed record PatternProgress(Data_SpellPatternEXP Row, int Exp, int Span)
{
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
}
