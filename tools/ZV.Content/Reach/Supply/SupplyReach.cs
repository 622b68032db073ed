/*
 * Finds goods and currencies that cannot be had, currencies that buy nothing, and the ways that
 * Ways finds astray. Rows become deals, the deals yield the set of what can be had, and the faults
 * are read off that set and the list of takers. Each fault travels with the name of its thing, by
 * which ReachRule.Check looks for an excuse.
 */
using ZV.Content.Design;

namespace ZV.Content.Reach;

/// <summary>
/// Every item, companion and currency can be had and is good for something, and ways to it lead there.
/// </summary>
internal sealed class SupplyReach : ReachRule
{
    /// <summary>
    /// Needs only the rows as written, not the compiled design.
    /// </summary>
    public static IEnumerable<(string Name, ContentFault Fault)> Unmet(ILookup<string, SourceRow> rows)
    {
        var deals = new DealReader(rows).Read().ToList();
        var had = Obtainable(deals);
        var takers = deals
            .SelectMany(deal => deal.Takes, (deal, thing) => (thing, deal.Place))
            .ToLookup(use => use.thing, use => use.Place);

        // Storage rows are left out of both currency checks, though DealReader still knows their
        // names as things.
        var currencies = rows["CostTypeInfo"]
            .Where(row => row["MainType"] != "CT_Storage")
            .Select(row => (Name: SupplyRules.CurrencyOf(row), row.Place))
            .ToList();
        var things = SupplyRules.Goods.SelectMany(table => rows[table]).Select(row => (Name: row.Key, row.Place));
        return
        [
            .. from thing in things.Concat(currencies)
            where !had.Contains(thing.Name)
            select Fault(thing, $"nothing gives {thing.Name}{WhoTakes(takers[thing.Name])}"),
            .. from currency in currencies
            where had.Contains(currency.Name) && !takers.Contains(currency.Name)
            where !SupplyRules.TakenByCode.ContainsKey(currency.Name)
            select Fault(currency, $"{currency.Name} buys nothing"),
            .. new Ways(rows, deals).Astray(),
        ];
    }

    protected override IEnumerable<(string, ContentFault)> Unmet(ContentSurvey survey) => Unmet(survey.Rows);

    private static (string, ContentFault) Fault((string Name, SourceLine Place) thing, string message) =>
        (thing.Name, new(thing.Place, message));

    private static string WhoTakes(IEnumerable<SourceLine> places) =>
        places.Select(place => $", but {Path.GetFileName(place.File)}({place.Line}) asks for it").FirstOrDefault()
        ?? "";

    /// <summary>Everything that can be had in the end by someone who starts with nothing.</summary>
    private static HashSet<string> Obtainable(List<Deal> deals)
    {
        // These need no deal to be had. Deals that take nothing join them in the first pass, since
        // All holds for an empty list.
        HashSet<string> had = [.. SupplyRules.GivenByCode.Keys, .. SupplyRules.ShopsWithAWindow];
        int before;
        do
        {
            before = had.Count;
            // The filter runs as the loop advances, so a deal sees what earlier ones in the same
            // pass gave. The set only grows, and it is complete once a pass leaves its size
            // unchanged.
            foreach (var deal in deals.Where(deal => deal.Takes.All(had.Contains)))
                had.UnionWith(deal.Gives);
        } while (had.Count > before);
        return had;
    }
}
