namespace ZV;

/// <summary>How a quest comes to be accepted.</summary>
public enum QuestAcceptType
{
    None,
    Auto,
    FromNpc,
    UserManual,
}
