using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>
/// The contents that open at set times of the week: what the server announced, and when they open next.
/// </summary>
public sealed class OpenEventContainer
{
    private const int NoRegion = -1;

    private readonly List<OpenEventInfo> _openEventList = [];
    private Action<OpenEventInfo>? _receivedServerDataCallback;
    private Action? _clearCallback;

    public int RegionCodeFromServer { get; set; } = NoRegion;

    /// <summary>
    /// Listeners stay until <see cref="Clear"/>, which comes before each map load. A method added twice is called once.
    /// </summary>
    public void AddEventCallback(Action<OpenEventInfo> callback) =>
        _receivedServerDataCallback = _receivedServerDataCallback - callback + callback;

    public void AddClearCallback(Action callback) => _clearCallback += callback;

    public List<OpenEventInfo> GetOpenEventInfoList() => _openEventList;

    public OpenEventInfo? FindOpenEventInfo(OpenEventType type) =>
        _openEventList.Find(opening => opening.EventType == type);

    public OpenEventInfo? GetOpentEventInfo(int eventID) => _openEventList.Find(opening => opening.EventID == eventID);

    public bool IsOpendContents(OpenEventType type) => FindOpenEventInfo(type)?.EventState == OpenEventState.Open;

    public void OpenEventInfoUpdate(OpenEventData data)
    {
        if (ZParam.GetData_OpenEventInfo(data.EventID) is not { } row)
            return;

        var type = (OpenEventType)row.Type;
        var opening = FindOpenEventInfo(type);
        var now = Me.TimeContainer.ServerNow;
        var ends =
            opening is not null && data.OpenEventState == OpenEventState.Close
                ? NextOpening(RowsOf(type), now)?.Time ?? now
                : now.AddSeconds(data.RemainTime);
        if (opening is null)
        {
            opening = new() { ZParamData = row, EventType = type };
            _openEventList.Add(opening);
        }

        opening.EventID = data.EventID;
        opening.ZParamData = row;
        opening.EventState = data.OpenEventState;
        opening.DataReceivedTime = now;
        opening.NextDestTime = ends;
        opening.RemainTime = (int)(ends - now).TotalSeconds;

        _receivedServerDataCallback?.Invoke(opening);
        _openEventList.RemoveAll(stored => stored.NextDestTime < now);
    }

    /// <summary>When a content opens next by its schedule; null when it has none.</summary>
    public DateTime? NextStart(OpenEventType type) =>
        RowsOf(type) is { Count: > 0 } rows ? GetNextEventTime(rows) : null;

    /// <summary>When a content opens or closes next: as the server announced, or else by its schedule.</summary>
    public DateTime? NextChange(OpenEventType type) => FindOpenEventInfo(type)?.NextDestTime ?? NextStart(type);

    /// <summary>When the first of these rows opens next; now when none does within a week.</summary>
    public DateTime GetNextEventTime(List<Data_OpenEventInfo> rows)
    {
        var now = ExactNow();
        return NextOpening(rows, now)?.Time ?? now;
    }

    public Data_OpenEventInfo? GetNextEventData(OpenEventType type) => NextOpening(RowsOf(type), ExactNow())?.Row;

    /// <summary>Forgets the openings and every listener.</summary>
    public void Clear()
    {
        _receivedServerDataCallback = null;
        _openEventList.Clear();
        _clearCallback?.Invoke();
        _clearCallback = null;
        RegionCodeFromServer = NoRegion;
    }

    internal static List<Data_OpenEventInfo> RowsOf(OpenEventType type) =>
        ZParam.GetAllData_OpenEventInfo().Values.Where(row => row.Type == (int)type).ToList();

    private static Opening? NextOpening(List<Data_OpenEventInfo> rows, DateTime now) =>
        Enumerable
            .Range(0, Utility.DaysPerWeek + 1)
            .Select(days => now.Date.AddDays(days))
            .SelectMany(day =>
                rows.Where(row => Utility.DayCheck((DailyOrder)row.Day, day.DayOfWeek))
                    .Select(row => new Opening(row, day + new TimeSpan(row.OpenHour, row.OpenMinute, 0)))
            )
            .Where(opening => opening.Time > now)
            .MinBy(opening => opening.Time);

    private static DateTime ExactNow() =>
        Me.TimeContainer.ServerNowOr("OpenEventContainer :: DailyResetTimeInfo 를 찾을수 없다, 일단 UtcNow로 할당");

    private sealed record Opening(Data_OpenEventInfo Row, DateTime Time);
}
