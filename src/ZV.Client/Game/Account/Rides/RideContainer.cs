using Shared;

namespace ZV;

/// <summary>The player's mounts, one line of evolution steps each, and the stats that they give the hero.</summary>
public sealed class RideContainer
{
    public List<RideInfo> RideInfos { get; private set; } = [];
    public Dictionary<_ID_StatInfo, int> TotalPossessionStat { get; } = [];
    public Dictionary<_ID_StatInfo, int> EquipStat { get; private set; } = [];

    /// <summary>The bonus that applies only while the hero sits on the equipped mount.</summary>
    public Dictionary<_ID_StatInfo, int> LoadStat { get; } = [];

    /// <summary>The server index of the mount chosen for its looks; 0 for none.</summary>
    public long DisplayRideIdx { get; set; }

    public RideInfo? EquippedRideInfo => RideInfos.Find(line => line.rideData is { IsEquipped: true });
    public RideData? EquippedRideData => EquippedRideInfo?.rideData;

    public void Init()
    {
        if (RideInfos.Count == 0)
            Reset();
    }

    public void Reset() =>
        RideInfos = [.. Design.GetAllData_RideInfo().Values.Where(row => row.RideStar == 1).Select(LineFrom)];

    /// <summary>Keeps everything: the mounts outlast a reconnection.</summary>
    public void Clear() { }

    public int GetDisplayRideZParamID() => RideInfos.Find(line => line.IsDisplay)?.rideData?.ZParamID ?? 0;

    public bool IsSummonRideZParamID(int zparamID) => FindStep(zparamID)?.Line.IsSummoned == true;

    public RideData? FindRideDataByServerIdx(long server_Idx) =>
        RideInfos.Find(line => line.rideData?.Idx == server_Idx)?.rideData;

    /// <summary>A preview of the mount at that step, apart from the player's own.</summary>
    public RideInfo? CreateRideInfo(int zparamID) =>
        FindStep(zparamID) is var (line, step) ? line.CreatRideInfo(step) : null;

    public void UpdateRideDataList(List<RideData> rideDatas)
    {
        foreach (var record in rideDatas)
        {
            if (FindStep(record.ZParamID) is var (line, step))
                line.Update(step, record);
        }
    }

    public void CalcTotalPossessionStat()
    {
        TotalPossessionStat.Clear();
        foreach (var line in RideInfos.Where(line => line.IsSummoned))
            TotalPossessionStat.AddStats(RideInfo.PossessionStatsOf(line.CurrentDataRideInfo));
    }

    public void CaleEquipStat()
    {
        EquipStat.Clear();
        EquipStat = EquippedRideInfo?.CalcEquipStat() ?? EquipStat;
    }

    public void CaleLoadStat()
    {
        LoadStat.Clear();
        if (EquippedRideInfo is { rideData.IsLoad: true } line)
            LoadStat[STAT_MoveSpeedAdd] = line.CurrentDataRideInfo.MoveSpeed;
    }

    private static RideInfo LineFrom(Data_RideInfo first)
    {
        List<Data_RideInfo> steps = [];
        for (var row = first; row is not null; row = Design.GetData_RideInfo(row.EvolutionRideID))
            steps.Add(row);

        var line = new RideInfo();
        line.Init(steps);
        return line;
    }

    private (RideInfo Line, int Step)? FindStep(int zparamID)
    {
        foreach (var line in RideInfos)
        {
            if (line.EvolutionDataRideInfos.FindIndex(row => row.ID == zparamID) is >= 0 and var step)
                return (line, step);
        }
        return null;
    }
}
