using Shared;

namespace ZV;

/// <summary>The hero's achievements and daily missions, and which of them grants each title.</summary>
public sealed class AchievementContainer
{
    private readonly List<AchievementInfo> _achievementList = [];
    private readonly Dictionary<int, int> _titleAchievement = [];

    /// <summary>When the daily missions last arrived, in UTC.</summary>
    public DateTime ReceivedOnedayTime { get; set; }

    public void Add(AchievementInfo info)
    {
        Remove(info.ZParamID);
        _achievementList.Add(info);
    }

    public void Remove(int zparamId) => _achievementList.RemoveOne(info => info.ZParamID == zparamId);

    public AchievementInfo? GetAchievementInfo(int zparamId) =>
        _achievementList.Find(info => info.ZParamID == zparamId);

    public List<AchievementInfo> GetList() => _achievementList;

    /// <summary>Rewards waiting to be taken come first, then whatever is nearest its goal.</summary>
    public void Sort() =>
        _achievementList.SortByDescending(info =>
            (info.State == AchievementState.Completed, (float)info.ProgressCount / info.ConditionAmount, -info.ZParamID)
        );

    public void AddRewardTitle(int titleID, int zparamId) => _titleAchievement.TryAdd(titleID, zparamId);

    public int FindAchievementIdByTitle(int titleID) => _titleAchievement.GetValueOrDefault(titleID);

    public void Clear() => _achievementList.Clear();
}
