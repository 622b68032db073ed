using GameS2C;
using Shared;

namespace ZV.Network;

// The server's own housekeeping.
public sealed partial class GameReceiver
{
    /// <summary>The year from which the server's calendar counts.</summary>
    internal const int FirstCalendarYear = 1900;

    private const float MaxConnectionReportDelay = 3;

    /// <summary>Every client gets this at once, so each waits a moment of its own before it reports.</summary>
    public void Send_CheckConnEvent() =>
        CoroutineDelegate.Instance.startTimer(Rng.Range(0, MaxConnectionReportDelay), ReportConnection);

    // Shapes that a server sends for debugging. They are accepted, and not drawn.
    public void Draw_Circle(float radius) { }

    public void Draw_Arc(float radius, float angle) { }

    public void Draw_Rectangle(List<Vector3> corners) { }

    public void Draw_Point(Vector3 position) { }

    /// <summary>Comes just before the server closes the connection.</summary>
    public void Send_ExpelErrorCode(ClientExpelReason errorCode, string comment)
    {
        Logger.error("Send_ExpelErrorCode !!!! - {0}-{1}", errorCode, comment);
        (Setting.ExpelCode, Setting.ExpelComment) = (errorCode, comment);
    }

    public void Res_GetRemainTimeFromDailyResetTime(
        int remainTime,
        int localUnixTime,
        int second,
        int minute,
        int hour,
        int day,
        int month,
        int year
    ) =>
        Answered(Common.Res_GetRemainTimeFromDailyResetTime, ref Res_GetRemainTimeFromDailyResetTimeCallback)(
            new()
            {
                Year = year + FirstCalendarYear,
                Month = month + 1,
                Day = day,
                Hour = hour,
                Min = minute,
                Sec = second,
                RemainTimeDailyToReset = remainTime,
            }
        );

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
