/*
 * Answers questions about single design rows: names of stats, languages, servers, tower floors,
 * open events and skills. Most lookups scan a table of the current store through FindData, which
 * returns the first match, and give null while no store is loaded. The open events and the
 * second-class skills have their own indexes instead, built by the two Create methods. Those need
 * a loaded store, and what they build stays as it is until they are called again.
 */
using StatViewType = ZParam3.ZParamData_Ziv.StatViewType;

namespace ZV;

public static partial class ZParam
{
    private const string NoName = "no name";

    private static readonly Dictionary<int, Data_OpenEventInfo> _openEventDatas_Region = [];
    /// <summary>
    /// Null until CreateSecondClassSkillToSrcSkill has run, and GetSrcSkillID scans the table for
    /// as long as it is. Once the map exists, a skill missing from it yields 0 without a scan.
    /// </summary>
    private static Dictionary<_ID_Skill, _ID_Skill>? _SecondClassSkillID_To_Src_Dict;

    public static Data_Skill? getSkillDataByID(int zparamID) => Instance?.GetData_Skill(zparamID);

    public static Data_SkillEffect? getSkillEffectDataByID(int zparamID) => Instance?.GetData_SkillEffect(zparamID);

    public static Data_Buff? getBuffDataByID(int zparamID) => Instance?.GetData_Buff(zparamID);

    /// <summary>
    /// Instance needs no null test here: Publish fills the map only after setting the store, and
    /// Destroy empties it before dropping the store, so a hit implies a loaded store. The normal,
    /// nightmare and hell dungeons of one chapter all lead to the same row.
    /// </summary>
    public static Data_StoryDungeonList? GetStoryDungeonListByDungeonInfoID(int dungeonInfoID) =>
        _dungeonInfoIdToStoryDungeonListIdMap.TryGetValue(dungeonInfoID, out var index)
            ? Instance.GetData_StoryDungeonList(index)
            : null;

    public static string GetStatName(_ID_StatInfo statType) =>
        Instance?.GetData_StatInfo(statType) switch
        {
            null => "invalid type",
            { Name: 0 } => NoName,
            var stat => StringTable.GetString(stat.Name),
        };

    /// <summary>
    /// Casting an undefined number to the enum does not throw, so any value outside the four cases
    /// reaches the last arm.
    /// </summary>
    public static string GetBonusStatName(int statType) =>
        (ZParamData_Ziv.BattlePowerReward)statType switch
        {
            ZParamData_Ziv.BattlePowerReward.BPR_AddDamage => T_BATTLEPOWER_REWARD_ENCHANT_01.Text(),
            ZParamData_Ziv.BattlePowerReward.BPR_AddDefence => T_BATTLEPOWER_REWARD_ENCHANT_02.Text(),
            ZParamData_Ziv.BattlePowerReward.BPR_AddPvPDamage => T_RANK_REWARD_PVP_DAMAGE_ENCHANT.Text(),
            ZParamData_Ziv.BattlePowerReward.BPR_AddPvPDefence => T_RANK_REWARD_PVP_DAMAGE_REDUCE_ENCHANT.Text(),
            _ => NoName,
        };

    public static bool IsPercentDisplayStat(_ID_StatInfo statType)
    {
        var stat = Instance?.GetData_StatInfo(statType);
        // A missing stat also takes this branch, since null fails the pattern, and the answer is
        // then false.
        if (stat is not { ViewType: (int)StatViewType.SVT_Result })
            return stat is { ViewType: (int)StatViewType.SVT_Percent };
        // A result stat is displayed like the stat it points to. Only one step is followed: if the
        // target is a result stat as well, the answer is false and nothing is logged.
        if (stat.ResultStatID != 0 && Instance!.GetData_StatInfo(stat.ResultStatID) is { } result)
            return result.ViewType == (int)StatViewType.SVT_Percent;

        Logger.error(
            "SVT_Result 타입인데 ResultStatID가 이상하다. Stat-{0}, ResultStatID-{1}",
            statType,
            (_ID_StatInfo)stat.ResultStatID
        );
        return false;
    }

    public static Data_SupportLanguage? getLanguageData(LanguageType language_type) =>
        getLanguageData((int)language_type);

