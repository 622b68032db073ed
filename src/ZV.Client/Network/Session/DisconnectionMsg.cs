namespace ZV.Network;

/// <summary>What went wrong with a connection, as the player is told it.</summary>
public enum DisconnectionMsg
{
    Lobby_ConnectFail,
    World_ConnectFail,
    ResponsePacket_Timeout,
    CS_Version_Difference,
    Reconnection_Fail,
    Disconnected_While_Loading,
}
