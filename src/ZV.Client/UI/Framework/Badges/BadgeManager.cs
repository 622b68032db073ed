namespace ZV.UI;

/// <summary>
/// Keeps a list of ids for each hero and <see cref="BadgeType"/>. Changes are lost unless they are saved.
/// </summary>
public static class BadgeManager
{
    private const string EventsFile = "Events";

    private static readonly Dictionary<BadgeType, List<long>> _currentBadge = [];
    private static List<EventData> _eventBadge = [];
    private static bool _isLoaded;

    /// <summary>The server's probability events are about to be told anew.</summary>
    public static event Action? Action_EventProb_Reset;

    /// <summary>Raised for each active probability event, or once with null when there is none.</summary>
    public static event Action<EventProbData?>? Action_EventProb_Change;

    public static void Init()
    {
        if (_isLoaded)
            return;

        _isLoaded = true;
        foreach (var type in Enum.GetValues<BadgeType>())
            _currentBadge[type] = Read<BadgeData>(type.ToString())?.Data ?? [];
        _eventBadge = Read<EventBadgeData>(EventsFile)?.EventList ?? [];
    }

    public static void Destroy()
    {
        _isLoaded = false;
        _currentBadge.Clear();
        _eventBadge = [];
    }

    /// <summary>Deletes what was saved for an earlier hero of that number.</summary>
    public static void DeleteFilesOf(long hero)
    {
        foreach (var kind in Enum.GetNames<BadgeType>().Append(EventsFile))
            LocalFiles.TryDelete(PathOf(kind, hero));
    }

    public static bool Contain(BadgeType type, long value) => GetDataList(type).Contains(value);

    public static void AddBadge(BadgeType type, long value)
    {
        if (!Contain(type, value))
            GetDataList(type).Add(value);
    }

    /// <summary>Adds badges, and saves them.</summary>
    public static void Remember(BadgeType type, params IEnumerable<int> ids)
    {
        foreach (var id in ids)
            AddBadge(type, id);
        SaveData(type);
    }

    /// <summary>Removes all badges of a type, and saves that.</summary>
    public static void ForgetAll(BadgeType type)
    {
        if (GetDataCount(type) == 0)
            return;

        ClearBadge(type);
        SaveData(type);
    }

    public static void RemoveBadge(BadgeType type, long value) => GetDataList(type).Remove(value);

    public static void ClearBadge(BadgeType type) => GetDataList(type).Clear();

    public static int GetDataCount(BadgeType type) => GetDataList(type).Count;

    /// <summary>The list itself, which callers may change.</summary>
    public static List<long> GetDataList(BadgeType type) =>
        _currentBadge.TryGetValue(type, out var ids) ? ids : _currentBadge[type] = [];

    // Before the lists are read, saving one would wipe the hero's file.
    public static void SaveData(BadgeType type)
    {
        if (_isLoaded)
            SetData(type, GetDataList(type));
    }

    /// <summary>Writes the file only; the list in memory stays.</summary>
    public static void SetData(BadgeType type, List<long> data_list) =>
        Write(type.ToString(), new BadgeData { Data = data_list });

    /// <summary>An entry with the id 0 when there is none.</summary>
    public static EventData GetEvents(int eventID) => _eventBadge.Find(entry => entry.EventID == eventID);

    public static List<EventData> GetEventList() => _eventBadge;

    public static void AddEvents(EventData event_data)
    {
        var index = _eventBadge.FindIndex(entry => entry.EventID != 0 && entry.EventID == event_data.EventID);
        if (index < 0)
            _eventBadge.Add(event_data);
        else
            _eventBadge[index] = event_data;
    }

    public static void SaveEvents()
    {
        if (_isLoaded)
            Write(EventsFile, new EventBadgeData { EventList = _eventBadge });
    }

    public static void NotifyEventProbReset() => Action_EventProb_Reset?.Invoke();

    public static void NotifyEventProbChange(EventProbData? eventProbData)
    {
        foreach (var callback in Delegate.EnumerateInvocationList(Action_EventProb_Change))
        {
            if (callback.Target is not (null or EngineObject { IsDestroyed: true }))
                callback(eventProbData);
        }
    }

    private static string PathOf(string kind) => PathOf(kind, MyHeroData.HIDX);

    private static string PathOf(string kind, long hero) => $"badge/Badge_{kind}_{Me.AccountIDX}_{hero}";

    private static T? Read<T>(string kind)
        where T : class => Json.Load<T>(PathOf(kind));

    private static void Write<T>(string kind, T record) => LocalFiles.TryWrite(PathOf(kind), Json.Serialize(record));

    /// <summary>The file of one kind of badge.</summary>
    public class BadgeData
    {
        public List<long>? Data;
    }

    /// <summary>The file of the event badges.</summary>
    public sealed class EventBadgeData : BadgeData
    {
        public List<EventData>? EventList;
    }

    /// <summary>The badge of a timed event.</summary>
    public struct EventData
    {
        public int EventID;
        public bool Active;
        public DateTime CloseTime;
    }

    /// <summary>An event that raises some chance of success.</summary>
    public sealed class EventProbData
    {
        public ProbControlType EventType;
        public bool Active = true;
    }
}
