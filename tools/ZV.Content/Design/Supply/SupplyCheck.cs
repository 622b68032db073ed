/*
 * Reports goods and currencies that no chain of deals leads to, currencies that can be had but
 * that nothing takes, and whatever WayCheck finds. Run groups the rows by table, has DealReader
 * turn them into deals, and grows the set of obtainable names before it picks out faults. Things
 * are matched by name alone, so a deal and a row meet only where they spell a name alike.
 */
namespace ZV.Content.Design;

/// <summary>Finds what a player can never get, what is good for nothing, and ways that lead astray.</summary>
public static class SupplyCheck
{
    public static IReadOnlyList<ContentFault> Run(DesignSource source)
    {
        var rows = source.Rows.ToLookup(row => row.Table.Name);
        var deals = new DealReader(rows).Read().ToList();
        var had = Obtainable(deals);
        var takers = deals
            .SelectMany(deal => deal.Takes, (deal, thing) => (thing, deal.Place))
            .ToLookup(use => use.thing, use => use.Place);

        var currencies = rows["CostTypeInfo"]
            .Where(row => row["MainType"] != "CT_Storage")
            .Select(row => (Name: SupplyRules.CurrencyOf(row), row.Place))
            .ToList();
        var things = SupplyRules.Goods.SelectMany(table => rows[table]).Select(row => (Name: row.Key, row.Place));
        return
        [
            .. from thing in things.Concat(currencies)
            where !had.Contains(thing.Name) && !SupplyRules.Unobtainable.ContainsKey(thing.Name)
            select new ContentFault(thing.Place, $"nothing gives {thing.Name}{WhoTakes(takers[thing.Name])}"),
            .. from currency in currencies
            where
                !takers.Contains(currency.Name)
                && had.Contains(currency.Name)
                && !SupplyRules.TakenByCode.ContainsKey(currency.Name)
            select new ContentFault(currency.Place, $"{currency.Name} buys nothing"),
            .. new WayCheck(rows, deals).Run(),
        ];
    }

    /// <summary>
    /// Quotes just the first taker, in the order of the deals, and gives empty text if there is
    /// none.
    /// </summary>
    private static string WhoTakes(IEnumerable<SourceLine> places) =>
        places.Select(place => $", but {Path.GetFileName(place.File)}({place.Line}) asks for it").FirstOrDefault()
        ?? "";

    /// <summary>Everything that can be had in the end by someone who starts with nothing.</summary>
    private static HashSet<string> Obtainable(List<Deal> deals)
    {
        HashSet<string> had = [.. SupplyRules.GivenByCode.Keys, .. SupplyRules.ShopsWithAWindow];
        int before;
        do
        {
            // One deal's gifts may complete the price of an earlier one, so passes repeat until
            // one adds nothing. With the deals "B for C" and then "C for nothing", the first pass
            // finds C and the second finds B only if the deal that gives B takes C.
            before = had.Count;
            foreach (var deal in deals.Where(deal => deal.Takes.All(had.Contains)))
                had.UnionWith(deal.Gives);
        } while (had.Count > before);
        return had;
    }
}
