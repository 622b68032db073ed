/*
 * Adds up the gold and materials for raising a costume from its present level, and tells whether
 * the player holds enough. Of picks the steps, sums their gold and merges their materials by item,
 * so that HasMaterials tests the whole need for each item.
 */
namespace ZV.UI;

/// <summary>The price of raising a costume by some levels.</summary>
internal sealed record CostumeCosts(long Gold, List<(int ItemID, int Count)> Materials)
{
    public bool HasGold => Holdings.Gold >= Gold;

    public bool HasMaterials => Holdings.Covers(Materials);

    /// <summary>The row at place k leads from level k to level k + 1.</summary>
    public static List<Data_CoustumeEnchantInfo> StepsOf(CostumeCardItemData card) =>
        Me.CostumeContainer.DicEnchantInfo.GetValueOrDefault(card.zparamData.EnchantGroupID) ?? [];

    public static CostumeCosts Of(CostumeCardItemData card, int levels)
    {
        // At level 3 with 2 levels asked, rows 3 and 4 are taken. A costume not owned starts at 0,
        // and rows past the end are left out.
        var steps = StepsOf(card).Skip(card.costumeData?.EnchantLevel ?? 0).Take(levels).ToList();
        var materials = steps
            .SelectMany(MaterialsOf)
            .GroupBy(need => need.ItemID, (id, needs) => (id, needs.Sum(need => need.Count)));
        return new(steps.Sum(step => (long)step.NeedGold), [.. materials]);
    }

    private static IEnumerable<(int ItemID, int Count)> MaterialsOf(Data_CoustumeEnchantInfo step) =>
        new[]
        {
            (step.NeedItemID_1, step.NeedItemAmount_1),
            (step.NeedItemID_2, step.NeedItemAmount_2),
            (step.NeedItemID_3, step.NeedItemAmount_3),
        }.TakeWhile(need => need.Item1 != 0);
}
