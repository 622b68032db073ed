using Shared;

namespace ZV.Network;

// The server's own housekeeping.
public sealed partial class GameReceiver
{
    private const float MaxConnectionReportDelay = 3;

    /// <summary>Every client gets this at once, so each waits a moment of its own before it reports.</summary>
    public void Send_CheckConnEvent() =>
        CoroutineDelegate.Instance.startTimer(Rng.Range(0, MaxConnectionReportDelay), ReportConnection);

    // Shapes that a server sends for debugging. They are accepted, and not drawn.
    public void Draw_Circle(float radius) { }

    public void Draw_Arc(float radius, float angle) { }

    public void Draw_Rectangle(List<Vector3> corners) { }

    public void Draw_Point(Vector3 position) { }

    /// <summary>
    /// The server has placed the hero in a zone: after entering the game, a zone move or a reconnection.
    /// </summary>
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

    private static void ReportConnection() =>
        Interface
            .sender<IContentsSender>()
            .ReqConnEvent(
                Me.AccountIDX,
                Me.LoginKey,
                Me.ConnectedHeroIdx,
                ZaltMain.PlayerInfo?.playerIDText ?? "",
                _ => { }
            );
}
