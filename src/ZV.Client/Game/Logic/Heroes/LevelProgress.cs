namespace ZV.Logic;

/// <summary>How far a hero is into a level, and how long that level is.</summary>
public readonly struct LevelProgress(long gained, long span)
{
    /// <summary>From 0 to 1, unless the experience is that of another level.</summary>
    public double Share => span > 0 ? (double)gained / span : 0;

    /// <summary>
    /// Ordinary levels take one experience, those beyond them another, and the highest shows the account's awakening.
    /// </summary>
    public static LevelProgress At(int level, int exp, long beyondExp, long awakenExp)
    {
        if (level >= Account.GetHeroMaxLevel())
            return OfAwakening(awakenExp);
        if (level < Heroes.TopOrdinaryLevel)
        {
            Heroes.GetStartAndEndExp(level, out var start, out var end);
            return new(exp - start, end - start);
        }
        Heroes.GetBeyondStartAndEndExp(level, out var beyondStart, out var beyondEnd);
        return new(beyondExp - beyondStart, beyondEnd - beyondStart);
    }

    public static LevelProgress OfAwakening(long exp) => new(exp - Account.GetAwakenStartExp(), Account.AwakenSpan);

    public void Deconstruct(out int progress, out int bound) => (progress, bound) = ((int)gained, (int)span);
}
