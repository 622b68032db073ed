using Shared;

namespace ZV;

/// <summary>
/// Makes the <see cref="CostSet"/>s that say how much of one currency or item is given, paid or held.
/// </summary>
internal static class CostSets
{
    /// <param name="type">The cost type, as rows have it.</param>
    /// <param name="param">The kind of that currency, or the item's id.</param>
    public static CostSet Of(int type, int param, int amount) =>
        new()
        {
            Type = (byte)type,
            Param = param,
            Amount = amount,
        };

    /// <summary>From a row's numbered columns.</summary>
    public static IEnumerable<CostSet> Of(int[] types, int[] kinds, int[] amounts) =>
        types.Zip(kinds, amounts).Select(lot => Of(lot.First, lot.Second, lot.Third));

    public static CostSet Of(CurrencyType currency, int amount)
    {
        var (type, param) = CurrencyContainer.ConvertToCostType(currency);
        return Of((int)type, param, amount);
    }

    /// <summary>One lot of each kind.</summary>
    public static List<CostSet> Sum(IEnumerable<CostSet> lots) =>
        [
            .. lots.GroupBy(lot => (lot.Type, lot.Param))
                .Select(kind => Of(kind.Key.Type, kind.Key.Param, kind.Sum(lot => lot.Amount))),
        ];
}
