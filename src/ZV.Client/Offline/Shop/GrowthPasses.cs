using Shared;

namespace ZV.Network;

/// <summary>
/// The packages one hero has bought in offline play that pay more with each mission, and what they have paid.
/// </summary>
internal sealed class GrowthPasses(HeroJournal journal)
{
    private readonly HashSet<int> _bought = [];
    private readonly HashSet<int> _paid = [];

    public void Buy(int group) => _bought.Add(group);

    public List<ShopMissionData> List(List<int> groups) =>
        [
            .. Design
                .GetAllData_PrimiumShopMissionList()
                .Values.Where(row => groups.Contains(GroupOf(row)))
                .Select(RecordOf),
        ];

    /// <summary>What has come due since the last call.</summary>
    public List<Data_PrimiumShopMissionList> Collect() =>
        [
            .. Design
                .GetAllData_PrimiumShopMissionList()
                .Values.Where(row =>
                    _bought.Contains(GroupOf(row)) && ProgressOf(row) >= row.ConditionAmount && _paid.Add(row.Index)
                ),
        ];

    public ShopMissionData RecordOf(Data_PrimiumShopMissionList row) =>
        new()
        {
            Index = row.Index,
            Progress = ProgressOf(row),
            State = _paid.Contains(row.Index) ? AchievementState.Received : AchievementState.Proceeding,
        };

    private static int GroupOf(Data_PrimiumShopMissionList row) => row.InAppPurchaseGoodsGroupIndex;

    private int ProgressOf(Data_PrimiumShopMissionList row) =>
        Math.Min(journal.EverDone((AchievementMission)row.MissionType, row.MissionParam1), row.ConditionAmount);
}
