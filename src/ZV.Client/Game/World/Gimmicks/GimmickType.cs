namespace ZV;

/// <summary>What a gimmick is for, numbered as the design data and the server do.</summary>
public enum GimmickType
{
    None,
    Collection,
    Waypoint,
    BasePoint,
    Alter,
    AncientPower,
    Catapult,
    CatapultSupply,
    Stable,
    Crown,
    RaidSpawnPoint = 13,
    ExcuteSkill,
}
