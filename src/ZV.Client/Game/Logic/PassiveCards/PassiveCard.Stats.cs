using Card = Shared.PassiveCard;

namespace ZV.Logic;

// Cards of the set level are appraised; the number reaching each grade unlocks that grade's sets.
public static partial class PassiveCard
{
    private const int Superior = 1;
    private const int Higher = 2;
    private const int Middle = 3;

    /// <summary>What the cards in use give, and the sets.</summary>
    internal static IEnumerable<ItemStatInfo> Stats
    {
        get
        {
            CalculateGrade(out var superior, out var higher, out var middle);
            return LinesOf(superior, higher, middle);
        }
    }

    public static int GetMaxPassiveCardLevel() => Design.GetAllData_PassiveCardCost().Count;

    /// <summary>
    /// Where the two values stand between the least (0) and the most (1) that the levels so far could give.
    /// </summary>
    public static float GetValuation(int level, int enchantGroup, int statValue_1, int statValue_2)
    {
        var steps = CardRows.Steps(enchantGroup).Where(row => row.CardLevel <= level).ToList();
        var least = steps.Sum(row => row.CardStatValue01_Min + row.CardStatValue02_Min);
        var most = steps.Sum(row => row.CardStatValue01_Max + row.CardStatValue02_Max);
        return most == least ? 0 : (float)(statValue_1 + statValue_2 - least) / (most - least);
    }

    /// <summary>Every face counts, in use or not, and in each grade that it reaches.</summary>
    public static void CalculateGrade(out int superior_count, out int higher_count, out int middle_count)
    {
        (superior_count, higher_count, middle_count) = (Count(Superior), Count(Higher), Count(Middle));

        static int Count(int grade) =>
            Me.PassiveCardList.Count(card => card.Lv >= SharedConstants.PASSIVE_CARD_SET_LEVEL && Reaches(card, grade));
    }

    public static void ApplyPassiveCardStat(bool increase)
    {
        MainHero.Change(Stats, increase);
        MainHero.Recalculate();
    }

    /// <summary>The battle power that the hero would lose without its cards, as text.</summary>
    public static string GetPassiveCardBattlePower(int superior_count, int higher_count, int middle_count)
    {
        if (MyHero?.GetStatForBattlePower()?.clone() is not { } without)
            return "";

        without.Change(LinesOf(superior_count, higher_count, middle_count), add: false);
        without.calculate();
        BattlePower.CalculateBattlePower(without, MySkills, MyHeroData.EquippedItemList);
        return STAT_BattlePower.Texts(MainHero.Power - without.getStat(STAT_BattlePower)).Value;
    }

    /// <summary>Boasts in the chat about a card that has just reached the set level as a superior one.</summary>
    public static void CheckProudPassiveCard(int cardOrder, int cardDirection)
    {
        var card = Me.PassiveCardList.Find(card => card.CardOrder == cardOrder && card.Direction == cardDirection);
        if (card?.Lv == SharedConstants.PASSIVE_CARD_SET_LEVEL && Reaches(card, Superior))
            ChatManager.Instance?.ChatMessageProudPassiveCard(
                RowOf(card)!.Index,
                ValuationOf(card)!.Value,
                card.Value1,
                card.Value2
            );
    }

    private static Data_PassiveCardInfo? RowOf(Card card) => CardRows.Face(card.CardOrder, card.Direction);

    private static float? ValuationOf(Card card) =>
        RowOf(card) is { } row ? GetValuation(card.Lv, row.EnchantGroup, card.Value1, card.Value2) : null;

    private static bool Reaches(Card card, int grade) =>
        Design.GetData_PassiveCardAppraisal(grade) is { } appraisal
        && ValuationOf(card) >= appraisal.AppraisalPercentMin.Unscaled();

    private static IEnumerable<ItemStatInfo> LinesOf(int superior, int higher, int middle)
    {
        var faces = Me
            .PassiveCardList.Where(card => card.IsUsed)
            .SelectMany(card => MainHero.LinesOf((card.Stat1, card.Value1), (card.Stat2, card.Value2)));
        var sets = Design
            .GetAllData_PassiveCardSet()
            .Values.Where(set =>
                set.RetentionNum
                <= set.CardGradeGroup switch
                {
                    Superior => superior,
                    Higher => higher,
                    Middle => middle,
                    _ => int.MinValue,
                }
            )
            .SelectMany(set => MainHero.LinesOf(set.SetStats.Zip(set.SetStat_Values)));
        return faces.Concat(sets);
    }
}
