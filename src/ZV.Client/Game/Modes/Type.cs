namespace ZV.GameMode;

/// <summary>The kinds of game mode.</summary>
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
