using Shared;

namespace ZV;

/// <summary>
/// One field boss or raid, and how long its current state lasts from <see cref="DataReceivedTime"/> (UTC).
/// </summary>
public sealed class BossEventInfo(Data_BossEventInfo row)
{
    public int BossEventID = row.ID;
    public BossEventState EventState;
    public int RemainTime;
    public Data_BossEventInfo ZParamData = row;
    public BossEventType EventType = (BossEventType)row.Type;
    public DateTime DataReceivedTime;
    public int MapZParamID = row.MapID;
    public int MonsterZParamID = row.MonsterID;
    public long MonsterMaxHp;

    /// <summary>How long its current state still lasts.</summary>
    public double SecondsLeft => RemainTime - (Time.UtcNow - DataReceivedTime).TotalSeconds;
}
