namespace ZV.Network;

/// <summary>
/// The game server's requests, which are listed in Network/Requests. None reports a failure: one that cannot leave is
/// dropped, and its callback never runs.
/// </summary>
public partial interface IGameSender : ISender
{
    void changeMode(Mode mode);
}
