namespace ZV.GameMode;

/// <summary>The game modes that a map can run under.</summary>
public enum Type
{
    None,
    Field,
    Dungeon_Elite,
    Dungeon_Single,
    Dungeon_Guild,
    RVROccupyTutorial,
    RVROccupy,
    PVP_Single,
    PVP_Multi,
    Arena,
    GuildTerritory,
    HeadBattle,
    MultiRaid,
    OutLawField,
}
