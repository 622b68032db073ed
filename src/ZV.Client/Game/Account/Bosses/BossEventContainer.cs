using Shared;

namespace ZV;

/// <summary>The scheduled field bosses and raids, and the player's share in the last raid.</summary>
public sealed class BossEventContainer
{
    /// <summary>The kind of field raid that every realm may win.</summary>
    internal const int SharedRaidBoss = 1;
    internal const int RealmRaidBoss = 2;

    private readonly List<BossEventInfo> _bossEventList = [];

    public int lastRound = -1;
    public int lastEventID = -1;
    public long lastFieldRaidMyDamage = -1;
    public DateTime clearOrFailFieldRaidTime;

    /// <summary>Stores the server's word on one event; null for an event that the design data does not know.</summary>
    public BossEventInfo? EventInfoUpdate(BossEventData data)
    {
        var info = FindBossEventInfo(data.BossEventID);
        if (info is null)
        {
            if (Design.GetData_BossEventInfo(data.BossEventID) is not { } row)
                return null;

            info = new(row);
            _bossEventList.Add(info);
        }

        info.EventState = data.BossEventState;
        info.RemainTime = data.RemainTime;
        info.DataReceivedTime = Time.UtcNow;
        return info;
    }

    public List<BossEventInfo> GetBossEventInfoList() => _bossEventList;

    public BossEventInfo? FindBossEventInfo(int eventZParamId) =>
        _bossEventList.Find(info => info.BossEventID == eventZParamId);

    public BossEventInfo? FindOpendBossEventInfo(int mapZParamId, int monsterZParamId) =>
        _bossEventList.Find(info =>
            info.EventState == BossEventState.Open
            && info.MapZParamID == mapZParamId
            && info.MonsterZParamID == monsterZParamId
        );

    public List<BossEventInfo> FindBossEventInfoList(BossEventType eventType) =>
        _bossEventList.FindAll(info => info.EventType == eventType);

    public List<BossEventInfo> FindBossEventInfoList(BossEventType[] eventTypeList) =>
        [.. eventTypeList.SelectMany(type => FindBossEventInfoList(type))];

    /// <summary>Sorts into the designers' display order.</summary>
    public void SortByRemainderTime(List<BossEventInfo> list) => list.SortBy(info => info.ZParamData.OrderList);

    /// <summary>Keeps the raid bosses open to all, and after them the last realm boss hostile to the player.</summary>
    public void Filter_RaidBoss(List<BossEventInfo> raidBossList)
    {
        var hostile = raidBossList.FindAll(info => info.ZParamData.RaidBossType != SharedRaidBoss && IsHostile(info));
        raidBossList.RemoveAll(info => info.ZParamData.RaidBossType != SharedRaidBoss);
        raidBossList.AddRange(hostile.TakeLast(1));
    }

    public void Clear() => _bossEventList.Clear();

    private static bool IsHostile(BossEventInfo info)
    {
        if (Design.GetData_Monster(info.MonsterZParamID) is not { } monster)
            return false;

        var relation = Target.checkRelationExceptSameUnit(Me.CurrentFactionType, (FactionGroupType)monster.Faction);
        if (relation is not (FactionRelationType.FRT_Enemy or FactionRelationType.FRT_Friendly))
            Logger.error("나와 관계가 {0} 인 레이드보스 {1} 는 뭐임???", relation, monster.Name);
        return relation == FactionRelationType.FRT_Enemy;
    }
}
