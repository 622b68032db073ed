namespace ZV;

/// <summary>How far the server's matchmaking has come.</summary>
public enum MatchState
{
    None,
    CreateGroup_Joined,
    CreateGroup_Ask,
    Group_RoomSearch,
    Group_Room,
}
