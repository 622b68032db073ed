namespace ZV;

/// <summary>
/// The collaboration events that the server has named, open or closed. Subscribers hear of every new list.
/// </summary>
public sealed class CollaboEventContainer
{
    private Action? _reservedEventCallback;
    private List<CollaboEventStatus> _currEventStatusList = [];

    /// <summary>The events that opened or closed with the list being announced; empty at any other time.</summary>
    public IEnumerable<CollaboEventStatus> Changed =>
        _currEventStatusList.Where(status => status.IsStateChangeNotification);

    public List<CollaboEventStatus> GetCollaboEventList() => _currEventStatusList;

    public bool IsExist(int event_id) => _currEventStatusList.Exists(status => status.EventIdx == event_id);

    public void AddEventCallback(Action callback) =>
        _reservedEventCallback = _reservedEventCallback - callback + callback;

    public void SetCollaboEventList(List<int> newEventIDXs)
    {
        var wasOpen = _currEventStatusList.ToDictionary(status => status.EventIdx, status => (bool?)status.IsOpen);
        _currEventStatusList =
        [
            .. wasOpen
                .Keys.Union(newEventIDXs)
                .Select(index => new CollaboEventStatus
                {
                    EventIdx = index,
                    IsOpen = newEventIDXs.Contains(index),
                    IsStateChangeNotification = wasOpen.GetValueOrDefault(index) != newEventIDXs.Contains(index),
                }),
        ];
        _reservedEventCallback?.Invoke();
        _currEventStatusList.ForEach(status => status.IsStateChangeNotification = false);
    }

    public void Clear() => (_reservedEventCallback, _currEventStatusList) = (null, []);

    public sealed class CollaboEventStatus
    {
        public int EventIdx;
        public bool IsOpen;
        public bool IsStateChangeNotification;
    }
}
