/*
 * Turns design rows into deals, each listing what it takes and what it gives. ThingsIn first sorts
 * a row's cells into gifts and prices, and DealsOf then shapes them by table, since some tables
 * mean more than their columns tell. Shops, shelves, reward groups, patterns and exchanges become
 * names of their own, which link one row's deal to another's.
 */
using ZV.Content.Design;

namespace ZV.Content.Reach;

/// <summary>Reads from the rows who gives what for what.</summary>
internal sealed class DealReader(ILookup<string, SourceRow> rows)
{
    /// <summary>
    /// Cells count as things only if they match one of these names, so this must cover both goods
    /// and currencies.
    /// </summary>
    private readonly HashSet<string> _things =
    [
        .. SupplyRules.Goods.SelectMany(table => rows[table]).Select(row => row.Key),
        .. rows["CostTypeInfo"].Select(SupplyRules.CurrencyOf),
    ];

    public IEnumerable<Deal> Read() =>
        rows.SelectMany(table => table.SelectMany(row => DealsOf(table.Key, row)))
            .Where(deal => deal.Takes.Count + deal.Gives.Count > 0);

    private IEnumerable<Deal> DealsOf(string table, SourceRow row)
    {
        var (gifts, prices) = ThingsIn(table, row);
        switch (table)
        {
            case "ShopGoods":
                if (row["MileageAmount"] != "")
                    gifts.Add("CT_Mileage");
                // Goods on sale need their shelf as well as the price; ShopBase rows give the
                // shelf to whoever has the shop. Goods that are not displayed make no deal.
                return row["IsDisplay"] == "true" ? [New([.. prices, Deal.Shelf(row["TabIndex"])], gifts)] : [];
            case "ShopBase":
                // One deal per tab: "1, 2" makes the shop give "shelf 1" and "shelf 2".
                return row["TabIDs"].Split(',').Select(tab => New([row.Key], [Deal.Shelf(tab.Trim())]));
            case "ShopGroup" or "NpcJob":
                return [New([], [.. row.Filled.Select(cell => cell.Value).Where(IsShop)])];
            case "RewardGroupInfo":
                return [New([Deal.RewardGroup(row["Group"])], gifts)];
            case "CostTypeInfo":
                return row["Default"] is "" or "0" ? [] : [New([], [SupplyRules.CurrencyOf(row)])];

            // A companion is summoned with its pieces, and a costume is sewn from its patterns.
            case "RideInfo" when row["RideStar"] == "1":
                return [New([row["EvolutionMaterialItemID"]], [row.Key]), New([row.Key, .. prices], gifts)];
            case "FairyLevelInfo" when (row["GradeInfo"], row["FairyLevel"]) == ("1", "1"):
                // The fairy is taken out of its own price, or the deal would ask for the very
                // thing that it gives and could never be the first way to it.
                return [New([.. prices.Except([row["GroupID"]])], [row["GroupID"]])];
            case "CoustumeEnchantInfo" when row["Level"] == "1":
                return [New(prices, [Pattern(row["GroupID"])])];
            case "CostumeInfo":
                return [New(row["NoItem"] is "" or "0" ? [Pattern(row["EnchantGroupID"])] : [], [row.Key])];
            case "ItemExchangeInfo":
                var trade = $"exchange {row["ExchangeGroup"]}";
                // Any item of the group opens the exchange, and the exchange with gold gives any
                // other: with A and B in group 3, having A gives "exchange 3", which then gives B.
                return [New([row["ItemID"]], [trade]), New([trade, "CT_Gold"], [row["ItemID"]])];

            // Must stay below the cases for RideInfo and CostumeInfo, which are goods too and
            // would be caught here.
            case var _ when SupplyRules.Goods.Contains(table):
                return gifts.Count == 0 ? [] : [New([row.Key, .. prices], gifts)];
            case var _ when SupplyRules.IsDescription(table):
                return [];
            default:
                // Tables out of reach keep their prices, so what they ask for still counts as
                // used, but their gifts are withheld.
                return [New(prices, SupplyRules.IsOutOfReach(table) ? [] : gifts)];
        }

        Deal New(IReadOnlyList<string> takes, IReadOnlyList<string> gives) => new(row.Place, takes, gives);
        static string Pattern(string group) => $"costume pattern {group}";
        bool IsShop(string name) => rows["ShopBase"].Any(shop => shop.Key == name);
    }

    private (List<string> Gifts, List<string> Prices) ThingsIn(string table, SourceRow row)
    {
        var found = (Gifts: new List<string>(), Prices: new List<string>());
        foreach (var (column, value) in row.Filled)
        {
            // In an ordinary table, "120" under "RewardID" becomes "reward group 120", while the
            // same value under "RewardAmount" is a quantity and is ignored unless it names a
            // thing.
            var isGift = SupplyRules.IsGift(table, column);
            if (_things.Contains(value))
                (isGift ? found.Gifts : found.Prices).Add(value);
            else if (isGift && char.IsDigit(value[0]))
                found.Gifts.Add(Deal.RewardGroup(value));
        }
        return found;
    }
}
