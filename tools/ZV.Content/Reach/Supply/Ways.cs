/*
 * Checks that the ways shown to a player agree with the deals: shortcuts, listed sources and the
 * shops named for currencies. Astray joins four separate checks, which share an index from each
 * thing taken to the things given for it. A shelf is itself a thing that is taken, so asking what
 * a tab sells is a lookup under the shelf's name.
 */
using ZV.Content.Design;

namespace ZV.Content.Reach;

/// <summary>Finds goods that no shortcut leads to, and ways to things that are not where they lead.</summary>
internal sealed class Ways(ILookup<string, SourceRow> rows, IReadOnlyList<Deal> deals)
{
    /// <summary>
    /// Pairs every thing taken with every thing given, whatever else the deal asks for: a deal of A
    /// and B for C files C under both A and B.
    /// </summary>
    private readonly ILookup<string, string> _givenFor = deals
        .SelectMany(deal => deal.Takes, (deal, taken) => (taken, deal.Gives))
        .SelectMany(pair => pair.Gives, (pair, given) => (pair.taken, given))
        .ToLookup(pair => pair.taken, pair => pair.given);

    public IEnumerable<(string Name, ContentFault Fault)> Astray() =>
        [.. GoodsWithoutShortcut(), .. Shortcuts(), .. Sources(), .. Currencies()];

    private IEnumerable<(string, ContentFault)> GoodsWithoutShortcut()
    {
        var linked = rows["ItemShortcutInfo"].Select(row => row["TargetItemID"]).ToHashSet();
        // Add is true only for an item not yet in the set, so one on sale in several rows is
        // reported once. It stands last so that hidden rows do not use up an item's turn. The
        // query changes the set as it runs and is meant to be read once.
        return from row in rows["ShopGoods"]
            where row["GoodsType"] == "CT_Item" && row["IsDisplay"] == "true" && linked.Add(row["GoodsParam"])
            select (
                row["GoodsParam"],
                new ContentFault(row.Place, $"{row["GoodsParam"]} is on sale, and no shortcut leads to it")
            );
    }

    /// <summary>Only a shop that is in a group can be opened from afar.</summary>
    private IEnumerable<(string, ContentFault)> Shortcuts()
    {
        // Keeps a shortcut only if its shop is in a group and its tab belongs to that shop.
        var shelves = rows["ShortcutInfo"]
            .Where(way => rows["ShopGroup"].Any(group => group.Filled.Any(cell => cell.Value == way["Param_1"])))
            .Where(way => TabsOf(way["Param_1"]).Contains(way["Param_2"]))
            .ToDictionary(way => way.Key, way => way["Param_2"]);
        return from row in rows["ItemShortcutInfo"]
            where !Sells(shelves.GetValueOrDefault(row["ShortcutID"], ""), row["TargetItemID"])
            select (
                row["TargetItemID"],
                new ContentFault(row.Place, $"{row["ShortcutID"]} does not lead to {row["TargetItemID"]}")
            );
    }

    /// <summary>
    /// The place may be a shop tab or a dungeon, so it is tried as both, and either one giving the
    /// material is enough.
    /// </summary>
    private IEnumerable<(string, ContentFault)> Sources() =>
        from row in rows["ItemGetContents"]
        let place = row["MaterialGetContentID"]
        where place != "" && !Sells(place, row["MaterialID"]) && !Rewards(place, row["MaterialID"])
        select (row["MaterialID"], new ContentFault(row.Place, $"{place} does not give {row["MaterialID"]}"));

    /// <summary>
    /// TabNum counts from one: with the tabs "10, 11", a TabNum of 2 means tab 11. An unknown shop
    /// or a number out of range yields no tab, which is reported, but text that is not a number
    /// throws.
    /// </summary>
    private IEnumerable<(string, ContentFault)> Currencies() =>
        from row in rows["CostTypeInfo"]
        where row["ShopBase"] != ""
        let tab = TabsOf(row["ShopBase"]).ElementAtOrDefault(int.Parse(row["TabNum"]) - 1)
        where !Sells(tab, SupplyRules.CurrencyOf(row))
        select (
            SupplyRules.CurrencyOf(row),
            new ContentFault(row.Place, $"{row["ShopBase"]} does not sell {SupplyRules.CurrencyOf(row)} there")
        );

    private string[] TabsOf(string shop) =>
        rows["ShopBase"].FirstOrDefault(row => row.Key == shop)?["TabIDs"].Split(',', StringSplitOptions.TrimEntries)
        ?? [];

    private bool Sells(string? tab, string thing) => tab is not null && _givenFor[Deal.Shelf(tab)].Contains(thing);

    /// <summary>
    /// Deals do not carry their table, so the dungeon's own are found by the place of its row. What
    /// they give is then followed one step: if the dungeon gives "reward group 7" and that group
    /// gives X, X is a reward.
    /// </summary>
    private bool Rewards(string dungeon, string thing) =>
        deals
            .Where(deal => rows["DungeonClearInfo"].Any(row => row.Key == dungeon && row.Place == deal.Place))
            .SelectMany(deal => deal.Gives)
            .Any(group => _givenFor[group].Contains(thing));
}
