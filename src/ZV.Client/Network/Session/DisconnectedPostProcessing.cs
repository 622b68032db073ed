namespace ZV.Network;

/// <summary>Where the player goes after confirming a network error.</summary>
public enum DisconnectedPostProcessing
{
    Nothing,
    Go_CI,
    Go_TitleState,
    Go_CharacterState,
    Escape_CurrentState,
}
