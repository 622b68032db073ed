using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>An achievement or daily mission: its design row joined with the hero's progress.</summary>
public sealed class AchievementInfo
{
    public int ZParamID;
    public string Title = "";
    public string Desc = "";
    public AllianceType AllianceType;
    public AchievementCategory Category;

    /// <summary>Above 0 for daily missions.</summary>
    public int Group;
    public int MissionType;
    public int ConditionAmount;
    public CurrencyType RewardType;
    public int RewardParamID;
    public int RewardAmount;
    public int RewardTitleID;
    public AchievementState State;
    public int ProgressCount;

    public AchievementInfo(int zparamId, AchievementState state, int count)
    {
        if (Design.GetData_Achievement(zparamId) is not { } row)
        {
            Logger.error("업적테이블에서 찾을수 없는 zparamId:{0}", zparamId);
            return;
        }

        ZParamID = row.ID;
        Title = Names.Achievement(row.ID);
        Desc = Names.AchievementDescription(row.ID);
        AllianceType = (AllianceType)row.AllianceType;
        Category = (AchievementCategory)row.Category;
        Group = row.Group;
        MissionType = row.MissionType;
        ConditionAmount = row.ConditionAmount;
        RewardType = CurrencyContainer.ConvertToCurrencyType((CostType)row.RewardType, row.RewardParam);
        RewardParamID = row.RewardParam;
        RewardAmount = row.RewardAmount;
        RewardTitleID = row.RewardTitleID;
        State = state;
        ProgressCount = count;

        if (RewardType == CurrencyType.None && RewardTitleID == 0)
            Logger.error("업적보상이 zparam에 설정되지 않았다: zparamId:{0}", row.ID);
        Me.AchievementContainer.AddRewardTitle(RewardTitleID, ZParamID);
    }
}