    public static Data_SupportLanguage? getLanguageData(int language_type)
    {
        if (!IsLoaded)
            Logger.error("ZParam.Instance에 접근할 수 없습니다.");
        else if (Instance.data_SupportLanguage is null)
            Logger.error("SupportLanguage Table 데이터를 읽어올 수 없습니다.");
        // The search runs even after an error was logged above, because FindData accepts a null
        // table and returns null for it.
        return FindData(Instance?.data_SupportLanguage, row => row.Type == language_type);
    }

    public static Data_SupportLanguage? getDefaultLanguageData() =>
        FindData(Instance?.data_SupportLanguage, row => row.IsDefault == 1);

    /// <summary>
    /// The region must equal a whole entry of the list: "AA, BB" matches AA or BB, but not A.
    /// </summary>
    public static Data_ServerListInfo? GetServerListInfoData(int serverID, string regionStr) =>
        FindData(
            Instance?.data_ServerListInfo,
            row => row.ServerID == serverID && row.RegionStrList.Split(',', ' ').Contains(regionStr)
        );

    public static Data_InfinityBaseInfo? GetInfinityBaseInfoData(int floor) =>
        FindFloor(Instance?.data_InfinityBaseInfo, floor, row => row.StartStage, row => row.EndStage);

    /// <summary>
    /// A floor below 1 that no row holds gets the row with the highest EndStage, in which
    /// open-ended rows count as 0. A floor of 1 or more without a row gets null.
    /// </summary>
    public static Data_InfinityReward? GetInfinityRewardData(int floor) =>
        FindFloor(Instance?.data_InfinityReward, floor, row => row.StartStage, row => row.EndStage)
        ?? (floor < 1 ? Instance?.data_InfinityReward.Values.MaxBy(row => row.EndStage) : null);

    /// <summary>The top floor of the infinity tower; 0 when it has none.</summary>
    public static int FindLastFloor_InifintyTower() =>
        Instance?.data_InfinityBalance.Values.Max(row => (int?)row.EndStage) ?? 0;

    /// <summary>
    /// Refills the same dictionary that GetAllData_OpenEventInfo hands out, so a caller that kept
    /// it sees the new region's events. If two rows share an ID, the first stays.
    /// </summary>
    public static void CreateOpenEventData_For_Region(int regionCode)
    {
        _openEventDatas_Region.Clear();
        foreach (var row in FindDataList(Instance.data_OpenEventInfo, row => row.RegionCode == regionCode))
            _openEventDatas_Region.TryAdd(row.ID, row);
    }

    /// <summary>The open events of the current region; none until the server has named the region.</summary>
    public static Dictionary<int, Data_OpenEventInfo> GetAllData_OpenEventInfo() => _openEventDatas_Region;

    public static Data_OpenEventInfo? GetData_OpenEventInfo(int id) => _openEventDatas_Region.GetValueOrDefault(id);

    /// <summary>When a hero learns the skill, and what it costs; null for a skill that no hero learns.</summary>
    public static Data_SkillLearnData? GetSkillLearnData(int skillID) =>
        FindData(Instance?.data_SkillLearnData, row => row.SkillID == skillID);

    /// <summary>
    /// Maps the replacing skill to the replaced one: a row with RelaceID 20 and SrcID 10 makes 20
    /// lead to 10. Each RelaceID may occur only once, because ToDictionary throws on a repeated
    /// key; the earlier map then stays in place.
    /// </summary>
    public static void CreateSecondClassSkillToSrcSkill() =>
        _SecondClassSkillID_To_Src_Dict = Instance.data_RelaceSkill.Values.ToDictionary(
            row => (_ID_Skill)row.RelaceID,
            row => (_ID_Skill)row.SrcID
        );

    /// <summary>The skill that a second-class skill replaces, or 0.</summary>
    public static _ID_Skill GetSrcSkillID(_ID_Skill secondSkillID) =>
        _SecondClassSkillID_To_Src_Dict?.GetValueOrDefault(secondSkillID)
        ?? (_ID_Skill)(FindData(Instance?.data_RelaceSkill, row => row.RelaceID == (int)secondSkillID)?.SrcID ?? 0);

    /// <summary>
    /// The first row whose stages hold the floor, else the first open-ended one (last stage 0) that does.
    /// </summary>
    private static T? FindFloor<T>(Dictionary<int, T>? rows, int floor, Func<T, int> first, Func<T, int> last)
        where T : class =>
        FindData(rows, row => first(row) <= floor && floor <= last(row))
        ?? FindData(rows, row => first(row) <= floor && last(row) == 0);
}
