/*
 * Ties event handling to a RideObject, adding only a constructor.
 */
namespace ZV;

public class TimelineEventHandler_Ride : TimelineEventHandler
{
    public TimelineEventHandler_Ride(RideObject owner) => NotBuilt.Call();
}
