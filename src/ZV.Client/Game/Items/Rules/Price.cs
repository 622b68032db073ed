namespace ZV;

/// <summary>
/// What something costs. A window shows it, a request is checked by it, and the offline server takes it.
/// </summary>
public sealed record Price(CurrencyType Currency, int Money, params (int ItemID, int Count)[] Materials)
{
    public Price(int gold, params (int ItemID, int Count)[] materials)
        : this(CurrencyType.Gold, gold, materials) { }

    /// <summary>The materials, then the money under its currency's id.</summary>
    public IEnumerable<(int ID, int Amount)> Lines => Materials.Append(((int)Currency, Money));

    public bool HasMoney => Holdings.Of(Currency) >= Money;

    public bool HasMaterials => Holdings.Covers(Materials);

    public bool IsAffordable => HasMoney && HasMaterials;

    /// <summary>What the player hears who cannot pay a price in gold.</summary>
    public string Shortage =>
        (HasMaterials ? T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD : T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL).Text();

    /// <summary>How often the player could pay it.</summary>
    public int TimesAffordable =>
        Materials
            .Select(need => (Held: Holdings.CountOf(need.ItemID), Need: need.Count))
            .Append((Held: Holdings.Of(Currency), Need: Money))
            .Where(line => line.Need > 0)
            .Select(line => line.Held / line.Need)
            .DefaultIfEmpty(int.MaxValue)
            .Min();

    /// <summary>From the columns by which a design row names a currency or an item.</summary>
    public static Price In(int costType, int param, int amount)
    {
        var currency = CurrencyContainer.ConvertToCurrencyType((CostType)costType, param);
        return currency == CurrencyType.Item ? new(0, (param, amount)) : new(currency, amount);
    }

    /// <summary>From a row that has more columns for materials than it needs.</summary>
    public static Price Of(int gold, params IEnumerable<(int ItemID, int Count)> needs) =>
        new(gold, [.. needs.Where(need => need.ItemID != 0)]);

    /// <summary>Prices in one currency as a single one, with each material once.</summary>
    public static Price Sum(params IReadOnlyCollection<Price> prices) =>
        new(
            prices.FirstOrDefault()?.Currency ?? CurrencyType.Gold,
            (int)Math.Min(int.MaxValue, prices.Sum(price => (long)price.Money)),
            [
                .. prices
                    .SelectMany(price => price.Materials)
                    .Where(need => need.ItemID != 0)
                    .GroupBy(need => need.ItemID, need => need.Count, (id, counts) => (id, counts.Sum())),
            ]
        );

    public Price Times(int count) =>
        this with
        {
            Money = (int)Math.Min(int.MaxValue, (long)Money * count),
            Materials = [.. Materials.Select(need => (need.ItemID, need.Count * count))],
        };
}
