namespace ZV;

/// <summary>How the hero gets to a quest's goal.</summary>
public enum QuestMoveType
{
    None,
    Dungeon,
    UIPortal,
    Flight,
    InstantMoveMap,
    CantMoveMap,
}
