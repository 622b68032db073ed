using static ZV.UI.AlertPopup_RVRReady;

namespace ZV.UI;

/// <summary>Repeats the alerts that a scheduled battle opens soon, closes soon or is in progress.</summary>
public sealed partial class AlarmPopup_TimeCheckManager : Behaviour
{
    // At most one of each for a content.
    private readonly OrderedDictionary<ContentsType, AlarmTimeCheck> _remainTimeCheckerList = [];
    private readonly OrderedDictionary<ContentsType, BroadCastTimeCheck> _broadCastingTimeCheckList = [];
    private Ticker _currentTime;

    public enum AlarmState
    {
        COMMING,
        OPEN,
    }

    public void update(float elasped_time)
    {
        if (!_currentTime.Ticks(elasped_time, 1))
            return;

        CheckAlarmRemainTime();
        CheckOnGoingEvent();
    }

    public void Clear()
    {
        _remainTimeCheckerList.Clear();
        _broadCastingTimeCheckList.Clear();
    }

    private static void Alert(
        ALERT_STATE state,
        string layer,
        Data_OpenEventInfo row,
        int minutes,
        int text,
        string name
    ) => Ui?.AlarmPopupManager?.AddRVRReadyAlert(state, layer, row.ContentsIcon, minutes, text, name);

    private static void TellChat(string line) =>
        ChatManager.Instance?.ReceivedMessageSystem(line, ChatMsgType.SYSTEM, out _, Constants.DEPTH_SYSTEM_MESSAGE);

    private static void AnnounceRemainder(ContentsType type, AlarmTimeCheck check)
    {
        var (row, name) = (check.Row, ContentsGate.NameOf(type));
        var minutes = (int)((check.alarmEndTime - Time.Real) / Constants.MINUTE_TO_SECOND) + 1;
        if (check.alarmState == AlarmState.COMMING)
        {
            Alert(ALERT_STATE.COMMING, row.NoticeLayer, row, minutes, row.NoticeMessageID, name);
            return;
        }

        TellChat(StringTable.GetString(row.BroadcastText, minutes, name));
        Alert(ALERT_STATE.OPEN, row.NoticeLayer, row, minutes, row.BroadcastText, name);
    }

    private void CheckAlarmRemainTime()
    {
        for (var i = _remainTimeCheckerList.Count - 1; i >= 0; i--)
        {
            var (type, check) = _remainTimeCheckerList.GetAt(i);
            if (check.alarmEndTime < Time.Real)
            {
                _remainTimeCheckerList.Remove(type);
                UpdateOpenEvent();
                WorldScreen.Widget<WigModeIcon>()?.UpdateEnterRVRState();
            }
            else if (Time.Real >= check.alramPopupNextShowTime && check.Row.StartMessageID >= 1)
            {
                check.alramPopupNextShowTime += check.interval;
                AnnounceRemainder(type, check);
            }
        }
    }

    private void CheckOnGoingEvent()
    {
        foreach (var (type, check) in _broadCastingTimeCheckList)
        {
            if (Time.Real < check.broadCastingNextShowTime)
                continue;

            check.broadCastingNextShowTime += check.interval;
            TellChat(StringTable.GetString(check.Row.OngoingMessageID, ContentsGate.NameOf(type)));
            Alert(
                ALERT_STATE.ON_GOING,
                check.Row.StartLayer,
                check.Row,
                -1,
                check.Row.OngoingMessageID,
                ContentsGate.NameOf(type)
            );
        }
    }

    /// <summary>Counts down to an opening or a closing, in real seconds since start-up.</summary>
    private sealed record AlarmTimeCheck(
        Data_OpenEventInfo Row,
        AlarmState alarmState,
        float alarmEndTime,
        float interval
    )
    {
        public float alramPopupNextShowTime { get; set; }
    }

    /// <summary>Reminds of a content that is always open.</summary>
    private sealed record BroadCastTimeCheck(Data_OpenEventInfo Row, float interval)
    {
        public float broadCastingNextShowTime { get; set; } = Time.Real + interval;
    }
}
