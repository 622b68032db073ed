/*
 * Turns the design rows of one mount line into the prices, badges and stat sums for the step in
 * hand. Init must come first: it stores the rows, makes the slots and lists the stats on offer.
 * Update then takes the server's record and moves the step. Whether rideData is set decides
 * ownership, and with it which row is priced. Each slot keeps a reference to its RideInfo and asks
 * it for IsSummoned, so a preview needs slots of its own.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>One mount line: its evolution steps, the step the player owns, and its three essence slots.</summary>
public sealed class RideInfo
{
    /// <summary>Null until the mount has been summoned.</summary>
    public RideData? rideData;
    /// <summary>
    /// Index into EvolutionDataRideInfos. Update stores it unchecked, so the caller must pass one
    /// that fits the rows given to Init.
    /// </summary>
    public int currentDataRideInfoIdx;
    public List<RideEssenceInfo> rideEssenceInfos = [];
    public List<RideStatOpenInfo> possessionStatOpenInfos = [];
    /// <summary>
    /// Keyed by slot index from 0, in the order of StartEssenceIDs.
    /// </summary>
    public Dictionary<int, List<RideStatOpenInfo>> equipStatOpenInfos = [];

    public List<Data_RideInfo> EvolutionDataRideInfos { get; private set; } = [];
    public Data_RideInfo CurrentDataRideInfo => EvolutionDataRideInfos[currentDataRideInfoIdx];
    public RideInfo? NextEvolutionRideInfo => NextStep > currentDataRideInfoIdx ? CreatRideInfo(NextStep) : null;
    public RideInfo? PrevEvolutionRideInfo =>
        currentDataRideInfoIdx > 0 ? CreatRideInfo(currentDataRideInfoIdx - 1) : null;

    public bool IsSummoned => rideData is not null;
    public bool IsTestRide => false;
    public bool IsDisplay => rideData?.Idx == Me.RideContainer.DisplayRideIdx;
    public bool IsMaxEvolution => CurrentDataRideInfo.EvolutionRideID == 0;

    public int NeedEvolutionGold => Price.Money;
    /// <summary>
    /// Only the first material is read here and for the count, so a step's price must have at least
    /// one.
    /// </summary>
    public int EvolutionMaterialItemID => Price.Materials[0].ItemID;
    public int NeedEvolutionSoulStoneCount => Price.Materials[0].Count;
    public bool IsEnoughEvolutionGold => Price.HasMoney;
    public bool IsEnoughSoulStone => Price.HasMaterials;
    /// <summary>
    /// Summoning looks at the materials alone; gold counts only for evolution.
    /// </summary>
    public bool IsAbleSummon => !IsSummoned && IsEnoughSoulStone;
    public bool IsAllEssenceEnchantComplete => rideEssenceInfos.TrueForAll(slot => slot.IsMaxEnchantLevel);
    public bool IsAbleEvolution =>
        IsSummoned && !IsMaxEvolution && IsEnoughEvolutionGold && IsEnoughSoulStone && IsAllEssenceEnchantComplete;

    public bool IsActiveBadge => IsAbleSummon || IsAbleEvolution || rideEssenceInfos.Exists(slot => slot.IsActiveBadge);
    public bool IsNewBadge => rideData is not null && BadgeManager.Contain(BadgeType.Ride, rideData.ZParamID);

    /// <summary>
    /// Stops at the last step: of 3 steps, index 0 gives 1 and index 2 gives 2 again, which
    /// NextEvolutionRideInfo takes to mean that no step follows.
    /// </summary>
    private int NextStep => Math.Min(currentDataRideInfoIdx + 1, EvolutionDataRideInfos.Count - 1);

    // A step's row holds the price of reaching it; the first step's is the price of summoning.
    private Price Price =>
        CompanionPrices.ForRide(EvolutionDataRideInfos[IsSummoned ? NextStep : currentDataRideInfoIdx]);

    public void Init(List<Data_RideInfo> data_RideInfos)
    {
        EvolutionDataRideInfos = data_RideInfos;
        currentDataRideInfoIdx = 0;
        // Needs the rows and the index set above, and must precede the loop below, which runs over
        // the slots it makes.
        FillSlots();

        possessionStatOpenInfos = FirstOfEachStat(
            data_RideInfos.SelectMany(row => Offers(PossessionStatsOf(row), row.RideStar))
        );
        for (var slot = 0; slot < rideEssenceInfos.Count; slot++)
        {
            // Joins the chains of this slot from each step, in row order, so that a stat is
            // credited to the earliest essence that has it.
            var essences = data_RideInfos.SelectMany(row => EssenceChainFrom(row.StartEssenceIDs[slot]));
            equipStatOpenInfos[slot] = FirstOfEachStat(
                essences.SelectMany(row => Offers(RideEssenceInfo.StatsOf(row), row.EssenceStar))
            );
        }
    }

    public void Update(int dataRideInfoIdx, RideData rideData)
    {
        this.rideData = rideData;
        currentDataRideInfoIdx = dataRideInfoIdx;
        // Zip ends with the shorter list, and an id without a row leaves its slot as it was.
        foreach (var (slot, essenceID) in rideEssenceInfos.Zip(rideData.RideEssenceZParamIDs))
        {
            if (Design.GetData_RideEssence(essenceID) is { } essence)
                slot.Update(essence);
        }
    }

    /// <summary>A preview of the line at that step: it counts as owned, with fresh essences.</summary>
    public RideInfo CreatRideInfo(int evolutionDataRideInfoIdx)
    {
        var row = EvolutionDataRideInfos[evolutionDataRideInfoIdx];
        // The rows and the stat lists are shared with this object, not copied; only the record and
        // the slots are new.
        var preview = new RideInfo
        {
            rideData = new()
            {
                Idx = rideData?.Idx ?? 0,
                ZParamID = row.ID,
                IsEquipped = rideData?.IsEquipped == true,
                IsLoad = rideData?.IsLoad == true,
                RideEssenceZParamIDs = [.. row.StartEssenceIDs],
            },
            currentDataRideInfoIdx = evolutionDataRideInfoIdx,
            EvolutionDataRideInfos = EvolutionDataRideInfos,
            possessionStatOpenInfos = possessionStatOpenInfos,
            equipStatOpenInfos = equipStatOpenInfos,
        };
        // Has to wait for the initializer, because it reads the start essences of the chosen step
        // and ties the slots to the preview.
        preview.FillSlots();
        return preview;
    }

    public Dictionary<_ID_StatInfo, int> CalcPossessionStat(bool isCheckSummon) =>
        isCheckSummon && !IsSummoned ? [] : StatSums.Of(PossessionStatsOf(CurrentDataRideInfo));

    public Dictionary<_ID_StatInfo, int> CalcEquipStat()
    {
        Dictionary<_ID_StatInfo, int> sums = [];
        if (IsSummoned)
            rideEssenceInfos.ForEach(slot => sums.AddStats(slot.CalcEquipStat()));
        return sums;
    }

    internal static IEnumerable<(int Stat, int Value)> PossessionStatsOf(Data_RideInfo row) =>
        row.PossessionStats.Zip(row.PossessionStatValues);

    /// <summary>
    /// Yields the starting row and then each promotion, until an id has no row. It has no guard
    /// against a loop, so promotions must not lead back to an earlier essence.
    /// </summary>
    internal static IEnumerable<Data_RideEssence> EssenceChainFrom(int essenceID)
    {
        while (Design.GetData_RideEssence(essenceID) is { } row)
        {
            yield return row;
            essenceID = row.PromotionEssenceID;
        }
    }

    /// <summary>
    /// Pairs each stat column with its value; a stat of 0 marks an unused column.
    /// </summary>
    private static IEnumerable<RideStatOpenInfo> Offers(IEnumerable<(int Stat, int Value)> stats, int grade) =>
        stats
            .Where(slot => slot.Stat != 0)
            .Select(slot => new RideStatOpenInfo((_ID_StatInfo)slot.Stat, slot.Value, grade));

    /// <summary>
    /// The order of the offers decides which one is kept: stat 3 worth 10 at grade 1, then stat 3
    /// worth 15 at grade 2, leaves only the 10. Sorting by grade comes after that choice.
    /// </summary>
    private static List<RideStatOpenInfo> FirstOfEachStat(IEnumerable<RideStatOpenInfo> offers) =>
        [.. offers.DistinctBy(offer => offer.statType).OrderBy(offer => offer.grade)];

    /// <summary>
    /// Unlike Update, this indexes the table directly, so the start ids are expected to have rows.
    /// </summary>
    private void FillSlots() =>
        rideEssenceInfos = CurrentDataRideInfo
            .StartEssenceIDs.Select(id => new RideEssenceInfo(this, Design.GetAllData_RideEssence()[id]))
            .ToList();
}
