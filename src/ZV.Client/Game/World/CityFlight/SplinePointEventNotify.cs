/*
 * Init collects the route's event components, Listen registers one handler for each kind, and
 * Process runs the handlers for the waypoint just reached. Waypoints and components are matched by
 * index alone, so their order must agree.
 */
using EventKind = ZV.SplinePointEventData.SplinePointEventDataType;

namespace ZV;

/// <summary>Hands a waypoint's events to their handlers when a flight reaches it.</summary>
public sealed class SplinePointEventNotify : Component
{
    private readonly List<SplinePointEvent> _list_spline_point_event = [];
    private readonly Dictionary<EventKind, Action<int, SplinePointEventData>> _dic_callback = [];
    private int _currentPoint = -1;

    public Action<int>? CallbackPointChange { get; set; }

    public void Init(SplinePath path) =>
        _list_spline_point_event.AddRange(path.GetComponentsInChildren<SplinePointEvent>(includeInactive: true));

    public void Listen(EventKind kind, Action<int, SplinePointEventData> callback)
    {
        // The first handler of a kind stays; a second is logged and dropped.
        if (!_dic_callback.TryAdd(kind, callback))
            Logger.error(
                "SplinePointEventHandler 에서는 반드시 하나의 키만 등록을 시켜주어야 한다. {0}를 중복 등록 시도함",
                kind
            );
    }

    public void Process(int currentPoint)
    {
        // Process is called on each update of a flight, so a waypoint's events must not repeat.
        // The initial -1 makes waypoint 0 count as a change.
        if (currentPoint == _currentPoint)
            return;

        _currentPoint = currentPoint;
        CallbackPointChange?.Invoke(currentPoint);
        foreach (var data in _list_spline_point_event.ElementAtOrDefault(currentPoint)?._events ?? [])
            _dic_callback.GetValueOrDefault(data.EventType)?.Invoke(currentPoint, data);
    }
}
