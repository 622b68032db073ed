/*
 * Holds a clip's events in a list ordered by handle and answers questions about frames by scanning
 * it. The single-frame and open-ended queries all pass through the range versions, whose bounds
 * are inclusive.
 */
namespace ZV.Timeline;

/// <summary>The events of one clip, in the order of their handles.</summary>
public sealed class Track
{
    private readonly List<Event> _events = [];

    public string Name { get; set; } = "";
    public int FrameCount { get; set; }

    /// <summary>
    /// Inserts after the last handle that is not greater: adding 2 to 0, 2, 3 gives 0, 2, 2, 3,
    /// with the new one third. If there is none, -1 + 1 puts it at the front.
    /// </summary>
    public void addEvent(Event evt) =>
        _events.Insert(_events.FindLastIndex(other => other.Handle <= evt.Handle) + 1, evt);

    /// <summary>
    /// Removes the first match only; an unknown handle passes null, which removes nothing.
    /// </summary>
    public void removeEvent(int handle) => removeEvent(_events.Find(evt => evt.Handle == handle));

    public void removeEvent(Event? evt) => _events.RemoveAll(each => each == evt);

    public void deleteFrameEvents(int frame) => _events.RemoveAll(evt => evt.Frame == frame);

    /// <summary>
    /// This is the live list, so changes made by a caller change the track.
    /// </summary>
    public List<Event> getAllEvents() => _events;

    public void getEvents(int frame, List<Event> found) => getEvents(frame, frame, found);

    /// <summary>Adds the events from one frame to another, both included, and sorts the list by frame.</summary>
    public void getEvents(int start, int end, List<Event> found)
    {
        foreach (var evt in _events)
        {
            if (evt.Frame >= start && evt.Frame <= end)
                found.Add(evt);
        }
        if (found.Count > 1)
            found.SortBy(evt => evt.Frame);
    }

    public void getRemainEvents(int start, List<Event> found) => getEvents(start, int.MaxValue, found);

    public int getEventCount(int frame) => getEventCount(frame, frame);

    public int getEventCount(int start, int end) => _events.Count(evt => evt.Frame >= start && evt.Frame <= end);

    public int getRemainEventCount(int start) => getEventCount(start, int.MaxValue);
}
