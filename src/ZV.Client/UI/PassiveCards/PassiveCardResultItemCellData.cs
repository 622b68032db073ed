namespace ZV.UI;

/// <summary>One enchant of a card: the level that it reached, and what the two stats gained.</summary>
public sealed class PassiveCardResultItemCellData : IReuseCellData
{
    public int Level { get; init; }
    public int EnchantIncrease_1 { get; init; }
    public int EnchantIncrease_2 { get; init; }
    public int PassiveEnchantGroup { get; init; }
}
