namespace ZV;

/// <summary>The events of one waypoint. Every waypoint of a route has one, in order, even if it is empty.</summary>
public sealed class SplinePointEvent : Component
{
    public List<SplinePointEventData> _events = [];
}
