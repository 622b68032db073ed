using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>The server has placed the hero in a zone: after entering the game, a zone move or a reconnection.</summary>
    public void Send_ServerLoadComplete(HeroData heroData, Guid modeGuid)
    {
        ResponseLock.Unlock(GameS2C.Common.Send_ServerLoadComplete);
        Me.Mode_GUID = modeGuid;
        Me.IsWaitEnterMultiMatch = false;
        Slots.Take(ref Send_ServerLoadCompleteCallback)(heroData);
    }

    /// <summary>Comes just before the server closes the connection.</summary>
    public void Send_ExpelErrorCode(ClientExpelReason errorCode, string comment)
    {
        Logger.error("Send_ExpelErrorCode !!!! - {0}-{1}", errorCode, comment);
        (Setting.ExpelCode, Setting.ExpelComment) = (errorCode, comment);
    }
}
