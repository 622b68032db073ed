using Shared;

namespace ZV.UI;

public sealed partial class AlarmPopup_TimeCheckManager
{
    private static readonly OpenEventType[] _announced =
    [
        OpenEventType.OET_Occupy,
        OpenEventType.OET_Arena,
        OpenEventType.OET_Deathmatch,
    ];

    private OpenEventContainer? _schedule;

    /// <summary>Works out the next alerts again.</summary>
    public void UpdateOpenEvent()
    {
        ListenToSchedule();
        if (_schedule is not { } schedule)
            return;

        foreach (var type in _announced)
        {
            if (Me.MultiMatchContainer.IsAllTimeOpen(Utility.GetMapType(type)))
                CheckAlwaysOpenContents(type);
            else
                SetOpenEventData(schedule, type);
        }
    }

    /// <summary>This outlives the account's containers, and must be attached to each new one.</summary>
    internal void ListenToSchedule()
    {
        if (Me.OpenEventContainer is not { } schedule || schedule == _schedule)
            return;

        _schedule = schedule;
        schedule.AddEventCallback(_ => UpdateOpenEvent());
        schedule.AddClearCallback(() =>
        {
            _schedule = null;
            Clear();
        });
    }

    /// <summary>Alerts are spread evenly over the notice time; those already past are skipped.</summary>
    private static AlarmTimeCheck Plan(Data_OpenEventInfo row, AlarmState state, float end)
    {
        float window = row.NoticeMinute * Constants.MINUTE_TO_SECOND;
        var interval = window / Math.Max(row.NoticeCount, 1);
        var next = end - window;
        if (next < Time.Real && interval > 0)
            next += interval * ((int)((Time.Real - next) / interval) + 1);
        return new(row, state, end, interval) { alramPopupNextShowTime = next };
    }

    private void CheckAlwaysOpenContents(OpenEventType type)
    {
        var content = Utility.GetConstantType(type);
        // Offline, a lone hero finds an opponent only in the deathmatch.
        var isOpen =
            ContentsGate.InfoOf(content) is { isOpen: true, IsCheckLevel: true }
            && (!Main.PlayWithoutServer || type == OpenEventType.OET_Deathmatch);
        if (isOpen)
            _remainTimeCheckerList.Remove(content);

        if (isOpen && OpenEventContainer.RowsOf(type) is [{ StartMessageID: > 0, BroadcastRepeat: > 0 } row, ..])
            _broadCastingTimeCheckList.TryAdd(content, new(row, row.BroadcastRepeat * Constants.MINUTE_TO_SECOND));
        else
            _broadCastingTimeCheckList.Remove(content);
    }

    private void SetOpenEventData(OpenEventContainer schedule, OpenEventType type)
    {
        var content = Utility.GetConstantType(type);
        if (
            ContentsGate.InfoOf(content) is not { IsCheckQuest: true, IsCheckLevel: true }
            || OpenEventContainer.RowsOf(type) is not [var first, ..]
        )
            return;

        var now = Me.TimeContainer.ServerNowOr(
            "AlarmPopup_TimeCheckManager:: DailyResetTimeInfo 를 찾을수 없다, 일단 UtcNow로 할당"
        );
        if (
            schedule.FindOpenEventInfo(type) is null or { EventState: OpenEventState.Close }
            && schedule.NextStart(type) is { } start
        )
        {
            schedule.OpenEventInfoUpdate(
                new()
                {
                    EventID = first.ID,
                    OpenEventState = OpenEventState.Comming,
                    RemainTime = (int)(start - now).TotalSeconds,
                }
            );
        }

        if (schedule.FindOpenEventInfo(type) is not { } opening)
        {
            Logger.error("AlarmPopup_TimeCheckManager:: OpenEventInfo == null");
            return;
        }

        _broadCastingTimeCheckList.Remove(content);
        if (opening.EventState is not (OpenEventState.Open or OpenEventState.Comming))
            return;

        var state = opening.EventState == OpenEventState.Open ? AlarmState.OPEN : AlarmState.COMMING;
        float end = (int)((int)(opening.NextDestTime - now).TotalSeconds + Time.Real);
        if (
            !_remainTimeCheckerList.TryGetValue(content, out var known)
            || known.alarmState != state
            || known.alarmEndTime > end
        )
            _remainTimeCheckerList[content] = Plan(opening.ZParamData, state, end);
    }
}
