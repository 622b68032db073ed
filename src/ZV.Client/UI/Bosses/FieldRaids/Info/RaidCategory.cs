namespace ZV.UI;

/// <summary>The tabs of the raid window.</summary>
public enum RaidCategory
{
    FieldRaid,
    MultiDungeon,
}
