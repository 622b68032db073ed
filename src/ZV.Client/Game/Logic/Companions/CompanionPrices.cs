namespace ZV;

/// <summary>What wings, mounts, fairies and costumes cost to get and to raise.</summary>
public static class CompanionPrices
{
    public static Price ForWing(Data_WingPromotion row) =>
        Price.Of(row.NeedGold, row.NeedItemIDs.Zip(row.NeedItemAmounts));

    /// <summary>
    /// For the step of a mount that the row describes. Summoning the first one takes only the materials.
    /// </summary>
    public static Price ForRide(Data_RideInfo row) =>
        new(row.EvolutionNeedGold, (row.EvolutionMaterialItemID, row.MaterialItemAmount));

    /// <summary>For leaving the essence's level. Empty columns stay, as the window has a place for each.</summary>
    public static Price ForEssence(Data_RideEssence row) =>
        new(row.EnchantNeedGold, [.. row.MaterialItemIDs.Zip(row.MaterialItemAmounts)]);

    /// <summary>For one element, made of lesser ones. Empty columns stay here too.</summary>
    public static Price ForElement(Data_RideElement row) =>
        new(row.NeedGold, [.. row.MaterialElementIDs.Zip(row.MaterialElementAmounts)]);

    /// <summary>
    /// For reaching the row's level; a grade's first level is the evolution, and the very first the fairy itself.
    /// </summary>
    public static Price ForFairy(Data_FairyLevelInfo row) =>
        Price.Of(row.NeedEnchantGoldCost, row.NeedEnchantItemIDs.Zip(row.NeedEnchantItemValues));

    /// <summary>
    /// For the levels of an enchant group after the given one; the first is the making of the costume.
    /// </summary>
    public static Price ForCostume(int group, int level, int count = 1) =>
        Price.Sum([.. CostumeSteps(group).Skip(level).Take(count).Select(ForCostumeStep)]);

    /// <summary>The row at place k leads from level k to level k + 1.</summary>
    public static List<Data_CoustumeEnchantInfo> CostumeSteps(int group) =>
        Me.CostumeContainer.DicEnchantInfo.GetValueOrDefault(group) ?? [];

    /// <summary>The first empty column ends its materials.</summary>
    private static Price ForCostumeStep(Data_CoustumeEnchantInfo row) =>
        new(row.NeedGold, [.. row.NeedItemIDs.TakeWhile(id => id != 0).Zip(row.NeedItemAmounts)]);
}
