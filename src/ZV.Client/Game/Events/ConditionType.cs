namespace ZV.Event;

/// <summary>The kinds of condition that a map script can name.</summary>
public enum ConditionType
{
    None,
    AND,
    OR,
    LoadCompleted,
    EnterArea,
    ExitArea,
    MonsterKill,
    CompareVariable,
    CheckCallback,
    DungeonTimeOver,
    ModeStart,
    ModeEnd,
    NoTagMonster,
    GroupMonsterClear,
    CheckMainQuest,
    CheckGuildLevel,
    HeroLoadCompleted,
    HideLoading,
    Max,
}
