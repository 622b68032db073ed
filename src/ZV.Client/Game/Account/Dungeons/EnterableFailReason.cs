namespace ZV;

/// <summary>Why a dungeon is not open to a hero.</summary>
public enum EnterableFailReason
{
    Level,
    Quest,
    NotClearPreDungeon,
}
