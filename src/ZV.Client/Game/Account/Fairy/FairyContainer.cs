/*
 * Keeps one FairyInfo per fairy in the design data and attaches the server's record to those the
 * player owns. Init must run first, as UpdateFairy ignores fairies it can't find.
 * CalcTotalPossessionStat has to be called again after updates, since the sums are not refreshed
 * by themselves. Skill cool times are held here and run down by update.
 */
using Shared;

namespace ZV;

/// <summary>Every guardian fairy, owned or not, their summed stats and the cool times of their skills.</summary>
public sealed class FairyContainer
{
    private readonly Dictionary<int, FairyInfo> _fairiesByID = [];
    private readonly List<FairyCoolTimeInfo> _fairyCooltimeInfos = [];

    public List<FairyInfo> FairyInfos { get; } = [];
    public Dictionary<int, List<FairyGradeInfo>> FairyGradeInfos { get; private set; } = [];
    public Dictionary<_ID_StatInfo, int> TotalPossessionStat { get; } = [];
    public FairyInfo? EquippedFairyInfo { get; private set; }

    public void Init()
    {
        // Grades and levels are sorted because FairyInfo finds them by position, as grade - 1 and
        // level - 1.
        var levels = Design
            .GetAllData_FairyLevelInfo()
            .Values.OrderBy(row => row.FairyLevel)
            .ToLookup(row => (row.GroupID, row.GradeInfo));
        FairyGradeInfos = Design
            .GetAllData_FairyGradeInfo()
            .Values.OrderBy(row => row.FairyGrade)
            .GroupBy(row => row.GroupID, row => new FairyGradeInfo(row, [.. levels[(row.GroupID, row.FairyGrade)]]))
            .ToDictionary(grades => grades.Key, grades => grades.ToList());

        FairyInfos.Clear();
        _fairiesByID.Clear();
        // The list and the dictionary share the same objects. Each fairy needs grade rows grouped
        // under its own ID, or the lookup throws.
        foreach (var row in Design.GetAllData_Fairy().Values)
            FairyInfos.Add(_fairiesByID[row.ID] = new(row, FairyGradeInfos[row.ID]));
    }

    public void UpdateFairy(FairyData dbData)
    {
        if (!_fairiesByID.TryGetValue(dbData.ZParamID, out var fairy))
            return;

        fairy.DBData = dbData;
        // Only the fairy now equipped can clear the slot. If B is reported equipped before A is
        // reported unequipped, B stays.
        if (dbData.IsEquipped)
            EquippedFairyInfo = fairy;
        else if (EquippedFairyInfo == fairy)
            EquippedFairyInfo = null;
        _fairyCooltimeInfos.Clear();
    }

    public FairyInfo FindFairyInfoByZParamID(int zparamID) => _fairiesByID[zparamID];

    /// <summary>
    /// Fairies not owned have no DBData, so they never match.
    /// </summary>
    public FairyInfo? FindFairyInfoByServerIdx(long fairyIdx) =>
        FairyInfos.Find(fairy => fairy.DBData?.FairyIdx == fairyIdx);

    public void CalcTotalPossessionStat()
    {
        TotalPossessionStat.Clear();
        foreach (var fairy in FairyInfos.Where(fairy => fairy.IsObtained))
            TotalPossessionStat.AddStats(fairy.CalcFairyStat());
    }

    public void SetSkillCooltime(FairySkillInfo destInfo, float coolTime)
    {
        // Removing the old entry first leaves one cool time per skill. Skills are matched as
        // objects, not by SkillID.
        _fairyCooltimeInfos.RemoveAll(cool => cool.skillInfo == destInfo);
        _fairyCooltimeInfos.Add(new(destInfo) { coolTime = coolTime });
    }

    /// <summary>
    /// A skill with no cool time entry counts as ready.
    /// </summary>
    public bool IsEnd_CoolTime(FairySkillInfo destInfo) =>
        !_fairyCooltimeInfos.Exists(cool => cool.skillInfo == destInfo && cool.coolTime > 0f);

    public void update(float elasedTime)
    {
        foreach (var cool in _fairyCooltimeInfos)
        {
            if (cool.coolTime > 0f)
                cool.coolTime -= elasedTime;
        }
    }

    private sealed record FairyCoolTimeInfo(FairySkillInfo skillInfo)
    {
        public float coolTime;
    }
}
