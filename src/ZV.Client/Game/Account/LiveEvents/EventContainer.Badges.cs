/*
 * Stores badge states in two separate sets: one keyed by kind and id of the game's own events, one
 * keyed by position in the current Pellquor event list. InitPellquorEvent rebuilds the second set
 * whenever that list is replaced. Beside them lies a list of chance notices with at most one entry
 * for each type.
 */
using SharedWeb;
using ZV.UI;

namespace ZV;

// The badges of the game's own events and of the cross-promotions, and the notices of raised chances.
public sealed partial class EventContainer
{
    private readonly Dictionary<EventInfo, BadgeState> _dic_badge = [];
    private readonly Dictionary<int, BadgeState> _dic_PellquorEventbadge = [];
    private readonly List<BadgeManager.EventProbData> _eventProbList = [];

    public ResPellquorEventInfo? CurrentPellquorEventInfo { get; private set; }
    public bool IsReqPellquorEventInfoWaitting { get; set; }

    /// <summary>
    /// EventInfo is a record and compares by value, so a freshly made key finds the entry stored
    /// under an equal one. An existing state is overwritten.
    /// </summary>
    public void UpdateEventBadge(EventType type, int eventID, BadgeState state) =>
        _dic_badge[new(type, eventID)] = state;

    public void RemoveEventBadge(EventType type, int eventID) => _dic_badge.Remove(new(type, eventID));

    /// <summary>
    /// An event without a badge gives the default value of BadgeState, the same as one stored with
    /// that value.
    /// </summary>
    public BadgeState GetEventBadge(EventType type, int eventID) => _dic_badge.GetValueOrDefault(new(type, eventID));

    public Dictionary<EventInfo, BadgeState> GetEventBadgeDic() => _dic_badge;

    public void InitPellquorEvent(ResPellquorEventInfo? info)
    {
        CurrentPellquorEventInfo = info;
        // Positions mean nothing once the list changes, so the old badges go first. With three
        // events, positions 0 to 2 become New; with null info the loop does not run and no badges
        // remain.
        _dic_PellquorEventbadge.Clear();
        for (var index = 0; index < info?.PellquorEventList.Count; index++)
            _dic_PellquorEventbadge[index] = BadgeState.New;
    }

    public void UpdatePellquorEventBadge(int index, BadgeState state)
    {
        // Ignores positions outside the current list, so a late update cannot bring back a badge
        // for an event that is gone.
        if (_dic_PellquorEventbadge.ContainsKey(index))
            _dic_PellquorEventbadge[index] = state;
    }

    public BadgeState GetPellquorEventBadge(int index) => _dic_PellquorEventbadge.GetValueOrDefault(index);

    public Dictionary<int, BadgeState> GetPellquorEventBadgeDic() => _dic_PellquorEventbadge;

    public void ClearEventProbData() => _eventProbList.Clear();

    public void UpdateEventProbData(BadgeManager.EventProbData data)
    {
        // Removing the held entry first makes the newest data for a type replace the old.
        _eventProbList.RemoveAll(held => held.EventType == data.EventType);
        _eventProbList.Add(data);
    }

    public BadgeManager.EventProbData? GetEventProbData(ProbControlType type) =>
        _eventProbList.Find(data => data.EventType == type);
}
