namespace ZV;

/// <summary>How far a quest has come.</summary>
public enum QuestState
{
    None,
    Ready,
    Progress,

    /// <summary>The goal is reached, the reward not yet taken.</summary>
    Achieve,
    Completed,

    /// <summary>A main quest that waits for the hero's level.</summary>
    MainRegister = 10,
}
