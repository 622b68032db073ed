namespace ZV.Tests;

public sealed class PassiveCardsTests : ControllerTest
{
    [Fact]
    public void CardGradesAreCumulativeAndUnlockSets()
    {
        var attack = Stat(STAT_AttackAdd);
        Logic.PassiveCard.UpdateUI([Card(1, 3, 18, 9, used: true), Card(2, 3, 16, 7), Card(3, 2, 12, 6)]);
        Logic.PassiveCard.CalculateGrade(out var superior, out var higher, out var middle);
        Assert.Equal((1, 2, 2), (superior, higher, middle));
        Assert.Equal(attack + 18 + 8 + 4, Stat(STAT_AttackAdd));

        Logic.PassiveCard.ApplyPassiveCardStat(false);
        Assert.Equal(attack, Stat(STAT_AttackAdd));

        static Shared.PassiveCard Card(int order, int level, int first, int second, bool used = false) =>
            new()
            {
                CardOrder = order,
                Direction = 1,
                Lv = level,
                Stat1 = (int)STAT_AttackAdd,
                Value1 = first,
                Stat2 = (int)STAT_CriticalAdd,
                Value2 = second,
                IsUsed = used,
            };
    }
}
