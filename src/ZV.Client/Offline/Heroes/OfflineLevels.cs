using Shared;

namespace ZV.Network;

/// <summary>Experience in offline play, and what each level pays.</summary>
internal static class OfflineLevels
{
    /// <summary>At the top level, experience leads beyond it.</summary>
    public static bool IsAtTop => MyHeroData.Level >= Logic.Heroes.TopOrdinaryLevel;

    public static void Gain(int exp)
    {
        if (!Account.Exists || exp <= 0 || MyHero is not { } hero)
            return;

        if (IsAtTop)
        {
            MoveBeyond(exp);
            return;
        }

        var total = MyHeroData.Exp + exp;
        Logic.PowerSaveMode.UpdateExpAndLevel(Foresee(exp).Reached);
        Logic.Heroes.rewardMonsterKill(total);
        var before = hero.getLevel();
        while (hero.getLevel() < Logic.Heroes.TopOrdinaryLevel && total >= hero.getEndExp())
            Rise(hero, hero.getLevel() + 1, total);
        if (hero.getLevel() != before)
            HeroJournal.Current.OpenNext();
    }

    /// <summary>
    /// A blow between the hero and a monster far above it: the monster's lands harder, the hero's hardly at all.
    /// </summary>
    public static int DamageFelt(int blow, Unit attacker, Unit target)
    {
        const int Near = 10;
        const float PerLevel = 0.2f;
        var gap = (attacker, target) switch
        {
            (Monster, Hero) => attacker.getLevel() - target.getLevel(),
            (Hero, Monster) => target.getLevel() - attacker.getLevel(),
            _ => 0,
        };
        var weight = 1 + PerLevel * Math.Max(0, gap - Near);
        return (int)Math.Ceiling(attacker is Monster ? blow * weight : blow / weight);
    }

    /// <summary>What a foe's experience is worth to the hero: less, the farther apart their levels are.</summary>
    public static int ExpFromFoe(int exp, int level)
    {
        const int Farthest = 10;
        var apart = Math.Clamp(MyHeroData.Level - level, -Farthest, Farthest);
        var row = Design.GetAllData_Exp_Correction().Values.FirstOrDefault(row => row.LvDifference == apart);
        return exp - (int)(exp * (row?.ExpPenalty ?? 0) * Constants.DIVIDE_VALUE);
    }

    /// <summary>An amount of experience or gold, with what the hero's own bonus adds to it.</summary>
    public static int Boosted(int amount, _ID_StatInfo bonus) =>
        amount + (int)(amount * (MyHero?.getStat().getStat(bonus) ?? 0) * Constants.DIVIDE_VALUE);

    /// <summary>Adds to a hero at the top level what leads beyond it, or takes it away.</summary>
    public static void MoveBeyond(int exp) => Tell(Foresee(exp).Reached);

    /// <summary>Adds to the account's awakening alone.</summary>
    public static void Awaken(int exp) => Tell(Foresee(0, awakening: exp).Reached);

    /// <summary>
    /// Each awakening level fills the pool and leaves a reward, which is a greater one at each fifth.
    /// </summary>
    public static void PayAwakening(ExpLevelData reached)
    {
        const int LevelsToGreaterReward = 5;
        if (Me.AwakenData is not { } hall)
            return;

        // A dungeon's end holds the level itself back.
        var paid = (int)Logic.Account.AwakenLevelOf(hall.AwakenExp);
        if (reached.AwakenLevel <= paid)
            return;

        var steps = Design.GetAllData_AwakenExp().Values.ToList();
        var levels = Enumerable.Range(paid + 1, reached.AwakenLevel - paid).ToList();
        var greater = levels.Count(level => level % LevelsToGreaterReward == 0);
        var pool = hall.BonusExp + levels.Sum(level => steps[(level - 2) % steps.Count].BonusExp);
        Interface
            .receiver<GameReceiver>()
            .SendAwakenInfo(
                reached.AwakenLevel,
                reached.AwakenExp,
                hall.AwakenRewardLowAmount + levels.Count - greater,
                hall.AwakenRewardHightAmount + greater,
                Math.Min(pool, Logic.Account.GetAwakenMaxBonusExp())
            );
    }

