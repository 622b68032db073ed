using System.Runtime.CompilerServices;
using GameS2C;
using ZV.Rmi;

namespace ZV.Network;

// What handlers share that do not fit their callback as they come, most of them lists that a world load asks for.
public sealed partial class GameReceiver
{
    /// <summary>The year from which the server's calendar counts.</summary>
    internal const int FirstCalendarYear = 1900;

    public void ResLoadTransport(string prefabPath) => Slots.Take(ref ReqLoadTransportCallback)(prefabPath);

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

    /// <summary>Releases the answer's lock and takes the callback that waited for it.</summary>
    private static T Answered<T>(
        MessageId answer,
        ref T? slot,
        [CallerArgumentExpression(nameof(slot))] string name = ""
    )
        where T : Delegate => Slots.Peek(AnsweredIfAsked(answer, ref slot), name);

    private static T? AnsweredIfAsked<T>(MessageId answer, ref T? slot)
        where T : Delegate
    {
        ResponseLock.Unlock(answer);
        return Slots.TryTake(ref slot);
    }
}
