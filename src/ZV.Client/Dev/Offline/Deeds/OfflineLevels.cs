/*
 * Adds offline experience and lifts the hero level by level while the total reaches the end of his
 * current level. Gain reports the new total first, then runs Rise once per level, and moves the
 * journal on a single time if the level changed.
 */
using Shared;

namespace ZV.Network;

/// <summary>Experience in offline play, and what each level pays.</summary>
internal static class OfflineLevels
{
    public static void Gain(int exp)
    {
        if (!Account.Exists || exp <= 0 || MyHero is not { } hero)
            return;

        var total = MyHeroData.Exp + exp;
        Logic.Heroes.rewardMonsterKill(total);
        var before = hero.getLevel();
        // Level and end are read again on each pass, so the loop relies on Rise having moved the
        // hero on.
        while (hero.getLevel() < Logic.Heroes.TopOrdinaryLevel && total >= hero.getEndExp())
            Rise(hero, hero.getLevel() + 1, total);
        if (hero.getLevel() != before)
            HeroJournal.Current.MoveOn();
    }

    private static void Rise(Hero hero, int level, int total)
    {
        // A level without a reward row adds 0, which restates the present balances.
        var reward = Design.GetData_HeroLevelPerReward(level);
        Logic.Heroes.heroLevelup(hero.UnitIdx, level, true);
        // The amounts are new balances: 3 points held and 2 earned are sent as 5.
        Logic.Heroes.receivedHeroLevelupReward(
            level,
            total,
            [
                More(CurrencyType.FirstSkillPoint, reward?.SkillPointAmount ?? 0),
                More(CurrencyType.SecondSkillPoint, reward?.SkillPointAmount ?? 0),
                More(CurrencyType.PassiveSkillPoint, reward?.PassiveSkillPointAmount ?? 0),
            ],
            []
        );
    }

    /// <summary>A currency's number holds its cost type above the low byte, and its parameter in it.</summary>
    private static CostData More(CurrencyType currency, int amount) =>
        new()
        {
            CostSet = new()
            {
                Type = (byte)((int)currency >> 8),
                Param = (byte)currency,
                Amount = Me.CurrencyContainer.GetCurrency(currency) + amount,
            },
        };
}