    /// <summary>
    /// What the hero's death costs: on a field, and beyond the top level, experience, though never the level itself.
    /// </summary>
    public static DecreasedBeyondExpType Fall(Unit killer)
    {
        var hero = MyHeroData;
        var floor = hero.BeyondLevel == 0 ? 0 : Logic.Heroes.GetHeroBeyondExp(hero.BeyondLevel - 1);
        if (
            ModeType != GameMode.Type.Field
            || !IsAtTop
            || Design.GetData_BeyondLevel(hero.BeyondLevel) is not { DropBeyondExp: > 0 } row
            || hero.BeyondExp - floor < row.DropBeyondExp
        )
            return DecreasedBeyondExpType.None;

        HeroJournal.Current.RestoreExp.Add(hero.BeyondLevel, killer);
        MoveBeyond(-row.DropBeyondExp);
        return DecreasedBeyondExpType.Exp;
    }

    /// <summary>
    /// Where a gain leads, and what the levels on the way pay, for results that apply both themselves.
    /// </summary>
    /// <param name="awakening">
    /// What awakens the account besides. A hero at the top level does so with all that it gains.
    /// </param>
    public static (ExpLevelData Reached, List<CostData> Points) Foresee(int exp, int awakening = 0)
    {
        var hero = MyHeroData;
        ExpLevelData reached = new()
        {
            ObjectIdx = Me.CurrentUnitIdx,
            HeroLevel = hero.Level,
            HeroExp = hero.Exp + (IsAtTop ? 0 : exp),
            BeyondLevel = hero.BeyondLevel,
            BeyondExp = hero.BeyondExp + (IsAtTop ? exp : 0),
            AwakenLevel = Me.AwakenData?.AwakenLevel ?? 0,
            AwakenExp = (Me.AwakenData?.AwakenExp ?? 0) + awakening + (IsAtTop ? Math.Max(0, exp) : 0),
        };
        while (
            reached.AwakenLevel < SharedConstants.MAX_AWAKEN_LEVEL
            && Logic.Account.RangeOfAwakening(reached.AwakenLevel).End is > 0 and var end
            && reached.AwakenExp >= end
        )
            reached.AwakenLevel++;
        while (
            reached.HeroLevel < Logic.Heroes.TopOrdinaryLevel
            && Design.GetData_ExpTable(reached.HeroLevel)?.Exp <= reached.HeroExp
        )
            reached.HeroLevel++;
        while (
            Design.GetData_BeyondLevel(reached.BeyondLevel + 1) is not null
            && reached.BeyondExp >= Logic.Heroes.GetHeroBeyondExp(reached.BeyondLevel)
        )
            reached.BeyondLevel++;
        return (reached, reached.HeroLevel == hero.Level ? [] : PointsFor(hero.Level + 1, reached.HeroLevel));
    }

    private static void Tell(ExpLevelData reached)
    {
        PayAwakening(reached);
        Interface.receiver<GameReceiver>().Send_UpdateExpAndLevel(reached);
    }

    private static void Rise(Hero hero, int level, int total)
    {
        Logic.Heroes.heroLevelup(hero.UnitIdx, level, true);
        Logic.Heroes.receivedHeroLevelupReward(level, total, PointsFor(level, level), []);
    }

    /// <summary>The totals after what these levels pay.</summary>
    private static List<CostData> PointsFor(int first, int last)
    {
        List<Data_HeroLevelPerReward> paid =
        [
            .. Enumerable
                .Range(first, last - first + 1)
                .Select(Design.GetData_HeroLevelPerReward)
                .OfType<Data_HeroLevelPerReward>(),
        ];
        var (skill, passive) = (paid.Sum(row => row.SkillPointAmount), paid.Sum(row => row.PassiveSkillPointAmount));
        return
        [
            GameSender_Internal.Changed(CurrencyType.FirstSkillPoint, skill),
            GameSender_Internal.Changed(CurrencyType.SecondSkillPoint, skill),
            GameSender_Internal.Changed(CurrencyType.PassiveSkillPoint, passive),
        ];
    }
}
