using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Check-in events with a window of their own, which opens by itself on each event whose day is due.</summary>
public static class EventSpecial
{
    private static readonly EventType[] _bannerTypes =
    [
        EventType.EventType_SpecialAttend,
        EventType.EventType_CollaboAttend,
        EventType.EventType_SpecialAttend_K,
    ];

    private static List<AttendEventData> _list_attend_event_data = [];
    private static AttendEventData? _attend_event_data;
    private static bool _is_ever_req_attend;

    public static void prepare()
    {
        if (Me.CollaboEventContainer is { } collabos)
            collabos.AddEventCallback(_RefreshEventStatusCallback);
        else
            Logger.error("Me.CollaboEventContainer 가  null");
    }

    public static void Req_GetEventSpecial(Action? callback) =>
        Server.Req_GetEventSpecial(
            (result, events) =>
            {
                _list_attend_event_data = events ?? [];
                if (result == Error_Event.SUCCESS)
                {
                    Array.ForEach(_bannerTypes, type => Events.UpdateEventBanner(type, false));
                    foreach (var running in _list_attend_event_data.Where(HasDaysLeft))
                        SwitchBanner(running.EventID, true);
                }
                callback?.Invoke();
            }
        );

    /// <summary>The first event whose check-in is due; -1 when none is.</summary>
    public static int GetTodayFirstOpenIndex() =>
        _list_attend_event_data.FindIndex(data => data.First && HasDaysLeft(data));

    public static void OpenSpecialEventWindow()
    {
        if (_list_attend_event_data.ElementAtOrDefault(GetTodayFirstOpenIndex()) is not { } due)
            return;

        (_attend_event_data, _is_ever_req_attend) = (due, false);
        Show(due, isFirstOpen: true);
        Req_AttendEventSpecial();
        due.First = false;
    }

    /// <summary>The answer is not awaited: the window counts the day when it shows the reward.</summary>
    public static void Req_AttendEventSpecial()
    {
        if (_is_ever_req_attend || _attend_event_data is null)
            return;

        _is_ever_req_attend = true;
        Server.Req_AttendEventSpecial(_attend_event_data.EventID, (_, _) => { });
    }

    public static void AddAttendCountAfterReward() => _attend_event_data?.AttendCount += 1;

    public static void OnEventSpecialButtonClick(EventType event_type) =>
        Req_GetEventSpecial(() =>
        {
            if (GetTodayFirstOpenIndex() < 0)
                ShowWindowEventSpecial(event_type);
            else
                OpenSpecialEventWindow();
        });

    /// <summary>Only to look at; nothing is checked in.</summary>
    public static void ShowWindowEventSpecial(EventType event_type)
    {
        var eventID = Design
            .GetAllData_SpecialAttendReward()
            .Values.FirstOrDefault(row => row.EventType == (int)event_type)
            ?.EventID;
        if (_list_attend_event_data.Find(data => data.EventID == eventID) is { } running)
            Show(running, isFirstOpen: false);
        else
            Prompts.Notice(T_PUPUP_EVENTBANNER_RECONNECTION_NOTICE);
    }

    /// <summary>The event's days in their order, with what each gives.</summary>
    internal static IEnumerable<Data_SpecialAttendReward> DaysOf(int eventID) =>
        Design.GetAllData_SpecialAttendReward().Values.Where(row => row.EventID == eventID);

    public static WinEventSpecial? GetWinEventSpecialWindow() => WorldScreen.Window<WinEventSpecial>();

    private static bool HasDaysLeft(AttendEventData data) => data.AttendCount < data.Rewards.Count;

    private static bool SwitchBanner(int eventID, bool on)
    {
        var row = DaysOf(eventID).FirstOrDefault();
        if (row is not null)
            Events.UpdateEventBanner((EventType)row.EventType, on);
        return row is not null;
    }

    private static void Show(AttendEventData data, bool isFirstOpen)
    {
        var window = GetWinEventSpecialWindow();
        window?.SetInputData(data, isFirstOpen);
        window?.Open();
    }

    private static void _RefreshEventStatusCallback()
    {
        if (!WorldScreen.IsReady)
            return;

        foreach (var status in Me.CollaboEventContainer.Changed)
        {
            if (
                Design.GetData_EventCollabo(status.EventIdx) is { SpecialAttendEventID: not 0 and var eventID }
                && SwitchBanner(eventID, status.IsOpen)
            )
                Me.EventContainer.ResetTime();
        }
    }
}
