namespace ZV;

/// <summary>One essence slot of a mount, and the materials for its next level.</summary>
public sealed class RideEssenceInfo(RideInfo rideInfo, Data_RideEssence data_RideEssence)
{
    public Data_RideEssence DataRideEssence { get; private set; } = data_RideEssence;

    /// <summary>Always four; those of empty columns are invalid.</summary>
    public List<RideElementInfo> MaterialRideElementInfos { get; private set; } =
        _CreateMaterailRideElementInfo(data_RideEssence);

    public bool IsMaxEnchantLevel => DataRideEssence.PromotionEssenceID == 0;

    public bool IsActiveBadge =>
        Me.CurrentHeroTotalLevel >= Config.RideBadgeLevel
        && CanPay(CompanionPrices.ForEssence(DataRideEssence).Money, material => material.RequireCount);

    /// <summary>An essence that belongs to no mount, for previews.</summary>
    public static RideEssenceInfo Unbound(int essenceID) => new(new(), Design.GetAllData_RideEssence()[essenceID]);

    public void Update(Data_RideEssence essence)
    {
        DataRideEssence = essence;
        MaterialRideElementInfos = _CreateMaterailRideElementInfo(essence);
    }

    public bool IsEnoughGold(int requireGold) => Holdings.Gold >= requireGold;

    /// <summary>
    /// Whether the player can pay a price summed over several levels; the counts are keyed by element id.
    /// </summary>
    public bool IsAbleEnchant(int requireGold, Dictionary<int, int> requireMaterialCounts) =>
        CanPay(requireGold, material => requireMaterialCounts.GetValueOrDefault(material.DataRideElement!.ElementID));

    public Dictionary<_ID_StatInfo, int> CalcEquipStat() => StatSums.Of(StatsOf(DataRideEssence));

    internal static IEnumerable<(int Stat, int Value)> StatsOf(Data_RideEssence row) =>
        row.BasicStats.Zip(row.BasicStatValues);

    private static List<RideElementInfo> _CreateMaterailRideElementInfo(Data_RideEssence row) =>
        [.. CompanionPrices.ForEssence(row).Materials.Select(need => RideElementInfo.Of(need.ItemID, need.Count))];

    private bool CanPay(int gold, Func<RideElementInfo, int> countOf) =>
        rideInfo.IsSummoned
        && !IsMaxEnchantLevel
        && IsEnoughGold(gold)
        && MaterialRideElementInfos.TrueForAll(material =>
            material.IsInvalid || material.IsEnoughCount(countOf(material))
        );
}
