using Shared;

namespace ZV;

/// <summary>What passive cards cost.</summary>
internal static class CardPrices
{
    public static Price ForActivation(Data_PassiveCardInfo face) =>
        new(face.ActiveCostGold, (face.ActiveCostItem, face.ActiveCostItemValue));

    public static Price ForEnchant(int level, int count) =>
        Price.Sum([
            .. StepsFrom(level, count)
                .Select(row => new Price(row.EnchantCostGold, (row.EnchantCostItem, row.EnchantCostItemValue))),
        ]);

    /// <summary>Null for a level that cannot be reset.</summary>
    public static Price? ForReset(int level, PassiveCardResetType payment) =>
        StepsFrom(level, 1).FirstOrDefault() is not { } row
            ? null
            : payment switch
            {
                PassiveCardResetType.Dia => new(CurrencyType.Dia, row.ResetDia),
                PassiveCardResetType.Ruby => new(CurrencyType.Ruby, row.ResetRuby),
                PassiveCardResetType.Gold => new(row.ResetGold),
                _ => new(0, ((int)_ID_Item.Material_PassiveMagicCard, row.ResetMagicCard)),
            };

    private static IEnumerable<Data_PassiveCardCost> StepsFrom(int level, int count) =>
        Design
            .GetAllData_PassiveCardCost()
            .Values.Where(row => row.PassiveCardLv >= level && row.PassiveCardLv < level + count);
}
