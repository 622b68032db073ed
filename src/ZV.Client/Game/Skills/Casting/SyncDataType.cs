namespace ZV.Skill;

/// <summary>What the server tells a monster's running skill.</summary>
public enum SyncDataType
{
    None,
    ActionPositionList,
    ActionTargetUnitList,
    Dragon_HowlingDamageData,
}
